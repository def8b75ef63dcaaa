import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { sessionsOf } from 'backend/model/accounts';
import { connectPlatform } from 'backend/inProcess';
import { runInAction } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { AgreementTemplateTypeEnums } from '@/config/enums/agreements';
import { ApiTokenService } from '@/network/ApiTokenService';
import { NetWorkStore } from '@/network/NetWorkStore';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { AgreementRow, type AgreementRowProps } from './AgreementRow';

const platform = connectPlatform();
const on = 'PreviewAgreementBySysCode';

beforeAll(() => {
  sessionsOf(platform.documents).put({ id: 'token', accountId: platform.accountId('13800000001')! });
  ApiTokenService.setToken('token');
});

beforeEach(() => {
  runInAction(() => (BusinessSettingStore.storeObj.isForceReadAgreement = true));
  Actions.reset('MainScreen');
  platform.faults.clear();
});
afterEach(() => Toast.hide());

const bill = { TypeId: AgreementTemplateTypeEnums.PlatformCarrierAgreement, billCode: 'CY001', id: '7' };

const open = async (props: AgreementRowProps = bill) => {
  const told = { clickAgreenMentBack: jest.fn(), readAgreen: jest.fn(), viewAgreenMentBack: jest.fn() };
  render(<AgreementRow {...props} {...told} />);
  await act(async () => {});
  return told;
};
const box = () => screen.getByRole('checkbox');
const tick = () => fireEvent.press(box());
const read = () => fireEvent.press(screen.getByRole('link', { name: '货物委托合同' }));

it('can be ticked once the contract of the bill has been opened', async () => {
  const { clickAgreenMentBack, readAgreen, viewAgreenMentBack } = await open();
  tick();
  expect(Toast.current?.text).toBe('请先阅读合同！');
  expect(box()).not.toBeChecked();

  read();
  await waitFor(() => expect(Actions.currentScene).toBe('DocumentPDF'));
  const { url } = Actions.stack.at(-1)!.props as { url: string };
  expect(atob(url.replace('data:application/pdf;base64,', ''))).toMatch(/^%PDF/);
  expect(readAgreen).toHaveBeenCalledTimes(1);
  expect(viewAgreenMentBack).toHaveBeenCalledTimes(1);

  tick();
  tick();
  tick();
  expect(box()).toBeChecked();
  expect(clickAgreenMentBack.mock.calls).toEqual([[true], [false], [true]]);
});

it('is not ticked unread while the server only excuses itself for the settings', async () => {
  runInAction(() => (BusinessSettingStore.storeObj.isForceReadAgreement = false));
  const body = '{"success":false,"error":{"message":"系统繁忙"}}';
  platform.faults.set({ on: 'GetAllSettingByTop', answer: { status: 500, body } });
  for (const _ of [1, 2]) {
    NetWorkStore.notePress();
    await BusinessSettingStore.fetchAllSettings();
  }
  await open();
  tick();
  expect(box()).not.toBeChecked();
});

it('stays unread when the contract cannot be had', async () => {
  platform.faults.set({ on, answer: { status: 500 } });
  const { readAgreen, viewAgreenMentBack } = await open();
  read();
  await waitFor(() => expect(Toast.current?.kind).toBe('fail'));
  tick();
  expect(box()).not.toBeChecked();
  expect(Actions.currentScene).toBe('MainScreen');
  expect(readAgreen).not.toHaveBeenCalled();
  expect(viewAgreenMentBack).not.toHaveBeenCalled();
});

it.each<[string, AgreementRowProps]>([
  ['is not filled in yet', bill],
  ['is of a quotation', { ...bill, isBudding: true }],
  ['has no bill', { TypeId: bill.TypeId }],
  ['is of another kind', { ...bill, TypeId: 'shipperCarrierAgreement' }],
])('shows the template of a contract that %s', async (_, props) => {
  platform.faults.set({ on, answer: { status: 200, body: '{"success":true,"result":{"isFake":true}}' } });
  await open(props);
  read();
  await waitFor(() => expect(Actions.currentScene).toBe('ComAgreement'));
  expect(Actions.stack.at(-1)!.props).toMatchObject({ TypeId: props.TypeId, agreenMent: true });
});

it('remembers that the order was read', async () => {
  StorageUtil.saveStringData(StorageKeys.AgreenId, '7');
  await open();
  tick();
  expect(box()).toBeChecked();
});
