/*
 * Checks how a refusal from the server is shared out between marks on rows and one toast. Each
 * case gives the errors and the rows, and expects the marks' messages and the toast's text.
 */
import { Toast } from '@/platform/toast';
import { FormErrorMapper } from './FormErrorMapper';
import type { RowDescriptor } from './RowDescriptor';

const row = (serverName: string, label: string): RowDescriptor => ({
  rowType: 'input',
  serverName,
  label,
  name: label,
});
const phone = row('phone', '电话');
/**
 * The dotted name makes this a field inside a row, which is told in the toast and never marked.
 */
const inList = row('truckList.driverName', '司机');
const plain = row('driverName', '姓名');
/**
 * Only the first member name is used to find a row; 'Second' must have no effect.
 */
const error = (member: string, errorMessage?: string) => ({ memberNames: [member, 'Second'], errorMessage });

afterEach(() => Toast.hide());

// The order of rows matters: a nested match takes back a mark made before it, but a plain row that
// comes later still gets its own.
it.each<[string, unknown, RowDescriptor[], string[], string | undefined]>([
  ['no error', [], [phone], [], undefined],
  ['a fault of the app', new Error('x'), [phone], [], undefined],
  ['a field', [error('Phone', 'Phone Is Used')], [phone], ['电话 Is Used'], undefined],
  ['a field without a message', [error('Phone')], [phone], [''], undefined],
  ['a nested field before the plain one', [error('DriverName', 'DriverName X')], [inList, plain], ['姓名 X'], '司机 X'],
  ['a nested field after the plain one', [error('DriverName', 'DriverName X')], [plain, inList], [], '司机 X'],
  ['two that fit no row', [error('A', 'No A'), { errorMessage: 'Closed' }], [phone], [], 'No A\nClosed'],
])('dealCatch: %s', (_, reason, rows, messages, toast) => {
  expect(FormErrorMapper.dealCatch(reason, rows).map(({ errMsg }) => errMsg)).toEqual(messages);
  expect(Toast.current?.text).toBe(toast);
});

it('dealCatchObj only marks', () => {
  // Only the first 'Phone' becomes the label; the later 'phone' stays as sent.
  const errors = [error('Phone', 'Phone, the phone'), error('DriverName', 'x')];
  expect(FormErrorMapper.dealCatchObj(errors, [phone, inList])).toEqual([
    { serverName: 'phone', errMsg: '电话, the phone' },
  ]);
});
