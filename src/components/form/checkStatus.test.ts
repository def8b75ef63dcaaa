import { checkStatus, isToldInToast } from './checkStatus';
import type { RowDescriptor } from './RowDescriptor';

const file = (friendlyName: string, values: string) => ({ name: friendlyName, friendlyName, fileName: '', values });
const photos = { rowType: 'imgPicker', attachmentData: [file('行驶证', 'f1'), file('合同', '')] } as const;
const digits = { rowType: 'input', submitReg: '^[0-9]+$', submitTip: '只能是数字' } as const;

it.each<[string, RowDescriptor, string | undefined]>([
  ['nothing asked for', { rowType: 'input' }, undefined],
  ['an empty text', { rowType: 'input', isRequired: true, placeholder: '请输入姓名', initValue: '' }, '请输入姓名'],
  ['a row without words of its own', { rowType: 'picker', isRequired: true, label: '地址' }, '请选择地址'],
  ['a password', { rowType: 'pwdInput', isRequired: true, initValue: 'secret' }, undefined],
  ['no code', { rowType: 'inputCode', isRequired: true, label: '验证码' }, '请输入验证码'],
  ['letters', { ...digits, initValue: '1a' }, '只能是数字'],
  ['digits', { ...digits, initValue: '12' }, undefined],
  ['no digits', digits, '只能是数字'],
  ['a region', { rowType: 'pickerAddr', isRequired: true, select: ['广东省', '东莞市', ''] }, undefined],
  ['no region', { rowType: 'pickerAddr', isRequired: true, label: '地区', select: [] }, '请选择地区'],
  ['nothing ticked', { rowType: 'checkBox', isRequired: true, label: '设备', select: [] }, '请选择设备'],
  ['a missing attachment', { ...photos, isRequired: true }, '请上传合同'],
  ['a missing attachment that is optional', photos, undefined],
  ['a missing document', { rowType: 'uploadFileRow', isRequired: true }, '请上传附件'],
])('%s', (_, row, wrong) => {
  const { isPassed, tips } = checkStatus(row);
  expect(isPassed ? undefined : tips).toBe(wrong);
  // Only a missing file is told in a toast as well.
  if (wrong) expect(isToldInToast(row)).toBe(wrong.startsWith('请上传'));
});
