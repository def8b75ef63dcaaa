import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** Android names its brand and version, iOS the phone's name and the system's. */
interface PlatformConstants {
  readonly Brand?: string;
  readonly Release?: string;
  readonly systemName?: string;
  readonly osVersion?: string;
}

/** What the phone is called in the list of an account's logins. */
export function deviceText(): string {
  const { Brand, Release, systemName, osVersion } = (Platform.constants ?? {}) as PlatformConstants;
  if (Platform.OS === 'android') return `${Brand} / ${Release}`;
  if (Platform.OS === 'ios') return `${Constants.deviceName} / ${systemName}${osVersion}`;
  return 'Browser';
}
