// The recipients on one card. A swipe uncovers the deletion of a row that the bank keeps.
import TrashIcon from 'lucide/dist/esm/icons/trash.mjs';
import type { Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useCanChangeSaved } from '@/features/payments/saved/savedPaymentsApi';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { Paper } from '@/ui/layout/Paper';
import { SwipeRow } from '@/ui/lists/SwipeRow';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { ContactsOffer } from './ContactsOffer';
import { LastPayment, SearchTextContext } from './LastPayment';
import { isSavedPayment, isSuggestion, type Recipient, recipientKey } from './recipientSearch';
import type { RecipientActions } from './useRecipientActions';

/**
 * The screen less the base padding on both sides, which is the horizontal padding that
 * LastPaymentsPane gives its content. On a screen 390 wide with a padding of 16 it would be 358.
 */
const ROW_WIDTH = SCREEN_WIDTH - 2 * Sizing.spacer.base;

interface RowProps {
  row: Recipient;
  actions: RecipientActions;
}

/**
 * Shows one recipient and wraps it in a swipe only if it can be deleted. Selecting and removing
 * are left to the shared actions.
 */
const Row = ({ row, actions: { select, remove, busyAlias } }: RowProps) => {
  const spoken = useSpokenText();
  // A typed phone number has no remitter account, but the hook must run for it too, hence the
  // null.
  const canChangeSaved = useCanChangeSaved(isSuggestion(row) ? row.remitterAccount : null);
  // An empty `busyAlias` means that no row is busy. Without the first check, a row whose alias is
  // an empty string would look busy then.
  const isBusy = busyAlias !== '' && row.alias === busyAlias;
  const content = <LastPayment recipient={row} isBusy={isBusy} onPress={() => select(row)} />;
  // Three kinds of rows can't be swiped: typed numbers, rows with an alias, and saved payments
  // that this user can't change.
  if (!isSuggestion(row) || row.alias || (isSavedPayment(row) && !canChangeSaved)) return content;
  // The name is part of the label, so that a screen reader tells the deletions apart, as in
  // "Delete: Marko Kivisild".
  const label = `${spoken('remove')}: ${row.name || row.beneficiaryName}`;
  return (
    <SwipeRow width={ROW_WIDTH} action={{ icon: TrashIcon, label, onPress: () => remove(row) }}>
      {content}
    </SwipeRow>
  );
};

interface Props {
  rows: readonly Recipient[];
  /** The search text. */
  value: string;
  showContactsOffer?: boolean;
  actions: RecipientActions;
  /** For the rows, without the offer above them. */
  ref?: Ref<ViewInstance>;
}

export const SearchablePaymentsList = ({ rows, value, showContactsOffer, actions, ref }: Props) => (
  <Paper style={styles.card}>
    {showContactsOffer ? <ContactsOffer /> : null}
    <View ref={ref}>
      <SearchTextContext value={value}>
        {rows.map((row) => (
          <Row key={recipientKey(row)} row={row} actions={actions} />
        ))}
      </SearchTextContext>
    </View>
  </Paper>
);

/**
 * Hiding the overflow clips a swiped row at the edge of the card.
 */
const styles = StyleSheet.create({ card: { paddingVertical: Sizing.spacer.small, overflow: 'hidden' } });
