import { type AccountReference, allowsPayments, getAccount } from '@/banking/accounts/accountSelection';
import { mapPaymentToInputPayment } from '@/banking/payments/paymentRecords';
import { markUnreadable } from '@/banking/unreadable';
import { withLatest } from '@/core/changes/withLatest';
import { Events } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { PaymentSuggestion } from '@/core/store/lastPayments';
import { useAccountsSelector } from '@/core/store/selectors';
import { changedFields } from '@/core/values';
import {
  addPredefinedPayment,
  deletePredefinedPayment,
  modifyPredefinedPayment,
} from './savedPayments.changes';
import {
  GetPredefinedPaymentsDocument,
  type GetPredefinedPaymentsQuery,
  type InputPayment,
} from './savedPayments.generated';

type SavedPayment = NonNullable<GetPredefinedPaymentsQuery['getPredefinedPayments']>[number];

/** Of a saved payment the bank sends fewer fields than of a recent one. */
const toSuggestion = (saved: SavedPayment): PaymentSuggestion => ({
  alias: null,
  ...{ beneficiaryAgent: null, beneficiaryAgentName: null, beneficiaryAgentCountryCode: null },
  ...{ beneficiaryBankAddress: null, beneficiaryAddress: null, beneficiaryCountryCode: null },
  ...saved,
  beneficiaryAccount: saved.beneficiaryAccount ?? { accountNumber: '', currency: '' },
});

/** The fields that a change sends back: it would empty those that couldn't be read. */
const terms = [
  'name',
  'type',
  'amount',
  'description',
  'remitterAccount',
  'beneficiaryName',
  'beneficiaryAccount',
  'beneficiaryReference',
] as const;

export const useSavedPayments = () =>
  useBankQuery(GetPredefinedPaymentsDocument, {
    select: (data, errors) =>
      markUnreadable(data.getPredefinedPayments, errors, 'getPredefinedPayments', ...terms)?.map(
        toSuggestion,
      ),
    reloadOn: [Events.REFETCH_PREDEFINED_PAYMENTS],
    cache: true,
  });

/** Whoever may pay from its account changes and deletes a saved payment. */
export const useCanChangeSaved = (remitterAccount: AccountReference | null | undefined) => {
  const accounts = useAccountsSelector();
  const payer = getAccount(accounts, remitterAccount, undefined);
  // If that account is closed, whoever may pay from any other can still delete its saved payments.
  return (payer ? [payer] : accounts).some(({ rights }) => allowsPayments(rights));
};

export const addSavedPayment = (bank: Bank, payment: InputPayment, name: string) =>
  bank.change(addPredefinedPayment, {
    variables: { predefinedPayment: mapPaymentToInputPayment(payment, name) },
  });

/** Sends what the user has edited, on top of their earlier changes, which `shown` may not have yet. */
export const changeSavedPayment = (bank: Bank, shown: InputPayment, edited: InputPayment) => {
  const reload = () =>
    bank.query(GetPredefinedPaymentsDocument, {
      select: (data) => data.getPredefinedPayments?.find(({ id }) => id === shown.id),
    });
  const record = `saved payment ${shown.id}` as const;
  const version = shown.immutableHash;
  return withLatest<InputPayment, Outcome<boolean>>(bank, { record, version, shown, reload }, (latest) => {
    const payment = { ...latest, ...changedFields(shown, edited) };
    return bank.change(modifyPredefinedPayment, {
      variables: { predefinedPayment: mapPaymentToInputPayment(payment, payment.name ?? '') },
    });
  });
};

export const removeSavedPayment = (bank: Bank, payment: InputPayment) =>
  bank.change(deletePredefinedPayment, {
    variables: { predefinedPayment: mapPaymentToInputPayment(payment) },
  });
