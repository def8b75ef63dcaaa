import type { ReactNode } from 'react';
import type { TextKey } from '@/i18n/builtInTexts';
import type { CustomAttachment } from '@/services/auth/certification';
import type { Supplier } from '../buttons/DealData';
import type { AttachmentSetting } from '../photo/customAttachments';
import type { EnclosureResult } from '../picker/enclosures';
import type { RegionChoice } from '../region/RegionRow';
import type { RowDescriptor } from './RowDescriptor';
import type { FormButton } from './rows/ButtonGroupRow';
import type { ContainerEntry } from './rows/ContainerListView';

/** A value, or a function that reads it: the row follows whatever that observes. */
export type Live<Value> = Value | (() => Value);
/** A key, or a function that answers with the finished text. */
export type Words = TextKey | (() => string | null | undefined);
type Held<Value> = () => Value | null | undefined;

/** Fields of the drawn row that are written as they are, or as a function. */
type Plain<Name extends keyof RowDescriptor> = { readonly [Key in Name]?: Live<RowDescriptor[Key]> };
type Calls<Name extends keyof RowDescriptor> = Readonly<Pick<RowDescriptor, Name>>;

/** What the operator has set for a field. */
export interface RowSetting {
  readonly isRequired?: boolean | null;
  readonly maxLength?: number | string | null;
  readonly checkRule?: string | null;
  readonly checkMessage?: string | null;
}

export interface AnySpec {
  /** A hidden row is not checked. */
  readonly isShown?: () => unknown;
  /** The row starts a new card. */
  readonly isGroup?: boolean;
  /** What it shows late needn't be read before the form is sent: no amount hangs on it, no payer and no account. */
  readonly isAside?: Live<boolean>;
  readonly name?: string;
  /** The server's name of the field, in its refusals. */
  readonly serverName?: string;
}

interface Labelled extends AnySpec, Plain<'labelWidth' | 'isStar' | 'isRequired' | 'editable' | 'testID'> {
  readonly label?: Words;
  readonly placeholder?: Words;
  /** Shows and requires the row, and gives a text its length and its rule, as far as the row leaves that open. */
  readonly setting?: Held<RowSetting>;
}

export interface LineSpec extends Labelled, Calls<'unitCall'> {
  readonly unit?: Words;
  readonly endView?: () => ReactNode;
  /** Tests the text that the row shows; an empty one, too, unless a `setting` decides whether there must be any. */
  readonly submitReg?: (text: string) => unknown;
  /** Says what is wrong; the placeholder does when there is none. */
  readonly submitTip?: Words;
}

/** What the owner holds, and how it hears of an edit. */
interface Bound<Shown, Reported = Shown> {
  readonly value: Held<Shown>;
  readonly onChange?: (value: Reported) => unknown;
}

interface InputSpec
  extends
    LineSpec,
    Bound<string | number, string>,
    Plain<'keyboardType' | 'maxLength' | 'multiline' | 'numberOfLines' | 'isChineseInput' | 'autoComplete'>,
    Plain<'secureTextEntry' | 'hasLines'>,
    Calls<'regular' | 'limitFactor' | 'onFocusText' | 'onBlurText' | 'onSubmitEditing'> {
  readonly regTip?: Words;
  readonly onClear?: () => void;
}

export interface PickerSpec<Entry> extends LineSpec, Plain<'numberOfLines' | 'isEnd'>, Calls<'awaitEntries'> {
  readonly entries: Live<readonly Entry[] | null | undefined>;
  /** Without it a text stands for itself, and a record for its `name` or `label`. */
  readonly text?: (entry: Entry) => string | undefined;
  /** Stands beside the text: a person's phone number. */
  readonly secondText?: (entry: Entry) => string | null | undefined;
  readonly value?: Held<NoInfer<Entry>>;
  /** What the row shows, for an owner that holds a text and not the entry. */
  readonly select?: Held<string>;
  readonly onChange?: (entry: NoInfer<Entry>, index: number) => unknown;
  /** Tells the user that there is nothing to choose from. */
  readonly emptyShow?: Words;
}

interface Choices<Value> extends LineSpec {
  readonly entries: () => readonly { readonly label: string; readonly value: Value }[];
}
export interface RadioSpec<Value> extends Choices<Value>, Bound<NoInfer<Value>> {}
export interface CheckBoxSpec<Value> extends Choices<Value>, Bound<readonly NoInfer<Value>[], NoInfer<Value>[]> {}

interface TimeSpec extends Omit<LineSpec, 'endView'>, Bound<string>, Plain<'showLongTerm' | 'certificateStatus'> {
  /** A button empties it. */
  readonly isClearable?: boolean;
}

interface PhotosSpec
  extends
    AnySpec,
    Plain<'editable' | 'isDeleteImg' | 'isShowTitle' | 'imageStyle' | 'imageConfig'>,
    Calls<'ref' | 'deleteImage'> {
  /** Covers every photo, and is what a tap tells. */
  readonly privateTips?: Words;
}

interface AnyButton extends Pick<FormButton, 'buttonType' | 'buttonStyle' | 'buttonTextStyle' | 'showLine' | 'testID'> {
  readonly text: Words;
  readonly type?: Live<'main' | 'disabled' | undefined>;
  readonly isShown?: () => unknown;
  readonly disable?: () => boolean;
  readonly confirmModalConfig?: Live<FormButton['confirmModalConfig']>;
}

/** Checks the form, sends what `submit` builds, and marks the rows that the server refuses. */
interface SendingButton extends AnyButton, Pick<FormButton, 'questions' | 'checkImage' | 'isCanRequest' | 'dealCatch'> {
  readonly submit: Supplier;
  readonly onPress?: never;
  /** What it sends has nothing to do with the rows. */
  readonly skipsCheck?: boolean;
  /** It saves the record: the files of removed photos are deleted afterwards. */
  readonly deletesImages?: boolean;
}

interface PlainButton extends AnyButton {
  readonly onPress: () => unknown;
  readonly submit?: never;
}

export type ButtonSpec = SendingButton | PlainButton;

interface ButtonsSpec extends AnySpec {
  readonly buttons: readonly ButtonSpec[];
}

type RegionSpec = LineSpec & Bound<string | readonly string[], RegionChoice> & Plain<'numberOfLines'>;

/** What each kind of row is written with. */
export interface RowSpecs {
  input: InputSpec;
  pwdInput: InputSpec;
  inputCode: InputSpec & { readonly shouldStartCountdown: () => unknown };
  /** What is chosen on another screen, which `onPress` opens. */
  comPicker: LineSpec &
    Plain<'numberOfLines' | 'isEnd' | 'img'> & {
      readonly value: Held<string>;
      readonly onPress: () => unknown;
    };
  /** A day, reported as 2024-03-05; the empty text when it is cleared. */
  date: TimeSpec & Plain<'futureTime'>;
  comTime: TimeSpec &
    Plain<'startTime' | 'endTime' | 'length'> & {
      readonly timeType: 'y' | 'm' | 'd' | 'h' | 'mi' | 's';
      /** "YY-MM-DD HH:mm:SS" */
      readonly format: string;
      readonly startTimeTips?: Words;
      readonly endTimeTips?: Words;
    };
  pickerAddr: RegionSpec;
  bankAddr: RegionSpec;
  bankCity: RegionSpec;
  switch: LineSpec & Bound<boolean>;
  /** Label, unit and end view alone. */
  none: LineSpec;
  container: AnySpec &
    Plain<'editable' | 'selectItem'> &
    Calls<'onClear'> & { readonly onChange: (entries: ContainerEntry[]) => unknown };
  /** Named photos, each for a field of the owner, and the attachments that the operator asks for. */
  imgPicker: PhotosSpec &
    Plain<'isSupportCardZ' | 'cardZStatus' | 'attachmentConfig' | 'attachmentData'> &
    Calls<'ocrCall' | 'cardZCallBack' | 'attachmentChange'> & {
      readonly onChange: (imageKey: string, id: string) => unknown;
    };
  /** A list of pictures. */
  imgList: PhotosSpec &
    Bound<readonly string[], string[]> &
    Plain<'maxLength' | 'cameraMantleType'> & { readonly mode?: 'task' | 'statement' };
  uploadFileRow: Labelled & Bound<Partial<EnclosureResult>, EnclosureResult>;
  customAttachment: AnySpec &
    Plain<'editable'> &
    Bound<readonly CustomAttachment[], CustomAttachment[]> & { readonly config: Held<readonly AttachmentSetting[]> };
  createGoodsHeader: AnySpec & Calls<'rightClick'> & { readonly label: Words; readonly rightText?: Words };
  changeUri: AnySpec & { readonly label: Words };
  refuseText: AnySpec & { readonly yellowBackgroundText: Words; readonly lastText?: Words };
  line: AnySpec & Plain<'thickness' | 'style'>;
  custom: AnySpec & Plain<'initValue'> & { readonly render: () => ReactNode };
  serviceCharge: AnySpec & Plain<'serviceCharge' | 'isHaveTax'>;
  buttonGroup: ButtonsSpec & Plain<'style'>;
  bottomButtonGroup: ButtonsSpec;
  bottomView: AnySpec & { readonly bottomView: () => ReactNode };
  plateNumber: AnySpec &
    Plain<'showKeyBord' | 'isGua' | 'maxLength'> & { readonly onChange: (characters: readonly string[]) => unknown };
}
