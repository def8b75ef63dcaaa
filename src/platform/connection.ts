import NetInfo from '@react-native-community/netinfo';

/** Tells of every change of the phone's connection, the present state first. Returns how to stop listening. */
export const watchConnection = (onChange: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => onChange(isConnected !== false));
