import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { usualFields } from 'backend/model/fieldSettings';
import { renderScenes } from '@/components/scenes.testing';
import type { FieldGroup } from '@/config/enums/certification';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import { endLogin } from '@/network/loginSession';
import { pickPhoto } from '@/platform/photos';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { logInAs } from '@/stores/account/logIn.testing';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';

export const start = (work: () => unknown) => act(async () => void work());

/** Logs the carrier in at a new platform, and draws these scenes. The test mocks `photos` and `filePart`. */
export async function beginFleet(screens: Parameters<typeof renderScenes>[0]) {
  // Nobody presses twice by mistake here.
  let time = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => (time += 2000));
  jest.mocked(pickPhoto).mockResolvedValue({ uri: 'file:///a.jpg', type: 'image/jpeg', name: 'a.jpg' });

  endLogin();
  const platform = connectPlatform();
  const sent: [address: string, body: unknown][] = [];
  const { fetch } = globalThis;
  globalThis.fetch = (address, options) => {
    sent.push([String(address), options?.body]);
    return fetch(address, options);
  };
  await logInAs('13800000002');
  await Promise.all([
    PickerDataStore.getOperatorList(),
    AuthFieldSettingStore.getServerConfig(),
    BusinessSettingStore.fetchAllSettings(),
  ]);
  Actions.reset('MainScreen');
  Toast.hide();
  renderScenes(screens);

  const answerOnce = (on: string, status: number, body: object) =>
    platform.faults.set({ on, times: 1, answer: { status, body: JSON.stringify(body) } });

  return {
    platform,
    bodiesOf: (action: string): Record<string, unknown>[] =>
      sent.filter(([address]) => address.includes(`/${action}`)).map(([, body]) => JSON.parse(String(body))),
    answerNext: (on: string, result: unknown) => answerOnce(on, 200, { success: true, result }),
    refuseNext(on: string, member: string, errorMessage: string) {
      answerOnce(on, 400, { success: false, error: { validationErrors: [{ memberNames: [member], errorMessage }] } });
    },
  };
}

/** The operator asks for these fields of the group, and no others. */
export function askFor(name: FieldGroup, ...required: string[]) {
  const usual = usualFields.find((group) => group.name === name)?.items?.flatMap(({ fields = [] }) => fields) ?? [];
  const fields = usual.map((field) => ({ ...field, isRequired: required.includes(field.name ?? '') }));
  return start(() => AuthFieldSettingStore.refreshData([{ name, items: [{ fields }] }]));
}

export async function tap(name: string | RegExp, role: 'button' | 'checkbox' = 'button') {
  const [target] = await screen.findAllByRole(role, { name });
  await start(() => fireEvent.press(target!));
}

export const fill = (label: string, value: string) => fireEvent.changeText(screen.getByLabelText(label), value);
export const toast = (words: string | RegExp) => waitFor(() => expect(Toast.current?.text).toMatch(words));
export const isBackAt = (scene: string) => waitFor(() => expect(Actions.stack.at(-1)?.key).toBe(scene));

export async function photograph(tile: string) {
  await tap(tile);
  const source = await screen.findByText('选择照片');
  await start(() => fireEvent.press(source));
  await screen.findByRole('button', { name: `删除${tile}` });
}
