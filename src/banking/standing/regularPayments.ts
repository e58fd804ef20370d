// Standing orders: "regular payment agreements", or RLP, in the bank's API.
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { markUnreadable, type Readable } from '@/banking/unreadable';
import { type CalendarDay, toCalendarDay } from '@/core/dates';
import { Events } from '@/core/events';
import { type BankQuery, useBankQuery } from '@/core/graphql/useBankQuery';
import type { Amount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useCustomerNumberSelector, useUsernameSelector } from '@/core/store/selectors';
import { filterNullValues } from '@/core/values';
import type { PlainTextKey, Translate } from '@/i18n/keys';
import {
  GetRegularPaymentAgreementsDocument,
  type RegularPaymentAgreementFieldsFragment,
} from './regularPayments.generated';
import { toAccount, toAmount } from './sentValues';

export const RLPPaymentFrequency = {
  DayFrequency: 'DAYFREQUENCY',
  WeekFrequency: 'WEEKFREQUENCY',
  DecadeFrequency: 'DECADEFREQUENCY',
  MonthFrequency: 'MONTHFREQUENCY',
  QuarterFrequency: 'QUARTERFREQUENCY',
  YearFrequency: 'YEARFREQUENCY',
  AlwaysFrequency: 'ALWAYSFREQUENCY',
} as const;

export const RlpPaymentType = {
  RLP_TYPE_FIXED_AMOUNT: 'RLP_TYPE_FIXED_AMOUNT',
  /** Pays what the balance has over the amount: with an amount of 0, the whole balance. */
  RLP_TYPE_ABOVE_AMOUNT: 'RLP_TYPE_ABOVE_AMOUNT',
} as const;

/**
 * The bank's record, and what the form edits. Fields that the bank omits are empty strings. The compiler asks for a new
 * field in `emptyRegularPaymentAgreement`, in the list's query and, once the bank's schema has it, in the request. Decide
 * for each of these, too:
 *
 *   StandingOrderFields.tsx, AmountAndReason.tsx    where the customer enters it
 *   StandingOrderEditor.tsx                         whether they enter it only for a new order
 *   standingOrderForm.ts     newAgreement           what a new order starts with
 *   standingOrderForm.ts     toAgreement            whether what is typed is sent as it stands
 *   standingOrderForm.ts     missingIn              whether the button demands it
 *   standingOrderForm.ts     changesTerms           whether changing it takes a signature
 *   regularPayments.ts       terms                  whether it has to be readable there
 *   StandingOrderFacts.tsx                          whether the customer reads it in the order's details
 *   RegularAgreementRow.tsx                         ... and in the list
 *
 * The demonstration bank reads it in `readTerms` and returns it in `toAgreement` (`standingOrderResolvers.ts`). There,
 * `readChange` says whether it can change; in `standingOrders.ts`, `toPayment` says whether each payment has it.
 */
export type RegularPaymentAgreement = Readable & {
  /** The bank's version stamp, sent back with changes. */
  immutableHash: string;
  agreementId: string;
  agreementNumber: string;
  remitterName: string;
  /** The third-party provider through which it was concluded. */
  tppName: string;
  remitterAccount: AccountReference;
  paymentFrequency: string;
  paymentType: string;
  minimumAmount: Amount;
  startDate: CalendarDay;
  endDate: CalendarDay;
  amount: Amount;
  beneficiaryName: string;
  beneficiaryAccount: AccountReference;
  externalReference: string;
  description: string;
  signatureContainerId: string;
  regularPaymentName: string;
};

export const emptyRegularPaymentAgreement: RegularPaymentAgreement = {
  immutableHash: '',
  agreementId: '',
  agreementNumber: '',
  remitterName: '',
  tppName: '',
  remitterAccount: { accountNumber: '', currency: systemCurrency },
  paymentFrequency: '',
  paymentType: '',
  minimumAmount: { value: '0', currency: systemCurrency },
  startDate: '',
  endDate: '',
  amount: { value: '', currency: systemCurrency },
  beneficiaryName: '',
  beneficiaryAccount: { accountNumber: '', currency: systemCurrency },
  externalReference: '',
  description: '',
  signatureContainerId: '',
  regularPaymentName: '',
};

/** The bank's record, with `base` for the fields that it leaves out. */
export const toRegularPaymentAgreement = (
  fields: RegularPaymentAgreementFieldsFragment,
  base = emptyRegularPaymentAgreement,
): RegularPaymentAgreement => ({
  ...base,
  ...filterNullValues(fields),
  remitterAccount: toAccount(fields.remitterAccount, base.remitterAccount),
  beneficiaryAccount: toAccount(fields.beneficiaryAccount, base.beneficiaryAccount),
  minimumAmount: toAmount(fields.minimumAmount, base.minimumAmount),
  amount: toAmount(fields.amount, base.amount),
  startDate: toCalendarDay(fields.startDate) ?? base.startDate,
  endDate: toCalendarDay(fields.endDate) ?? base.endDate,
});

const frequencyKeys: Partial<Record<string, PlainTextKey>> = {
  [RLPPaymentFrequency.DayFrequency]: 'eBillsAndRecurringPayments.dayFrequency',
  [RLPPaymentFrequency.WeekFrequency]: 'eBillsAndRecurringPayments.weekFrequency',
  [RLPPaymentFrequency.DecadeFrequency]: 'eBillsAndRecurringPayments.decadeFrequency',
  [RLPPaymentFrequency.MonthFrequency]: 'eBillsAndRecurringPayments.monthFrequency',
  [RLPPaymentFrequency.QuarterFrequency]: 'eBillsAndRecurringPayments.quarterFrequency',
  [RLPPaymentFrequency.YearFrequency]: 'eBillsAndRecurringPayments.yearFrequency',
  [RLPPaymentFrequency.AlwaysFrequency]: 'eBillsAndRecurringPayments.alwaysFrequency',
};

export const getFrequencyText = (t: Translate, frequency: string) => {
  const key = frequencyKeys[frequency];
  return key ? t(key) : '';
};

const LONGEST_CUSTOMER_NUMBER = 6;

/** Only customers of the bank itself can: others have a longer number, or their user name in its place. */
export const canHaveStandingOrders = (username: string, customerNumber: string) =>
  Boolean(username && customerNumber) &&
  username !== customerNumber &&
  customerNumber.length <= LONGEST_CUSTOMER_NUMBER;

/** The bank lists these agreements too, though they pay nothing. */
const idleStates = ['RLPAYMENT_ENTERED', 'RLPAYMENT_CANCELED', 'RLPAYMENT_REVOKED'];

/** True also if the bank leaves out the state. */
export const isActive = ({ state }: { state: string | null }) => !idleStates.includes(state ?? '');

/** A change sends them back, and would empty what couldn't be read. */
const terms = [
  'amount',
  'minimumAmount',
  'paymentType',
  'paymentFrequency',
  'startDate',
  'endDate',
  'beneficiaryName',
  'beneficiaryAccount',
  'description',
  'externalReference',
  'regularPaymentName',
] as const;

/** The standing orders in force. */
export const useRegularPaymentAgreements = (): BankQuery<RegularPaymentAgreement[]> => {
  const skip = !canHaveStandingOrders(useUsernameSelector(), useCustomerNumberSelector());
  const query = useBankQuery(GetRegularPaymentAgreementsDocument, {
    select: (data, errors) => {
      // A change sends the whole agreement back: what this query forgot, it would empty.
      const agreements = data.getRegularPaymentAgreements satisfies
        | readonly Record<Exclude<keyof RegularPaymentAgreement, keyof Readable>, unknown>[]
        | null;
      return markUnreadable(agreements, errors, 'getRegularPaymentAgreements', ...terms)
        ?.filter(isActive)
        .map((fields) => toRegularPaymentAgreement(fields));
    },
    reloadOn: [Events.REFETCH_REGULAR_PAYMENTS],
    cache: true,
    skip,
  });
  return skip ? { ...query, data: [] } : query;
};
