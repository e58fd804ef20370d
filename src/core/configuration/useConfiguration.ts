import { useSyncExternalStore } from 'react';
import { getConfiguration, subscribeToConfiguration } from './configurationRecord';

export const useConfiguration = () =>
  useSyncExternalStore(subscribeToConfiguration, getConfiguration, getConfiguration);
