/*
 * Reads the version, build number and id once, at load; leaving the application goes through
 * `BackHandler`.
 */
import * as Application from 'expo-application';
import { BackHandler } from 'react-native';

export const nativeVersion = Application.nativeApplicationVersion;
export const buildNumber = Application.nativeBuildVersion;
export const applicationId = Application.applicationId;

export const exitApp = () => BackHandler.exitApp();
