/*
 * Brings what expo-network reports, whether asked once or followed through a listener, into one
 * NetworkStatus shape. Both ways pass through the same mapping, which also asks a native module
 * whether the connection is metered.
 */
import { requireOptionalNativeModule } from 'expo';
import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network';

/** What the phone knows of its connection; a missing field is unknown. */
export interface NetworkStatus {
  isConnected?: boolean;
  isInternetReachable?: boolean;
  isWifi: boolean;
  isMetered?: boolean;
}

/**
 * Null where the native module is absent; isMetered then stays undefined, which means unknown.
 */
const meter = requireOptionalNativeModule<{ isMetered(): boolean }>('CaptainNetwork');

const statusOf = ({ type, isConnected, isInternetReachable }: NetworkState): NetworkStatus => ({
  isConnected,
  isInternetReachable,
  isWifi: type === NetworkStateType.WIFI,
  isMetered: meter?.isMetered(),
});

export const network = {
  read: async (): Promise<NetworkStatus> => statusOf(await getNetworkStateAsync()),
  onChange(listener: (status: NetworkStatus) => void): () => void {
    const subscription = addNetworkStateListener((state) => listener(statusOf(state)));
    return () => subscription.remove();
  },
};
