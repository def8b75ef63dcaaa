import { Linking } from 'react-native';

/** Opens an address of the web in the system browser; anything else is refused. */
export async function openInBrowser(address: string): Promise<void> {
  if (!/^https?:\/\//i.test(address)) throw new Error(address);
  await Linking.openURL(address);
}
