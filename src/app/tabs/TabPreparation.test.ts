/*
 * Checks that tabs rendered in the background stay hidden, request nothing early, show data that
 * other screens have loaded, and vanish when the customer changes. Each test passes letIdle to
 * openApp so that the background rendering goes ahead, and waits for text in the document before
 * acting.
 */
import { navigate, openApp, press, see, texts, until, wait } from '@tests/app';
import { expect, test, vi } from 'vitest';
import { Status } from '@/banking/payments/paymentLists';

const letIdle = () => vi.stubGlobal('requestIdleCallback', (callback: () => void) => setTimeout(callback, 0));

/** Rendered, whether it is shown or not. */
const rendered = (text: string | RegExp) => until(() => expect(document.body.textContent).toMatch(text));

test('tabs are rendered ahead, but ask the bank for nothing until they are opened, and then only once', async () => {
  const { bank } = await openApp({ prepare: letIdle });
  const queries = ['getUnconfirmedPayments', 'getLoanList', 'getDepositListV3'];
  const countSent = () => queries.map((query) => bank.sent(query).length);

  await rendered('Money request');
  await rendered('My loans');
  // The text is in the document by now, so this shows that being rendered isn't being shown.
  expect(texts()).not.toContain('Money request');
  expect(countSent()).toEqual([0, 0, 0]);

  await press('Payments');
  await see('Muusikakool Noot');
  await press('Loans');
  await see(/KL-190442/);
  await press('Saving');
  await see('Deposits total');
  // Leaves time for a second request, which would raise a count to 2.
  await wait(2000);
  expect(countSent()).toEqual([1, 1, 1]);
});

test('a tab rendered ahead shows at once what another screen has loaded since', async () => {
  const { bank } = await openApp({ prepare: letIdle });
  await rendered('Money request');
  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  await see('No pending payments');
  await press('Back');

  // This answer never arrives, so what the tab shows must have been loaded before.
  bank.on('getUnconfirmedPayments', () => new Promise(() => {}));
  await press('Payments');
  await see('Muusikakool Noot');
});

test('what is rendered ahead for one customer is gone as soon as another is chosen', async () => {
  await openApp({ as: 'Rein', prepare: letIdle });
  const cardNumber = /•••• \d{4}/;
  await rendered(cardNumber);

  await press('Rein Kaasik');
  await press('Kaasik ja Pojad OÜ');
  await see('Remind me next time');
  // Checked once, without waiting: a card number removed a moment later would fail.
  expect(document.body.textContent).not.toMatch(cardNumber);
});
