/*
 * Draws a form row that shows the current choice and leaves the choosing to the caller: a press
 * only calls onPress, and nothing is kept in state here. The outer component takes the error out
 * of the props and gives it to WithFieldError. The inner row, rendered beneath that wrapper, picks
 * up the matching hint with a hook and marks itself with it.
 */
import ChevronRightIcon from 'lucide/dist/esm/icons/chevron-right.mjs';
import type { Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { useErrorHint, WithFieldError } from './FieldError';

interface Props {
  /**
   * Moves to a small line above once there is a value. An empty string counts as no value, so the
   * label then fills the main line.
   */
  label: string;
  /** Without a value, the label is shown in its place. */
  value?: string;
  /** A smaller line under the value. */
  details?: string;
  onPress: () => void;
  /**
   * Besides blocking the press, this greys the main text and removes the icon, a custom one
   * included.
   */
  disabled?: boolean;
  /** In place of the arrow. */
  icon?: IconSource;
  automationId?: string;
  error?: string | false;
  ref?: Ref<ViewInstance>;
}

/**
 * A component of its own because useErrorHint has to run beneath WithFieldError; called in
 * PickerRow, it would run above the wrapper.
 */
const Row = ({
  label,
  value,
  details,
  onPress,
  disabled = false,
  icon = ChevronRightIcon,
  automationId,
  ref,
}: Omit<Props, 'error'>) => {
  const { errorContent } = useTheme().colorThemeTokens;
  // Used twice: its props are spread onto the Pressable, and its presence alone switches the
  // card's border to the error colour.
  const errorHint = useErrorHint();
  return (
    <Pressable
      ref={ref}
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      {...errorHint}
    >
      <Paper style={[styles.row, errorHint && { borderColor: errorContent }]} automationId={automationId}>
        <View style={styles.texts}>
          {value ? (
            <Text variant="P12" tone="secondary">
              {label}
            </Text>
          ) : null}
          <Text tone={disabled ? 'secondary' : 'primary'}>{value || label}</Text>

          {details ? (
            <Text variant="P12" tone="secondary">
              {details}
            </Text>
          ) : null}
        </View>
        {disabled ? null : <Icon icon={icon} size={20} />}
      </Paper>
    </Pressable>
  );
};

/** A form field whose value is chosen from a list. */
export const PickerRow = ({ error, ...row }: Props) => (
  <View>
    <WithFieldError error={error}>
      <Row {...row} />
    </WithFieldError>
  </View>
);

/**
 * The row has a transparent border at rest, so an error only recolours it and the content does not
 * shift by a pixel.
 */
const styles = StyleSheet.create({
  // The focus ring follows the card's corners.
  button: { borderRadius: Sizing.borderRadius.base },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    minHeight: 64,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.6 },
});
