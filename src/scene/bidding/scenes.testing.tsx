import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { runInAction } from 'mobx';
import type { ReactNode } from 'react';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { OpeningContext } from '@/components/opening';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';

/** A platform that remembers what it was sent. */
export function market() {
  const platform = connectPlatform();
  const send = globalThis.fetch;
  let sent: [operation: string, body: Record<string, unknown>][] = [];
  let settings = {};
  globalThis.fetch = (address, init) => {
    const operation = String(address).split('?')[0]?.split('/').at(-1) ?? '';
    sent.push([operation, typeof init?.body === 'string' && init.body ? JSON.parse(init.body) : {}]);
    return send(address, init);
  };

  // Nobody presses twice by mistake here.
  let time = 0;
  beforeEach(() => {
    jest.spyOn(performance, 'now').mockImplementation(() => (time += 2000));
    settings = { ...BusinessSettingStore.storeObj };
    sent = [];
  });
  afterEach(() => {
    platform.faults.clear();
    act(() => Toast.hide());
    setSettings(settings);
  });

  return { platform, bodiesOf: (operation: string) => sent.filter(([to]) => to === operation).map(([, body]) => body) };
}

export const setSettings = (changes: Partial<typeof BusinessSettingStore.storeObj>) =>
  act(() => void runInAction(() => Object.assign(BusinessSettingStore.storeObj, changes)));

/** Draws a screen in an opening of its own, above the main screen. */
export function show(view: ReactNode) {
  Actions.reset('MainScreen');
  Actions.open('SeekGoods');
  render(
    <ModalLayer>
      <OpeningContext value={Actions.stack.at(-1)}>{view}</OpeningContext>
    </ModalLayer>,
  );
}

export const isClosed = () => Actions.stack.length === 1;
export const told = () => Toast.current?.text;
export const press = async (name: string | RegExp, role: 'button' | 'radio' | 'checkbox' | 'switch' = 'button') => {
  const target = await screen.findByRole(role, { name });
  await act(async () => void fireEvent.press(target));
};
export const type = (label: string, value: string) => fireEvent.changeText(screen.getByLabelText(label), value);
export const valueOf = (label: string): string => screen.getByLabelText(label).props.value;
export const mark = () => screen.queryByRole('alert');
