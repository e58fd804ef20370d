import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { ListRow } from '@/ui/lists/ListRow';
import { Text } from '@/ui/text/Text';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Props {
  title: string;
  details: string;
  icon?: IconSource;
  /** Without it the row has no arrow. */
  onPress?: () => void;
  automationId?: string;
}

/** An account or a kind of agreement, and the right on it. */
export const RightRow = ({ title, details, icon, onPress, automationId }: Props) => (
  <ListRow onPress={onPress} style={styles.row}>
    {icon ? <Icon icon={icon} size={22} /> : null}
    <View style={styles.texts}>
      <Text variant="P14Bold">{title}</Text>
      <Text variant="P14" tone="secondary" {...testID(automationId)}>
        {details}
      </Text>
    </View>
  </ListRow>
);

const styles = StyleSheet.create({
  row: { minHeight: MIN_TOUCH_SIZE },
  texts: { flex: 1 },
});
