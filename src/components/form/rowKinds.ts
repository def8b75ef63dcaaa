/*
 * Maps the `rowType` of a row to the component that draws it. The three tables part the kinds by
 * place: inside a labelled line, as a whole row, or below the rows. A kind stands in one table
 * only, and that choice decides what is drawn around it. Several kinds may share a component, as
 * the region and time kinds do.
 */
import type { ComponentType } from 'react';
import type { RowKind, RowProps } from './RowDescriptor';
import { PlateNumberRow } from '../PlateKeyboard';
import { RegionRow } from '../region/RegionRow';
import { ButtonBarRow, ButtonGroupRow } from './rows/ButtonGroupRow';
import { CheckBoxRow, RadioRow, SwitchRow } from './rows/choiceRows';
import { ContainerListView } from './rows/ContainerListView';
import { AttachmentRows, DocumentRow, PhotoRow } from './rows/fileRows';
import { ComPickerView, PickerRowView } from './rows/PickerRowView';
import { BottomViewRow, CaptionRow, CustomRow, DividerRow, HeaderRow, NothingRow, NoteRow } from './rows/plainRows';
import { ServiceChargeRow } from './rows/ServiceChargeDetail';
import { CodeRow, PasswordRow, TextRow } from './rows/TextRow';
import { TimeRow } from './rows/TimeRow';

/**
 * Partial, because no table holds every kind: a lookup may give undefined and has to be followed
 * by the next table. `imgList` needs no entry, since `row` turns its rowType into 'imgPicker'.
 */
type Kinds = Readonly<Partial<Record<RowKind, ComponentType<RowProps>>>>;

/** What stands in the line of a row, between its label and its unit. */
export const lineKinds: Kinds = {
  none: NothingRow,
  input: TextRow,
  pwdInput: PasswordRow,
  inputCode: CodeRow,
  picker: PickerRowView,
  comPicker: ComPickerView,
  pickerAddr: RegionRow,
  bankAddr: RegionRow,
  bankCity: RegionRow,
  date: TimeRow,
  comTime: TimeRow,
  switch: SwitchRow,
  radio: RadioRow,
  checkBox: CheckBoxRow,
  container: ContainerListView,
};

/** Rows that draw themselves whole. */
export const freeKinds: Kinds = {
  createGoodsHeader: HeaderRow,
  changeUri: CaptionRow,
  line: DividerRow,
  refuseText: NoteRow,
  custom: CustomRow,
  imgPicker: PhotoRow,
  uploadFileRow: DocumentRow,
  customAttachment: AttachmentRows,
  buttonGroup: ButtonGroupRow,
  serviceCharge: ServiceChargeRow,
};

/** What stands below the rows. */
export const bottomKinds: Kinds = {
  bottomView: BottomViewRow,
  bottomButtonGroup: ButtonBarRow,
  plateNumber: PlateNumberRow,
};
