/*
 * Reports the browser's own online flag as a promise, through a subscription or as a React hook.
 */
import { useSyncExternalStore } from 'react';

export type NetworkState = { isConnected: boolean | null };

const isConnected = () => navigator.onLine;

export const getNetworkState = async (): Promise<NetworkState> => ({ isConnected: isConnected() });

export const subscribe = (listener: (state: NetworkState) => void) => {
  // One function serves both events and ignores the event itself; removal works only with the same
  // reference.
  const report = () => listener({ isConnected: isConnected() });
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
};

export const useNetworkState = (): NetworkState => ({
  isConnected: useSyncExternalStore(subscribe, isConnected),
});
