// Has the user confirm a payment that began elsewhere.
import { StyleSheet, Text, View } from 'react-native';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { systemCurrency } from '@/core/money/amount';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { IS_SMALL_DEVICE, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import type { PushedRequest } from './pushedRequest';
import { RequestPanel } from './RequestPanel';
import { usePaymentRequest } from './usePaymentRequest';

export const BiometricConfirmationView = ({ request }: { request: PushedRequest }) => {
  const { t } = useTranslation();
  const { textIconPrimary, textIconSecondary } = useTheme().colorThemeTokens;
  const { payment, isSigning, isClosing, onConfirmed, onCancelled } = usePaymentRequest(request);

  if (!payment) {
    return (
      <RequestPanel isClosing={isClosing} isSmallDevice={IS_SMALL_DEVICE}>
        <CustomLoader />
      </RequestPanel>
    );
  }
  return (
    <RequestPanel
      isClosing={isClosing}
      isSmallDevice={IS_SMALL_DEVICE}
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
        <Text role="heading" style={[styles.title, { color: textIconPrimary }]}>
          {t('paymentConfirmForm.biometrics.title')}
        </Text>
        <Text style={[styles.beneficiary, { color: textIconPrimary }]}>
          {t('paymentConfirmForm.biometrics.beneficiary')} {payment.beneficiary}
        </Text>
      </View>
      <PaymentBubble name={payment.beneficiary}>
        <View style={styles.amount}>
          <Text style={[Typography.label.L14, { color: textIconSecondary }]}>
            {t('paymentForm.paymentAmount')}
          </Text>
          <PaymentAmount initialAmount={payment.amount} />
          <Text style={[Typography.label.L14, { color: textIconSecondary }]}>{systemCurrency}</Text>
        </View>
      </PaymentBubble>
      <View style={styles.code}>
        <Text style={[Typography.label.L14, { color: textIconSecondary }]}>
          {t('paymentConfirmForm.biometrics.verificationCode')}
        </Text>
        <Text style={[Typography.heading.h2, { color: textIconPrimary }]}>{request.code}</Text>
      </View>
    </RequestPanel>
  );
};

const styles = StyleSheet.create({
  title: { ...Typography.heading.h5, textAlign: 'center' },
  beneficiary: { ...Typography.paragraphText.P16, textAlign: 'center', marginTop: Sizing.spacer.small },
  amount: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  code: { alignItems: 'center' },
});
