import type { GestureResponderEvent } from 'react-native';

/** For a control that takes more than one tap: a key, a switch or a screen reader has pressed it. */
export const isPressedWithoutTouch = (press: GestureResponderEvent) => {
  // In a browser, a key's press is the keyboard's own event.
  if ('key' in press) return true;
  const { nativeEvent } = press;
  return !('pageX' in nativeEvent) || ('pointerType' in nativeEvent && nativeEvent.pointerType === '');
};
