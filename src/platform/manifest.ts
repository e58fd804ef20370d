// The configuration of the running build: the update's when there is one, and the installed one where that says nothing.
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
