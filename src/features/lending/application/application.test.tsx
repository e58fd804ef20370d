/*
 * Drives the whole application through the user interface against a simulated bank, from ordering
 * the card to the offer or its refusal. Helpers walk the shared steps, and each test then steers
 * the bank's answers by refusing, holding, losing or replacing them. The checks look at what the
 * user sees, at the requests the bank received and at the bank's own records. The helpers build on
 * each other's position: openApplication ends on the limit step, toContactStep on the contact
 * step, and apply starts from there.
 */
import { creditOf } from '@bank/features/lending/cases';
import { consentOf } from '@bank/features/lending/taxConsent';
import { act } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  type,
  until,
  wait,
} from '@tests/app';
import { without } from '@tests/scant';
import { expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { getState } from '@/core/store/store';
import * as analytics from '@/platform/analytics';
import * as picker from '@/platform/documentPicker';

const STATUS = 'getCreditCardApplicationStatus';
const INSERT = 'insertCreditCardApplication';

/**
 * Presses one after another, since a later control may appear only once the earlier press has
 * taken effect.
 */
const pressAll = async (...names: (string | RegExp)[]) => {
  for (const name of names) await press(name);
};

/**
 * Opens the app on the cards tab with a credit order under way and stops at the limit step.
 * Consent is given in advance by default, so only the tests about consent have to deal with its
 * page.
 */
const openApplication = async ({
  profile,
  hasConsent = true,
  prepare,
}: {
  profile?: string;
  hasConsent?: boolean;
  prepare?: NonNullable<Parameters<typeof openApp>[0]>['prepare'];
} = {}) => {
  const app = await openApp({
    as: 'Rein',
    profile,
    route: ['cardsTab', { orderNew: 'CREDIT' }],
    // The caller's prepare runs last and can therefore override what is set up here.
    prepare: (app) => {
      app.bank.world.cast.rein.companies.weavers.clientData = undefined;
      if (hasConsent) consentOf(app.person).reference = 'given';
      prepare?.(app);
    },
  });
  await pressAll('Plastic card', 'Request card');
  return app;
};

/**
 * A private customer has no repayment method at first, so one must be picked before Next leads on.
 * Seeing the e-mail address proves that the contact step is open.
 */
const toContactStep = async () => {
  await pressAll('Repayment method', 'Flexible repayments', 'Confirm', 'Next');
  await see('rein@kaasik.example');
};

/**
 * Starts on the contact step. The amount of the liabilities matters to some tests, because the
 * simulated bank decides by it.
 */
const apply = async (liabilities = '300') => {
  await press('Next');
  await type('Monthly liabilities', liabilities);
  await type('Total credit limits', '0');
  await pressAll('Apply', 'Confirm');
};

/**
 * The last Change button belongs to the address, the first to the contact details. The final press
 * takes the suggestion that begins with the typed street.
 */
const changeAddress = async (street: string) => {
  await press('Change', { index: -1 });
  await press('Yes');
  await type('Contact address', street);
  await press(new RegExp(`^${street}`));
};

const isOnCardsTab = (within?: number) => until(() => expect(currentRoute()?.name).toBe('cardsTab'), within);

test('a private customer applies, consents, and gets the offer for what they entered', async () => {
  const { bank } = await openApplication({ hasConsent: false });
  // 1250 lies within the range but isn't a multiple of 100, so the step message appears rather
  // than the one about the range.
  await type('Credit limit', '1250');
  await see('The permitted step is 100,00 EUR.');
  await type('Credit limit', '1300');
  await press('I have a promotional code');
  await type('Promotional code', 'KEVAD');
  await pressAll('Implement', 'Repayment method', 'Fixed payment');
  expect(await control('Confirm')).toBeDisabled();
  await type('Amount', '49,5');
  await see(/^Enter a whole number:/);
  expect(await control('Confirm')).toBeDisabled();
  await type('Amount', '50');
  await pressAll('Confirm', 'Next');
  await see('rein@kaasik.example');
  // The odd spacing and the decimal comma are deliberate: the bank must receive this text as 1.50.
  await apply('1 ,5');

  // Closing the page without consenting asks again.
  await pressAll('Consent', 'Close', 'Consent');
  await control('Close');
  await until(() => expect(document.querySelector('iframe')).not.toBeNull());
  // Posting to the address of the embedded page gives the consent at the bank, which the app finds
  // out after the page is closed.
  await bank.fetch(new Request(document.querySelector('iframe')?.src ?? '', { method: 'POST' }));
  await press('Close');
  await see('Your consent has been granted.');
  await see('No interest for the first 3 months.', { within: 10 });
  // The amount is grouped with a no-break space, so an ordinary space would not match.
  expect((await field('Credit limit')).value).toBe('1\u00a0300');

  // An address that nobody has touched must not be saved on the way.
  expect(bank.sent('updateCustomerAddress')).toEqual([]);
  expect(bank.sent(INSERT)).toMatchObject([
    {
      creditCardApplication: {
        appliedCredit: { value: '1300' },
        monthlyPaymentAmount: { value: '50' },
        obligations: [{ amount: { value: '1.50' } }, { amount: { value: '0.00' } }],
        creditCardType: 'PLASTIC_CREDIT_CARD',
      },
    },
  ]);
  await pressBackKey();
  await isOnCardsTab();
});

// The answer for KEVAD is held until the text has become SÜGIS. If it were applied to the new
// text, the Remove button of an accepted code would appear.
test('an edited promotion code is not accepted by the check of the old one', async () => {
  const { bank } = await openApplication();
  await press('I have a promotional code');
  await type('Promotional code', 'KEVAD');
  const release = bank.hold('isCreditCardCampaignCodeValid');
  await press('Implement');
  await type('Promotional code', 'SÜGIS');
  release();
  await press('Implement');
  await see('This code does not exist.');
  await notSee('Remove');
});

// The code section is folded up before Next, and the refusal must still become visible. KEVAT and
// KEVAD cost one request each; the third Next finds the code already checked, sends nothing and
// leads on.
test('"Next" checks a promotional code that has only been typed', async () => {
  const { bank } = await openApplication();
  await pressAll('Repayment method', 'Flexible repayments', 'Confirm', 'I have a promotional code');
  await type('Promotional code', 'KEVAT');
  await press('I have a promotional code');
  await press('Next');
  await see('This code does not exist.');
  await type('Promotional code', 'KEVAD');
  await press('Next');
  await control('Remove');
  expect(bank.sent('isCreditCardCampaignCodeValid')).toHaveLength(2);
  await press('Next');
  await see('rein@kaasik.example');
});

test('the monthly payment applied for is the confirmed one, which the form shows', async () => {
  const { bank } = await openApplication();
  await pressAll('Repayment method', 'Fixed payment');
  await type('Amount', '20');
  await press('Confirm');
  // An emptied amount and a different one are both typed and then closed without confirming. The
  // form must keep showing 20, and 20 is also what gets sent.
  for (const unconfirmed of ['', '500']) {
    await press('Repayment method');
    await type('Amount', unconfirmed);
    await press('Close');
    await see('20,00 EUR');
  }
  await press('Next');
  await see('rein@kaasik.example');
  await apply();
  await until(() =>
    expect(bank.sent(INSERT)).toMatchObject([
      { creditCardApplication: { monthlyPaymentAmount: { value: '20' } } },
    ]),
  );
});

// 500 is confirmed first and flexible repayment chosen afterwards. The request must carry an empty
// payment, not the leftover 500.
test('whoever decides against a fixed payment applies for none', async () => {
  const { bank } = await openApplication();
  await pressAll('Repayment method', 'Fixed payment');
  await type('Amount', '500');
  await press('Confirm');
  await toContactStep();
  await apply();
  await until(() =>
    expect(bank.sent(INSERT)).toMatchObject([
      { creditCardApplication: { repaymentMethod: 'MANUAL_PAYMENT', monthlyPaymentAmount: { value: '' } } },
    ]),
  );
});

test('Back leads out of the contact form first, then one step back, and loses nothing unasked', async () => {
  await openApplication();
  await toContactStep();
  // The device's back key and the button on the screen must behave alike. The first press in the
  // edited form asks, and Yes discards the new e-mail; the second returns to the limit step, where
  // 500 is still the initial limit. Next then restores the starting point for the second round.
  for (const goBack of [pressBackKey, () => press('Back', { index: 0 })]) {
    await press('Change', { index: 0 });
    await type(/e-mail/i, 'rein@new.example');
    await goBack();
    await see('Do you want to leave?');
    await press('Yes');
    await see('rein@kaasik.example');
    await goBack();
    expect((await field('Credit limit')).value).toBe('500');
    await press('Next');
  }
  // From the contact step, three presses lead to the question, so the application isn't dropped
  // silently.
  await pressBackKey();
  await pressBackKey();
  await pressBackKey();
  await see('Do you want to leave?');
});

test('whoever has no e-mail and phone at the bank is asked for them, and gives them', async () => {
  const { bank } = await openApplication();
  bank.intercept(without('crmCustomerContacts'));
  // The second Next is pressed on the contact step itself, where the missing contacts hold the
  // user back.
  await pressAll('Repayment method', 'Flexible repayments', 'Confirm', 'Next', 'Next');
  await see('Add your e-mail and phone.');
  await press('Change', { index: 0 });
  await type('E-mail', 'rein@new.example');
  await type('Phone', '55501002');
  await pressAll('Confirm', 'Next');
  await field('Monthly liabilities');
});

test('whoever leaves their liabilities empty learns how to say that they have none', async () => {
  await openApplication();
  await toContactStep();
  await pressAll('Next', 'Apply');
  // Index 1 is the second occurrence: the hint has to stand under both empty fields.
  await see('Enter 0 if you have none.', { index: 1 });
});

// The two requests counted at the end are the refused one and its successful repetition. Going
// back and on again adds none, because the bank has the address by then.
test('a changed address is saved before continuing, and a failed save stays on the step', async () => {
  const { bank } = await openApplication();
  await toContactStep();
  await changeAddress('Posti 17');
  bank.refuse('updateCustomerAddress', { once: true });
  await press('Next');
  await see('Technical error');
  await see('My details');
  await press('Next');
  await see('Liabilities');
  await until(() => expect(getState().profile.currentProfile.customerPostalAddress?.place).toBe('Posti 17'));
  await pressAll('Back', 'Next');
  await see('Liabilities');
  expect(bank.sent('updateCustomerAddress')).toHaveLength(2);
});

test('an address whose saving has no answer is shown as the bank has it', async () => {
  const { bank } = await openApplication();
  await toContactStep();
  await changeAddress('Posti 17');
  // The bank carries out the change and only its answer is lost, so the app can't know the result
  // and has to read the profile again.
  bank.lose('updateCustomerAddress', { afterEffect: true });
  await press('Next');
  await see(/could not find out/);
  await until(() => expect(getState().profile.currentProfile.customerPostalAddress?.place).toBe('Posti 17'));
});

test('whoever returns to the old address gets it back, though the phone never heard of the new one', async () => {
  const { bank, person } = await openApplication();
  const old = { place: 'Jõe 3', location: 'Narva', postalCode: '20307' };
  // The old address is written at the bank for every role and then loaded into the app by the
  // event, so both sides start out equal.
  for (const { customer } of person.roles) customer.address = { ...customer.address, ...old };
  act(() => emit(Events.RELOAD_PROFILE));
  await toContactStep();
  await changeAddress('Posti 17');
  // The bank now has Posti 17, but with the profile refused as well the app still believes in Jõe
  // 3. Comparing the entry with the app's own profile would find no difference and skip the save,
  // leaving the wrong address at the bank.
  bank.lose('updateCustomerAddress', { afterEffect: true, once: true });
  bank.refuse('getProfileData');
  await press('Next');
  await see(/could not find out/);
  await changeAddress('Jõe 3');
  await press('Next');
  await see('Liabilities');
  expect(person.roles[0]?.customer.address).toMatchObject(old);
});

// The user has edited nothing here. Sending the address known at the start would overwrite the
// newer one at the bank.
test('an address that has changed elsewhere since the application began stays as it is', async () => {
  const { bank, person } = await openApplication();
  await toContactStep();
  for (const { customer } of person.roles) customer.address = { ...customer.address, place: 'Jõe 3' };
  act(() => emit(Events.RELOAD_PROFILE));
  await see(/^Jõe 3/);
  await press('Next');
  await see('Liabilities');
  expect(bank.sent('updateCustomerAddress')).toEqual([]);
});

test.each([
  ['1000', /We will review your application/],
  ['2000', /we cannot offer you a credit card/],
  ['9999', /could not be processed/],
])('liabilities of %s end on the cards tab with the message of the bank', async (liabilities, message) => {
  const { bank } = await openApplication();
  await toContactStep();
  // The first status request fails, so the message can only arrive if the app asks again after an
  // error.
  bank.refuse(STATUS, { once: true });
  await apply(liabilities);
  await see(message, { within: 10 });
  await isOnCardsTab();
});

test('whoever takes the confirmation back while the tax consent is looked up has applied for nothing', async () => {
  const { bank } = await openApplication();
  await toContactStep();
  // Holding the consent lookup leaves time to close the confirmation. The wait after the release
  // gives a late insert the chance to show itself before the request list is checked.
  const release = bank.hold('validateXRoadConsent');
  await apply();
  await press('Close');
  release();
  await wait(3000);
  expect(await control('Apply')).not.toBeDisabled();
  expect(bank.sent(INSERT)).toEqual([]);
});

test('whoever is offline as the consent page closes can apply again', async () => {
  const { setOnline } = await openApplication({ hasConsent: false });
  await toContactStep();
  await apply();
  await press('Consent');
  await until(() => expect(document.querySelector('iframe')).not.toBeNull());
  // The connection is lost just before the page closes, so the consent can't be looked up. The
  // button must become usable again instead of waiting for an answer that won't come.
  setOnline(false);
  await press('Close');
  await see(/no internet connection/i);
  setOnline(true);
  await wait(2000);
  expect(await control('Apply')).not.toBeDisabled();
});

test('an unhandled status is a technical error', async () => {
  const { bank } = await openApplication();
  await toContactStep();
  // The answer arrives properly but carries a status that the flow has no outcome for.
  bank.answer(STATUS, { [STATUS]: { caseStatus: 'NOT_FOUND', message: null, applicationId: null } });
  await apply();
  await see('Technical error');
  await isOnCardsTab();
});

test('an insert whose response is lost is not repeated, and the offer is reloaded', async () => {
  const { bank } = await openApplication();
  await toContactStep();
  // The application exists at the bank although the app got no answer. Sending it again could
  // create a second one, so the app reloads the offer and the insert count must stay at one.
  bank.lose(INSERT, { afterEffect: true });
  await apply();
  await see(/could not find out/);
  await isOnCardsTab();
  await until(() => expect(getState().ccOffer.ccOffer.applicationId).toBeDefined());
  expect(bank.sent(INSERT)).toHaveLength(1);
});

test('an offer that is made after the user has left the wait appears on the cards tab', async () => {
  await openApplication();
  await toContactStep();
  await apply();
  await see(/We are analyzing/);
  // Leaving the wait screen doesn't withdraw the application; the offer must still find its way to
  // the cards tab.
  await pressBackKey();
  await isOnCardsTab();
  // The card that the user sees stays in front: the offer is the other entry of the row.
  await see('credit', { within: 12 });
  await control('Position in the list');
  await see('Debit card *6612');
});

test('after five minutes the wait ends, and so does the poll', async () => {
  const { bank } = await openApplication();
  await toContactStep();
  bank.answer(STATUS, { [STATUS]: { caseStatus: 'PROCESSING', message: null, applicationId: null } });
  await apply();
  await see(/We are analyzing/);
  // The touches keep the session alive.
  for (let minute = 0; minute < 4; minute++) {
    await wait(60_000);
    document.body.dispatchEvent(new Event('pointerdown', { bubbles: true }));
  }
  expect(currentRoute()?.name).toBe('CreditOfferStatus');
  // Four minutes have passed with the wait still open. 61 seconds more make 301 in total, just
  // over the limit of 300.
  await wait(61_000);
  await isOnCardsTab();
  await see(/Usually it does not take longer/);
  // The count is taken after the wait has ended, so one further request within the next five
  // seconds would fail the test.
  const polls = bank.sent(STATUS).length;
  await wait(5000);
  expect(bank.sent(STATUS)).toHaveLength(polls);
});

test("a company's entries survive going back, and reach the bank with the file's bytes", async () => {
  const { bank, event, person } = await openApplication({ profile: 'Kaasik ja Pojad OÜ' });
  // A million bytes filled with a repeating "%PDF", large enough to show whether a long file
  // survives encoding and sending unchanged.
  const report = Buffer.alloc(1_000_000, '%PDF');
  vi.spyOn(picker, 'pickDocuments').mockResolvedValue([
    { name: 'report.2025.pdf', size: report.length, base64: report.toString('base64') },
    { name: 'report.2024.pdf', size: 4, base64: btoa('%PDF') },
  ]);
  // The first load of the offices fails, which is why "Try again" is pressed further down.
  bank.refuse('getBankOffices', { once: true });

  await type('Credit limit', '4000');
  await pressAll('Next', 'Next');
  await see('Add the contact person’s e-mail and phone.');
  await see('Vaksali 4-8');
  await press('Add new');
  await type('First name', 'Kadri');
  await type('Last name', 'Lepik');
  // The leading space must not hide that this is the signed-in person, who is on the list from the
  // start.
  await type('Personal identification code', ` ${person.personalCode}`);
  await see('This person is already on the list.');
  // Differs from the code accepted below only in its last digit. The accepted one is typed with
  // spaces, which must not matter.
  await type('Personal identification code', '48704152717');
  await see('Invalid personal identification code.');
  await type('Personal identification code', '487 0415 2716', { submit: true });
  // Opened again, she isn't taken for a second person.
  await pressAll(/^Kadri Lepik/, 'Confirm');
  await press('Change');
  await type(/e-mail/, 'Info@Kaasik.EE');
  await type(/phone/, '7501002');
  await pressAll('Confirm', 'At the bank office', 'Next', 'Try again');
  await see('This field is required.');
  await press('Choose bank office');
  await see(/Peakontor/);
  await notSee(/pangapunkt/);
  await pressAll(/Tartu kontor/, 'Next', 'Choose file');
  await see('report.2025');

  // Goes all the way back and forward again; the files, the card users and the office have to be
  // there still.
  await pressAll('Back', 'Back', 'Back', 'Request card', 'Next', 'Next');
  // Text that isn't an amount blocks the application, whereas an empty field is allowed for a
  // company.
  await type('Monthly obligations', 'much');
  expect(await control('Apply')).toBeDisabled();
  await type('Monthly obligations', '');
  await pressAll('Apply', 'Confirm');
  await see(/We have received your application/);

  const { current } = creditOf(bank.world.cast.rein.companies.weavers);
  // The bank keeps the limit in cents, so 4000 becomes 400 000.
  expect(current).toMatchObject({
    terms: { limit: 400_000 },
    office: 'Tartu kontor',
    users: [{ holderName: 'Rein Kaasik' }, { holderName: 'Kadri Lepik' }],
  });
  expect(current?.files?.map(({ name }) => name)).toEqual(['report.2025', 'report.2024']);
  expect(current?.files?.[0]?.bytes.equals(report)).toBe(true);
  await event('credit-approval');
  expect(current?.status).toBe('ACTIVE_OFFER');
});

// A single word is normally no valid contact name, but the one the bank itself has on record is
// accepted. "Šmit" is refused because it is neither, and typing the recorded name again makes the
// form valid.
test('whoever has one name at the bank is the contact person by it, and may correct it', async () => {
  await openApplication({
    profile: 'Kaasik ja Pojad OÜ',
    prepare: ({ bank }) => void Object.assign(bank.world.cast.rein.customer, { name: 'Šmidt' }),
  });
  await pressAll('Next', 'Change');
  await type(/e-mail/, 'smidt@kaasik.example');
  await type(/phone/, '7501002');
  await notSee('Invalid name');
  await type(/name/, 'Šmit');
  await see('Invalid name');
  await type(/name/, 'Šmidt');
  await press('Confirm');
  await see('smidt@kaasik.example');
});

test("a company's files are chosen offline, a refused one is told until the next step, and what it sends before it leaves doesn't count as failed", async () => {
  const { bank, setOnline } = await openApplication({ profile: 'Kaasik ja Pojad OÜ' });
  const text = { name: 'report.txt', size: 4, base64: btoa('text') };
  // The two single-use results come first, so the picks yield the text file, the PDF and then the
  // text file again.
  vi.spyOn(picker, 'pickDocuments')
    .mockResolvedValue([text])
    .mockResolvedValueOnce([text])
    .mockResolvedValueOnce([{ name: 'report.pdf', size: 4, base64: btoa('%PDF') }]);
  const track = vi.spyOn(analytics, 'trackEvent');
  await pressAll('Next', 'Change');
  await type(/e-mail/, 'info@kaasik.example');
  await type(/phone/, '7501002');
  await pressAll('Confirm', 'Next');
  setOnline(false);
  await press('Choose file');
  await see('Invalid file format.');
  await wait(2000);
  await press('Choose file');
  await see('report');
  await notSee('Invalid file format.');
  setOnline(true);
  await press('Choose file');
  await see('Invalid file format.');
  await wait(2000);

  // The answer comes so late that the user leaves before it. The wait of 30 000 after leaving
  // outlasts the delay of 20 000, so a failure wrongly tracked on leaving or on the late answer
  // would be caught.
  bank.answerLate('insertLegalEntityCreditCardApplication', 20_000);
  await pressAll('Apply', 'Confirm');
  await notSee('Invalid file format.');
  await see(/You can keep waiting or go back/, { within: 20 });
  await pressBackKey();
  await wait(30_000);
  const actions = track.mock.calls.map(([{ action }]) => action);
  expect(actions).toContain('Confirm business credit card conditions button clicked');
  expect(actions).not.toContain('Failed to send business credit card application');
});
