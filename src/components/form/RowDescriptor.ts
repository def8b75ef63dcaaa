import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { RowType } from 'kiv-app-basic-module/RowType';
import type { CustomAttachment } from '@/services/auth/certification';
import type { NavBarProps } from '../NavBar';
import type { PhotoSlots } from '../photo/PhotoSlots';
import type { ShowRule } from './showRules';

export const BaseRowType = { Switch: 'switch', Radio: 'radio', CheckBox: 'checkBox' } as const;
export type BaseRowType = (typeof BaseRowType)[keyof typeof BaseRowType];

/** What a row is drawn as; `rowKinds` has the component of each. */
export type RowKind =
  | RowType
  | BaseRowType
  | 'createGoodsHeader'
  | 'changeUri'
  | 'custom'
  | 'line'
  | 'imgPicker'
  | 'uploadFileRow'
  | 'customAttachment'
  | 'refuseText'
  | 'buttonGroup'
  | 'serviceCharge'
  // These stand below the rows.
  | 'plateNumber'
  | 'bottomButtonGroup'
  | 'bottomView';

/**
 * One row of a form, as data. A field may be a getter: only the row that reads it is drawn anew when it changes.
 * Row kinds add the fields that they alone read: `declare module '@/components/form/RowDescriptor'`.
 */
export interface RowDescriptor {
  rowType: RowKind;
  /** Reported with each edit. */
  name?: string;
  /** The server's name of the field, in its refusals. */
  serverName?: string;
  label?: string;
  labelWidth?: number;
  /** A red star before the label. */
  isStar?: boolean;
  unit?: string;
  unitCall?: () => unknown;
  /** Stands last in the row. */
  endView?: ReactNode;
  editable?: boolean;
  /** When it is there, it alone decides. */
  hideRow?: boolean;
  compIsVisible?: ShowRule;
  /** The row starts a new card. */
  isGroup?: boolean;
  isAside?: boolean;
  isRequired?: boolean;
  /** Tests the value: a function, a pattern, or the answer itself. */
  submitReg?: ((value: string) => unknown) | string | boolean;
  /** Says what is wrong; the placeholder does when there is none. */
  submitTip?: string;
  placeholder?: string;
  /** The text of an input row. */
  initValue?: unknown;
  /** What a row of any other kind has chosen. */
  select?: unknown;
  selectItem?: readonly unknown[];
  /** The file of an attachment row. */
  propertyEnclosure?: string;
  /** The attachments that stand beside the photos of a photo row. */
  attachmentData?: readonly CustomAttachment[] | null;
  changeValue?: (value: unknown, index: number) => void;
  testID?: string;
}

/** What a form hears of an edit. */
export type ValueChangedHandler = (name: string, value: unknown, index: number) => void;

/** What a form is drawn from. */
export interface CommonRowProps {
  array?: readonly RowDescriptor[];
  valueChangedHandler?: ValueChangedHandler;
  /** Cards stand off the edges of the screen. */
  isShowRoundedCorners?: boolean;
  /** "ScrollView": the rows scroll. */
  formContainerType?: string;
  /** Of what holds the rows. Buttons below them need no margin: they make room for themselves. */
  formContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  navigation?: NavBarProps;
  ref?: (form: FormHandle | null) => void;
}

/** An input, as the form or its owner moves the focus. */
export interface RowInput {
  focus(): void;
  /** Leaves it, which its owner is told at once. */
  blur(): void;
  /** Part of the value is still on its way, and the user has been told: what is sent now would lack it. */
  isWaiting?(): boolean;
}

/** What a row kind is drawn with. */
export interface RowProps {
  /** The name under which the form knows the row. */
  readonly id: string;
  /** The row as it stands now. Its functions are the same from drawing to drawing and call the latest. */
  readonly row: Readonly<RowDescriptor>;
  /** Reports an edit; `index` is the position of a picked entry. */
  readonly commit: (value: unknown, index?: number) => void;
  /** Takes the input that the form focuses when the row is wrong. */
  readonly inputRef: (input: RowInput | null) => void;
  readonly form: FormHandle;
}

/** A refusal of the server that fits a row. */
export interface RowServerError {
  serverName: string;
  errMsg: string;
  name?: string;
}

/** The form as its owner holds it: `generateFormRef` of a screen keeps it. */
export interface FormHandle {
  readonly rows: readonly RowDescriptor[];
  /** What the rows hold, as one text. */
  readonly shown: string;
  /** The photos of each photo row. They outlast the hiding of their row. */
  readonly photos: Map<string, PhotoSlots>;
  /** A request goes out with the photos as they stand. Answers what to call when the server has refused it. */
  notePhotosSent(): () => void;
  /** The record is saved: deletes the files that were removed from its photo rows. */
  deleteImages(): Promise<void>;
  /** Tests the shown rows; the first that fails is marked, scrolled into view and focused. */
  checkParam(): boolean;
  /** Marks the rows that the server refused. */
  showServerState(errors: readonly RowServerError[]): void;
  /** Marks what a failed request says of the rows. */
  dealCatch(reason: unknown): void;
  /** Ends what the user is typing, as a check does first. */
  inputTextBlur(): void;
  /** The same, and waits until an owner that builds its rows anew has brought what it made of the text. */
  finishTyping(): Promise<void>;
  /** A record of fields by name, less those whose rows are all hidden: what is to be sent. */
  withoutHidden<Fields extends object>(fields: Fields): Partial<Fields>;
  /** The way of every edit to the owner; a row without a descriptor of its own gives its name. */
  onChange(row: Readonly<RowDescriptor> | string, value: unknown, index?: number): void;
}
