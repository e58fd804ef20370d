// One recipient of the list.

import SmartphoneIcon from 'lucide/dist/esm/icons/smartphone.mjs';
import { createContext, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { PayeeAvatar } from '@/banking/payments/PayeeAvatar';
import { testID } from '@/core/testID';
import { uniqueKeys } from '@/core/values';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { keepFocus } from '@/ui/form/keepFocus';
import { ListRow } from '@/ui/lists/ListRow';
import { toShownText } from '@/ui/text/shownText';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { describeRecipient, type Recipient, splitAtMatches } from './recipientSearch';

/** A context rather than a prop: a key press then re-renders only the highlighted lines, not the rows around them. */
export const SearchTextContext = createContext('');

const Highlighted = ({ line }: { line: string }) => {
  const query = use(SearchTextContext);
  const { backgroundApricot } = useTheme().colorThemeTokens;
  const pieces = splitAtMatches(toShownText(line), query);
  const keys = uniqueKeys(pieces);
  return pieces.map((piece, index) =>
    index % 2 === 0 ? (
      piece
    ) : (
      <Text key={keys[index]} tone="black" style={[styles.match, { backgroundColor: backgroundApricot }]}>
        {piece}
      </Text>
    ),
  );
};

interface Props {
  recipient: Recipient;
  isBusy: boolean;
  onPress: () => void;
}

export const LastPayment = ({ recipient, isBusy, onPress }: Props) => {
  const { textIconDisabled } = useTheme().colorThemeTokens;
  const { alias, beneficiaryName, beneficiaryAccount } = recipient;
  return (
    // The list under a text field closes with the field's focus, before a click would land.
    <ListRow {...keepFocus} tabIndex={0} aria-busy={isBusy} onPress={onPress} style={styles.row}>
      {alias ? (
        <PayeeAvatar icon={SmartphoneIcon} />
      ) : (
        <PayeeAvatar
          name={beneficiaryName}
          color={beneficiaryAccount.accountNumber ? undefined : textIconDisabled}
        />
      )}
      <View style={styles.texts}>
        {beneficiaryName ? (
          <Text variant="P14" {...testID('payment-title')}>
            <Highlighted line={beneficiaryName} />
          </Text>
        ) : null}
        <Text variant="P12" tone="secondary">
          <Highlighted line={describeRecipient(recipient)} />
        </Text>
      </View>
      {isBusy ? <CustomLoader style={styles.loader} /> : null}
    </ListRow>
  );
};

const styles = StyleSheet.create({
  // The list's edge would cut off a focus ring around the row.
  row: { paddingHorizontal: Sizing.spacer.base, outlineOffset: -2 },
  texts: { flex: 1 },
  match: { borderRadius: 3 },
  loader: { width: 46, height: 46 },
});
