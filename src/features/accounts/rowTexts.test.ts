/*
 * Runs the four text functions of a statement row over one table, in which each entry is a booking
 * with its expected title, date line, amount and direction. The texts come from the app's own
 * translations, so rewording one of them there changes what is expected here. The clock is frozen
 * for each test, because the date line depends on the current day.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { t } from '@/i18n/i18n';
import { getAmountText, getDateLine, getDirection, getRowTitle } from './rowTexts';
import type { StatementRecord } from './statement/statementRows';

/**
 * The default day lies four days before the frozen one, far enough to be written as a date and not
 * as a word. `details` overrides any default, the name and the day included.
 */
const booking = (value: string, details: Partial<StatementRecord> = {}): StatementRecord => ({
  id: '1',
  amount: { value, currency: 'EUR' },
  beneficiaryName: 'Annika Rebane',
  valueDate: '2026-03-05',
  ...details,
});

/**
 * Without a terminal location this falls back to 'TERMINAL', although the booking has a
 * beneficiary name.
 */
const card = { operationClass: 'CARDPAYMENTCLASSID', cardPaymentSubType: 'CARDPAYMENT_SUBTYPE_PMNT' };
/**
 * The sign of the amount decides between 'From deposit' and 'To deposit'.
 */
const savings = { operationClass: 'SIMPLEOPERATIONCLASSID', contextCode: 'DEPOSIT' };

// Months count from zero, so 2 is March: the tests run at noon on 9 March 2026, local time. Hence
// 2026-03-09 reads 'today' and 2026-03-08 'yesterday'.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 9, 12) }));
afterEach(() => vi.useRealTimers());

test.each<[StatementRecord, title: string, date: string, amount: string, direction: string]>([
  [booking('-14.19'), 'Annika Rebane', '05.03.2026', '-14,19', 'out'],
  [booking('1234.5', { valueDate: '2026-03-09' }), 'Annika Rebane', 'today', '+1 234,50', 'in'],
  [booking('0.00', { valueDate: '2026-03-08' }), 'Annika Rebane', 'yesterday', '+0,00', 'in'],
  [booking('-2', { beneficiaryName: ' Anna \n  Maria ' }), 'Anna Maria', '05.03.2026', '-2,00', 'out'],
  [
    booking('-3', { beneficiaryName: '', beneficiaryAccount: { accountNumber: 'EE12' } }),
    'EE12',
    '05.03.2026',
    '-3,00',
    'out',
  ],
  [
    booking('500', { beneficiaryName: null, description: 'Exchange' }),
    'Exchange',
    '05.03.2026',
    '+500,00',
    'in',
  ],
  [booking('-5', { ...card, terminalLocation: 'Cafe, Tartu' }), 'Cafe, Tartu', '05.03.2026', '-5,00', 'out'],
  [booking('-5', card), 'TERMINAL', '05.03.2026', '-5,00', 'out'],
  [booking('12.5', { isReservation: true }), 'Annika Rebane', 'Reserved', '-12,50', 'out'],
  [booking('-12.5', { isReservation: true }), 'Annika Rebane', 'Reserved', '-12,50', 'out'],
  [booking('7', { returnTransaction: true }), 'Annika Rebane', '05.03.2026 Returned', '+7,00', 'returned'],
  [
    booking('7', { returnTransaction: true, revocationCode: 'AC04' }),
    'Annika Rebane',
    '05.03.2026 Canceled',
    '+7,00',
    'returned',
  ],
  [booking('40', savings), 'From deposit', '05.03.2026', '+40,00', 'in'],
  [booking('-40', savings), 'To deposit', '05.03.2026', '-40,00', 'out'],
])('%o reads %s, %s, %s', (payment, title, date, amount, direction) => {
  expect(getRowTitle(payment, false, t)).toBe(title);
  expect(getDateLine(payment, t)).toBe(date);
  // The formatted amount contains non-breaking spaces, as in +1 234,50, while the table is written
  // with ordinary ones.
  expect(getAmountText(payment).replaceAll('\u00a0', ' ')).toBe(amount);
  expect(getDirection(payment)).toBe(direction);
});

// Midnight UTC on 5 March is 19:00 on 4 March in New York, so a conversion to local time would
// show the day before.
test('a returned booking shows its own day west of Greenwich', () => {
  vi.stubEnv('TZ', 'America/New_York');
  const payment = booking('7', { valueDate: '2026-03-05T00:00:00Z', returnTransaction: true });
  expect(getDateLine(payment, t)).toBe('05.03.2026 Returned');
  vi.unstubAllEnvs();
});
