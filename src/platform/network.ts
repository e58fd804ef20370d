// Whether the phone has a connection.
import { fetch, useNetInfo } from '@react-native-community/netinfo';

/** `isConnected` is null while unknown. */
export type NetworkState = { isConnected: boolean | null };

export const getNetworkState = async (): Promise<NetworkState> => fetch();

export const useNetworkState = (): NetworkState => useNetInfo();
