import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** Android shows what has been copied, but not a secret. */
export const copyText = async (text: string, { isSecret = false } = {}): Promise<void> => {
  await setStringAsync(text, { android: { isSensitive: isSecret } });
};

/** Empty while the application doesn't have the focus. */
export const readText = (): Promise<string> => getStringAsync();
