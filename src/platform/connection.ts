import NetInfo from '@react-native-community/netinfo';

// Whether a far server answers is not asked: a phone in a closed network may reach the platform and nothing else.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Tells of every change of the phone's connection, the present state first. Returns how to stop listening. */
export const watchConnection = (onChange: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => onChange(isConnected !== false));
