// With whom a payment is: a name, an account and its bank.
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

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
  const { colorThemeTokens } = useTheme();
  const { textIconPrimary, textIconSecondary } = colorThemeTokens;
  const details = [styles.details, { color: textIconSecondary }];
  // A name is never cut short: people check here whom they pay.
  return (
    <View style={styles.block}>
      <Text style={[styles.name, { color: textIconPrimary }]}>{beneficiary || beneficiaryAccount}</Text>
      {beneficiary && beneficiaryAccount ? (
        <Text style={details}>{`${beneficiaryAccount} ${beneficiaryAgent}`.trimEnd()}</Text>
      ) : null}
      {paymentName ? <Text style={details}>{paymentName}</Text> : null}
      {icon ? <View style={styles.icon}>{icon}</View> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  name: { ...Typography.paragraphText.P20, textAlign: 'center' },
  details: { ...Typography.label.L13, textAlign: 'center' },
  icon: { position: 'absolute', right: 0 },
});
