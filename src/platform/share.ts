// The phone's share sheet.
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

export const isSharingAvailable = () => isAvailableAsync();

/** Settles when the sheet has closed, whatever the user did there. */
export const shareText = async (message: string): Promise<void> => {
  await Share.share({ message });
};

/** `address` is one that `files` gave. */
export const shareFile = (address: string): Promise<void> => shareAsync(address);
