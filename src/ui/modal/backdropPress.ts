import type { PressableProps } from 'react-native';

/** The props of a backdrop that is pressed beside its content, or on a text of it. */
export const backdropPress = (onPress: (() => void) | undefined): PressableProps => ({ onPress });
