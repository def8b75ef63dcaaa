import NetInfo from '@react-native-community/netinfo';

// Whether a far server answers is not asked: a phone in a closed network may reach the platform and nothing else.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Tells of every change of the phone's connection, the present state first. Returns how to stop listening. */
export function watchConnection(onChange: (isConnected: boolean) => void): () => void {
  let known = '';
  return NetInfo.addEventListener(({ type, isConnected }) => {
    // The old state is reported once more before a new one. Another network is one: what has failed may come.
    const state = `${type} ${isConnected}`;
    if (state === known) return;
    known = state;
    onChange(isConnected !== false);
  });
}
