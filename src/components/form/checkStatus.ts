import { RegularUtils } from '@/config/RegularUtils';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { RowDescriptor, RowKind } from './RowDescriptor';

export interface CheckResult {
  isPassed: boolean;
  tips: string;
}

type Row = Readonly<RowDescriptor>;

const chosen = ({ select }: Row) => select;

/** Where the kinds that are tested keep their value; every other kind has none. */
const values: { readonly [Kind in RowKind]?: (row: Row) => unknown } = {
  input: ({ initValue }) => initValue,
  picker: chosen,
  date: chosen,
  comTime: chosen,
  comPicker: chosen,
  radio: chosen,
  checkBox: chosen,
  pickerAddr: ({ select }) => (Array.isArray(select) ? select.join('') : select),
  uploadFileRow({ propertyEnclosure }) {
    if (!propertyEnclosure)
      Toast.fail(TranslateFactory.getI18nTextByStr('appLogisticsHint:toast.pleaseuploadattachment'));
    return propertyEnclosure;
  },
};

/** Tests the value of a row. A row that asks for nothing passes. */
export function checkStatus(row: Row): CheckResult {
  const { isRequired, submitReg, attachmentData } = row;
  const passed = { isPassed: true, tips: '' };
  if (!isRequired && submitReg == null) return passed;
  if (row.rowType === 'imgPicker') {
    const missing = attachmentData?.find(({ values: fileId }) => !fileId);
    if (!missing) return passed;
    Toast.fail(`${TranslateFactory.getI18nTextByStr('appLogisticsHint:toast.pleaseupload')}${missing.friendlyName}`);
  }
  const tips = row.submitTip || row.placeholder || '';
  const value = values[row.rowType]?.(row) ?? '';
  if (!value && isRequired) return { isPassed: false, tips };
  if (typeof submitReg === 'function') return { isPassed: Boolean(submitReg(value as string)), tips };
  if (typeof submitReg === 'string') return { isPassed: RegularUtils.verifyDataReg(value as string, submitReg), tips };
  return { isPassed: submitReg ?? true, tips };
}
