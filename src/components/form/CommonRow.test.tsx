/*
 * Draws CommonRow with real stores and works it as a user would: typing, leaving fields and
 * pressing the button. Most tests go through open(), where a keystroke travels from the row
 * through onChangeText into the store and comes back as the row's new value. The others hand over
 * rows of their own, to check the order of blur and check, and that changes in observables are
 * followed.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { Text } from 'react-native';
import { Toast } from '@/platform/toast';
import { BaseFormStore } from './BaseFormStore';
import { CommonRow } from './CommonRow';
import { formOf } from './dealNormalJsonContext';
import type { FormHandle, RowDescriptor } from './RowDescriptor';

const input = (name: string, label: string, more: object = {}) => ({
  rowType: 'input',
  name,
  serverName: name,
  label,
  placeholder: `请输入${label}`,
  initValue: `this.authData.${name}||''`,
  ...more,
});

/**
 * Names in quotes are looked up by formOf in the store or in the options that open() passes. The
 * bank row starts hidden, because isBankNeeded is false.
 */
const bankForm = {
  ref: 'generateRef',
  valueChangedHandler: 'onChangeText',
  formContainerType: 'ScrollView',
  array: [
    input('name', '姓名', { isRequired: true }),
    input('phone', '手机号', { keyboardType: 'numeric', submitReg: '^1[0-9]{10}$', submitTip: '手机号有误' }),
    input('bank', '开户行', { isRequired: true, hideRow: '!this.isBankNeeded' }),
    {
      rowType: 'bottomButtonGroup',
      buttonGroup: [
        {
          buttons: [
            {
              text: '提交',
              isCanRequest: 'isCanRequest',
              requestPromise: 'this.requestPromise(submit)',
              dealResponse: 'this.dealResponse(submit)',
            },
          ],
        },
      ],
    },
  ],
};

class BankStore extends BaseFormStore {
  @observable accessor authData: Record<string, string> | undefined = { name: '', phone: '', bank: '' };
  @observable accessor isBankNeeded = false;
}

function open() {
  const store = new BankStore();
  // It succeeds by default; a test that wants a refusal overrides one call.
  const send = jest.fn<Promise<unknown>, []>(() => Promise.resolve('saved'));
  const dealResponse = jest.fn();
  const onChangeText = jest.fn((name: string, value: unknown, index: number) =>
    store.setText('authData', { name, value, index }),
  );
  let form!: FormHandle;
  const options = {
    onChangeText,
    // React calls the ref with null on unmounting. Skipping that keeps the last handle usable.
    generateRef: (handle: FormHandle | null) => handle && (form = handle),
    isCanRequest: (next: () => void) => next(),
    submit: () => ({ requestPromise: send, dealResponse }),
  };
  // formOf runs within the component, so each redraw hands CommonRow newly made props. The test
  // that counts draws depends on this.
  const Screen = () => <CommonRow {...formOf(bankForm, store, options)} />;
  const { rerender } = render(<Screen />);
  return { store, form, send, dealResponse, onChangeText, redraw: () => rerender(<Screen />) };
}

const field = (label: string) => screen.getByLabelText(label);
const type = (label: string, text: string) => fireEvent.changeText(field(label), text);
const submit = () => {
  // Fake timers stand still unless moved. Two seconds is well past the 500 ms after which the form
  // focuses a wrong row, so nothing from an earlier press is left pending.
  jest.advanceTimersByTime(2000);
  return userEvent.press(screen.getByText('提交'));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // The draw counter and the toast are global and would otherwise leak into the next test.
  globalThis.__draws = undefined;
  Toast.hide();
});

it('draws one row for a keystroke, and none when the screen is drawn with the same values', () => {
  const { store, onChangeText, redraw } = open();
  // Counting starts after the first drawing, so 1 stands for the typed row alone.
  globalThis.__draws = 0;
  type('姓名', '王强');
  expect(globalThis.__draws).toBe(1);
  expect(onChangeText.mock.calls).toEqual([['name', '王强', 0]]);
  expect(store.authData).toMatchObject({ name: '王强' });
  redraw();
  // The buttons are made anew by their owner.
  expect(globalThis.__draws).toBe(2);
});

it('shows a row as soon as a setting asks for it, and survives a cleared store', () => {
  const { store } = open();
  expect(screen.queryByLabelText('开户行')).toBeNull();
  act(() => runInAction(() => (store.isBankNeeded = true)));
  expect(field('开户行')).toHaveProp('value', '');
  type('姓名', '王强');
  // Clearing makes authData itself undefined, so the rows have to draw without a record. It also
  // clears isBankNeeded, which hides the bank row again.
  act(() => store.clearAllData());
  expect(field('姓名')).toHaveProp('value', '');
  type('姓名', '李');
  expect(store.authData).toEqual({ name: '李' });
});

it('sends nothing while a row is wrong, marks the first and brings the cursor there', async () => {
  const { send, dealResponse } = open();
  await submit();
  // Checking stops at the first wrong row, so there is one mark at most.
  expect(screen.getAllByRole('alert')).toHaveLength(1);
  expect(screen.getByRole('alert')).toHaveTextContent('请输入姓名');

  type('姓名', '王强');
  type('手机号', '1380');
  // The mark goes with the edit, and the short phone number gets none until the next submit.
  expect(screen.queryByRole('alert')).toBeNull();
  await submit();
  expect(screen.getByRole('alert')).toHaveTextContent('手机号有误');
  expect(send).not.toHaveBeenCalled();

  // With its two blanks the text has 13 characters and would fail '^1[0-9]{10}$'. It passes only
  // if the blanks are dropped before the check.
  type('手机号', '138 0013 8000');
  await submit();
  expect(send).toHaveBeenCalledTimes(1);
  expect(dealResponse).toHaveBeenCalledWith('saved');
});

it('ends what the user is typing before it checks', () => {
  const steps: string[] = [];
  let form!: FormHandle;
  const amount: RowDescriptor = {
    rowType: 'input',
    label: '金额',
    onBlurText: () => void steps.push('left'),
    submitReg: () => steps.push('checked'),
  };
  render(<CommonRow ref={(handle: FormHandle | null) => void (handle && (form = handle))} array={[amount]} />);
  fireEvent(field('金额'), 'focus');
  // checkParam blurs the inputs first, so onBlurText can still tidy the value that submitReg then
  // sees.
  form.checkParam();
  // The field's own blur event arrives afterwards and must not report 'left' a second time.
  fireEvent(field('金额'), 'blur');
  expect(steps).toEqual(['left', 'checked']);
});

it('checks what an owner that builds its rows anew has made of the field that was left', async () => {
  // 12.34 fails '^[0-9]+$' and the 12 set on leaving passes. The rows are new objects at each
  // draw, so a check of those from before the blur would still see 12.34 and onClick would not
  // run.
  const amount = observable.box('12.34');
  const onClick = jest.fn();
  const Screen = observer(() => (
    <CommonRow
      array={[
        {
          rowType: 'input',
          label: '金额',
          initValue: amount.get(),
          submitReg: '^[0-9]+$',
          onBlurText: () => runInAction(() => amount.set('12')),
        },
        {
          rowType: 'buttonGroup',
          buttonGroup: [{ buttons: [{ text: '提交', isCanRequest: (next) => next(), onClick }] }],
        },
      ]}
    />
  ));
  render(<Screen />);
  fireEvent(field('金额'), 'focus');
  await submit();
  expect(onClick).toHaveBeenCalledTimes(1);
});

it("follows what the owner's own rows read, and lists that change in place", () => {
  const store = observable({ total: '0', ways: [{ label: '按吨', value: 'ton' }] });
  const rows: RowDescriptor[] = [
    { rowType: 'custom', render: () => <Text>合计 {store.total}</Text> },
    { rowType: 'radio', selectItem: store.ways },
  ];
  render(<CommonRow array={rows} />);
  act(() =>
    runInAction(() => {
      // The rows array is never replaced. The new total and the added way show only if the rows
      // read the observables while they are drawn.
      store.total = '58';
      store.ways.push({ label: '按车', value: 'car' });
    }),
  );
  screen.getByText('合计 58');
  screen.getByText('按车');
});

it('leaves the fields of hidden rows out of what is sent, unless the server asks for them', () => {
  const { form } = open();
  const record = { id: '7', name: '王强', bank: '工行' };
  // id belongs to no row and is kept; bank belongs to a hidden row and is dropped.
  expect(form.withoutHidden(record)).toEqual({ id: '7', name: '王强' });
  // Being named by the server is enough to show a row, even with an empty message, and a shown
  // row's field is sent.
  act(() => form.showServerState([{ serverName: 'bank', errMsg: '' }]));
  expect(form.withoutHidden(record)).toEqual(record);
});

it('shows what the server refused, hidden rows too, until the row is mended', async () => {
  const { store, send } = open();
  type('姓名', '王强');
  type('手机号', '13800138000');
  // Phone matches its row whatever the case and is replaced by the label, Bank has no message and
  // gets the row's own tip, and Other fits no row and goes to the toast.
  send.mockRejectedValueOnce([
    { memberNames: ['Phone'], errorMessage: 'Phone 已被注册' },
    { memberNames: ['Bank'] },
    { memberNames: ['Other'], errorMessage: '企业已停用' },
  ]);
  await submit();
  expect(screen.getAllByRole('alert').map(({ props }) => props.children)).toEqual(['手机号 已被注册', '请输入开户行']);
  expect(Toast.current?.text).toBe('企业已停用');

  // However the value changes.
  act(() => store.setData('authData', { phone: '13900139000' }));
  expect(screen.getAllByRole('alert')).toHaveLength(1);
  type('开户行', '工行');
  expect(screen.queryByRole('alert')).toBeNull();
  // Mending the row removes its mark but not the row, though isBankNeeded is still false. It would
  // be awkward if the field vanished while being typed in.
  expect(field('开户行')).toBeVisible();

  // The check on submitting starts by resetting the errors, so nothing holds the bank row open any
  // longer.
  await submit();
  expect(screen.queryByLabelText('开户行')).toBeNull();
});

it('tells who has left of a refusal', async () => {
  const { send } = open();
  type('姓名', '王强');
  type('手机号', '13800138000');
  let refuse!: (reason: unknown) => void;
  // The test keeps the reject function, so that the refusal can arrive after the form is gone.
  // With no form to mark, dealCatch tells it in a toast.
  send.mockReturnValueOnce(new Promise((_, fail) => (refuse = fail)));
  await submit();
  screen.unmount();
  await act(async () => refuse([{ memberNames: ['Phone'], errorMessage: '手机号已被注册' }]));
  expect(Toast.current?.text).toBe('手机号已被注册');
});
