/*
 * Checks the rules of the e-bill form and of the agreement list, mostly with tables of cases. One
 * agreement built from a seller contract is varied into a new, a manual and an automatic start,
 * which the list tests use again. The form cases run an edit through the checks for missing
 * fields, changes and signing, and sum up the outcome in one string. The calendar cases pass in
 * today's date, so they don't depend on the clock.
 */
import { expect, test } from 'vitest';
import {
  type EBillAgreement,
  EbillPaymentDayType,
  findAgreement,
  findInForce,
  mapEBillSellerContractToAgreement,
  selectAgreements,
} from './eBillAgreements';
import { getDayChoice, getSuccessKey, hasChanges, missingIn, needsSigning, toForm } from './eBillForm';

const {
  EBA_PAYMENTDAY_MANUAL: MANUAL,
  EBA_PAYMENTDAY_DUEDATE: DUE,
  EBA_PAYMENTDAY_SELECTED: SELECTED,
} = EbillPaymentDayType;

/**
 * The null maximum length becomes 0, for which longestServiceId falls back to 20. Together with
 * the minimum of 4, that is why the cases below try numbers of 3, 20 and 21 characters.
 */
const fresh = mapEBillSellerContractToAgreement(
  {
    ...{ scId: 1, sellerName: 'Sidekiir', minLength: 4, maxLength: null, firstDay: 5, lastDay: 20 },
    ...{ operatorId: null, sellerRegNumber: null, sellerContractId: null, serviceIdTranslation: null },
    contractComment: null,
  },
  { accountNumber: 'EE01', currency: 'EUR' },
);
/**
 * Gives the whole amount, since changes are spread shallowly and a bare value would lose the
 * currency.
 */
const limit = (value: string) => ({ agreementLimit: { value, currency: 'EUR' } });
const starts = {
  new: fresh,
  manual: { ...fresh, serviceId: '1234', ...limit('0.00') },
  automatic: { ...fresh, serviceId: '1234', paymentDayType: DUE, ...limit('150.00') },
};
const otherAccount = { remitterAccount: { accountNumber: 'EE02', currency: 'EUR' } };

// A limit of 150 equals the original 150.00 because both are compared in the form in which they
// are sent. An empty limit removes it and needs signing, while 0 is rejected. In a manual form the
// limit is ignored, so even "hidden" does no harm there.
test.each<[keyof typeof starts, Partial<EBillAgreement>, string]>([
  ['new', { agreementName: 'Net' }, 'disabled'],
  ['new', { serviceId: '123' }, 'disabled'],
  ['new', { serviceId: '1'.repeat(20) }, 'manualOrderSuccess'],
  ['new', { serviceId: '1'.repeat(21) }, 'disabled'],
  ['new', { serviceId: '1234', remitterAccount: { accountNumber: '', currency: '' } }, 'disabled'],
  ['new', { serviceId: '1234', ...limit('hidden') }, 'manualOrderSuccess'],
  ['new', { serviceId: '1234', paymentDayType: '' }, 'disabled'],
  ['new', { serviceId: '1234', paymentDayType: DUE }, 'signed, signSuccess'],
  ['manual', {}, 'disabled'],
  ['manual', otherAccount, 'billChanged'],
  // Its seller takes no such number any more.
  ['manual', { serviceId: '1'.repeat(21), agreementName: 'Net' }, 'billChanged'],
  ['manual', { paymentDay: 5, ...limit('20') }, 'disabled'],
  ['manual', { paymentDayType: SELECTED, paymentDay: 5 }, 'signed, signSuccess'],
  ['automatic', limit('150'), 'disabled'],
  ['automatic', { paymentDay: 5 }, 'disabled'],
  ['automatic', limit('15o'), 'disabled'],
  ['automatic', limit('0'), 'disabled'],
  ['automatic', limit(''), 'signed, contractChanged'],
  ['automatic', otherAccount, 'signed, contractChanged'],
  ['automatic', { agreementName: 'Net' }, 'billChanged'],
  ['automatic', { paymentDayType: '' }, 'disabled'],
  ['automatic', { paymentDayType: SELECTED }, 'disabled'],
  ['automatic', { paymentDayType: MANUAL }, 'ebillDeleted'],
])('%s with %j: %s', (start, changes, expected) => {
  // The original passes through toForm as well, which turns the manual start's 0.00 into an empty
  // limit.
  const original = toForm(starts[start]);
  // A new agreement always counts as having something to send, so a missing field is all that can
  // disable it.
  const edit = { original, form: { ...original, ...changes }, isAgreement: start !== 'new' };
  const result = `${needsSigning(edit) ? 'signed, ' : ''}${getSuccessKey(edit).replace('ebillContract.', '')}`;
  const isComplete = !Object.values(missingIn(edit)).includes(true);
  expect(isComplete && hasChanges(edit) ? result : 'disabled').toBe(expected);
});

// February 2026 has 28 days. Limits of 5 and 20 fit, so the calendar stays in February, but a last
// day of 0 stands for 31 and moves it to March. A chosen day of 31 does the same, and stays
// selected although the range now ends on the 20th.
test.each([
  [
    { firstDay: 5, lastDay: 20, paymentDay: 0 },
    { firstDay: '2026-02-05', lastDay: '2026-02-20', selected: '2026-02-05' },
  ],
  [
    { firstDay: 5, lastDay: 20, paymentDay: 12 },
    { firstDay: '2026-02-05', lastDay: '2026-02-20', selected: '2026-02-12' },
  ],
  [
    { firstDay: 0, lastDay: 20, paymentDay: 0 },
    { firstDay: '2026-02-01', lastDay: '2026-02-20', selected: '2026-02-10' },
  ],
  [
    { firstDay: 3, lastDay: 0, paymentDay: 0 },
    { firstDay: '2026-03-03', lastDay: '2026-03-31', selected: '2026-03-03' },
  ],
  [
    { firstDay: 5, lastDay: 31, paymentDay: 30 },
    { firstDay: '2026-03-05', lastDay: '2026-03-31', selected: '2026-03-30' },
  ],
  // Chosen before the seller narrowed its range.
  [
    { firstDay: 5, lastDay: 20, paymentDay: 31 },
    { firstDay: '2026-03-05', lastDay: '2026-03-20', selected: '2026-03-31' },
  ],
])('the calendar for %j on 10 February', (days, choice) => {
  expect(getDayChoice(days, '2026-02-10')).toEqual(choice);
});

test.each([
  ['that are only ordered', { agreementId: '', agreementNumber: '' }],
  ['without numbers', { agreementNumber: '' }],
])('e-bills %s are told apart by seller and number, also once one has got another id', (_, identity) => {
  // Other ids are given only if this bill has one, so in the first row all three go without and
  // differ by seller or number alone.
  const home = { ...starts.manual, agreementId: '1', ...identity };
  const cottage = { ...home, serviceId: '5678', ...(home.agreementId && { agreementId: '2' }) };
  const water = { ...home, scId: home.scId + 1, ...(home.agreementId && { agreementId: '4' }) };
  const bills = [home, cottage, water];
  for (const bill of bills) {
    expect(findAgreement(bills, bill)).toBe(bill);
    // No bill has the id 3, so the exact comparison fails and the search falls back to the
    // agreement in force with the same seller and number.
    expect(findAgreement(bills, { ...bill, agreementId: '3' })).toBe(bill);
  }
});

test.each([
  { state: 'EBILLAGREEMENT_ACTIVE', paymentDays: [DUE], isInForce: true },
  { state: 'EBILLAGREEMENT_CANCELED', paymentDays: [MANUAL], isInForce: false },
  { state: 'EBILLAGREEMENT_EXPIRED', paymentDays: [MANUAL], isInForce: false },
  { state: 'EBILLAGREEMENT_REVOKED', paymentDays: [MANUAL], isInForce: false },
  // It has never been confirmed.
  { state: 'EBILLAGREEMENT_ENTERED', paymentDays: [], isInForce: false },
])(
  'an automatic payment in state $state is listed as $paymentDays, and excludes another one: $isInForce',
  ({ state, paymentDays, isInForce }) => {
    // The bank's entry names the due date in every row, so a manual day type in the result comes
    // from selectAgreements.
    const agreements = selectAgreements({ getEBillAgreements: [{ ...starts.automatic, state }] }) ?? [];
    expect(agreements.map(({ paymentDayType }) => paymentDayType)).toEqual(paymentDays);
    expect(findInForce(agreements, starts.automatic) !== undefined).toBe(isInForce);
  },
);

test.each([
  { renewal: {}, isListed: false },
  { renewal: { serviceId: '5678' }, isListed: true },
  { renewal: { scId: 2 }, isListed: true },
  { renewal: { state: 'EBILLAGREEMENT_EXPIRED' }, isListed: true },
])('an agreement that has ended is listed beside one with $renewal: $isListed', ({ renewal, isListed }) => {
  // Shares seller 1 and number 1234 with the automatic start. It is hidden when that one is in
  // force; another number or seller makes it a different e-bill, and an expired one hides nothing.
  const ended = { ...starts.manual, state: 'EBILLAGREEMENT_CANCELED' };
  const listed = selectAgreements({ getEBillAgreements: [ended, { ...starts.automatic, ...renewal }] });
  expect(listed?.some(({ state }) => state === ended.state)).toBe(isListed);
});
