import { RegularUtils } from '@/config/rules/RegularUtils';
import { text } from '@/i18n/TranslateFactory';
import type { RowDescriptor, RowKind } from './RowDescriptor';

type Row = Readonly<RowDescriptor>;
type Of<Result> = { readonly [Kind in RowKind]?: (row: Row) => Result };

const typed = ({ initValue }: Row) => initValue;
const chosen = ({ select }: Row) => select;
const region = ({ select }: Row) => (Array.isArray(select) ? select.join('') : select);

/** Where the kinds that are tested keep their value; every other kind has none. */
const values: Of<unknown> = {
  input: typed,
  pwdInput: typed,
  inputCode: typed,
  picker: chosen,
  date: chosen,
  comTime: chosen,
  comPicker: chosen,
  radio: chosen,
  checkBox: (row) => (Array.isArray(row.select) && row.select.length === 0 ? '' : row.select),
  pickerAddr: region,
  bankAddr: region,
  bankCity: region,
  uploadFileRow: ({ propertyEnclosure }) => propertyEnclosure,
  imgPicker: ({ attachmentData }) => (attachmentData ?? []).every(({ values: fileId }) => fileId),
};

/** Files are asked for by name, and in a toast: their row may be far above. */
const fileTips: Of<string> = {
  uploadFileRow: () => text('appLogisticsHint:toast.pleaseuploadattachment'),
  imgPicker: ({ attachmentData }) =>
    text('appLogisticsHint:toast.pleaseupload') +
    (attachmentData?.find(({ values: fileId }) => !fileId)?.friendlyName ?? ''),
};

export const isToldInToast = ({ rowType }: Row): boolean => rowType in fileTips;

/** Asks for the value of a row. */
export function tipsOf(row: Row): string {
  const { rowType, submitTip, placeholder, label = '' } = row;
  const verb = values[rowType] === typed ? 'source.pub_676' : 'manage.ord_380';
  return fileTips[rowType]?.(row) ?? (submitTip || placeholder || text(verb) + label);
}

/** What is wrong with the value of a row, if anything is. A row that asks for nothing is right. */
export function checkStatus(row: Row): { isPassed: boolean; tips: string } {
  const { rowType, isRequired, submitReg } = row;
  if (!isRequired && submitReg == null) return { isPassed: true, tips: '' };
  const tips = tipsOf(row);
  const value = values[rowType]?.(row) ?? '';
  if (!value && isRequired) return { isPassed: false, tips };
  if (typeof submitReg === 'function') return { isPassed: Boolean(submitReg(value as string)), tips };
  if (typeof submitReg === 'string') return { isPassed: RegularUtils.verifyDataReg(value as string, submitReg), tips };
  return { isPassed: submitReg ?? true, tips };
}
