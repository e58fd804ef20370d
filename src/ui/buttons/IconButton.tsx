// An icon button: takes only the icon's size in the layout, with a finger-sized touch target.
import type { StyleProp, ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { keepFocus } from '@/ui/form/keepFocus';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { touchArea } from '@/ui/theme/touchArea';

interface Props {
  icon: IconSource;
  /** The accessible name. */
  label: string;
  onPress?: () => void;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
  /** For a control inside a text field. */
  keepsFocus?: boolean;
}

export const IconButton = ({
  icon,
  label,
  onPress,
  size = 24,
  color,
  style,
  automationId,
  keepsFocus = false,
}: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
    style={({ pressed }) => [touchArea(size), pressed && { opacity: 0.5 }, style]}
    {...(keepsFocus && keepFocus)}
    {...testID(automationId)}
  >
    <Icon icon={icon} size={size} color={color} />
  </Pressable>
);
