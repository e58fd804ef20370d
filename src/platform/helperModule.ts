// The application's own native module.
import { NativeModules } from 'react-native';

export const HelperModule: { webViewEnabled(): Promise<unknown> } = NativeModules.HelperModule;
