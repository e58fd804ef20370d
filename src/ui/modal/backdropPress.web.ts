import type { PressableProps } from 'react-native';
import { controlAt, lastPressed } from '@/ui/accessibility/pressedControl';

/**
 * A browser also reports the presses of fields and greyed controls, and those that began on a control, as when a text
 * is selected beyond its field.
 */
export const backdropPress = (onPress: (() => void) | undefined): PressableProps => ({
  onPress: ({ target, nativeEvent }) => {
    const isByPointer = 'detail' in nativeEvent && nativeEvent.detail !== 0;
    if (!controlAt(target) && !(isByPointer && lastPressed())) onPress?.();
  },
});
