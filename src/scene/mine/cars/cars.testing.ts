import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { renderScenes } from '@/components/scenes.testing';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { endLogin } from '@/network/loginSession';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { logInAs } from '@/stores/account/logIn.testing';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';

/** Logs in at a new platform and draws these scenes. `sent` gives the requests of an operation. */
export async function begin(screens: Parameters<typeof renderScenes>[0], phone = '13800000002') {
  // Nobody presses twice by mistake here.
  let time = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => (time += 2000));
  endLogin();
  const platform = connectPlatform();
  const requests: { url: URL; body: Record<string, unknown> }[] = [];
  const { fetch } = globalThis;
  globalThis.fetch = (url, options) => {
    requests.push({ url: new URL(String(url)), body: typeof options?.body === 'string' ? JSON.parse(options.body) : {} });
    return fetch(url, options);
  };
  await logInAs(phone);
  await Promise.all([AuthFieldSettingStore.getServerConfig(), BusinessSettingStore.fetchAllSettings()]);
  Actions.reset('MainScreen');
  Toast.hide();
  renderScenes(screens);
  const sent = (operation: string) => requests.filter(({ url }) => url.pathname.endsWith(`/${operation}`));
  return { platform, sent };
}

export const start = (work: () => unknown) => act(async () => void work());

export async function tap(name: string | RegExp, role = 'button') {
  const [target] = await screen.findAllByRole(role, { name });
  await start(() => fireEvent.press(target!));
}

export const toast = (words: string | RegExp) => waitFor(() => expect(Toast.current?.text).toMatch(words));
