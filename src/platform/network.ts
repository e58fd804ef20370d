// Whether the phone has a connection.
import { addEventListener, fetch, useNetInfo } from '@react-native-community/netinfo';

/** `isConnected` is null while it isn't known yet. */
export type NetworkState = { isConnected: boolean | null };

export const getNetworkState = async (): Promise<NetworkState> => fetch();

/** Returns the unsubscribe function. */
export const subscribe = (listener: (state: NetworkState) => void) => addEventListener(listener);

export const useNetworkState = (): NetworkState => useNetInfo();
