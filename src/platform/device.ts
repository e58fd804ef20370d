import { getAndroidId } from 'expo-application';
import * as Device from 'expo-device';
import { getInstallationId } from './installationId';

export const platformName = 'android';
export const model = Device.modelName ?? '';
export const brand = Device.brand ?? '';
export const manufacturer = Device.manufacturer ?? '';
export const osVersion = Device.osVersion ?? '';
export const apiLevel = Device.platformApiLevel ?? 0;
/** The name that the user gave the phone. */
export const deviceName = Device.deviceName ?? model;

const androidId = () => {
  try {
    return getAndroidId();
  } catch {
    return '';
  }
};

/** Stable for the life of the installation. */
export const getUniqueId = async () => androidId() || getInstallationId();

export const isRooted = () => Device.isRootedExperimentalAsync();
