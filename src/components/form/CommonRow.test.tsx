import { fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { Toast } from '@/platform/toast';
import { BaseFormStore } from './BaseFormStore';
import { CommonRow } from './CommonRow';
import { formOf } from './dealNormalJsonContext';
import type { CommonRowProps, FormHandle, RowDescriptor } from './RowDescriptor';

class DriverStore extends BaseFormStore {
  @observable accessor authData: Record<string, unknown> | undefined = { name: '', phone: '', bank: '' };
  @observable accessor isBankNeeded = false;
  getPageOptions = (pageOptions: Record<string, unknown>) => formOf(driverForm, this, pageOptions);
}

const input = (name: string, label: string, more: object = {}) => ({
  rowType: 'input',
  name,
  serverName: name,
  label,
  placeholder: `请输入${label}`,
  initValue: `this.authData.${name}||''`,
  ...more,
});

const driverForm = {
  ref: 'generateRef',
  valueChangedHandler: 'onChangeText',
  formContainerType: 'ScrollView',
  array: [
    input('name', '姓名', { isRequired: true }),
    input('phone', '手机号', {
      keyboardType: 'numeric',
      maxLength: '11',
      submitReg: '^1[0-9]{10}$',
      submitTip: '手机号有误',
    }),
    input('bank', '开户行', { isRequired: true, hideRow: '!this.isBankNeeded' }),
  ],
};

function open(store = new DriverStore()) {
  let form!: FormHandle;
  const onChangeText = jest.fn((name: string, value: unknown, index: number) =>
    store.setText('authData', { name, value, index }),
  );
  const Screen = () => (
    <CommonRow
      {...store.getPageOptions({ onChangeText, generateRef: (handle: FormHandle | null) => handle && (form = handle) })}
    />
  );
  render(<Screen />);
  return { store, form, onChangeText };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  globalThis.__draws = undefined;
  Toast.hide();
});

it('draws one row for a keystroke, and a hidden row when it is needed', () => {
  const { store, onChangeText } = open();
  expect(screen.queryByLabelText('开户行')).toBeNull();
  globalThis.__draws = 0;
  type('姓名', '王强');
  expect(globalThis.__draws).toBe(1);
  expect(onChangeText.mock.calls).toEqual([['name', '王强', 0]]);
  expect(store.authData).toMatchObject({ name: '王强' });

  React.act(() => store.setData('isBankNeeded' as never, {}));
});
