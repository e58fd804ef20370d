/*
 * Orders extra credit cards through the app and checks both the request and the card that the bank
 * then holds. openForm walks to the second step with a valid holder, so each test changes just the
 * entry it is about. An order that must be held back is proved by an empty list of sent requests.
 */
import { cardsOf } from '@bank/features/cards/cards';
import { field, openApp, press, see, type } from '@tests/app';
import { expect, test } from 'vitest';

const REQUEST = 'Request card';

/**
 * The options come after the route and can replace it. REQUEST is pressed twice because the first
 * press opens the dialog with the conditions and the second confirms it.
 */
const openForm = async (options: Parameters<typeof openApp>[0] = {}, cardNumber = '9043002000001954') => {
  const app = await openApp({ route: ['cardsTab', { cardNumber }], ...options });
  await press(/extra card|additional card/i);
  await press('Plastic card');
  await press(REQUEST);
  await see('You can set separate limits for the extra card.');
  await press(REQUEST);
  await type('First name', 'Mari');
  await type('Last name', 'Lepik');
  await type('Personal identification code', '48001010010');
  return app;
};

test('an extra card is ordered with the limits on the screen, and a failed order keeps the entries', async () => {
  const { bank } = await openForm();
  // The bank answers, but with false, which has to count as a failed order.
  bank.answer('orderCreditCardMessage', { orderCreditCardMessage: false }, { once: true });
  expect((await field('Card’s monthly limit')).value).toMatch(/^3\s000,00$/);

  // Half of 400 is 200, and the preset cash limit is higher, so this edit makes the other field
  // invalid.
  await type('Card’s monthly limit', '400');
  await see(/half of monthly card limit/);
  await press(REQUEST);
  // The refused press leads to the cash field, although the monthly limit was the one edited.
  expect(await field('Cash monthly limit')).toBe(document.activeElement);
  expect(bank.sent('orderCreditCardMessage')).toEqual([]);
  // Exactly half is still allowed. The first order then fails, and the second press sends the same
  // entries.
  await type('Cash monthly limit', '200');
  await press(REQUEST);
  await see('Ordering the extra card failed.');
  await press(REQUEST);

  await see(/Extra card requested/);
  // The world counts in cents, so 400 and 200 euros are stored as 40 000 and 20 000.
  expect(cardsOf(bank.world.cast.kadri.customer).at(-1)).toMatchObject({
    kind: 'CREDIT',
    holderName: 'Mari Lepik',
    isVirtual: false,
    limits: { monthly: 40_000, monthlyCash: 20_000 },
  });
});

test('whoever changes only the kind of card finds what they have entered', async () => {
  const { bank } = await openForm();
  await type('Cash monthly limit', '200');
  // Switches online payments off, goes back, picks the other kind and passes the dialog again with
  // two presses.
  for (const name of ['Online payments', 'Back', 'Virtual card', REQUEST, REQUEST]) await press(name);
  await see('Virtual card');
  await press(REQUEST);
  await see(/Extra card requested/);
  expect(cardsOf(bank.world.cast.kadri.customer).at(-1)).toMatchObject({
    holderName: 'Mari Lepik',
    isVirtual: true,
    isECommerceAllowed: false,
    limits: { monthlyCash: 20_000 },
  });
});

test('a letter that the card can’t take stays where it was typed, and is explained', async () => {
  const { bank } = await openForm();

  await type('Last name', 'Šmidt');
  await see(/Use only the letters a–z/);
  await press(REQUEST);
  // The name is kept as typed and focus moves to it, rather than the letter being replaced
  // silently.
  expect(await field('Last name')).toBe(document.activeElement);
  expect(bank.sent('orderCreditCardMessage')).toEqual([]);

  await type('Last name', 'Smidt');
  await press(REQUEST);
  await see(/Extra card requested/);
  expect(cardsOf(bank.world.cast.kadri.customer).at(-1)?.holderName).toBe('Mari Smidt');
});

test('whoever forgets the last name is led to it, and orders nothing yet', async () => {
  const { bank } = await openForm();

  await type('Last name', '');
  await press(REQUEST);

  await see('This field is required.');
  expect(await field('Last name')).toBe(document.activeElement);
  expect(bank.sent('orderCreditCardMessage')).toEqual([]);
});

test('pressing Order validates a code whose field was never blurred', async () => {
  const { bank } = await openForm();

  // The code is typed and the button pressed straight away, so the check can't depend on the field
  // having been left first.
  await type('Personal identification code', '49507180319');
  await press(REQUEST);

  await see('Invalid personal identification code.');
  expect(bank.sent('orderCreditCardMessage')).toEqual([]);
});

test('a company’s order carries no expiry date', async () => {
  const { bank } = await openForm(
    {
      as: 'Rein',
      profile: 'Kaasik ja Pojad OÜ',
      prepare: ({ bank }) => delete bank.world.cast.rein.companies.weavers.clientData,
    },
    '9043002000007366',
  );

  await press(REQUEST);

  await see(/Extra card requested/);
  expect(bank.sent('orderCreditCardMessage')).toMatchObject([{ message: { cardExpiryDate: '' } }]);
});
