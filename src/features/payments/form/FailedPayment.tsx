// A failed payment, for whoever can't pay it again.
import { StyleSheet } from 'react-native';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import { PaymentConfirmationPane } from '@/banking/payments/PaymentConfirmationPane';
import { mayCancel } from '@/banking/payments/paymentLists';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import type { BankAccount } from '@/core/store/profileRecords';
import { useTheAccountSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { YellowNotification } from '@/ui/feedback/Notification';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Returns the translation key of the reason. The order matters: what is not known about the
 * payment comes first, then the payment itself, then the user's rights.
 */
const reasonOf = (payment: PaymentOrder, payer: BankAccount | undefined) => {
  // Without its terms or its actions nothing can be said about rights, so this is put down to a
  // missing answer.
  if (payment.lacksTerms || !payment.availableActions) return 'errors.noResponse';
  // With an unknown payer, or one whose rights allow payments, the rights can't be the reason, so
  // the payment itself is named.
  if (!payer || allowsPayments(payer.rights)) return 'paymentForm.cannotBeMadeAgain';
  // Reached when the payer's rights don't allow payments. The text depends on whether cancelling
  // is still possible.
  return mayCancel(payment) ? 'deposits.noRightToPay' : 'paymentForm.noRightToPayOrCancel';
};

export const FailedPayment = ({ payment }: { payment: PaymentOrder }) => {
  const { t } = useTranslation();
  const { accountNumber, currency } = payment.remitterAccount;
  // Looked up by number and currency together.
  const payer = useTheAccountSelector(accountNumber, currency);
  return (
    <Screen
      title={t('automatedPayments.failureDetails.title')}
      contentStyle={styles.content}
      footer={<PaymentCancelButton payment={payment} secondaryButton shouldNavigateBack />}
    >
      {payment.failureMessage ? <YellowNotification text={payment.failureMessage} /> : null}
      <YellowNotification text={t(reasonOf(payment, payer))} />
      <PaymentConfirmationPane
        // It was made due today for the form. Here its own day counts.
        payment={{ ...payment, dueDate: payment.valueDate ?? '' }}
        shouldShowConfirmationNotAllowedPanel={false}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.base } });
