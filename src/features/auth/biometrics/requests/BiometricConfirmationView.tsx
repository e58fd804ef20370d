// Confirms a payment started on another device.
import { StyleSheet, View } from 'react-native';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { systemCurrency } from '@/core/money/basics';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Text } from '@/ui/text/Text';
import { IS_COMPACT, Sizing } from '@/ui/theme/sizing';
import type { PushedRequest } from './pushedRequest';
import { RequestPanel } from './RequestPanel';
import { usePaymentRequest } from './usePaymentRequest';

/**
 * Shows a loader until the payment's details have come, then the details with the buttons to
 * decide. Both states use the same panel, whose closing is driven by `isClosing`.
 */
export const BiometricConfirmationView = ({ request }: { request: PushedRequest }) => {
  const { t } = useTranslation();
  // The hook holds the whole course of the request; this component only picks what to show and
  // passes the presses on.
  const { payment, isSigning, isClosing, onConfirmed, onCancelled, onLeave } = usePaymentRequest(request);

  // No buttons are given here, so the user cannot confirm a payment before seeing its beneficiary
  // and amount. `onLeave` is passed only in this state, as a way out if the details are slow to
  // come.
  if (!payment) {
    return (
      <RequestPanel isClosing={isClosing} isSmallDevice={IS_COMPACT} onLeave={onLeave}>
        <CustomLoader style={styles.loader} />
      </RequestPanel>
    );
  }
  // While signing, the confirm button is disabled and shows progress, but the cancel button stays
  // enabled. The verification code comes from the pushed request itself, whereas the beneficiary
  // and amount come from the loaded payment, so the two parts have different sources.
  return (
    <RequestPanel
      isClosing={isClosing}
      isSmallDevice={IS_COMPACT}
      buttons={
        <>
          <PrimaryButton
            title={t('paymentConfirmForm.biometrics.confirm')}
            handleClick={onConfirmed}
            disabled={isSigning}
            loading={isSigning}
          />
          <TransparentButton title={t('paymentConfirmForm.cancel')} handleClick={onCancelled} />
        </>
      }
    >
      <View>
        <Text role="heading" variant="h5" align="center">
          {t('paymentConfirmForm.biometrics.title')}
        </Text>
        <Text align="center" style={styles.beneficiary}>
          {t('paymentConfirmForm.biometrics.beneficiary')} {payment.beneficiary}
        </Text>
      </View>
      <PaymentBubble name={payment.beneficiary}>
        <View style={styles.amount}>
          <Text variant="L14" tone="secondary">
            {t('paymentForm.paymentAmount')}
          </Text>
          <PaymentAmount amount={payment.amount} />
          <Text variant="L14" tone="secondary">
            {systemCurrency}
          </Text>
        </View>
      </PaymentBubble>
      <View style={styles.code}>
        <Text variant="L14" tone="secondary">
          {t('paymentConfirmForm.biometrics.verificationCode')}
        </Text>
        <Text variant="h2">{request.code}</Text>
      </View>
    </RequestPanel>
  );
};

const styles = StyleSheet.create({
  loader: { width: 100, height: 100 },
  beneficiary: { marginTop: Sizing.spacer.small },
  amount: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  code: { alignItems: 'center' },
});
