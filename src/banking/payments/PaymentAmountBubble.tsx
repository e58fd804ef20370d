// The amount of a transfer between the customer's own accounts.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WithFieldError } from '@/ui/form/FieldError';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { PaymentBubble } from './PaymentBubble';

interface Props {
  icon: IconSource;
  /** Adds an arrow to the icon. */
  direction?: 'IN' | 'OUT';
  upperText: string;
  /**
   * Its text element is rendered even when this is missing.
   */
  lowerText?: string;
  error?: string | false;
  /** The amount, or its field. */
  children: ReactNode;
}

/**
 * Stacks the upper text, the amount and the lower text inside a `PaymentBubble`. `direction` sets
 * two of its props: 'OUT' gives the outgoing arrow, 'IN' the incoming one, and without a direction
 * the icon stands alone. `paymentOut` is passed in each case because `PaymentBubble` takes a
 * missing one as true, which would turn 'IN' into an outgoing arrow.
 */
export const PaymentAmountBubble = ({ icon, direction, upperText, lowerText, error, children }: Props) => (
  <View style={styles.place}>
    <WithFieldError error={error} style={styles.error}>
      <PaymentBubble
        plainBubble={!direction}
        paymentOut={direction === 'OUT'}
        icon={<Icon icon={icon} size={26} tone="white" />}
      >
        <Text variant="L13" tone="secondary">
          {upperText}
        </Text>
        {children}
        <Text variant="L13" tone="secondary" align="center" style={styles.lower}>
          {lowerText}
        </Text>
      </PaymentBubble>
    </WithFieldError>
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', marginBottom: Sizing.spacer.small },
  lower: { maxWidth: '80%' },
  error: { alignSelf: 'stretch', justifyContent: 'center' },
});
