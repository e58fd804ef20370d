import type { GestureResponderEvent } from 'react-native';

/** For a control that takes more than one tap: a key, a switch or a screen reader has pressed it. */
export const isPressedWithoutTouch = ({ nativeEvent }: GestureResponderEvent) =>
  !('pageX' in nativeEvent) || ('pointerType' in nativeEvent && nativeEvent.pointerType === '');
