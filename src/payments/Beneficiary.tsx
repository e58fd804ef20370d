// With whom a payment is: a name, an account and its bank.
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Sizing } from '../ui/sizing';
import { useTheme } from '../ui/theme';
import { Typography } from '../ui/typography';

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
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[Typography.paragraphText.P16Bold, { color: textIconPrimary }]}>
          {beneficiary || beneficiaryAccount}
        </Text>
        {beneficiary && beneficiaryAccount ? (
          <Text style={details}>{`${beneficiaryAccount} ${beneficiaryAgent}`.trimEnd()}</Text>
        ) : null}
        {paymentName ? <Text style={details}>{paymentName}</Text> : null}
      </View>
      {icon}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1 },
  details: { ...Typography.label.L13, marginTop: Sizing.spacer.micro },
});
