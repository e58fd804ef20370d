// Who is offered a change: whoever has the rights that it takes, and nobody whom the bank would refuse.
import { paymentTermsOf } from '@bank/features/payments/orders';
import { accountant, outsider } from '@bank/people/roles';
import { openApp, wait } from '@tests/app';
import { describePage } from '@tests/page';
import { keepRights } from '@tests/rights';
import { expect, test, vi } from 'vitest';
import type { App, Change } from './change';
import { attempt, waitFor } from './steps';
import { sendAsStranger } from './stranger';
import { openTrial } from './trial';

/** Collects what the bank refuses from now on. */
const listRefusals = ({ bank }: App) => {
  const refusals: string[] = [];
  bank.intercept(async (request, ask) => {
    const response = await ask(request);
    if (!request.url.endsWith('/graphql')) return response;
    const { errors = [] } = await response.clone().json();
    for (const { message } of errors) refusals.push(message);
    return response;
  });
  return refusals;
};

/** Signed changes that one of two signatories may complete: no money leaves, or the other has signed. */
const madeAlone = [
  'confirmPayment of a payment that waits for another signatory',
  'confirmPaymentsWithSignChannel',
  'initiateCharityAgreement',
  'initiateDepositActivation of a deposit that was to end',
  'initiateDepositActivation of a saver',
  'modifyCard',
  'modifyCard of a delivered debit card',
  'modifyCreditCardRepayment',
  'revokeCustomerAuthority',
  'sendWageReferralStatement',
];

/** Whether the operation has used a signature from now on. */
const watchSignatures = ({ bank }: App, operation: string) => {
  const required = vi.spyOn(bank.world.signatures, 'require');
  let isUsed = false;
  bank.on(operation, async (request, ask) => {
    required.mockClear();
    const response = await ask(request);
    isUsed ||= required.mock.results.some(({ type }) => type === 'return');
    return response;
  });
  return () => isUsed;
};

const tryOneOfTwo = ({ operation, of, open, reach = [], commit, effect }: Change) => {
  test('is signed by both signatories, where there are two', async () => {
    const app = await openApp({
      ...open,
      prepare: async (context) => {
        await open?.prepare?.(context);
        for (const { customer } of context.person.roles) paymentTermsOf(customer).signaturesNeeded = 2;
      },
    });
    const refusals = listRefusals(app);
    await attempt(app, reach, 10);
    await wait(2000);
    const [before, isSigned] = [effect(app), watchSignatures(app, operation)];
    await attempt(app, commit, 10);
    await wait(10_000);
    const isMade = effect(app) !== before;
    if (isMade && isSigned()) expect(madeAlone).toContain([operation, of].filter(Boolean).join(' of '));
    // Outside GraphQL, no reason is given.
    if (!isMade && !operation.startsWith('/'))
      expect([...refusals, describePage()].join('\n')).toMatch(/signator/);
  });
};

export const tryRoles = (change: Change) => {
  const { operation, takes = [], open, reach = [], commit, effect } = change;
  tryOneOfTwo(change);

  test('is offered to those who have no other right, and refused to a stranger', async () => {
    const { app, send, isDone, effects } = await openTrial({
      ...change,
      open: keepRights(open, (right) => takes.includes(right)),
    });
    // Whoever may look may also enter a payment, which somebody else then confirms.
    const roles = takes.length > 0 && operation !== 'initiatePayment' ? [outsider, accountant] : [outsider];
    const made = operation.startsWith('/') ? [] : sendAsStranger(app, { operation, effects, roles });
    await send(commit);
    await waitFor('the success', isDone);
    const nothing = operation.startsWith('/') ? [] : [0, ...roles.map(() => 0)];
    expect(made, 'What a stranger has made of the same request').toEqual(nothing);
  });

  test.each(takes)('is not offered without the right %s', async (missing) => {
    const app = await openApp(keepRights(open, (right) => right !== missing));
    const before = effect(app);
    const refusals = listRefusals(app);
    await attempt(app, [...reach, ...commit], 2);
    await wait(3000);
    expect(refusals, describePage()).toEqual([]);
    expect(effect(app)).toBe(before);
  });
};
