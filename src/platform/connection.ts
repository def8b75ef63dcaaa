import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

// Whether a far server answers is not asked: a phone in a closed network may reach the platform and nothing else.
NetInfo.configure({ reachabilityShouldRun: () => false });

const isSame = (one: NetInfoState, other: NetInfoState) =>
  one.type === other.type && one.isConnected === other.isConnected && one.details === other.details;

/**
 * Tells of every report on the phone's connection, the present state first: also on the same network, what has failed
 * may come again. Returns how to stop listening.
 */
export function watchConnection(onChange: (isConnected: boolean) => void): () => void {
  let last: NetInfoState | undefined;
  return NetInfo.addEventListener((state) => {
    // Before a new state the old one comes once more, with the very same details.
    const isOld = !!last && isSame(state, last);
    last = state;
    if (!isOld) onChange(state.isConnected !== false);
  });
}
