// Whether the phone has a connection.
import { fetch, type NetInfoState, useNetInfo } from '@react-native-community/netinfo';

/** `isConnected` is null while unknown. */
export type NetworkState = { isConnected: boolean | null };

/** At the start, and for an unusual kind of network, the package says "not connected" without knowing it. */
const read = ({ type, isConnected }: NetInfoState): NetworkState => ({
  isConnected: type === 'unknown' ? null : isConnected,
});

export const getNetworkState = async (): Promise<NetworkState> => read(await fetch());

export const useNetworkState = (): NetworkState => read(useNetInfo());
