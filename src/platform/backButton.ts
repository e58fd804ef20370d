// The phone's own back button or gesture.
import { BackHandler } from 'react-native';

/** The newest listener is asked first; the press goes on to the next one until one answers true. */
export const addBackPressListener = (listener: () => boolean) =>
  BackHandler.addEventListener('hardwareBackPress', listener);
