/*
 * Checks the partners' view from two sides: splitPartners directly, with opt-ins made by hand, and
 * the opened app against a test bank whose answers are refused, held back or edited. Holding an
 * answer lets a test act while a request is under way, and release then lets it finish.
 */
import { currentRoute, navigate, notSee, openApp, press, see, texts, until, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { type OptIn, splitPartners } from './partnerRules';

const NO_CARDS = "Oops, you don't have a Ruvo Pank card yet!";
const BALANCE_OFFER = 'You work days, your money also works nights.';

/**
 * The id equals the formKey, so the expected lists below can name partners by either; the texts
 * are empty, as only the split is tested.
 */
const optIn = (formKey: string, consent: boolean | null): OptIn => ({
  id: formKey,
  formKey,
  consent,
  name: '',
  nameEn: '',
  nameRu: '',
  description: '',
  descriptionEn: '',
  descriptionRu: '',
});

// Each row gives the opt-ins, the ids still offered and the ids joined. A Ruvo opt-in from the
// bank, joined or not, replaces the fixed 'ruvoPartner'; a null consent and an unknown type both
// disappear, which leaves just the fixed one in the last row.
test.each([
  [[optIn('kutrela', false)], ['kutrela'], ['ruvoPartner']],
  [[optIn('ruvo', true), optIn('kutrela', true)], [], ['ruvo', 'kutrela']],
  [[optIn('ruvo', false)], ['ruvo'], []],
  [[optIn('kutrela', null), optIn('unknown', false)], [], ['ruvoPartner']],
])('partners are split by consent (%#)', (optIns, offered, joined) => {
  const { notConsented, consented } = splitPartners(optIns, 'en');
  expect([notConsented, consented].map((list) => list.map(({ id }) => id))).toEqual([offered, joined]);
});

test('a programme is joined by one request, and a refusal can be tried again', async () => {
  const { bank } = await openApp({ route: ['Partners'] });
  // The bank answers without an error, but false must still count as a failure. It holds for one
  // request, so the next can succeed.
  bank.answer('setConsent', { setConsent: false }, { once: true });
  await press('Join');
  await press('Join the programme');
  await see('Failed to send data. Please try again later.');

  // With the answer held back, the second click falls while the request is running.
  const release = bank.hold('setConsent');
  const button = await see('Join the programme');
  await press('Join the programme');
  button.click();
  release();

  await see(/^You have joined Kutrela!/);
  await notSee('Join');
  // One request was refused and one succeeded; the extra click added none.
  expect(bank.sent('setConsent')).toHaveLength(2);
  // Kutrela now stands after the divider, so it has moved to the joined partners.
  expect(texts().indexOf('Kutrela')).toBeGreaterThan(texts().indexOf('My discounts'));
});

test('a programme that the bank can’t read isn’t left out without a word', async () => {
  await openApp({
    route: ['Partners'],
    // The answer is an empty list along with an error, so it is partial and not a plain refusal.
    // The view has to show both the warning and what it still knows, which is the fixed Ruvo.
    prepare: ({ bank }) =>
      bank.edit('getClientOptIns', (data) => {
        data.getClientOptIns = [];
        return [{ message: 'Down' }];
      }),
  });
  await see('Some information could not be loaded.');
  await see('Ruvo');
});

test('a late answer leaves open what the user has gone on to', async () => {
  const { bank } = await openApp({ route: ['Partners'] });
  const release = bank.hold('setConsent');
  await press('Join');
  await press('Join the programme');
  await press('Close');
  await press('Back');
  await press('Profile and settings');
  await see('Log out');
  release();
  await see('Joining the Kutrela programme: done');
  // Leaves time for a late closing of modals to happen, so that the last check would notice it.
  await wait(1000);
  await see('Log out');
});

test('a card holder is never told that they have no card', async () => {
  const { bank } = await openApp();
  // The count stays unknown while the opt-ins fail, the moment when a missing count could be
  // mistaken for no cards.
  const release = bank.hold('getCardCount');
  bank.refuse('getClientOptIns');
  await navigate('Partners');
  await wait(1000);
  await notSee(NO_CARDS);
  await notSee('My discounts');

  release();
  // Lifts the refusal before the retry, which asks for both the count and the opt-ins again.
  bank.restore();
  await press('Try again');
  await see('My discounts');
});

test('without a card the programmes can only be read, and a card can be ordered', async () => {
  await openApp({ as: 'Karl', route: ['Partners'] });
  await see(NO_CARDS);
  await press('Read more: Kutrela');
  await see('Kutrela customer programme');
  await notSee('Join the programme');
  await press('Close');

  await press('Request card');
  await until(() => expect(document.querySelector('[role=dialog]')).not.toBeNull());
  expect(currentRoute()).toMatchObject({ name: 'cardsTab' });
});

test('a company’s offers are new until the view has been closed once', async () => {
  await openApp({ as: 'Rein', profile: 'Emajõe Sadam AS', date: '2024-06-14T12:00:00', route: ['Partners'] });
  await see('A bonus for merchants');
  await see(BALANCE_OFFER);
  // Index 1 asks for a second mark, so both offers must carry one.
  await see('New!', { index: 1 });

  await press('Back');
  // The marks are stored on leaving the view, so the test gives that time before it returns.
  await wait(1000);
  await navigate('Partners');
  await see(BALANCE_OFFER);
  await notSee('New!');
});

test('a represented person has no offers', async () => {
  await openApp({ as: 'Rein', profile: 'Maarja Kaasik', route: ['Partners'] });
  await see('You have no active offers.');
});
