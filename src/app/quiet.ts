import { LogBox } from 'react-native';

LogBox.ignoreAllLogs();

// Nothing that the app logs is left to be read on a user's phone.
if (!__DEV__) for (const name of ['log', 'warn', 'debug', 'error'] as const) console[name] = () => {};
