// The phone's share sheet.
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

export const isSharingAvailable = () => isAvailableAsync();

/** Resolves when the sheet closes, whatever the user chose. */
export const shareText = async (message: string, title?: string): Promise<void> => {
  await Share.share({ message, title }, { subject: title });
};

/** `address` comes from `writeDocument`. */
export const shareFile = (address: string): Promise<void> => shareAsync(address);
