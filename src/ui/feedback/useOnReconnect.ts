/*
 * Keeps the previous connection state in a ref, so the callback runs on a change from offline to
 * online, not on mounting.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useNetworkState } from '@/platform/network';

/** Calls back when the phone comes online again. */
export const useOnReconnect = (onReconnect: () => void) => {
  // An unknown state counts as online.
  const isOffline = useNetworkState().isConnected === false;
  const wasOffline = useRef(isOffline);
  const reconnect = useEffectEvent(onReconnect);
  useEffect(() => {
    if (wasOffline.current && !isOffline) reconnect();
    wasOffline.current = isOffline;
  }, [isOffline]);
};
