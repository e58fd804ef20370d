// The read-only parts of the contact step.
import TrashIcon from 'lucide/dist/esm/icons/trash.mjs';
import { StyleSheet, View } from 'react-native';
import { type CardHolder, holderName } from '@/banking/cards/cardHolder';
import { formatInitials } from '@/core/names';
import { useTranslation } from '@/i18n/useTranslation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { Paper } from '@/ui/layout/Paper';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Shows label and value pairs in the order given. The label is also the React key, so two rows in
 * one call mustn't share it. An empty value appears as a dash, which keeps the row in place.
 */
export const ContactInfo = ({ rows }: { rows: [label: string, value: string][] }) => (
  <Paper style={styles.info}>
    {rows.map(([label, value]) => (
      <View key={label}>
        <Text variant="P12" tone="secondary">
          {label}
        </Text>
        <Text>{value || '–'}</Text>
      </View>
    ))}
  </Paper>
);

/**
 * Two separate targets side by side: the person opens the editing, the bin deletes. The bin sits
 * outside the pressable area, so pressing it doesn't open the form as well.
 */
export const AddedCardUserRow = ({
  user,
  onEdit,
  onDelete,
}: {
  user: CardHolder;
  onEdit: () => void;
  onDelete: () => void;
}) => {
  const { t } = useTranslation();
  // Used for the initials, the visible name and the bin's label. With the name in the label, a
  // screen reader can tell one row's bin from another's; the initials are hidden from it because
  // the full name follows.
  const name = holderName(user);
  return (
    <Paper style={styles.user}>
      <Pressable role="button" onPress={onEdit} style={styles.person}>
        <SmallBubble diameter={40}>
          <Text aria-hidden variant="P14Bold">
            {formatInitials(name)}
          </Text>
        </SmallBubble>
        <View style={styles.fill}>
          <Text variant="P16Bold">{name}</Text>
          <Text variant="P12" tone="interactive">
            {user.identityCode}
          </Text>
        </View>
      </Pressable>
      <IconButton
        icon={TrashIcon}
        size={20}
        label={`${t('cardsView.ordering.addCardUserDelete')}: ${name}`}
        onPress={onDelete}
      />
    </Paper>
  );
};

/**
 * `person` takes all the width that the bin leaves, which makes nearly the whole row pressable and
 * keeps the bin at the right edge.
 */
const styles = StyleSheet.create({
  info: { padding: Sizing.spacer.base, gap: Sizing.spacer.medium },
  user: { flexDirection: 'row', alignItems: 'center', paddingRight: Sizing.spacer.base },
  person: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.medium,
  },
  fill: { flex: 1 },
});
