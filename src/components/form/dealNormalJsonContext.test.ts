import { autorun, observable, runInAction } from 'mobx';
import { Regular } from '@/config/rules/Regular';
import { dealNormalJsonContext, formOf, type PageOptions } from './dealNormalJsonContext';
import { formRoots } from './formRoots';

const owner = {
  isDetails: false,
  authData: { name: '王强', vin: '' },
  cleared: undefined,
  getIfHeadConfig: (...args: string[]) => args.join('/'),
  requestPromise: (submit: unknown) => ({ submit }),
  getView(kind: string) {
    return `${this.authData.name} ${kind}`;
  },
  getNow: () => [2026, 12],
};

formRoots.AuthFieldSettingStore = { IDNo: { isRequired: true }, PhoneNumber: {} };

function evaluated(jsonData: object, pageOptions?: PageOptions) {
  dealNormalJsonContext({ rootObj: owner, jsonData, pageOptions });
  return jsonData;
}

const submit = () => undefined;
const bound = { submit, phone: '138', onChangeText: submit, off: false };

it.each<[string, unknown]>([
  ['this.authData.name', '王强'],
  ['!this.isDetails', true],
  ["this.authData.vin||''", ''],
  ['this.authData.vin||this||none', 'this'],
  ['AuthFieldSettingStore.IDNo.isRequired', true],
  ['!AuthFieldSettingStore.IDNo.isRequired', false],
  ['AuthFieldSettingStore.PhoneNumber.maxLength||20', '20'],
  ["this.getIfHeadConfig(vehicleHeight,VehicleHeightG,'checkMessage)", 'vehicleHeight/VehicleHeightG/checkMessage'],
  ['this.getView(driver)', '王强 driver'],
  ['this.getNow()', [2026, 12]],
  ['this.requestPromise(submit)', { submit }],
  ['Regular.checkInt', Regular.checkInt],
  ['onChangeText', submit],
  ['phone', '138'],
  ['!off', true],
  ['tel:{{phone}}', 'tel:138'],
  ['title', undefined],
  ['undefined', undefined],
  ['请输入手机号', '请输入手机号'],
  ['Call this. Then that', 'Call this. Then that'],
  // A cleared store has no record.
  ['this.cleared.name', undefined],
  ["this.cleared.name||''", ''],
])('%s', (text, value) => {
  expect(evaluated({ value: text }, bound)).toEqual({ value });
});

it('never gets from a member to the code behind it', () => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(evaluated({ a: 'this.getNow.constructor(return)', b: 'this.__proto__' })).toEqual({});
});

it('keeps names, numbers and translated texts as they are', () => {
  const row = {
    name: 'phone',
    serverName: 'phone',
    initValue: 'phone',
    maxLength: 11,
    style: { flex: 1, hidden: 'off' },
    startTime: [2026, 'phone'],
    translation: { label: 'account.stor7' },
  };
  expect(evaluated({ array: [row] }, { ...bound, 账号: 'not this' })).toEqual({
    array: [
      {
        name: 'phone',
        serverName: 'phone',
        initValue: '138',
        maxLength: 11,
        style: { flex: 1, hidden: false },
        startTime: [2026, '138'],
        label: '账号',
      },
    ],
  });
});

it('leaves the configuration alone, and resolves a row when it is read', () => {
  const store = observable({ price: '1', isOff: false });
  const json = { title: 'title', array: [{ rowType: 'input', initValue: 'this.price', editable: '!this.isOff' }] };
  const copy = structuredClone(json);
  const [form, other] = [formOf(json, store, { title: '调价' }), formOf(json, store)];
  expect(json).toEqual(copy);
  expect(form).toMatchObject({ title: '调价' });
  expect(other.array![0]).not.toBe(form.array![0]);

  const seen: unknown[] = [];
  const stop = autorun(() => seen.push(form.array![0]!.initValue));
  runInAction(() => (store.isOff = true));
  runInAction(() => (store.price = '2'));
  stop();
  expect(seen).toEqual(['1', '2']);
  expect({ ...form.array![0] }).toEqual({ rowType: 'input', initValue: '2', editable: false });
});

it('takes from a field setting what the row leaves open', () => {
  const IDNo = observable({ isRequired: false, maxLength: 18, checkRule: '^x', checkMessage: '有误' });
  formRoots.AuthFieldSettingStore = { IDNo };
  const row = { rowType: 'input', setting: 'AuthFieldSettingStore.IDNo', maxLength: 20 };
  const { array = [] } = formOf({ array: [row, { ...row, rowType: 'date' }] }, owner);
  expect(array[1]).not.toHaveProperty('submitReg');
  expect(array[0]).toMatchObject({
    isRequired: false,
    hideRow: true,
    maxLength: 20,
    submitReg: '^x',
    submitTip: '有误',
  });
  runInAction(() => (IDNo.isRequired = true));
  expect(array[0]).toMatchObject({ isRequired: true, hideRow: false });

  const car = { settingOf: (head: string, trailer: string) => ({ isRequired: true, checkMessage: head + trailer }) };
  const form = formOf({ array: [{ rowType: 'input', setting: 'this.settingOf(vin,VING)' }] }, car);
  expect(form.array![0]).toMatchObject({ isRequired: true, hideRow: false, submitTip: 'vinVING' });
});

it.each(['this.isCanReqest', '!AuthFieldSettingStore.IdNo.isRequired', 'AuthFieldSetingStore.IDNo'])(
  'refuses a form that names %s',
  (slip) => expect(() => formOf({ array: [{ rowType: 'input', hideRow: slip }] }, owner)).toThrow(slip),
);

it('keeps a method with its owner', () => {
  class Store {
    isTapped = false;
    tap() {
      this.isTapped = true;
    }
  }
  const store = new Store();
  const { callBack } = formOf({ array: [{ rowType: 'comPicker', callBack: 'this.tap' }] }, store).array![0]!;
  callBack?.();
  expect(store.isTapped).toBe(true);
});
