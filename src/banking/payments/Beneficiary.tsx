// With whom a payment is: a name, an account and its bank.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';

interface Props {
  beneficiary: string;
  beneficiaryAccount: string;
  /** The name of the bank. */
  beneficiaryAgent?: string;
  /** The name under which the payment was saved. */
  paymentName?: string;
  /** Drawn at the right edge. */
  icon?: ReactNode;
}

export const Beneficiary = ({
  beneficiary,
  beneficiaryAccount,
  beneficiaryAgent = '',
  paymentName,
  icon,
}: Props) => {
  // A name is never cut short: people check here whom they pay.
  return (
    <View style={styles.block}>
      <Text variant="P20" align="center">
        {beneficiary || beneficiaryAccount}
      </Text>
      {beneficiary && beneficiaryAccount ? (
        <Text variant="L13" tone="secondary" align="center">
          {`${beneficiaryAccount} ${beneficiaryAgent}`.trimEnd()}
        </Text>
      ) : null}
      {paymentName ? (
        <Text variant="L13" tone="secondary" align="center">
          {paymentName}
        </Text>
      ) : null}
      {icon ? <View style={styles.icon}>{icon}</View> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  icon: { position: 'absolute', right: 0 },
});
