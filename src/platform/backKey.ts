import { BackHandler } from 'react-native';

/** Asks on every press of the back key, the latest asker first; true ends the round. Returns how to stop. */
export function onBackKey(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
