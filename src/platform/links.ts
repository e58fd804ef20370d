// External links and deep links.
import { Linking } from 'react-native';
import { phoneServices } from './phoneServices';

/** Opens the URL in the application that handles it; rejects when there is none. */
export const openURL = async (address: string): Promise<void> => {
  await Linking.openURL(address);
};

/** The link that started the application, null when none did. */
export const getInitialURL = async () => {
  // First, since it waits for the Android activity, without which `isStartUsed` knows nothing.
  const address = await Linking.getInitialURL();
  return (await phoneServices.isStartUsed()) ? null : address;
};

/** Call once the link is followed: Android would hand it over again. */
export const forgetInitialURL = () => void phoneServices.markStartUsed().catch(() => undefined);

/** Listens for links opened while the application runs. */
export const addListener = (listener: (address: string) => void) =>
  Linking.addEventListener('url', ({ url }) => listener(url));
