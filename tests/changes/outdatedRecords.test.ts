/*
 * Does the same for rights, cards, the repayment of a credit and saved payments: the bank's record
 * changes while its screen is open, the first commit is refused, and the next one must keep both
 * changes. Several cases name their own `refusal`, because the bank's answer there doesn't lead to
 * the usual words about a changed record. The finders read the bank's present data at each call
 * and throw if there is nothing to find.
 */
import { changeCard } from '@bank/features/cards/cards';
import { creditTermsOf } from '@bank/features/cards/creditLine';
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { authoritiesOf } from '@bank/features/rights/authorities';
import { TRIINU } from '@bank/features/rights/seed';
import { newId } from '@bank/server/values';
import { expect } from 'vitest';
import { cards } from './cards';
import { found, type Outdated, tryOutdated } from './outdated';
import { type App, customersOf } from './runner';

const DEBIT = '9042001000008126';
const CREDIT = '9043002000001954';

const card = (number: string) => (app: App) => found(cards(app).find((other) => other.number === number));
const [debitCard, creditCard] = [card(DEBIT), card(CREDIT)];
/**
 * Needs a card that has a credit, and throws for one without.
 */
const creditTerms = (app: App) => creditTermsOf(found(creditCard(app).credit));

/**
 * Goes by the name, so the cases below may change the description or the beneficiary but not the
 * name.
 */
const savedPayment = (app: App) =>
  found(
    customersOf(app)
      .flatMap(savedPaymentsOf)
      .find(({ name }) => name === 'Joogatund'),
  );

/**
 * Takes the last of her records, should there be several for the same personal code.
 */
const triinu = ({ bank }: App) =>
  found(
    authoritiesOf(bank.world, bank.world.cast.kadri.customer).findLast(
      ({ holder }) => holder.personalCode === TRIINU,
    ),
  );
/** Another administrator lets her read the client data. */
const grantClientData = (app: App) => {
  const { terms } = triinu(app);
  // Both the terms and the rights are spread, so that her other rights stay as they were and only
  // this one differs.
  Object.assign(triinu(app), {
    terms: { ...terms, rights: { ...terms.rights, clientDataRight: 'READ' } },
    hash: newId(),
  });
};

const rights = { route: ['LimitsAndRightsOverview'] } satisfies Outdated['open'];
const savedPayments = { route: ['paymentsTab'] } satisfies Outdated['open'];

tryOutdated([
  {
    of: "a person's rights",
    open: rights,
    reach: ['Triinu Lepik', 'Modify', 'Agreement rights', 'Debit card agreements', 'Modify', 'Confirm'],
    elsewhere: grantClientData,
    commit: ['Next'],
    shows: 'View',
    retry: ['Next', 'Confirm'],
    done: 'Agreement has been changed.',
    // The right to debit cards was chosen before the refusal and isn't chosen again. The refusal
    // comes at 'Next' already, so only the second try goes on to 'Confirm'.
    result: (app) =>
      expect(triinu(app).terms.rights).toMatchObject({ clientDataRight: 'READ', debitCardRight: 'WRITE' }),
  },
  {
    of: 'the end of a person’s rights',
    open: rights,
    reach: ['Triinu Lepik'],
    elsewhere: grantClientData,
    commit: ['Cancel', 'Yes', 'Confirm'],
    refusal: 'Failed to remove the user from the internet bank agreement.',
    shows: 'View',
    done: 'The user has been removed from the internet bank agreement.',
    // Her record stays in the list after the removal, with another state.
    result: (app) => expect(triinu(app).state).toBe('AUTHORITY_REVOKED'),
  },
  {
    of: "a card's limits",
    open: { route: ['CardLimits', { cardNumber: DEBIT }] },
    reach: [['Daily payment limit', '17']],
    // The other limits are copied along, as `limits` is replaced as a whole. 12300 cents show as
    // 123,00 in the field.
    elsewhere: (app) =>
      changeCard(debitCard(app), { limits: { ...debitCard(app).limits, dailyCash: 123_00 } }),
    commit: ['Confirm'],
    shows: ['Daily cash limit (EUR)', '123,00'],
    done: /Settings have been changed/,
    // 17 was typed once, before the refusal, and must still be in its field after the other limit
    // has been renewed.
    result: (app) => expect(debitCard(app).limits).toMatchObject({ dailyPayment: 17_00, dailyCash: 123_00 }),
  },
  {
    of: 'the blocking of a card',
    open: { route: ['cardsTab', { cardNumber: DEBIT }] },
    reach: [/^Block\s*$/, /You can reopen the card/],
    elsewhere: (app) => changeCard(debitCard(app), { isContactless: false }),
    commit: ['Confirm'],
    shows: /You can reopen the card/,
    done: 'Card is blocked',
    result: (app) => expect(debitCard(app)).toMatchObject({ state: 'CARD_BLOCKED', isContactless: false }),
  },
  {
    of: 'how a credit is repaid',
    open: { route: ['CreditCardCreditSettings', { cardNumber: CREDIT }] },
    reach: ['Repayment settings', /Flexible repayments/],
    // Written in place, with the version raised by one as the sign of a change, where other
    // records get a new hash.
    elsewhere: (app) => {
      const terms = creditTerms(app);
      Object.assign(terms, {
        repaymentMode: 'MONTHLYFIXED',
        monthPayment: 77_00,
        version: terms.version + 1,
      });
    },
    commit: ['Confirm'],
    shows: /Each month I repay 77,00 EUR/,
    done: 'Interest-accruing amount to date',
    // The other phone has set the same field to 'MONTHLYFIXED', so the user's choice has to win in
    // the second try.
    result: (app) => expect(creditTerms(app).repaymentMode).toBe('FREE'),
  },
  {
    of: 'a saved payment',
    open: savedPayments,
    reach: ['Saved payments', 'Change: Joogatund', ['Amount', '6']],
    elsewhere: (app) => Object.assign(savedPayment(app), { description: 'Aprill', immutableHash: newId() }),
    commit: ['Save'],
    refusal: /no such payment/i,
    shows: ['Description', 'Aprill'],
    done: /6,00 EUR/,
    // The amount is kept as text with two decimals, so the typed '6' becomes '6.00'.
    result: (app) =>
      expect(savedPayment(app)).toMatchObject({ description: 'Aprill', amount: { value: '6.00' } }),
  },
  {
    of: 'the end of a saved payment',
    open: {
      ...savedPayments,
      // Takes the first saved payment away, so that the list is empty once Joogatund is deleted
      // and the final text can appear.
      prepare: ({ bank }) => savedPaymentsOf(bank.world.cast.kadri.customer).splice(0, 1),
    },
    reach: ['Saved payments'],
    // Only the beneficiary changes. The name must stay, as the second try presses 'Delete:
    // Joogatund' again.
    elsewhere: (app) =>
      Object.assign(savedPayment(app), { beneficiaryName: 'Jooga', immutableHash: newId() }),
    commit: ['Delete: Joogatund', 'Yes'],
    refusal: /no such payment/i,
    shows: /^Jooga - /,
    done: 'You have no saved payments.',
    // The finder throws when the payment is gone.
    result: (app) => expect(() => savedPayment(app)).toThrow(),
  },
]);
