// The identities with which a developer has signed in before.
import TrashIcon from 'lucide/dist/esm/icons/trash.mjs';
import { StyleSheet, View } from 'react-native';
import { textOf } from '@/features/auth/identification/responseFields';
import { IconButton } from '@/ui/buttons/IconButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { readIdentity } from './magicLogin';

interface ItemProps {
  item: string;
  onSelect: (json: string) => void;
  onDelete: () => void;
}

const MagicJsosnListItem = ({ item, onSelect, onDelete }: ItemProps) => {
  // Parsing throws on text that isn't JSON, which would break the whole list. The form keeps that
  // from happening by saving a text after it has signed somebody in, and so has been parsed.
  const identity = readIdentity(item);
  // Up to three lines: method, full name and code. Empty ones are filtered out below, so an
  // identity without a name leaves no gap. The code prefers personalId, while the check for
  // duplicates in magicLogin prefers idCode.
  const details = [
    textOf(identity, 'authenticationMethod'),
    `${textOf(identity, 'firstName')} ${textOf(identity, 'lastName')}`.trim(),
    textOf(identity, 'personalId') || textOf(identity, 'idCode'),
  ];
  return (
    <View style={styles.row}>
      <Pressable role="button" onPress={() => onSelect(item)} style={styles.identity}>
        <Text>{details.filter(Boolean).join('\n')}</Text>
      </Pressable>
      <IconButton icon={TrashIcon} label="Delete" onPress={onDelete} />
    </View>
  );
};

/**
 * The list stores nothing itself: onSelect gets the JSON text as it was saved, and setNewList gets
 * the whole remaining list, not the deleted item.
 */
interface Props {
  jsons: string[];
  onSelect: (json: string) => void;
  setNewList: (jsons: string[]) => void;
}

/**
 * The text serves as the key, which works because withIdentity doesn't add an identity whose code
 * is already there. Deleting builds a new array and leaves the given one untouched; it compares by
 * text, so equal texts would go together.
 */
export const MagicJsonsList = ({ jsons, onSelect, setNewList }: Props) =>
  jsons.map((json) => (
    <MagicJsosnListItem
      key={json}
      item={json}
      onSelect={onSelect}
      onDelete={() => setNewList(jsons.filter((other) => other !== json))}
    />
  ));

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: Sizing.spacer.small,
  },
  identity: { flex: 1 },
});
