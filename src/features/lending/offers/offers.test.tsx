/*
 * Checks the credit card offer from the form to its signature, decline or expiry. A few tests call
 * the functions of offerForm directly; the others drive the app against a simulated bank whose
 * answers can be held, refused, replaced or lost. The usual path is Confirm on the form, CONCLUDE
 * on the confirmation, which saves the terms and opens the agreement, and then Sign, which signs
 * and activates. Many tests also change or read the bank's own records, to compare what the
 * customer sees with what the bank has concluded.
 */
import { cardsOf, issueCard } from '@bank/features/cards/cards';
import { creditLine, creditTermsOf } from '@bank/features/cards/creditLine';
import { creditOf } from '@bank/features/lending/cases';
import { DAY } from '@bank/server/values';
import { customersOf } from '@bank/server/world';
import { act } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  type,
  until,
  wait,
} from '@tests/app';
import { leave } from '@tests/changes/steps';
import { showPdf } from '@tests/drawnPdf';
import { loadPdfLibrary } from '@tests/pdf';
import { expect, test } from 'vitest';
import { Events, emit } from '@/core/events';
import { directBank } from '@/core/graphql/bank';
import { DownloadCreditCardPdfv2Document, TerminateCreditCardOfferDocument } from './offerActions.generated';
import { ccOfferToInputOffer, hasEnded, initialEntries } from './offerForm';

loadPdfLibrary();

const CONCLUDE = 'Conclude the agreement';
/**
 * The name by which the bank holds, answers and counts activations. It is also the key of the
 * answer itself, as in { [ACTIVATE]: status }.
 */
const ACTIVATE = 'activateCreditCardContractV3';

/**
 * One after another, not at once, because a press may open the dialog or screen that has the next
 * button.
 */
const pressAll = async (...names: (string | RegExp)[]) => {
  for (const name of names) await press(name);
};

/**
 * Ends only when the form shows its account row, so that tests start from an offer that has been
 * loaded.
 */
const openOffer = async () => {
  const app = await openApp({ as: 'Maarika', route: ['cardsTab'] });
  await press('View offer');
  await see('Linked account');
  return app;
};

const openPreApproved = () =>
  openApp({ as: 'Maarika', profile: 'Orukivi OÜ', route: ['cardsTab', { orderNew: 'CREDIT' }] });

/**
 * Polls, since the route often changes only after the bank has answered.
 */
const isOn = (name: string) => until(() => expect(currentRoute()?.name).toBe(name));

/**
 * The amount stays text, and toEqual tells '5000.00' from '5000'. The expected values below are
 * therefore in the form that is sent, not the one that is offered.
 */
const eur = (value: string) => ({ value, currency: 'EUR' });
const account = { account: '1', currency: 'EUR', iban: 'EE1' };
/**
 * The least that can be confirmed: a range of 500 to 5000 and one account, with nothing chosen
 * yet.
 */
const offer = { offeredMinLimit: eur('500.00'), offeredMaxLimit: eur('5000.00'), accounts: [account] };

test('a saved offer reopens as it was saved', () => {
  const chosen = {
    selectedLimit: eur('1200'),
    selectedAccount: { account: '2', currency: 'EUR', iban: 'EE2' },
    repaymentMethod: 'FIXED_MONTHLY_PAYMENTS',
    monthlyPaymentAmount: eur('50'),
    creditCardType: 'VIRTUAL_CREDIT_CARD',
  } as const;
  // The chosen account is the second of the list, so falling back to the first one would fail
  // here. The same goes for the limit: 1200 is neither end of the range.
  const saved = { ...offer, accounts: [account, chosen.selectedAccount], ...chosen };
  expect(ccOfferToInputOffer(saved, initialEntries(saved))).toEqual(chosen);
});

test('a bare offer starts from the highest limit, a plastic card and full repayment', () => {
  // NONE is not among the methods that initialEntries keeps, so it becomes full repayment. The
  // highest limit is offered as '5000.00' and sent as '5000'.
  expect(ccOfferToInputOffer(offer, initialEntries({ ...offer, repaymentMethod: 'NONE' }))).toEqual({
    selectedLimit: eur('5000'),
    selectedAccount: account,
    repaymentMethod: 'FULL_REPAYMENT',
    monthlyPaymentAmount: eur('0'),
    creditCardType: 'PLASTIC_CREDIT_CARD',
  });
});

test('an amount that an offer names beside full repayment is not sent back', () => {
  const named = { ...offer, repaymentMethod: 'FULL_REPAYMENT', monthlyPaymentAmount: eur('500') } as const;
  // The 500 does get into the entries as the monthly amount. It is ccOfferToInputOffer that sends
  // '0' for a method other than fixed monthly payments.
  expect(ccOfferToInputOffer(named, initialEntries(named))?.monthlyPaymentAmount).toEqual(eur('0'));
});

test.each([null, eur(''), eur('0.00')])(
  'a fixed limit that is not yet chosen (%j) is the offered one',
  (chosen) => {
    // Equal ends make the range fixed, and then the typed text isn't used. A selected limit that
    // is absent, empty or zero isn't positive, so the offered 5000 takes its place.
    const fixed = { ...offer, offeredMinLimit: offer.offeredMaxLimit, selectedLimit: chosen ?? undefined };
    expect(ccOfferToInputOffer(fixed, initialEntries(fixed))?.selectedLimit).toEqual(eur('5000'));
  },
);

test.each([
  ['is signed', false, { applicationId: '1', caseStatus: 'SIGNED' }],
  ['could not be read', false, {}],
  ['has expired', true, { applicationId: '1', caseStatus: 'EXPIRED' }],
  ['was declined elsewhere', true, { applicationId: '1', caseStatus: 'TERMINATED' }],
  ['was replaced', true, { applicationId: '2', caseStatus: 'ACTIVE_OFFER' }],
])('an offer that %s is gone: %s', (_, isGone, current) => {
  // The id that is asked about is '1'. An offer without an id counts as unread, not as ended, and
  // another id counts as ended even though that offer is active.
  expect(hasEnded(current, '1')).toBe(isGone);
});

test('an offer is there while its campaign texts are missing', async () => {
  await openApp({
    as: 'Maarika',
    route: ['cardsTab'],
    // Campaign texts only feed the banner, so the form has to open without them.
    prepare: ({ bank }) => bank.lack('getCreditCardOffer', 'campaignProperties'),
  });
  await press('View offer');
  await see('Linked account');
});

// Both are terms that the form can't do without. Lacking a maximum, limitRangeOf would take the
// minimum as a fixed limit; lacking accounts, there would be none to link.
test.each(['offeredMaxLimit', 'accounts'])(
  'an offer whose %s could not be read is loaded again',
  async (term) => {
    const { bank } = await openApp({
      as: 'Maarika',
      route: ['CCOfferView'],
      prepare: ({ bank }) => bank.lack('getCreditCardOffer', term),
    });
    await see('Try again');
    await notSee('Linked account');
    bank.restore();
    await press('Try again');
    await see('Linked account');
  },
);

test('an offer stays where it is when the bank can no longer read it', async () => {
  const { bank } = await openApp({ as: 'Maarika', route: ['cardsTab'] });
  await control('View offer');
  bank.lack('getCreditCardOffer', 'getCreditCardOffer');
  act(() => emit(Events.RELOAD_CC_OFFER, 'PRIVATE_PERSON'));
  // Gives the failed reload time to arrive. Checked at once, the button would still be the one
  // from before it.
  await wait(2000);
  await control('View offer');
});

test.each([
  { limit: '499' },
  { limit: '5001' },
  { limit: '600abc' },
  { limit: '' },
  { account: undefined },
  { repaymentMethod: 'FIXED_MONTHLY_PAYMENTS', monthlyAmount: '' },
  { repaymentMethod: 'FIXED_MONTHLY_PAYMENTS', monthlyAmount: '0' },
] as const)("%o can't be confirmed", (entries) => {
  // Each case replaces one part of entries that could otherwise be confirmed, so the refusal is
  // due to that part. 499 and 5001 lie just outside 500 to 5000.
  expect(ccOfferToInputOffer(offer, { ...initialEntries(offer), ...entries })).toBeUndefined();
});

test('an offer is changed, signed once, and the card has the terms that the customer saw', async () => {
  const { bank, person } = await openOffer();
  const [customer] = person.roles.map((role) => role.customer);
  if (!customer) throw new Error('Maarika is no customer');
  issueCard(bank.world, customer, { kind: 'DEBIT', state: 'CARD_ACTIVE' });
  // The customer already has a debit card and an older credit card, so the new card has to be told
  // apart from both. That is why findLast is used further down.
  const [number, orderedAt] = ['9043002000004170', bank.world.now() - 400 * DAY];
  const credit = bank.world.ledger.open(customer, creditLine('50417001', number, 50_000, bank.world.now()));
  issueCard(bank.world, customer, { kind: 'CREDIT', state: 'CARD_ACTIVE', number, orderedAt, credit });
  await type('Credit limit', '2222');
  await pressAll('Plastic card', 'Virtual card', 'Confirm', 'Linked account', 'Reisiraha');
  await pressAll('Select repayment method', 'Fixed payment');
  await type('Amount', '50');
  // Opens the repayment choice a second time and closes it with 999 typed. The confirmed 50 must
  // stay, as the confirmation and the card show later.
  await pressAll('Confirm', 'Select repayment method');
  await type('Amount', '999');
  await press('Close');
  // A reload of the same offer must not overwrite what has been typed but not saved.
  act(() => emit(Events.RELOAD_CC_OFFER, 'PRIVATE_PERSON'));
  await wait(1000);
  expect((await field('Credit limit')).value).toMatch(/^2\s222$/);

  // Only the first download fails, so Try again gets the agreement.
  bank.refuse('downloadCreditCardPDFV2', { once: true });
  await press('Confirm');
  await see(/^2\s222,00 EUR$/);
  await see('Fixed payment, 50,00 EUR');
  await pressAll(CONCLUDE, 'Try again');
  // Holding the activation keeps the app in the middle of signing, where Cancel and Back must have
  // no effect.
  const release = bank.hold(ACTIVATE);
  await press('Sign');
  await until(() => expect(bank.sent(ACTIVATE)).toHaveLength(1), 10);
  expect(await control('Cancel')).toBeDisabled();
  await pressBackKey();
  await isOn('CCOfferPreview');
  release();
  await see('The agreement has been signed.');
  await isOn('cardsTab');

  const card = cardsOf(customer).findLast(({ kind }) => kind === 'CREDIT');
  // The bank counts in cents: the typed 2222 is an overdraft of 222_200, and the monthly 50 is
  // 5000.
  expect(card).toMatchObject({
    isVirtual: true,
    account: { name: 'Reisiraha' },
    credit: { overdraft: 222_200 },
  });
  expect(card?.credit && creditTermsOf(card.credit).monthPayment).toBe(5000);
  await press('Close');
  await see(`Credit card *${card?.number.slice(-4)}`);
});

/** The next document is drawn when the returned function is called. */
const holdDrawing = () => {
  // Does nothing until the app has asked for the drawing, which is when onDrawn is put here. The
  // mock serves a single call, so it must be set up before the agreement that it is meant for is
  // opened; later ones are drawn as usual.
  let draw = () => {};
  showPdf.mockImplementationOnce((_, { onDrawn }) => {
    draw = onDrawn;
    return () => {};
  });
  return () => act(() => draw());
};

test('an agreement can be signed once it has been drawn', async () => {
  const draw = holdDrawing();
  await openOffer();
  await pressAll('Confirm', CONCLUDE);
  // Long enough for the agreement to load, so that Sign is disabled for want of the drawing and
  // not because the screen is still on its way.
  await wait(2000);
  expect(await control('Sign')).toBeDisabled();
  draw();
  expect(await control('Sign')).not.toBeDisabled();
});

test('an agreement that has changed meanwhile is signed only once the new one has been drawn', async () => {
  const { person } = await openOffer();
  await pressAll('Confirm', CONCLUDE);
  // The first agreement must be drawn before holdDrawing is called, or the hold would catch that
  // one instead of the next.
  await until(async () => expect(await control('Sign')).not.toBeDisabled());
  const draw = holdDrawing();
  for (const { customer } of person.roles) {
    const { current } = creditOf(customer);
    if (current) current.terms = { ...current.terms, limit: 3000_00 };
  }
  // This press finds the limit changed to 3000 and signs nothing. Once the message is closed, the
  // new agreement is waiting to be drawn, and Sign is disabled until then.
  await press('Sign');
  await press('Close');
  expect(await control('Sign')).toBeDisabled();
  draw();
  expect(await control('Sign')).not.toBeDisabled();
});

test('an agreement of which another phone has changed a term is not signed, whichever term that is', async () => {
  const { bank, person } = await openOffer();
  await pressAll('Confirm', CONCLUDE);
  await until(async () => expect(await control('Sign')).not.toBeDisabled());
  const current = openCaseOf(bank.world);
  const accounts = person.roles.flatMap(({ customer }) => customer.accounts);
  // The changes add up, so their order matters. The third one changes only the amount, from 50 to
  // 60, and that counts as another term because the second one has set fixed monthly payments;
  // beside another method agreedTermsOf leaves the amount out.
  const changes: [Partial<typeof current.terms>, account?: typeof current.account][] = [
    [{ limit: 600_00 }],
    [{ repaymentMethod: 'FIXED_MONTHLY_PAYMENTS', monthlyPayment: 50_00 }],
    [{ monthlyPayment: 60_00 }],
    [{ repaymentMethod: 'MANUAL_PAYMENT' }],
    [{ isVirtual: !current.terms.isVirtual }],
    [{}, accounts.find(({ id }) => id !== current.account?.id)],
  ];
  // A change without an account keeps the present one. The last row is the opposite: the same
  // terms with another account.
  for (const [terms, account = current.account] of changes) {
    Object.assign(current, { terms: { ...current.terms, ...terms }, account });
    await press('Sign');
    await see(/terms .*changed/);
    await press('Close');
    // Sign is enabled again only for the newly drawn agreement, so the next change is compared
    // with these terms and not with the first ones.
    await until(async () => expect(await control('Sign')).not.toBeDisabled());
  }
  expect(bank.sent('signCreditCardOfferV2')).toEqual([]);
});

test('an offer is declined only after confirmation, and its link then opens the cards tab', async () => {
  const { bank } = await openOffer();
  await pressAll('Cancel', 'No');
  // Leaves time for a decline to be sent after No, which the next line would otherwise miss.
  await wait(1000);
  expect(bank.sent('terminateCreditCardOffer')).toEqual([]);
  await pressAll('Cancel', 'Yes');
  await isOn('cardsTab');
  await notSee('View offer');
  // The route of a declined offer has nothing to show and must lead back to the cards tab.
  await navigate('CCOfferView');
  await isOn('cardsTab');
});

// Each row has a change and the steps that undo it. Undoing means choosing the offer's own value
// again, so the form has to compare values and not merely note that something was touched.
test.each([
  ['limit', () => type('Credit limit', '600'), () => type('Credit limit', '1 500')],
  [
    'repayment',
    async () => {
      await pressAll('Select repayment method', 'Fixed payment');
      await type('Amount', '50');
      await press('Confirm');
    },
    () => pressAll('Select repayment method', /^The whole amount/, 'Confirm'),
  ],
  [
    'account',
    () => pressAll('Linked account', /Reisiraha/),
    () => pressAll('Linked account', /Arvelduskonto/),
  ],
])(
  'a changed %s is not lost without a question, and one that was changed back is',
  async (_, change, undo) => {
    await openApp({ as: 'Maarika', route: ['cardsTab'] });
    await press('View offer');
    await change();
    await pressBackKey();
    await see('Do you want to leave?');
    await press('No');
    await undo();
    await pressBackKey();
    await isOn('cardsTab');
  },
);

test('a high limit goes to manual processing instead of the agreement', async () => {
  await openOffer();
  // Within the offered range, so the form accepts it. The processing message comes straight after
  // CONCLUDE, without an agreement to sign.
  await type('Credit limit', '4500');
  await pressAll('Confirm', CONCLUDE);
  await see(/We will get in touch with you shortly/);
  await isOn('cardsTab');
});

test('an agreement that is changed and signed again while the first signature has no answer is concluded', async () => {
  const { bank, person } = await openOffer();
  await pressAll('Confirm', CONCLUDE);
  // Holds the first activation only. The second one, for the new terms, can then be answered while
  // the first is still open.
  const release = bank.hold(ACTIVATE, { once: true });
  await press('Sign');
  await see(/^The bank has not answered yet/, { within: 30 });
  await leave();
  await navigate('cardsTab');
  await press('View offer');
  await type('Credit limit', '600');
  await pressAll('Confirm', CONCLUDE, 'Sign');
  // Lets the second signature get ahead before the first activation is let go. There must be one
  // card in the end, with the 600 signed last and not the terms signed first.
  await wait(4000);
  release();
  await see('The agreement has been signed.');
  const signed = person.roles.flatMap(({ customer }) => cardsOf(customer));
  expect(signed.map(({ credit }) => credit?.overdraft)).toEqual([600_00]);
});

test('terms that the bank has not saved lead to no agreement, whatever it calls that', async () => {
  const { bank } = await openOffer();
  await press('Confirm');
  // Each answer serves one save, so after these four the bank saves as usual and the last CONCLUDE
  // gets through. The empty status stands beside known ones because the app must go on only when
  // the terms are saved, not merely stop at certain failures.
  for (const status of ['', 'TERMINATED', 'EXPIRED', 'ADD_LOAN_FAILED']) {
    bank.answer('saveCreditCardOffer', { saveCreditCardOffer: status }, { once: true });
    await pressAll(CONCLUDE, 'Close');
    await isOn('CCOfferConfirm');
  }
  await press(CONCLUDE);
  await isOn('CCOfferPreview');
});

test.each(['EXPIRED', 'ACTIVE_OFFER'])(
  'an activation that ends in %s although the offer stands is an error, and the user stays',
  async (status) => {
    const { bank } = await openOffer();
    await pressAll('Confirm', CONCLUDE);
    await control('Sign');
    // Only the answer is replaced. The bank's offer stays active, so EXPIRED contradicts it and
    // must not be reported as the end of the offer.
    bank.answer(ACTIVATE, { [ACTIVATE]: status });
    await press('Sign');
    await see('Technical error', { within: 10 });
    await isOn('CCOfferPreview');
    await until(async () => expect(await control('Sign')).not.toBeDisabled());
  },
);

test.each([
  [['Confirm'], CONCLUDE],
  [['Confirm', CONCLUDE], 'Sign'],
])('an offer that expires after %j says so, and is gone', async (before, button) => {
  const { event } = await openOffer();
  await pressAll(...before);
  // Waits for the step to be ready before the offer expires, so that the press itself is what
  // finds this out.
  await control(button);
  await event('credit-offer-expiry');
  await press(button);
  await see('This offer is no longer valid.');
  await isOn('cardsTab');
  await notSee('View offer');
});

test.each([
  [['Confirm'], CONCLUDE],
  [['Confirm', CONCLUDE], 'Sign'],
])(
  'an offer that another phone has replaced after %j says so, and leaves the new one as it is',
  async (before, button) => {
    const { person } = await openOffer();
    await pressAll(...before);
    await control(button);
    const [customer] = person.roles.map((role) => role.customer);
    if (!customer) throw new Error('Maarika is no customer');
    const { current } = creditOf(customer);
    // A new id is what makes it another offer. The limit of 90_000 cents, or 900 euros, is a mark:
    // it would change if the app saved the old terms to the new offer.
    if (current) Object.assign(current, { id: 'new', terms: { ...current.terms, limit: 90_000 } });
    await press(button);
    await see('This offer is no longer valid.');
    await control('View offer');
    expect(creditOf(customer).current?.terms.limit).toBe(90_000);
  },
);

test('what was entered for an offer is not taken over into the one that replaces it', async () => {
  const { person } = await openOffer();
  await type('Credit limit', '600');
  // Roles without an offer change an empty object that is thrown away. The reload is the same as
  // in the long signing test, where the id stays and the typed limit is kept; here the id is new
  // and the limit must go.
  for (const { customer } of person.roles) Object.assign(creditOf(customer).current ?? {}, { id: 'new' });
  act(() => emit(Events.RELOAD_CC_OFFER, 'PRIVATE_PERSON'));
  await until(async () => expect((await field('Credit limit')).value).not.toBe('600'));
});

test('an acceptance that is answered after its sheet was left still leads to the offer', async () => {
  const { bank } = await openPreApproved();
  // Late enough for the sheet to say that there is no answer yet and to be closed. The answer then
  // has no sheet to return to, and the offer has to show on the cards tab.
  bank.answerLate('acceptJkkOffer', 20_000);
  await press('Accept offer');
  await see(/The bank has not answered yet/, { within: 20 });
  await press('Close');
  await control('View offer', { within: 20 });
});

test('one of two signatories learns before the signature that it takes both', async () => {
  const { bank } = await openApp({
    as: 'Anu',
    route: ['cardsTab'],
    prepare: ({ bank: { world }, person: { roles } }) => {
      const company = roles.find(({ customer }) => customer.kind === 'COMPANY')?.customer;
      if (!company) throw new Error('Anu acts for no company');
      // Gives the company an offer that is open elsewhere in the bank's world, as the same object
      // and not a copy.
      creditOf(company).current = openCaseOf(world);
    },
  });
  await press('View offer');
  await pressAll('Confirm', CONCLUDE, 'Sign');
  await see('This takes two signatories. Please contact a branch.');
  // The app must stop before the activation, which would conclude the agreement with one signature
  // of two.
  expect(bank.sent(ACTIVATE)).toEqual([]);
});

test.each([false, true])(
  'an activation whose response is lost ends as signed, with one signature (reload lost too: %s)',
  async (isReloadLost) => {
    const { bank, person } = await openOffer();
    await pressAll('Confirm', CONCLUDE);
    // The request is passed on first, so the bank does activate the card, and only then does the
    // response fail. When the reload is lost as well, the app can't tell how it ended, and the
    // next Sign must find the finished agreement instead of signing again.
    bank.on(ACTIVATE, async (request, forward) => {
      if (isReloadLost) bank.lose('getCreditCardOffer');
      await forward(request);
      throw new TypeError('Failed to fetch');
    });
    if (isReloadLost) {
      await press('Sign');
      await see(/could not find out/, { within: 20 });
      bank.restore();
      await press('Close');
    }
    await press('Sign');
    await see('The agreement has been signed.', { within: 10 });
    // One signature and one card, even when Sign was pressed twice.
    expect(bank.sent('signCreditCardOfferV2')).toHaveLength(1);
    expect(person.roles.flatMap(({ customer }) => cardsOf(customer))).toHaveLength(1);
  },
);

test('a decline whose response is lost ends as declined', async () => {
  const { bank } = await openOffer();
  await pressAll('Confirm', CONCLUDE);
  await control('Sign');
  // With afterEffect the bank ends the offer and only its answer is lost. The app has to learn
  // from the offer itself that the decline succeeded.
  bank.lose('terminateCreditCardOffer', { afterEffect: true });
  await pressAll('Cancel', 'Yes');
  await isOn('cardsTab');
  await notSee('Technical error');
  await notSee('View offer');
});

test('whoever declines an offer that has expired meanwhile reads so, and leaves it', async () => {
  const { event } = await openOffer();
  await press('Confirm');
  await see(CONCLUDE);
  // Expires between the confirmation and Cancel, so the decline meets an offer that has already
  // ended.
  await event('credit-offer-expiry');
  await pressAll('Cancel', 'Yes');
  await see('This offer is no longer valid.');
  await isOn('cardsTab');
});

test('a refused acceptance does not open the offer that there was before', async () => {
  const { bank } = await openApp({
    as: 'Maarika',
    route: ['cardsTab', { orderNew: 'CREDIT' }],
    prepare: ({ person: { roles } }) => {
      // Adds a pre-approved offer beside the one that the customer already has. After the refusal,
      // loading the current offer would find that older one, which must not pass for the accepted
      // one.
      if (roles[0]) creditOf(roles[0].customer).preApproved = { id: '7', limit: 300_000 };
    },
  });
  bank.refuse('acceptJkkOffer', { message: 'You have another offer.' });
  await press('Accept offer');
  await see('You have another offer.');
  await isOn('cardsTab');
});

test('an acceptance whose response is lost opens the offer', async () => {
  const { bank } = await openPreApproved();
  // As with the lost decline, the bank has done its part, and the app has to find the new offer
  // without the answer.
  bank.lose('acceptJkkOffer', { afterEffect: true });
  await press('Accept offer');
  await see('Linked account');
});

test('an activation that goes to manual processing ends on the cards tab', async () => {
  const { bank } = await openOffer();
  bank.answer(ACTIVATE, { [ACTIVATE]: 'MANUAL_PROCESSING' });
  await pressAll('Confirm', CONCLUDE, 'Sign');
  await see(/We will get in touch with you shortly/, { within: 10 });
  await isOn('cardsTab');
});

test('a pre-approved offer is accepted and signed for the company', async () => {
  const { bank } = await openPreApproved();
  await control('Accept offer');
  // The acceptance succeeds, but the offer it leads to can't be read at first. The form must then
  // offer to load it again, not to accept it again.
  bank.refuse('getCompanyCreditCardOffer');
  await press('Accept offer');
  await isOn('CCOfferView');
  await control('Try again');
  bank.restore();
  await press('Try again');
  await see(/^3\s000,00 EUR$/);
  await press('Confirm');
  await control(CONCLUDE);
  await notSee('Card user');
  await pressAll(CONCLUDE, 'Sign');
  await see('The agreement has been signed.', { within: 10 });
  // A company's terms go through the save that names its application, so the private one must stay
  // unused.
  expect(bank.sent('saveCreditCardOffer')).toEqual([]);
});

// The app is opened by a function, so each row starts it within its own test.
test.each([
  { of: 'an offer', open: () => openApp({ as: 'Maarika', route: ['CCOfferCardTypeSelect'] }), next: 'Next' },
  { of: 'a pre-approved offer', open: openPreApproved, next: 'Accept offer' },
])('the form of $of starts from the card type that was chosen before it', async ({ open, next }) => {
  await open();
  await press('Plastic card');
  await pressAll('Virtual card', next);
  await see('Linked account');
  await see('Virtual card');
});

test('the card type that was chosen with the acceptance of an offer is not lost without a question', async () => {
  await openPreApproved();
  await press('Accept offer');
  await see('Linked account');
  await pressBackKey();
  await see('Do you want to leave?');
  await press('No');
  // Virtual card is here the row with its present value, pressed to open the choice. Choosing
  // plastic returns to the type that the bank has, after which Back asks nothing.
  await pressAll('Virtual card', 'Plastic card', 'Confirm');
  await pressBackKey();
  await isOn('cardsTab');
});

/**
 * Gives the bank's own record of the first open offer, so changing it changes the offer as if from
 * elsewhere. It throws when there is none, rather than let a test go on without an offer.
 */
const openCaseOf = (world: Parameters<typeof customersOf>[0]) => {
  const current = [...customersOf(world)].map((customer) => creditOf(customer).current).find(Boolean);
  if (!current) throw new Error('Nobody has an offer');
  return current;
};

test('the bank refuses a signature once the terms have changed', async () => {
  const { bank } = await openOffer();
  // Held so that the terms can change after the signature and before the activation reaches the
  // bank, too late for the app's own comparison.
  const release = bank.hold(ACTIVATE);
  await pressAll('Confirm', CONCLUDE, 'Sign');
  await until(() => expect(bank.sent(ACTIVATE)).toHaveLength(1), 10);
  const current = openCaseOf(bank.world);
  // Adds 100 euros in cents. The activation must then fail and leave the offer active, to be
  // signed anew.
  current.terms.limit += 10_000;
  release();
  await press('Close');
  await isOn('CCOfferPreview');
  expect(current.status).toBe('ACTIVE_OFFER');
});

test("the bank neither shows nor ends another customer's offer", async () => {
  const { bank } = await openApp({ as: 'Rein' });
  const current = openCaseOf(bank.world);
  // Both requests go to the bank directly, with the id of an offer that belongs to somebody else,
  // so it is the bank and not a screen that has to refuse them.
  const options = { variables: { applicationId: current.id, isCompany: false }, select: () => true };
  const refusal = { error: { kind: 'refused', message: 'The offer is no longer valid.' } };
  expect(await directBank.query(DownloadCreditCardPdfv2Document, options)).toMatchObject(refusal);
  expect(await directBank.query(TerminateCreditCardOfferDocument, options)).toMatchObject(refusal);
  expect(current.status).toBe('ACTIVE_OFFER');
});
