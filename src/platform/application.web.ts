/*
 * Takes the same values from the manifest; `exitApp` only goes to the home screen.
 */
import { goHome } from './browserPhone/lifecycle';
import { manifest } from './manifest';

export const nativeVersion: string | null = manifest.runtimeVersion;
export const buildNumber: string | null = String(manifest.android.versionCode);
export const applicationId: string | null = manifest.android.package;

export const exitApp = () => goHome();
