import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

const ignore = () => undefined;

/** The picture that the phone shows while the app loads. */
export const launchScreen = {
  /** It stays until it is hidden. To be called before anything is drawn. */
  keep: () => void preventAutoHideAsync().catch(ignore),
  hide: () => void hideAsync().catch(ignore),
};
