// The details of one transaction.

import type { Routes } from '@/banking/navigation/routes';
import { ContextCode, OperationClass } from '@/banking/statements/transactionVocabulary';
import { useStatementTransaction } from '@/features/accounts/statement/statementQueries';
import {
  StatementRowType,
  type StatementTransaction,
  statementType,
} from '@/features/accounts/statement/statementRows';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { Text } from '@/ui/text/Text';
import {
  ReservedCardTransactionDetailsPane,
  ReservedPaymentTransactionDetailsPane,
} from './reservationPanes';
import {
  CardTransactionDetailsPane,
  CashTransactionDetailsPane,
  PaymentTransactionDetailsPane,
} from './transactionPanes';

type Params = Routes['AccountStatementDetails'];

/**
 * Null is allowed in the element type because a transaction's operationClass can be null, and
 * includes would not accept it otherwise.
 */
const cashClasses: readonly (string | null)[] = [
  OperationClass.CashDepositingClassID,
  OperationClass.CashWithdrawalClassID,
];
const storeTypes: readonly StatementRowType[] = [
  StatementRowType.CashDepositInStore,
  StatementRowType.CashWithdrawalFromRuvoStore,
];

/**
 * Any one of the three signs is enough. A withdrawal in a store counts as cash by its row type
 * even if its context code and operation class say something else.
 */
const isCash = (payment: StatementTransaction) =>
  payment.contextCode === ContextCode.CASH ||
  cashClasses.includes(payment.operationClass) ||
  storeTypes.includes(statementType(payment));

interface BookedProps {
  payment: StatementTransaction;
  disableStartNewPayment?: boolean;
}

/**
 * Cash is tested before the card class, so a store withdrawal that carries the card payment class
 * still gets the cash pane. Whatever matches neither is shown as a payment, the one pane here that
 * is told about disableStartNewPayment.
 */
const BookedTransaction = ({ payment, disableStartNewPayment }: BookedProps) => {
  if (isCash(payment)) return <CashTransactionDetailsPane payment={payment} />;
  if (payment.operationClass === OperationClass.CardPaymentClassID)
    return <CardTransactionDetailsPane payment={payment} />;
  return <PaymentTransactionDetailsPane payment={payment} disableStartNewPayment={disableStartNewPayment} />;
};

interface ReservationProps {
  /**
   * The source of all fields but the three that are read from the record. They come from the
   * statement's row, or from toReservation when the transaction was opened by a link.
   */
  params: Params;
  /** What the bank adds to the statement's row. */
  record?: StatementTransaction;
}

/** A link names the transaction alone. */
const toReservation = (record: StatementTransaction): Partial<Params> => ({
  amount: record.amount?.value,
  valueDate: record.valueDate ?? undefined,
  operationClass: record.operationClass ?? undefined,
  beneficiaryName: record.beneficiaryName ?? undefined,
  beneficiaryAccountNumber: record.beneficiaryAccount?.accountNumber ?? undefined,
  description: record.description ?? undefined,
  terminalLocation: record.terminalLocation ?? undefined,
});

/**
 * Missing params become empty strings, since the panes expect text. The original time, wallet and
 * reference kind come from the record alone, so they are undefined until the bank has answered.
 */
const ReservedTransaction = ({ params, record }: ReservationProps) => {
  const transaction = {
    amount: params.amount ?? '',
    currency: params.currency,
    accountNumber: params.accountNumber,
    valueDate: params.valueDate ?? '',
    beneficiaryName: params.beneficiaryName ?? '',
    beneficiaryAccountNumber: params.beneficiaryAccountNumber ?? '',
    description: params.description ?? '',
    terminalLocation: params.terminalLocation ?? '',
    originalTime: record?.originalTime,
    walletIndicator: record?.walletIndicator,
    intRefKind: record?.intRefKind,
  };
  // A reservation without an operation class is shown as a payment.
  return params.operationClass === OperationClass.CardPaymentClassID ? (
    <ReservedCardTransactionDetailsPane transaction={transaction} />
  ) : (
    <ReservedPaymentTransactionDetailsPane transaction={transaction} />
  );
};

/**
 * Chooses between what the caller passed and what the bank answers. A row passed as reserved is
 * shown from its params even when the request has failed, and gives way only to a record that says
 * isReservation is false. Without that flag, the record alone decides.
 */
export const AccountStatementDetailsView = ({ route }: { route: { params: Params } }) => {
  const { params } = route;
  const query = useStatementTransaction(params, {
    id: params.transactionId,
    isReservation: params.isReservation ?? false,
  });
  const transaction = query.data?.transaction;
  // Only an explicit false counts as offline; a state that isn't known yet does not.
  const isOffline = useNetworkState().isConnected === false;
  const { t } = useTranslation();

  // Offline, the loader is skipped: a reservation can still be shown from its params, and anything
  // else goes on to the QueryView at the end.
  if (query.loading && !query.data && !isOffline)
    return (
      <Screen scroll={false}>
        <FullScreenLoader />
      </Screen>
    );
  // The bank may have booked it while it was open.
  if (params.isReservation && transaction?.isReservation !== false)
    return <ReservedTransaction params={params} record={transaction} />;
  // The record's fields are spread last and replace the params even where they are undefined. A
  // description that the bank lacks ends up empty, not as the one in the params.
  if (transaction?.isReservation)
    return <ReservedTransaction params={{ ...params, ...toReservation(transaction) }} record={transaction} />;
  if (transaction)
    return <BookedTransaction payment={transaction} disableStartNewPayment={params.disableStartNewPayment} />;
  return (
    <Screen centered>
      <QueryView query={query}>
        {() => (
          <Text tone="error" align="center">
            {t('statementView.paymentNotFound')}
          </Text>
        )}
      </QueryView>
    </Screen>
  );
};
