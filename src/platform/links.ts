// External links and deep links.
import { Linking } from 'react-native';

/** Opens the URL in the application that handles it; rejects when there is none. */
export const openURL = async (address: string): Promise<void> => {
  await Linking.openURL(address);
};

/** The link that started the application, null when none did. */
export const getInitialURL = () => Linking.getInitialURL();

/** Android hands a link over once for each start. */
export const forgetInitialURL = () => undefined;

/** Listens for links opened while the application runs. */
export const addListener = (listener: (address: string) => void) =>
  Linking.addEventListener('url', ({ url }) => listener(url));
