/*
 * Logs accounts in against a backend in the same process and checks what the gate answers, what it
 * tells the user and to which scene its dialogs lead. The cases go through `press`, which begins
 * from a fresh main screen each time.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { connectPlatform } from 'backend/inProcess';
import { endLogin } from '@/network/loginSession';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { logInAs } from '@/stores/account/logIn.testing';
import { AuthStore } from '@/stores/certification/AuthStore';
import { Gate } from './Gate';
import { ModalLayer } from './modal/ModalLayer';

connectPlatform();

/**
 * An empty phone leaves a guest. The toast is hidden after the login, so that one found later
 * comes from the gate, and the modal layer is drawn first to give the gate's dialogs a place to
 * appear.
 */
async function press(phone: string) {
  endLogin();
  Actions.reset('MainScreen');
  if (phone) await logInAs(phone);
  Toast.hide();
  render(<ModalLayer>{null}</ModalLayer>);
  let passes = false;
  act(() => void (passes = Gate.enterprise()));
  return passes;
}

// `told` undefined stands for passing: `!told` is then true, and no toast may be there.
test.each([
  ['a shipper', '13800000001', undefined],
  ['a driver', '13800000005', '司机账号无法查看相关信息!'],
  ['who was rejected', '13800000007', '请先完成企业认证!'],
])('%s at the gate', async (_, phone, told) => {
  expect([await press(phone), Toast.current?.text]).toEqual([!told, told]);
});

test.each([
  ['a guest', '', '确定', 'LoginScreen'],
  ['who never applied', '13800000006', '前往认证', 'Auth'],
])('%s is shown the way', async (_, phone, button, scene) => {
  expect(await press(phone)).toBe(false);
  fireEvent.press(screen.getByText(button));
  await waitFor(() => expect(Actions.currentScene).toBe(scene));
});

test('a certification opens its own form, a new one the only kind on offer', async () => {
  await press('13800000003');
  act(() => AuthStore.checkStatusAndPush());
  expect(Actions.stack.at(-1)).toMatchObject({ key: 'CarrierEnterpriseAuth', props: { isShipperAndCarrier: true } });
  // With all three flags down no certification is left to open, so the next event has to begin a
  // new one.
  runInAction(() => (AuthStore.shipper = AuthStore.carrier = AuthStore.shipperAndCarrier = false));
  act(() => AuthStore.onModalEvent('new'));
  expect(Actions.currentScene).toBe('NaturalPersonAuth');
});
