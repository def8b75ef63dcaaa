import { checkForUpdateAsync, fetchUpdateAsync } from 'expo-updates';
import app from '../../app.json';
import { hotUpdate } from './hotUpdate';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  manifest: {},
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  addUpdatesStateChangeListener: () => ({ remove() {} }),
}));

test('a build takes packages only from a service whose signature it can check', () => {
  const configure = jest.requireActual<(app: { config: object }) => { updates: object }>('../../app.config');
  const updatesWith = (env: object) => {
    jest.replaceProperty(process, 'env', env as typeof process.env);
    return configure({ config: app.expo }).updates;
  };
  expect(updatesWith({})).toMatchObject({ enabled: false });
  expect(() => updatesWith({ UPDATE_URL: 'https://updates' })).toThrow('UPDATE_CERTIFICATE');
  expect(updatesWith({ UPDATE_URL: 'https://updates', UPDATE_CERTIFICATE: './update.pem' })).toMatchObject({
    url: 'https://updates',
    codeSigningCertificate: './update.pem',
    checkAutomatically: 'NEVER',
  });
  jest.restoreAllMocks();
});

test('packages that the operator has taken back are given up without a question', async () => {
  (checkForUpdateAsync as jest.Mock).mockResolvedValue({ isAvailable: false, isRollBackToEmbedded: true });
  await expect(hotUpdate.check()).resolves.toBeUndefined();
  expect(fetchUpdateAsync).toHaveBeenCalledTimes(1);
});
