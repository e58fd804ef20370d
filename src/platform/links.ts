// Links out of the application and into it.
import { Linking } from 'react-native';

/** Hands the address to whichever application claims it; fails when none does. */
export const openURL = async (address: string): Promise<void> => {
  await Linking.openURL(address);
};

/** The link that started the application, null when none did. */
export const getInitialURL = () => Linking.getInitialURL();

/** Hears of links opened while the application runs. Returns the subscription, whose `remove` ends it. */
export const addListener = (listener: (address: string) => void) =>
  Linking.addEventListener('url', ({ url }) => listener(url));
