/*
 * Draws a pressable row with text on the left and an icon on the right. Whether `value` is given
 * decides the text styles: alone, the title is the bold line; with a value it shrinks to a
 * secondary label above it. While `loading`, the row is disabled and dimmed and a loader takes the
 * icon's place, so a second press cannot start the step again.
 */
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { IS_NARROW, IS_TINY, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  /**
   * An empty `value` counts as none, so the title then keeps its bold style and no blank line
   * appears below it.
   */
  title: string;
  /** Shown large under the title, which then becomes its label. */
  value?: string;
  icon: IconSource;
  loading?: boolean;
  onPress: () => void;
  automationId?: string;
}

/** A next step that a modal offers. */
export const ModalActionRow = ({ title, value, icon, loading = false, onPress, automationId }: Props) => {
  const backgroundColor = useTheme().colorThemeTokens.backgroundChampDefault;
  return (
    <Pressable
      role="button"
      disabled={loading}
      onPress={onPress}
      style={({ pressed }) => [styles.row, { backgroundColor }, (pressed || loading) && styles.dimmed]}
      {...testID(automationId)}
    >
      <View style={styles.texts}>
        <Text variant={value ? 'P12' : 'P16Bold'} tone={value ? 'secondary' : 'primary'}>
          {title}
        </Text>
        {value ? (
          <Text variant={IS_NARROW ? 'P16Bold' : 'P18Bold'} testID="modal-desc">
            {value}
          </Text>
        ) : null}
      </View>
      {loading ? <CustomLoader style={styles.loader} /> : <Icon icon={icon} />}
    </Pressable>
  );
};

/**
 * `texts` takes the spare width, which keeps the icon or loader at the far edge and makes long
 * titles wrap.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    padding: IS_TINY ? Sizing.spacer.small : Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.base,
  },
  texts: { flex: 1 },
  loader: { width: 24, height: 24 },
  dimmed: { opacity: 0.5 },
});
