// A consolidated payment that waits for its day, or that the bank has refused: its parts can then be paid again.
import { StyleSheet } from 'react-native';
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import { PaymentsContainer } from '@/banking/payments/PaymentsContainer';
import { type ListedPayment, Status, toListedPayment } from '@/banking/payments/paymentLists';
import { GetJointPaymentItemsByReferenceDocument } from '@/banking/payments/paymentLists.generated';
import { formatDate } from '@/core/dates';
import { Events } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useTranslation } from '@/i18n/useTranslation';
import { YellowNotification } from '@/ui/feedback/Notification';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { Sizing } from '@/ui/theme/sizing';

/**
 * The whole comes from the caller, while its parts are a query of their own, asked for by the id
 * of the whole.
 */
export const ConsolidatedPayment = ({ payment }: { payment: ListedPayment }) => {
  const { t } = useTranslation();
  // `failureMessage` alone tells a refused payment from a waiting one. With it, the notice appears
  // and the parts are listed under `OPERATION_REVOKED`; without it, there is no notice and they
  // are listed under `AUTOMATED`.
  const { id, amount, failureMessage } = payment;
  // Each part's own status is overwritten: with that of the whole after a failure, otherwise with
  // null. If the bank gives no list, the result is undefined rather than an empty list.
  // `RELOAD_PAYMENTS` makes the query load again.
  const parts = useBankQuery(GetJointPaymentItemsByReferenceDocument, {
    variables: { id },
    // Their day is that of the whole, and so is the state of those that have failed.
    select: (data) =>
      data.getJointPaymentItemsByReference?.map((part) =>
        toListedPayment({ ...part, status: failureMessage ? payment.status : null }),
      ),
    reloadOn: [Events.RELOAD_PAYMENTS],
  });

  // Cancelling here concerns the whole payment, not a single part. The total is likewise the
  // amount of the whole and isn't added up from the parts.
  return (
    <Screen
      title={t('paymentsView.bulkConfirmation.jointPayments')}
      contentStyle={styles.content}
      footer={<PaymentCancelButton payment={payment} secondaryButton />}
    >
      {failureMessage ? <YellowNotification text={failureMessage} /> : null}
      <Facts
        rows={[
          [t('paymentConfirmForm.dueDate'), formatDate(payment.valueDate)],
          [t('paymentConfirmForm.description'), payment.description],
        ]}
      />
      <QueryView query={parts}>
        {(listed) => (
          <PaymentsContainer
            payments={listed}
            status={failureMessage ? Status.OPERATION_REVOKED : Status.AUTOMATED}
            totalAmount={amount}
            areParts
          />
        )}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
