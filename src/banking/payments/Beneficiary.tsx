// A payment's counterparty: a name, an account and its bank.

import { StyleSheet, View } from 'react-native';
import { toOneLine } from '@/core/oneLine';
import { Text } from '@/ui/text/Text';

interface Props {
  beneficiary: string;
  beneficiaryAccount: string;
  /** The name of the bank. */
  beneficiaryAgent?: string;
}

export const Beneficiary = ({ beneficiary, beneficiaryAccount, beneficiaryAgent = '' }: Props) => {
  // A name is never cut short: people check here whom they pay.
  return (
    <View style={styles.block}>
      <Text variant="P20" align="center" style={styles.name}>
        {toOneLine(beneficiary || beneficiaryAccount)}
      </Text>
      {beneficiary && beneficiaryAccount ? (
        <Text variant="L13" tone="secondary" align="center">
          {`${beneficiaryAccount} ${beneficiaryAgent}`.trimEnd()}
        </Text>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  name: { maxWidth: '100%' },
  block: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
});
