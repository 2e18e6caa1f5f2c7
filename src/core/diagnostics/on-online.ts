import { type NetworkStatus, network } from '@/platform/network';

const isUsable = ({ isConnected, isInternetReachable }: NetworkStatus) =>
  isConnected !== false && isInternetReachable !== false;

/** Tells when the connection is back. The phone itself also speaks up whenever its signal changes. */
export function onOnline(listener: () => void): () => void {
  let isOnline = false;
  return network.onChange((status) => {
    const wasOnline = isOnline;
    isOnline = isUsable(status);
    if (isOnline && !wasOnline) listener();
  });
}
