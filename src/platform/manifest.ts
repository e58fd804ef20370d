// The configuration of the running build: the update's, if there is one, completed by the installed one.
import { requireNativeModule } from 'expo';
import type { ExpoConfig } from 'expo/config';
import Constants from 'expo-constants';
import { readManifest } from './manifestRecord';

const installed: Partial<ExpoConfig> = JSON.parse(
  requireNativeModule<{ manifest: string }>('ExponentConstants').manifest,
);
const running = Constants.expoConfig;

export const manifest = readManifest({
  ...installed,
  ...running,
  extra: { ...installed.extra, ...running?.extra },
});
