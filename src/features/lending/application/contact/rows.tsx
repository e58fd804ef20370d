// The read-only parts of the contact step.
import MapPinIcon from 'lucide-react-native/icons/map-pin';
import TrashIcon from 'lucide-react-native/icons/trash';
import { Pressable, StyleSheet, View } from 'react-native';
import { type CardHolder, holderName } from '@/banking/cards/cardHolder';
import { formatInitials } from '@/core/names';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { addressDetails } from './contactRules';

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

export const AddressRow = ({ address }: { address: ProfileAddress }) => (
  <StateWithIcon
    icon={<Icon icon={MapPinIcon} size={20} />}
    bubbleDiameter={40}
    title={address.place}
    translateTitle={false}
    details={addressDetails(address)}
    translateDetails={false}
    hideRightIcon
  />
);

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
