import { waitFor } from '@testing-library/react-native';
import { autorun } from 'mobx';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { FieldGroup } from '@/config/enums/certification';
import { RegularUtils } from '@/config/rules/RegularUtils';
import { DefaultFieldSettings } from '@/config/settings/DefaultFieldSettings';
import { Toast } from '@/platform/toast';
import type { FieldSetting, FieldSettingGroup } from '@/services/bill/setting';
import { logInAs } from '../account/logIn.testing';
import { AuthFieldSettingStore as store } from './AuthFieldSettingStore';
import { Tools } from './Tools';

const { faults } = connectPlatform();

const group = (name: string, ...fields: FieldSetting[]): FieldSettingGroup => ({ name, items: [{ fields }] });

beforeEach(() => {
  faults.clear();
  Toast.hide();
  store.refreshData(DefaultFieldSettings);
});

test('a login brings the fields; a reload changes them in one step', async () => {
  expect(store.enterpriseCustomAttachment).toBeUndefined();
  await logInAs('13800000003');
  await waitFor(() => expect(store.businessLicense.isRequired).toBe(true));

  const seen: unknown[] = [];
  const stop = autorun(() => seen.push(store.businessLicense.isRequired));
  store.getServerConfig();
  await waitFor(() => expect(seen).toEqual([true, true]));
  faults.set({ on: 'GetSettingFields', answer: 'no connection' });
  store.getServerConfig();
  await waitFor(() => expect(seen).toEqual([true, true, false]));
  stop();
});

test("the server's answer ends the documents of a group that it lacks; a failure doesn't", async () => {
  await logInAs('13800000003');
  const fields = [{ name: 'Seal', isRequired: true }];
  store.refreshData([{ name: FieldGroup.Ship, itemsCustom: [{ fields }] }]);
  for (const [answer, asked] of [
    ['no connection', fields],
    [answerOf(null), fields],
    [answerOf([]), []],
  ] as const) {
    faults.set({ on: 'GetSettingFields', answer });
    await store.getServerConfig();
    expect(store.shipCustomAttachment).toEqual(asked);
  }
});

test('a list replaces the fields that it names, whatever else in it is unknown or damaged', () => {
  const extra = { name: 'Seal', isRequired: true };
  const damaged = JSON.parse(`[null, {"name": "${FieldGroup.Car}", "items": [{"fields": null}]}]`);
  store.getServerConfig([
    ...damaged,
    group(`${FieldGroup.Unit} `, { name: 'AreaName', isRequired: true }),
    {
      ...group(FieldGroup.Enterprise, { name: 'BankAccount', isRequired: true }, { ...extra, name: 'constructor' }),
      itemsCustom: [{ fields: [extra] }, { fields: [extra] }],
    },
  ]);
  expect(store.enterpriseAccount).toEqual({ name: 'BankAccount', isRequired: true });
  expect([store.enterpriseCustomAttachment, store.AreaName.isRequired]).toEqual([[extra], false]);
});

test.each(['^(\\d+$', '^(\\d+)+$'])('the rule %s gives way to the built-in one', (checkRule) => {
  store.refreshData([group(FieldGroup.Enterprise, { name: 'BankAccount', isRequired: true, checkRule })]);
  expect([store.check(store.enterpriseAccount, '12a'), Toast.current?.text]).toEqual([false, '银行账号:1-30位数字']);
});

test('every built-in rule is in force', () => {
  const fields = DefaultFieldSettings.flatMap(({ items = [] }) => items.flatMap((item) => item.fields ?? []));
  expect(fields.filter(({ checkRule }) => checkRule && !RegularUtils.isSound(checkRule))).toEqual([]);
});

test('a phone number is digits while it is typed, and meets its rule when it is complete', () => {
  const typed = ['', '138', '13a', '13800000001', '10800000001'];
  expect(typed.filter((phone) => store.getInputIngPhoneRegExp()?.(phone))).toEqual(['138', '13800000001']);
});

test.each([
  [{}, undefined, undefined],
  [{ contact: '李', address: '' }, 'contact', /联系人/],
  [{ name: 'A' }, 'name', /./],
  [{ bankOutlets: 'ICBC' }, 'bankOutlets', /^开户行网点:2-256位/],
  [{ address: '路'.repeat(257) }, 'address', /256/],
  [{ transportationlicenseNo: '川字 1' }, 'transportationlicenseNo', /^道路运输经营许可证号:/],
])('the checks of a carrier name the first field that is wrong: %j', (change, field, message) => {
  const record = { contact: '李承运', legalpersonName: '李承运', name: '山城物流', address: '天府大道', ...change };
  const onFault = jest.fn();
  expect(Tools.carrierEnterprise(record, onFault)).toBe(!field);
  expect(onFault.mock.calls).toEqual(field ? [[field, Toast.current?.text]] : []);
  expect(Toast.current?.text).toEqual(message && expect.stringMatching(message));
});
