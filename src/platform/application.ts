// The installed application: its version, its start and its end.
import { registerRootComponent } from 'expo';
import * as Application from 'expo-application';
import type { ComponentType } from 'react';
import { BackHandler } from 'react-native';

export const nativeVersion = Application.nativeApplicationVersion;
export const buildNumber = Application.nativeBuildVersion;
export const applicationId = Application.applicationId;

export const registerRoot = (root: ComponentType) => registerRootComponent(root);

export const exitApp = () => BackHandler.exitApp();
