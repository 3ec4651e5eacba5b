import { addNetworkStateListener, type NetworkState } from 'expo-network'

// "Not known yet" counts as connected: a request tells soon enough.
const connected = (state: NetworkState) => state.isConnected !== false && state.isInternetReachable !== false

/** Reports every change until the returned function is called. */
export function onNetworkChange(listener: (online: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(connected(state)))
  return () => subscription.remove()
}
