// Whether the phone has a connection.
import { fetch, type NetInfoState, useNetInfo } from '@react-native-community/netinfo';

/** `isConnected` is null while unknown. */
export type NetworkState = { isConnected: boolean | null };

/** At the start, and for a kind of network that it has no name for, the package says "unknown" and "not connected". */
const read = ({ type, isConnected }: NetInfoState): NetworkState => ({
  isConnected: type === 'unknown' ? null : isConnected,
});

export const getNetworkState = async (): Promise<NetworkState> => read(await fetch());

export const useNetworkState = (): NetworkState => read(useNetInfo());
