import { Pressable, StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { RightArrowIcon } from '@/ui/lists/StateWithIcon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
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
export const RightRow = ({ title, details, icon, onPress, automationId }: Props) => {
  const content = (
    <>
      {icon ? <Icon icon={icon} size={22} /> : null}
      <View style={styles.texts}>
        <Text variant="P14Bold">{title}</Text>
        <Text variant="P14" tone="secondary" {...testID(automationId)}>
          {details}
        </Text>
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
      <RightArrowIcon />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.mediumBase,
    minHeight: MIN_TOUCH_SIZE,
    paddingVertical: Sizing.spacer.small,
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.5 },
});
