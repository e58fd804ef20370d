/*
 * Runs `confirmPayment` against a mocked bank answer and checks the `aftermath` left on the wait
 * when the user departs during the request.
 */
import { expect, test, vi } from 'vitest';
import { beginWait, endWait } from '@/core/changes/waits';
import { addDays, nowInModelFormat } from '@/core/dates';
import { createBank } from '@/core/graphql/bank';
import * as client from '@/core/graphql/client';
import { createEmptyOrder } from './orderModel';
import { confirmPayment } from './paymentApi';

const today = nowInModelFormat();

// `isForLater` compares strictly, so a completed payment due today is `made`, while one due
// tomorrow is `accepted`.
test.each([
  { what: 'is made', isCompleted: true, dueDate: today, kind: 'made' },
  { what: 'waits for another signatory', isCompleted: false, dueDate: today, kind: 'accepted' },
  { what: 'waits for its day', isCompleted: true, dueDate: addDays(today, 1), kind: 'accepted' },
])('a user who left a payment that $what hears: $kind', async ({ isCompleted, dueDate, kind }) => {
  let isLeft = false;
  const action = beginWait({ watchDeparture: () => () => isLeft });
  vi.spyOn(client, 'sendToBank').mockImplementation(async () => {
    // Set only once the request is under way, so the user is still present when confirming starts.
    isLeft = true;
    return Object({ data: { confirmPayment: { isCompleted } } });
  });
  await confirmPayment(createBank(action), { ...createEmptyOrder(null), id: '1', dueDate });
  endWait(action);
  expect(action.aftermath).toEqual({ kind });
});
