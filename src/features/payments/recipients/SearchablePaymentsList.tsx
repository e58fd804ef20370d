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
import { type Template, useRecipientActions } from './useRecipientActions';

const ROW_WIDTH = SCREEN_WIDTH - 2 * Sizing.spacer.base;

type RowProps = Pick<ReturnType<typeof useRecipientActions>, 'select' | 'remove'> & {
  row: Recipient;
  isBusy: boolean;
};

const Row = ({ row, isBusy, select, remove }: RowProps) => {
  const spoken = useSpokenText();
  const canChangeSaved = useCanChangeSaved(isSuggestion(row) ? row.remitterAccount : null);
  const content = <LastPayment recipient={row} isBusy={isBusy} onPress={() => select(row)} />;
  if (!isSuggestion(row) || row.alias || (isSavedPayment(row) && !canChangeSaved)) return content;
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
  onSelect: (template: Template) => void;
  /** For the rows, without the offer above them. */
  ref?: Ref<ViewInstance>;
}

export const SearchablePaymentsList = ({ rows, value, showContactsOffer, onSelect, ref }: Props) => {
  const { select, remove, busyAlias } = useRecipientActions(onSelect, value);
  return (
    <Paper style={styles.card}>
      {showContactsOffer ? <ContactsOffer /> : null}
      <View ref={ref}>
        <SearchTextContext value={value}>
          {rows.map((row) => (
            <Row
              key={recipientKey(row)}
              row={row}
              isBusy={busyAlias !== '' && row.alias === busyAlias}
              select={select}
              remove={remove}
            />
          ))}
        </SearchTextContext>
      </View>
    </Paper>
  );
};

const styles = StyleSheet.create({ card: { paddingVertical: Sizing.spacer.small, overflow: 'hidden' } });
