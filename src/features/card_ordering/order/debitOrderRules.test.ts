/*
 * Pins down the rules of a debit card order with plain values, without rendering. The tables build
 * an `Orderer` through one factory and pass it to the rules: which steps apply, whom the card is
 * for, who gets the wallet offer and which card classes are open. The cases sit on both sides of
 * the age limits and combine the kinds of orderer with one or more accounts. The last tables check
 * the fee and the result text, which depend on the bank's answer. The wallet test alone replaces
 * the clock and a platform module, and it restores both at its end.
 */
import { describe, expect, test, vi } from 'vitest';
import { CardType } from '@/banking/cards/cardVocabulary';
import { emptyAccount, emptyProfile, type Profile } from '@/core/store/profileRecords';
import { canUseWallet, needsCardData, type Orderer, obstacleTo } from '@/features/card_ordering/orderer';
import { GooglePayModule } from '@/platform/wallet';
import { feeOf, getDoneDetails, holderOf, initialCardData } from './debitOrderRules';
import { previousStep, Steps } from './orderSteps';

const user = { firstName: 'Rein', lastName: 'Kaasik', identityCode: '37609220182' };
/**
 * `WRITE` is the level at which `mayOrder` lets debit and credit through. The view-only case
 * further down goes back to `emptyProfile.rights`, and both are then refused.
 */
const rights = { ...emptyProfile.rights, debitCard: 'WRITE', loanAgreement: 'WRITE' } as const;

/**
 * By default this is an adult with full rights and one account. The same array fills
 * `eurAccounts`, which `needsCardData` counts, and `profile.accounts`, which `obstacleTo` counts.
 * `profile` is spread last, so a case can override any default, such as `age` or `rights`.
 */
const orderer = (kind: Orderer['kind'], profile: Partial<Profile> = {}, accountCount = 1): Orderer => {
  const accounts = Array.from({ length: accountCount }, () => emptyAccount);
  return {
    kind,
    user,
    eurAccounts: accounts,
    profile: { ...emptyProfile, age: 40, rights, accounts, ...profile },
  };
};

const boardMember = { profileType: 'AUTHORITY_TYPE_BOARDMEMBER' } as const;
const child = { customerFirstName: 'Maarja', customerLastName: 'Kaasik', personalCode: '61508210256' };
const { PLASTIC, VIRTUAL } = CardType;
const { CONFIRMATION, SELECT_ADDRESS, CARD_DATA, SELECT_TYPE } = Steps;

// The third column is the result of `needsCardData`, the last the step reached when going back
// past the address. Five and six lie on either side of the holder's minimum age. A minor can't
// choose the receiver, so a second account is what brings the data step back.
describe.each([
  ['an adult', orderer('own'), true, CARD_DATA],
  ['a minor', orderer('own', { isUnderage: true }), false, SELECT_TYPE],
  ['a minor with two accounts', orderer('own', { isUnderage: true }, 2), true, CARD_DATA],
  ['a parent of a five-year-old', orderer('represented', { age: 5 }), false, SELECT_TYPE],
  ['a parent of a six-year-old', orderer('represented', { age: 6 }), true, CARD_DATA],
  ['a board member', orderer('company', boardMember), true, CARD_DATA],
  ['another representative', orderer('company'), false, SELECT_TYPE],
  ['another representative with two accounts', orderer('company', {}, 2), true, SELECT_TYPE],
])('%s', (_, who, hasDataStep, firstStepBack) => {
  test('is asked for the receiver or account only where there is a choice', () => {
    expect(needsCardData(who)).toBe(hasDataStep);
  });

  test('skips the steps that do not apply when going back', () => {
    // A virtual card has no address step, so going back from the confirmation passes straight over
    // it.
    expect(previousStep(CONFIRMATION, VIRTUAL, who)).toBe(firstStepBack);
    expect(previousStep(SELECT_ADDRESS, PLASTIC, who)).toBe(firstStepBack);
    // A plastic card stops at the address first, except for a company, which has no address step
    // either.
    expect(previousStep(CONFIRMATION, PLASTIC, who)).toBe(
      who.kind === 'company' ? firstStepBack : SELECT_ADDRESS,
    );
  });
});

test.each([
  ['a child under six', orderer('represented', { ...child, age: 5 }), 'Rein'],
  ['an older child', orderer('represented', { ...child, age: 6 }), 'Maarja'],
  ['a company', orderer('company'), 'Rein'],
])('the card of %s is at first for the right person', (_, who, firstName) => {
  // A child of five can't be the holder, so the card starts with the signed-in parent; at six it
  // starts with the child. A company's card also starts with the signed-in person, as `isForOther`
  // is false there.
  expect(holderOf(initialCardData(who), who).firstName).toBe(firstName);
});

test.each([
  ['2025-11-04', true, false],
  ['2025-11-05', true, true],
  ['2025-11-05', false, false],
])(
  'on %s, in a build with a wallet (%s), it is offered to somebody born on 2009-11-05: %s',
  (day, isLinked, isOffered) => {
    // The clock is set to the day before the sixteenth birthday or to the birthday itself. A time
    // without a zone is read as local, and noon keeps the day the same wherever the tests run.
    vi.useFakeTimers({ now: new Date(`${day}T12:00`) });
    vi.spyOn(GooglePayModule, 'isLinked').mockReturnValue(isLinked);
    const karl = { ...user, identityCode: '50911050210' };
    expect(canUseWallet(karl, { ...orderer('own'), user: karl })).toBe(isOffered);
    // The holder is old enough here but isn't the signed-in person, so the wallet stays off even
    // on the row where it is offered above.
    expect(canUseWallet(user, { ...orderer('own'), user: karl })).toBe(false);
    vi.useRealTimers();
    vi.restoreAllMocks();
  },
);

test.each([
  ['their own profile', orderer('own'), false, 'DEBIT CREDIT OV'],
  ['their own profile with an offer open', orderer('own'), true, 'DEBIT OV'],
  ['their own profile, under age', orderer('own', { isUnderage: true }), false, 'DEBIT OV'],
  ['a profile without accounts', orderer('own', {}, 0), false, ''],
  ['a child', orderer('represented'), false, 'DEBIT'],
  ['a company', orderer('company'), false, 'DEBIT CREDIT'],
  ['a company they may only view', orderer('company', { rights: emptyProfile.rights }), false, ''],
])('what a person can order for %s', (_, who, hasOffer, expected) => {
  // A class counts as open when `obstacleTo` gives no reason against it. The names keep the order
  // of this list, and a person with no open class ends up with an empty text.
  const classes = (['DEBIT', 'CREDIT', 'OV'] as const).filter(
    (cardClass) => !obstacleTo(cardClass, who, hasOffer),
  );
  expect(classes.join(' ')).toBe(expected);
});

test.each([
  ['0.50', true],
  ['0.00', false],
  ['', false],
])('a fee of "%s" is shown: %s', (value, isShown) => {
  const reason = { code: 'X', et: '', en: '', ru: '', charges: { value, currency: 'EUR' } };
  expect(feeOf(reason) !== undefined).toBe(isShown);
});

// A message outranks the reason code, so the first row ignores the code that gives `stolen` in the
// second. The third code has a text of its own just for a replacement: with `ADDITIONAL` it falls
// back to the default.
test.each([
  ['MESSAGE', 'DCRDRSN1', 'message'],
  ['REPLACEMENT', 'DCRDRSN1', 'stolen'],
  ['REPLACEMENT', 'DCRDRSN2', 'suspiciousTransaction'],
  ['REPLACEMENT', 'DCRDRSN3', 'other'],
  ['REPLACEMENT', undefined, 'default'],
  ['ADDITIONAL', 'DCRDRSN3', 'default'],
  ['ORDER', undefined, 'default'],
] as const)('the result of a %s for %s', (status, code, text) => {
  expect(getDoneDetails(status, code)).toBe(`cardsView.ordering.debitSuccessDetails.${text}`);
});
