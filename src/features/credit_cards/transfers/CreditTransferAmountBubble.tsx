import ArrowRightLeftIcon from 'lucide-react-native/icons/arrow-right-left';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { FieldError } from '@/ui/form/FieldError';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  upperText: string;
  lowerText?: string;
  error?: string | false;
  /** The amount, or its field. */
  children: ReactNode;
}

export const CreditTransferAmountBubble = ({ upperText, lowerText, error, children }: Props) => (
  <View style={styles.place}>
    <PaymentBubble plainBubble icon={<Icon icon={ArrowRightLeftIcon} size={26} tone="white" />}>
      <Text variant="L13" tone="secondary">
        {upperText}
      </Text>
      {children}
      <Text variant="L13" tone="secondary" align="center" style={styles.lower}>
        {lowerText}
      </Text>
    </PaymentBubble>
    <View style={styles.error}>
      <FieldError message={error} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', marginBottom: Sizing.spacer.small },
  lower: { maxWidth: '80%' },
  error: { alignSelf: 'stretch' },
});
