// Cards that one person has given another on their own agreement.
import { allCards, cardsOf, issueCard } from '@bank/features/cards/cards';
import { appendBooking } from '@bank/people/bookings';
import { navigate, notSee, openApp, press, see, type, until } from '@tests/app';
import { expect, test } from 'vitest';

/**
 * The pair shares one agreement: Signe's own card comes first, then the extra one that Joosep
 * holds. The credit pair below follows the same order.
 */
const SIGNES = '9080003000001605';
const JOOSEPS = '9080003000001606';
const KADRIS_CREDIT = '9043002000001954';
const EXTRA_CREDIT = '9043002000001955';

test("ordered from an extra card's page, a new card replaces the customer's own, with the limits ordered", async () => {
  // Signe has Joosep's card open, not her own. An order for herself that starts here must still
  // replace hers.
  const { bank, person } = await openApp({ as: 'Signe', route: ['cardsTab', { cardNumber: JOOSEPS }] });
  // Finds the card anew at each call, so the states compared below are those after the activation.
  const stateOf = (number: string) => allCards(bank.world).find((card) => card.number === number)?.state;
  await press('Request a new card');
  await press('For myself');
  await type('Daily purchase limit (EUR)', '7000');
  await press('Next');
  await press('Confirm order');
  await see(/New card requested/);

  // Puts the cards of the customers behind her roles into one list. The new card is expected as
  // the last of them.
  const newest = person.roles.flatMap(({ customer }) => cardsOf(customer)).at(-1);
  expect(newest).toMatchObject({ holderName: 'Signe Ilves', limits: { dailyPayment: 700_000 } });
  await navigate('cardsTab', { cardNumber: newest?.number });
  await press('Activate card');
  await see(/Card has been activated!/);
  // Activation closes her former card, while the one whose page the order came from stays active.
  expect([SIGNES, JOOSEPS].map(stateOf)).toEqual(['CARD_CLOSED', 'CARD_ACTIVE']);

  await press('Limits');
  await type('Daily cash limit (EUR)', '150');
  await press('Save changes');
  await see('Limits have been changed.');
});

test('an extra credit card that somebody has ordered for themselves comes from nobody else', async () => {
  await openApp({
    route: ['cardsTab', { cardNumber: EXTRA_CREDIT }],
    prepare: ({ bank: { world } }) => {
      const main = allCards(world).find(({ number }) => number === KADRIS_CREDIT);
      // The copy keeps the main card's holder, so there is no other person whom the page could
      // name as the giver.
      if (main) issueCard(world, main.owner, { ...main, number: EXTRA_CREDIT, isAdditional: true });
    },
  });
  await see('Extra card');
});

test('whoever holds an extra card can open it again after blocking it', async () => {
  const { bank } = await openApp({ as: 'Joosep', route: ['cardsTab', { cardNumber: JOOSEPS }] });
  // Looked up before the block, so the last check relies on the bank's world changing this very
  // record.
  const card = allCards(bank.world).find(({ number }) => number === JOOSEPS);
  await press('Block');
  await press('Yes');
  await press('Open card');
  await press('Yes');
  await see('Now you can use the card again!');
  await until(() => expect(card?.state).toBe('CARD_ACTIVE'));
});

// The main card's statement includes the extra card's purchases, but not the other way round,
// whether the holder or the owner is looking.
test.each([
  ["an extra card's holder", 'Joosep', JOOSEPS, ['Extra']],
  ["an extra card's owner", 'Signe', JOOSEPS, ['Extra']],
  ['the main card', 'Signe', SIGNES, ['Main', 'Extra']],
  ['an extra credit card', 'Kadri', EXTRA_CREDIT, ['Extra']],
  ['a main credit card', 'Kadri', KADRIS_CREDIT, ['Main', 'Extra']],
])('the operations of %s (%s, %s) are %j', async (_, as, cardNumber, purchases) => {
  const pairs = { [JOOSEPS]: SIGNES, [EXTRA_CREDIT]: KADRIS_CREDIT };
  await openApp({
    as,
    prepare: ({ bank: { world } }) => {
      const main = allCards(world).find(({ number }) => number === KADRIS_CREDIT);
      if (main) issueCard(world, main.owner, { ...main, number: EXTRA_CREDIT, isAdditional: true });
      for (const [extra, own] of Object.entries(pairs))
        for (const [terminal, number] of [
          ['Main', own],
          ['Extra', extra],
        ] as const) {
          // Each purchase is booked on the credit line of the card that made it, and names that
          // card, which is what the statement can filter by.
          const line = allCards(world).find((card) => card.number === number)?.credit;
          const card = { number, subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal };
          const purchase = { operationClass: 'CARDPAYMENTCLASSID', description: terminal, card };
          if (line) appendBooking(line, { ...purchase, time: world.now(), cents: -100 });
        }
    },
  });
  await navigate('Statement', { isAccountStatement: false, cardNumber });
  for (const purchase of purchases) await see(purchase);
  // Checked after the expected purchase has appeared, so a statement that is still loading can't
  // pass for a filtered one.
  if (!purchases.includes('Main')) await notSee('Main');
});
