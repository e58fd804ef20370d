import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { addControls } from './browserPhone/controls';
import { goHome, onStart } from './browserPhone/life';
import { manifest } from './manifest';

export const nativeVersion: string | null = manifest.runtimeVersion;
export const buildNumber: string | null = String(manifest.android.versionCode);
export const applicationId: string | null = manifest.android.package;

export const registerRoot = (root: ComponentType) => {
  addControls();
  onStart(() => registerRootComponent(root));
};

export const exitApp = () => goHome();
