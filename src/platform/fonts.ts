// The application's typefaces under its own family names.
import { loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

export const loadFonts = (): Promise<void> => loadAsync(fontFiles);
