// The phone's own back button or gesture.
import { BackHandler } from 'react-native';

/** Listeners are called newest first, until one returns true. */
export const addBackPressListener = (listener: () => boolean) =>
  BackHandler.addEventListener('hardwareBackPress', listener);
