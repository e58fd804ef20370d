// The on-screen keyboard's visibility and height.
import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent } from 'react-native';

export const useKeyboard = () => {
  const [keyboardShown, setKeyboardShown] = useState(false);
  const [keyboardHeight, setKeyboardHeight] = useState(0);

  // Subscribes once, when the component mounts, and removes both listeners when it unmounts.
  useEffect(() => {
    const onShow = ({ endCoordinates }: KeyboardEvent) => {
      setKeyboardShown(true);
      setKeyboardHeight(endCoordinates.height);
    };
    const onHide = (event?: KeyboardEvent) => {
      setKeyboardShown(false);
      // A hide that comes with an event keeps the last height, so `keyboardHeight` can be above 0
      // with no keyboard there. Check `keyboardShown` before using it.
      if (!event) setKeyboardHeight(0);
    };
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', onShow),
      Keyboard.addListener('keyboardDidHide', onHide),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return { keyboardShown, keyboardHeight };
};
