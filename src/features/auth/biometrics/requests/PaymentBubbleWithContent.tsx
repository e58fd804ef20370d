// The control code of a request, to be compared with the one that the other channel shows.
import LogInIcon from 'lucide/dist/esm/icons/log-in.mjs';
import { StyleSheet, View } from 'react-native';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';

/**
 * Takes the code as text, not as a number, because the user compares it character by character and
 * a leading zero counts.
 */
export const PaymentBubbleWithContent = ({ code }: { code: string }) => {
  const { t } = useTranslation();
  // The code borrows the look of a payment amount, so number formatting is turned off: a code such
  // as 0420 must not be shown as a sum. The icon replaces a beneficiary's name, which a sign-in
  // does not have.
  return (
    <PaymentBubble
      plainBubble
      showSecondBubble={false}
      color={Colors.primary.brand}
      icon={<Icon icon={LogInIcon} tone="white" />}
    >
      <View style={styles.content}>
        <Text variant="L14" tone="secondary">
          {t('verification.code')}
        </Text>
        <PaymentAmount amount={code} shouldFormatNumber={false} />
      </View>
    </PaymentBubble>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
