import type * as Library from '@testing-library/react-native';
import { wiring } from '@/app/wiring';
import type * as Hub from '@/platform/hub';
import { wire } from '@/platform/wiring';

wire(wiring);

/** What a test has left missing isn't asked for during the next file. */
afterAll(async () => (await import('@/network/Loads')).Loads.stop());

/** The phone's stores, in memory: each test file begins with an empty phone. */
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('@/platform/secureStore', () => {
  const values = new Map<string, string>();
  return {
    secureStore: {
      getItem: (key: string) => Promise.resolve(values.get(key) ?? null),
      setItem: (key: string, value: string) => Promise.resolve(void values.set(key, value)),
      removeItem: (key: string) => Promise.resolve(void values.delete(key)),
    },
  };
});

jest.mock('react-native-webview', () => ({ WebView: () => null }));

/** A file that a test picks holds its own name. */
jest.mock('@/platform/filePart', () => ({
  filePart: ({ type, name }: { type: string; name: string }) => Promise.resolve(new File([name], name, { type })),
}));

/** A platform in the test's own process has no address, and so no line to its hub. */
jest.mock('@/platform/hub', () => {
  const hub = jest.requireActual<typeof Hub>('@/platform/hub');
  const connect = hub.SignalrConnect.connect.bind(hub.SignalrConnect);
  hub.SignalrConnect.connect = async (line) => (line.url.startsWith('/') ? undefined : connect(line));
  return hub;
});

/** On a busy machine a screen takes its time. */
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual<typeof Library>('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 10_000 });
  return library;
});
