/*
 * Draws a section title as a level 2 heading, with an optional text link at the right end of the
 * row.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Props {
  title: string;
  /** A link at the right end. */
  action?: { title: string; onPress: () => void; disabled?: boolean };
}

export const SectionHeader = ({ title, action }: Props) => (
  <View style={styles.row}>
    <Text role="heading" aria-level={2} variant="P16Bold" style={styles.title}>
      {title}
    </Text>
    {action ? (
      <Pressable role="button" disabled={action.disabled} onPress={action.onPress} style={styles.action}>
        <Text variant="P14Bold" tone={action.disabled ? 'disabled' : 'interactive'}>
          {action.title}
        </Text>
      </Pressable>
    ) : null}
  </View>
);

/**
 * The title's `flex: 1` takes the free width and so pushes the link to the end. The row has the
 * same minimum height as the link, so a header without a link doesn't become lower than one with
 * it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: Sizing.spacer.small,
  },
  title: { flex: 1 },
  action: {
    minHeight: MIN_TOUCH_SIZE,
    minWidth: MIN_TOUCH_SIZE,
    justifyContent: 'center',
    alignItems: 'flex-end',
  },
});
