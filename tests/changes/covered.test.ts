// A card payment to approve opens by itself, also over a form whose change the bank is still making.
import { currentRoute, wait } from '@tests/app';
import { describePage } from '@tests/page';
import { expect, test } from 'vitest';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { rights, standing } from './agreements';
import { cardOrders } from './cards';
import { messages, templates } from './details';
import { cancellations, payments } from './payments';
import { savings } from './savings';
import { waitFor } from './steps';
import { openTrial } from './trial';

const withoutCard = ['Aino', 'Anu', 'Helmi', 'Jaanus', 'Laura', 'Maarika', 'Peeter', 'Priit'];

/** The user decides on the card payment itself, or goes on in a sheet, for which it waits. */
const neverCovered = /Mastercard|^\/bio|^send(Message|Feedback)/;

/** What has been done can't be done again by going back. */
const closesForm = /^(confirm|activate|initiateDeposit|cancel|doNotPay|modify(Regular|EBill|Customer))/;

const changes = [
  ...[...standing, ...rights, ...payments, ...cancellations],
  ...[...savings, ...cardOrders, ...messages, ...templates],
]
  .filter(({ operation, open }) => !neverCovered.test(operation) && !withoutCard.includes(open?.as ?? ''))
  .map((change) => ({ name: [change.operation, change.of].filter(Boolean).join(' of '), change }));

test.each(changes)('$name leaves a card payment in front that has arrived meanwhile', async ({ change }) => {
  const { app, send, effects } = await openTrial(change);
  const release = app.bank.hold(change.operation);
  await wait(500);
  await send(change.commit);
  const form = currentRoute()?.key;
  await app.event('card-payment');
  await wait(4000);

  release();
  await waitFor('the change', () => effects() > 0);
  await wait(5000);
  expect(currentRoute()?.name, describePage()).toBe('MasterCardPaymentView');
  const isOpen = rootNavigation.getRootState()?.routes.some(({ key }) => key === form);
  expect(isOpen && closesForm.test(change.operation), 'The finished form is still open').toBe(false);
});
