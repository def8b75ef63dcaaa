import { RegularUtils } from '@/config/rules/RegularUtils';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { dealResponse, requestPromise } from '../buttons/DealData';
import { entryTextOf } from './entryText';
import type { RowDescriptor } from './RowDescriptor';
import type { FormButton } from './rows/ButtonGroupRow';
import type {
  AnySpec,
  ButtonSpec,
  CheckBoxSpec,
  LineSpec,
  Live,
  PickerSpec,
  RadioSpec,
  RowSpecs,
  Words,
} from './RowSpec';

type Specs = RowSpecs & { picker: PickerSpec<unknown>; radio: RadioSpec<string>; checkBox: CheckBoxSpec<string> };
/** Fields of the drawn row, still as they were written. */
type Written = { readonly [Name in keyof RowDescriptor]?: unknown };

/** The fields that take a key. */
const WORDS: ReadonlySet<string> = new Set<keyof RowDescriptor>([
  'label',
  'placeholder',
  'unit',
  'submitTip',
  'regTip',
  'emptyShow',
  'rightText',
  'privateTips',
  'startTimeTips',
  'endTimeTips',
  'yellowBackgroundText',
  'lastText',
]);

type CallName = {
  [Name in keyof RowDescriptor]-?: [Extract<RowDescriptor[Name], (...args: never) => unknown>] extends [never]
    ? never
    : Name;
}[keyof RowDescriptor];

/** The fields that are functions themselves; any other function is asked for the field's value. */
const CALLS: Readonly<Record<CallName, true>> = {
  attachmentChange: true,
  awaitEntries: true,
  callBack: true,
  cardZCallBack: true,
  changeValue: true,
  deleteImage: true,
  entryText: true,
  limitFactor: true,
  ocrCall: true,
  onBlurText: true,
  onChangeImages: true,
  onClear: true,
  onFocusText: true,
  onSubmitEditing: true,
  ref: true,
  regular: true,
  render: true,
  rightClick: true,
  shouldStartCountdown: true,
  submitReg: true,
  unitCall: true,
};

const isReader = <Value>(live: Live<Value>): live is () => Value => typeof live === 'function';
const read = <Value>(live: Live<Value>): Value => (isReader(live) ? live() : live);
const wordsOf = (words: Words): string | undefined =>
  typeof words === 'string' ? text(words) : (words() ?? undefined);

function buttonOf({ text: words, type, isShown, disable, confirmModalConfig, ...button }: ButtonSpec): FormButton {
  const look: FormButton = {
    text: wordsOf(words),
    type: read(type),
    hideRow: isShown && !isShown(),
    disable: disable?.(),
    confirmModalConfig: read(confirmModalConfig),
  };
  if (button.onPress) {
    const { onPress, ...rest } = button;
    return { ...rest, ...look, onClick: () => onPress() };
  }
  const { submit, isCanRequest = (next) => next(), ...rest } = button;
  return { ...rest, ...look, isCanRequest, requestPromise: requestPromise(submit), dealResponse: dealResponse(submit) };
}

/** The wheel of a day reports "2024年-3月-5日". */
const plainDay = (picked: string) => (picked.match(/\d+/g) ?? []).map((part) => part.padStart(2, '0')).join('-');

const typed = ({ value, onChange, ...spec }: Specs['input']): Written => ({
  ...spec,
  initValue: () => value() ?? '',
  changeValue: onChange && ((typedText: string) => onChange(typedText)),
});

const chosen = <Reported>({ value, onChange, ...spec }: AnySpec & Chosen<Reported>): Written => ({
  ...spec,
  select: () => value() ?? undefined,
  changeValue: onChange && ((reported: Reported) => onChange(reported)),
});
type Chosen<Reported> = { value: () => unknown; onChange?: (value: Reported) => unknown };

const choices = <Reported>({ entries, ...spec }: Chosen<Reported> & { entries: () => unknown }): Written => ({
  ...chosen(spec),
  selectItem: entries,
});

const reporting = ({ onChange, ...spec }: AnySpec & { onChange: unknown }): Written => ({
  ...spec,
  changeValue: onChange,
});

/** What the kinds are drawn from, where that is not what they are written with. */
const drawnFrom: { readonly [Kind in keyof Specs]?: (spec: Specs[Kind]) => Written } = {
  input: typed,
  pwdInput: typed,
  inputCode: typed,
  picker({ entries, text: textOf = entryTextOf, secondText, value, select, onChange, ...spec }) {
    const ofChosen = (say?: (entry: unknown) => string | null | undefined) => () => {
      const entry = value?.();
      return entry == null ? '' : (say?.(entry) ?? '');
    };
    return {
      ...spec,
      selectItem: () => read(entries) ?? [],
      entryText: (entry: unknown) => [textOf(entry), secondText?.(entry)].filter(Boolean).join(' '),
      chosenEntry: value,
      select: select ?? ofChosen(textOf),
      select_a: ofChosen(secondText),
      changeValue: onChange,
    };
  },
  comPicker: ({ onPress, ...spec }) => ({ ...chosen(spec), callBack: () => onPress() }),
  date: ({ isClearable, onChange, ...spec }) => ({
    ...chosen({ ...spec, onChange: (picked: string) => onChange?.(plainDay(picked)) }),
    endView: isClearable,
  }),
  comTime: ({ isClearable, ...spec }) => ({ ...chosen(spec), endView: isClearable }),
  pickerAddr: chosen,
  bankAddr: chosen,
  bankCity: chosen,
  switch: chosen,
  radio: choices,
  checkBox: choices,
  container: reporting,
  plateNumber: reporting,
  imgPicker: ({ onChange, ...spec }) => ({ ...spec, isRequired: true, onChangeImages: onChange }),
  imgList: ({ value, onChange, mode = 'task', ...spec }) => ({
    ...spec,
    rowType: 'imgPicker',
    mode,
    images: value,
    onChangeImages: onChange,
  }),
  uploadFileRow: ({ value, onChange, ...spec }) => ({
    ...spec,
    propertyEnclosure: () => value()?.propertyEnclosure ?? '',
    propertyEnclosureName: () => value()?.propertyEnclosureName ?? '',
    callBack: onChange,
  }),
  customAttachment: ({ value, onChange, ...spec }) => ({ ...spec, data: value, callBack: onChange }),
  buttonGroup: ({ buttons, style, ...spec }) => ({
    ...spec,
    buttonGroup: () => [{ style: read(style), buttons: buttons.map(buttonOf) }],
  }),
  bottomButtonGroup: ({ buttons, ...spec }) => ({ ...spec, buttonGroup: () => [{ buttons: buttons.map(buttonOf) }] }),
};

const getter = (get: () => unknown): PropertyDescriptor => ({ get, enumerable: true, configurable: true });

/** Texts and live values become getters, so that whoever draws the row observes them. */
function propertiesOf({ isShown, ...written }: Written & AnySpec): PropertyDescriptorMap {
  const properties: PropertyDescriptorMap = isShown ? { hideRow: getter(() => !isShown()) } : {};
  for (const [name, field] of Object.entries(written)) {
    if (field === undefined) continue;
    if (WORDS.has(name)) properties[name] = getter(() => wordsOf(field as TextKey));
    else properties[name] = getter(() => (name in CALLS ? field : read(field)));
  }
  return properties;
}

/** The setting alone says whether a row must be filled in: one that only a refusal has shown may stay empty. */
const unlessEmpty = (rule: (value: string) => unknown) => (value: string) => !value || rule(value);

function propertiesOfSetting(setting: NonNullable<LineSpec['setting']>, isTyped: boolean): PropertyDescriptorMap {
  return {
    isRequired: getter(() => !!setting()?.isRequired),
    hideRow: getter(() => !setting()?.isRequired),
    // Length and rule are about what is typed: a date or a picked entry would never meet them.
    ...(isTyped && {
      maxLength: getter(() => setting()?.maxLength ?? undefined),
      submitReg: getter(() => {
        const checkRule = setting()?.checkRule;
        return checkRule ? unlessEmpty((typed) => RegularUtils.verifyDataReg(typed, checkRule)) : undefined;
      }),
      submitTip: getter(() => setting()?.checkMessage ?? undefined),
    }),
  };
}

const rowOf = (properties: PropertyDescriptorMap) => Object.defineProperties({}, properties) as RowDescriptor;

/**
 * One row of a form. Build the list once: each row follows what its functions read, and is drawn anew by itself.
 * To vary a row, spread what it is written with, or use `alike`: a spread of the row would freeze it.
 */
export function row<const Entry>(kind: 'picker', spec: PickerSpec<Entry>): RowDescriptor;
export function row<const Value extends string>(kind: 'radio', spec: RadioSpec<Value>): RowDescriptor;
export function row<const Value extends string>(kind: 'checkBox', spec: CheckBoxSpec<Value>): RowDescriptor;
export function row<Kind extends keyof RowSpecs>(kind: Kind, spec: RowSpecs[Kind]): RowDescriptor;
export function row<Kind extends keyof Specs>(kind: Kind, spec: Specs[Kind]): RowDescriptor {
  const { setting, submitReg, ...written } = (drawnFrom[kind]?.(spec) ?? spec) as Written & AnySpec & LineSpec;
  return rowOf({
    ...(setting && propertiesOfSetting(setting, kind === 'input')),
    ...propertiesOf({
      rowType: kind,
      submitReg: setting && submitReg ? unlessEmpty(submitReg) : submitReg,
      ...written,
    }),
  });
}

/** Rows that have something in common. What a row says itself holds; it is shown when both say so. */
export function alike(
  { isShown, ...shared }: Pick<LineSpec, 'isShown' | 'labelWidth' | 'editable' | 'isStar' | 'isRequired'>,
  rows: readonly RowDescriptor[],
): RowDescriptor[] {
  return rows.map((own) =>
    rowOf({
      ...propertiesOf(shared),
      ...Object.getOwnPropertyDescriptors(own),
      ...(isShown && { hideRow: getter(() => !isShown() || !!own.hideRow) }),
    }),
  );
}

/** Rows that are only viewed don't ask for what they lack: they show that it is missing. */
export const viewedIf = (isViewed: Live<boolean | undefined>, rows: readonly RowDescriptor[]): RowDescriptor[] =>
  rows.map((own) =>
    rowOf({
      ...Object.getOwnPropertyDescriptors(own),
      placeholder: getter(() => (read(isViewed) ? '--' : own.placeholder)),
    }),
  );

type RowWords = Pick<RowSpecs['input'], 'label' | 'placeholder' | 'unit' | 'submitTip'>;

/** Rows that several forms share, in the words of this one: by `serverName`. */
export const reworded = (words: Readonly<Record<string, RowWords>>, rows: readonly RowDescriptor[]): RowDescriptor[] =>
  rows.map((own) =>
    rowOf({ ...Object.getOwnPropertyDescriptors(own), ...propertiesOf(words[own.serverName ?? ''] ?? {}) }),
  );

/** Ties rows to the fields of a record: `row('input', { ...field('name'), label })`. */
export const fieldsOf =
  <Fields extends object>(record: () => Fields | null | undefined, write: (changes: Partial<Fields>) => unknown) =>
  <Name extends keyof Fields & string>(name: Name) => ({
    name,
    serverName: name,
    value: () => record()?.[name],
    onChange(value: Fields[Name]) {
      const changes: Partial<Fields> = {};
      changes[name] = value;
      write(changes);
    },
  });
