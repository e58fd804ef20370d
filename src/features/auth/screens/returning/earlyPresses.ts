// A returning user's first screen shows before the rest of the application has loaded, which then does what they
// have pressed there.
import { onAction } from '@/core/store/onAction';

export type KnownUserPress = 'logIn' | 'changeMethod' | 'chooseLanguage';

let waiting: KnownUserPress | undefined;
let receiver: ((press: KnownUserPress) => void) | undefined;

// Another screen may have come in place of the one that does it, and led the user in.
onAction(({ type }) => {
  if (type === 'AUTH_SUCCESS') waiting = undefined;
});

export const sendEarlyPress = (press: KnownUserPress) => {
  if (receiver) receiver(press);
  else waiting = press;
};

/** Returns the unsubscribe function. */
export const receiveEarlyPresses = (onPress: (press: KnownUserPress) => void) => {
  receiver = onPress;
  if (waiting) onPress(waiting);
  waiting = undefined;
  return () => {
    receiver = undefined;
  };
};
