import { LogBox } from 'react-native';

LogBox.ignoreAllLogs();

// Nothing that the app logs is left to be read on a user's phone.
if (!__DEV__ && process.env.EXPO_PUBLIC_WORKSHOP !== 'true')
  for (const name of ['log', 'warn', 'debug', 'error'] as const) console[name] = () => {};
