import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const copyText = async (text: string): Promise<void> => {
  await setStringAsync(text);
};

export const readText = (): Promise<string> => getStringAsync();
