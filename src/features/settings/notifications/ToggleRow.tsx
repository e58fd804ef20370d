/*
 * Renders one settings row: a title, an optional pressable line of details, and a switch. The row
 * keeps no state, so the switch shows the `value` it is given and reports presses through
 * `onUpdate`. When there are details, title and details form one button beside the switch.
 * Otherwise the title is plain text.
 */
import PencilIcon from 'lucide/dist/esm/icons/pencil.mjs';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { Toggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  title: string;
  /** A pressable line under the title. */
  details?: string;
  /**
   * Has an effect only together with `details`, since without them no button is rendered.
   */
  onDetailsPress?: () => void;
  value: boolean;
  /**
   * Blocks the details button as well as the switch, so a minimum can't be opened while another
   * change is running.
   */
  disabled: boolean;
  /** Shows a loader in place of the switch. */
  loading: boolean;
  onUpdate: (value: boolean) => void;
}

export const ToggleRow = ({ title, details, onDetailsPress, value, disabled, loading, onUpdate }: Props) => {
  // Built once because both branches below use it, either inside the button or alone.
  const heading = <Text variant="P16Bold">{title}</Text>;
  return (
    <View style={styles.row}>
      {details ? (
        <Pressable
          role="button"
          disabled={disabled}
          onPress={onDetailsPress}
          style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
        >
          {heading}
          <View style={styles.details}>
            <Text variant="L14" tone="interactive" style={styles.detailsText}>
              {details}
            </Text>
            <Icon icon={PencilIcon} size={14} tone="interactive" />
          </View>
        </Pressable>
      ) : (
        <View style={styles.texts}>{heading}</View>
      )}
      <Toggle
        loading={loading}
        label={title}
        value={value}
        disabled={disabled}
        onChange={onUpdate}
        automationId="online-payment-toggle-btn"
      />
    </View>
  );
};

/**
 * `flex: 1` gives the texts the free width and keeps the switch at the right edge. `flexShrink`
 * lets long details wrap instead of pushing the pencil out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.base, minHeight: 68 },
  texts: { flex: 1, paddingVertical: Sizing.spacer.small },
  pressed: { opacity: 0.5 },
  details: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.small },
  detailsText: { flexShrink: 1 },
});
