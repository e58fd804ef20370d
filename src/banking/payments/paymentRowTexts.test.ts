/*
 * Runs getRowLines over a table of payments. Each row gives the fields that differ from an empty
 * order, the group the payment is listed in and the lines expected from top to bottom. The day and
 * the user's name are passed in with the context, so no result depends on the clock or on a
 * signed-in user.
 */
import { expect, test } from 'vitest';
import { t } from '@/i18n/i18n';
import { createEmptyOrder } from './orderModel';
import { type ListedPayment, Status, toPaymentState } from './paymentLists';
import { getRowLines } from './paymentRowTexts';

const today = '2026-03-20';
/**
 * Rows that set only dueDate to today expect 20.03.2026 written out, because only the value date
 * is turned into a word such as "today".
 */
const on = (day: string) => ({ dueDate: day, valueDate: day });

test.each<[Partial<ListedPayment>, Status, string[]]>([
  [
    { clazz: 'STANDING_ORDER', name: 'Rent', ...on(today) },
    Status.AUTOMATED,
    ['Rent', 'automatically today'],
  ],
  [{ clazz: 'STANDING_ORDER', ...on('2026-03-22') }, Status.AUTOMATED, ['automatically on 22.03.2026']],
  [
    { clazz: 'STANDING_ORDER', failureMessage: 'No funds', ...on('2026-03-19') },
    Status.OPERATION_REVOKED,
    ['failed, payment date yesterday'],
  ],
  [{ clazz: 'EBILL', ...on('2026-03-19') }, Status.EBILL, ['unpaid, due date yesterday (overdue)']],
  [{ clazz: 'EBILL', ...on('2026-03-17') }, Status.EBILL, ['unpaid, due date 17.03.2026 (overdue)']],
  [{ clazz: 'EBILL', ...on(today) }, Status.EBILL, ['unpaid, due date today']],
  [{ clazz: 'EBILL', isAutomatic: true, ...on('2026-03-19') }, Status.EBILL, ['payment date yesterday']],
  [
    { clazz: 'EBILL', description: 'Gym', dueDate: today, state: toPaymentState({ signedByName: 'Peeter' }) },
    Status.WAITING_FOR_CONFIRMATION,
    ['Gym', 'Waiting for second confirmation', 'Payment date 20.03.2026'],
  ],
  [{ status: 'OPERATION_WAITING', ...on('2026-03-21') }, Status.AUTOMATED, ['payment date tomorrow']],
  [{ beneficiaryReference: '1234561', ...on('2026-03-01') }, Status.OPERATION_REVOKED, ['1234561']],
  [
    { description: 'Wood', dueDate: today },
    Status.WAITING_FOR_CONFIRMATION,
    ['Wood', 'Payment date 20.03.2026'],
  ],
  [
    { description: 'Wood', dueDate: today, state: toPaymentState({ initiatedByName: 'Rein' }) },
    Status.WAITING_FOR_CONFIRMATION,
    ['Wood', 'Entered by: Rein', 'Payment date 20.03.2026'],
  ],
  [
    // A line break in a description can't forge one of the bank's own lines.
    {
      description: 'Wood\nEntered by: Anu',
      dueDate: today,
      state: toPaymentState({ initiatedByName: 'Rein' }),
    },
    Status.WAITING_FOR_CONFIRMATION,
    ['Wood Entered by: Anu', 'Entered by: Rein', 'Payment date 20.03.2026'],
  ],
  [
    { dueDate: '2026-03-19', state: toPaymentState({ signedByName: 'Peeter' }) },
    Status.AUTHORED,
    ['Waiting for second confirmation', 'Payment date 19.03.2026 (overdue)'],
  ],
])('%j in group %i reads %j', (fields, group, expected) => {
  // The row's fields are spread last, so they win over the empty order's. The user is Anu, so Rein
  // gets an "Entered by" line.
  const lines = getRowLines(
    { ...createEmptyOrder(null), id: '1', ...fields },
    { group, today, userName: 'Anu', t },
  );
  // Overdue is a flag and not part of the text, so it is appended here to compare both in one
  // string. The comparison also fixes the number and order of the lines.
  expect(lines.map(({ text, isOverdue }) => (isOverdue ? `${text} (overdue)` : text))).toEqual(expected);
});
