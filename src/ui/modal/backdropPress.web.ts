import type { PressableProps } from 'react-native';
import { controlAt } from '@/ui/accessibility/controlAt';

/** A browser also reports the presses of fields and greyed controls. */
export const backdropPress = (onPress: (() => void) | undefined): PressableProps => ({
  onPress: ({ target }) => {
    if (!controlAt(target)) onPress?.();
  },
});
