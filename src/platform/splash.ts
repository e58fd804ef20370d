/*
 * Delegates to Expo's splash screen, which must be told to stay before it hides by itself.
 */
import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

export const keepSplashScreen = async (): Promise<void> => {
  // Awaited rather than returned, since the package resolves to a boolean and callers are promised
  // nothing.
  await preventAutoHideAsync();
};

export const hideSplashScreen = (): Promise<void> => hideAsync();
