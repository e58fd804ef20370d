// The picture that covers the application until it has something to show.
import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

export const keepSplashScreen = async (): Promise<void> => {
  await preventAutoHideAsync();
};

export const hideSplashScreen = (): Promise<void> => hideAsync();
