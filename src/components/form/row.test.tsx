/*
 * Draws whole forms from `row`, `alike` and `fieldsOf` and drives them as a user would, by label,
 * role and typed text. The rows read MobX stores through functions, so a test changes a store and
 * looks at the screen without drawing the form again. Covered are the check before sending, the
 * marks left by a refusal, and what pickers and dates report. The last test is for the type
 * checker alone.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import { ModalLayer } from '../modal/ModalLayer';
import { takeTime } from '../scenes.testing';
import { FormPage } from './FormPage';
import { alike, fieldsOf, row } from './row';
import type { RowDescriptor } from './RowDescriptor';

const draw = (rows: readonly RowDescriptor[]) =>
  render(
    <ModalLayer>
      <FormPage title="表单" rows={rows} />
    </ModalLayer>,
  );
/**
 * The async act lets promises that the press has started settle before the test goes on, so each
 * call has to be awaited. A picker's name is made of its label and its chosen text, such as "地址
 * 港口路".
 */
const press = (name: string | RegExp) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
/**
 * The inner void drops the value of an assignment, so act gets nothing back that it could take for
 * a promise.
 */
const change = (work: () => unknown) => act(() => void runInAction(work));

beforeEach(() => {
  takeTime();
});
// Both the count and the toast live outside the drawn tree, so they would otherwise carry over
// into the next test.
afterEach(() => {
  globalThis.__draws = undefined;
  Toast.hide();
});

/**
 * Two text rows and a save button over one store. Only the second row has a setting, so its
 * visibility, length, rule and message all come from `store.setting`.
 */
function personForm() {
  const store = observable({
    person: { name: '', idNo: '' },
    setting: { isRequired: true, maxLength: 4, checkRule: '^[0-9]+$', checkMessage: '只能是数字' },
    isOpen: true,
  });
  // The record is handed over as a function, so it is read when a row is drawn and MobX can
  // observe it. Writing goes through runInAction because typing happens outside an action.
  const field = fieldsOf(
    () => store.person,
    (changes) => runInAction(() => Object.assign(store.person, changes)),
  );
  const requestPromise = jest.fn(() => Promise.resolve(true));
  const dealResponse = jest.fn();
  draw([
    ...alike({ editable: () => store.isOpen }, [
      row('input', { ...field('name'), label: () => '姓名' }),
      row('input', { ...field('idNo'), label: 'authentication.stob92', setting: () => store.setting }),
    ]),
    row('bottomButtonGroup', {
      buttons: [{ text: 'source.upd_289', submit: () => ({ requestPromise, dealResponse }) }],
    }),
  ]);
  // `idNo` is a function because the row comes and goes: each call searches the current screen and
  // throws when the row is not there.
  return { store, requestPromise, dealResponse, idNo: () => screen.getByLabelText(text('authentication.stob92')) };
}

it('draws one row for a keystroke, and follows what its rows share', () => {
  const { store, idNo } = personForm();
  // Set only after the form stands, so the first drawing of the rows isn't counted.
  globalThis.__draws = 0;
  fireEvent.changeText(idNo(), '123456');
  // Six digits are cut to four by the setting's maxLength, and the name row is not drawn along.
  expect([globalThis.__draws, store.person.idNo]).toEqual([1, '1234']);
  change(() => (store.isOpen = false));
  expect(idNo()).toHaveProp('readOnly', true);
  // With a setting, `hideRow` is the opposite of `isRequired`, so the row disappears instead of
  // becoming optional.
  change(() => (store.setting.isRequired = false));
  expect(idNo).toThrow();
});

it('checks before it sends, and takes the mark away when the rule lets the value pass', async () => {
  const { store, idNo, requestPromise, dealResponse } = personForm();
  // Three characters keep within the length of 4, so only the digits rule can refuse them.
  fireEvent.changeText(idNo(), '12X');
  await press('保存');
  expect(await screen.findByRole('alert')).toHaveTextContent('只能是数字');
  expect(requestPromise).not.toHaveBeenCalled();

  // Nothing is typed here. The rule sits behind a getter, so the standing mark is judged anew as
  // soon as the store changes.
  change(() => (store.setting.checkRule = '^[0-9X]+$'));
  expect(screen.queryByRole('alert')).toBeNull();
  await press('保存');
  await waitFor(() => expect(dealResponse).toHaveBeenCalledWith(true));
});

it('lets an optional row that a refusal has shown stay empty, and takes the mark off a list that gets a picture', async () => {
  const store = observable({ images: [] as string[] });
  const requestPromise = jest.fn(() => Promise.resolve(true));
  // The refusal names its members with a capital, 'Vin', while the row has serverName 'vin'; the
  // two must still find each other.
  const refusal = ['Vin', 'Phone', 'Images'].map((name) => ({ memberNames: [name], errorMessage: `${name} 有误` }));
  // Only the first press is refused; the second falls back to the promise that resolves to true.
  requestPromise.mockRejectedValueOnce(refusal);
  draw([
    row('input', {
      // The setting has no `isRequired`, so the row starts hidden and only the refusal brings it
      // out. Its empty value would fail '^.{2,32}$', but a row with a setting skips its rule when
      // empty.
      label: () => '识别代号',
      serverName: 'vin',
      value: () => '',
      setting: () => ({ checkRule: '^.{2,32}$' }),
    }),
    row('input', { serverName: 'phone', value: () => '', setting: () => ({}), submitReg: (typed) => typed.length > 7 }),
    row('imgList', { serverName: 'images', value: () => store.images }),
    row('bottomButtonGroup', {
      buttons: [{ text: 'source.upd_289', submit: () => ({ requestPromise, dealResponse: jest.fn() }) }],
    }),
  ]);
  expect(screen.queryByLabelText('识别代号')).toBeNull();
  await press('保存');
  expect(await screen.findAllByRole('alert')).toHaveLength(3);
  change(() => (store.images = ['7']));
  // The two text rows keep their marks because their values haven't changed. The press below shows
  // that such marks don't hold back another attempt.
  expect(screen.getAllByRole('alert')).toHaveLength(2);
  await press('保存');
  await waitFor(() => expect(requestPromise).toHaveBeenCalledTimes(2));
});

it('reports the entry under the wheel, though another reads alike and the list was loaded anew', async () => {
  // Same text, different id: a search by text would stop at the first entry. MobX also copies
  // plain objects into the observable list, so `second` equals its entry there without being the
  // same object.
  const [first, second] = [
    { id: '1', address: '港口路' },
    { id: '2', address: '港口路' },
  ];
  const store = observable({ addresses: [first, second] });
  const onChange = jest.fn();
  draw([
    row('picker', {
      label: () => '地址',
      entries: () => store.addresses,
      text: ({ address }) => address,
      value: () => second,
      onChange,
    }),
  ]);
  await press('地址 港口路');
  // In the new list `second` stands at 0, and index 1 is the entry with id 3. The expected index 1
  // therefore belongs to the list with which the wheel was opened.
  change(() => (store.addresses = [second, { id: '3', address: '站前路' }]));
  await press('确定');
  expect(onChange).toHaveBeenCalledWith(second, 1);
});

it('takes false and 0 for choices, and reports a day as the server writes it', async () => {
  const onChange = jest.fn();
  draw([
    row('picker', {
      label: () => '许可',
      entries: [true, false],
      text: (is) => (is ? '是' : '否'),
      // The picker treats only null and undefined as nothing chosen, so false still gets its text.
      value: () => false,
    }),
    row('date', { label: () => '日期', value: () => '', onChange }),
  ]);
  screen.getByText('否');
  await press('日期');
  await press('确定');
  // `plainDay` takes the digits out of what the wheel reports and pads them: "2024年-3月-5日" becomes
  // "2024-03-05".
  expect(onChange).toHaveBeenCalledWith(expect.stringMatching(/^\d{4}-\d\d-\d\d$/));
});

it('lets no slip compile', () => {
  const field = fieldsOf(() => ({ name: '', count: 0 }), jest.fn());
  // @ts-expect-error no such key
  row('input', { ...field('name'), label: 'source.nothing' });
  // @ts-expect-error a text is typed, not a number
  row('input', field('count'));
  // @ts-expect-error a field of another kind
  row('date', { ...field('name'), maxLength: 3 });
  // @ts-expect-error not one of the entries
  row('picker', { entries: ['ton', 'cube'], value: () => 'car' as const });
});
