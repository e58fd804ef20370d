// A card payment to approve opens by itself, also over a form whose change the bank is still making.
import { currentRoute, see, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { rights, standing } from './agreements';
import { cancellations } from './payments';
import { savings } from './savings';
import { waitFor } from './steps';
import { openTrial } from './trial';

const covered = [
  'confirmRegularPaymentAgreement',
  'confirmEBillAgreement',
  'doNotPayAutomatedPayment',
  'initiateDepositActivation',
  'modifyCustomerAuthority',
];
const changes = covered.flatMap(
  (name) =>
    [...standing, ...cancellations, ...savings, ...rights].find(({ operation }) => operation === name) ?? [],
);

test.each(changes)('$operation closes its form under a card payment', async (change) => {
  const { app, send, effects } = await openTrial(change);
  const release = app.bank.hold(change.operation);
  await wait(500);
  await send(change.commit);
  const form = currentRoute();
  await app.event('card-payment');
  await see('Confirm card transaction');

  release();
  await waitFor('the change', () => effects() === 1);
  await wait(3000);
  expect(currentRoute()?.name).toBe('MasterCardPaymentView');
  expect(rootNavigation.getRootState()?.routes.map(({ key }) => key)).not.toContain(form?.key);
});
