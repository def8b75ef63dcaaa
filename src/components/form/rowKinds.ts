import type { ComponentType } from 'react';
import type { RowKind, RowProps } from './RowDescriptor';
import { ButtonBarRow, ButtonGroupRow } from './rows/ButtonGroupRow';
import { BottomViewRow, CaptionRow, CustomRow, HeaderRow, NothingRow } from './rows/plainRows';
import { TextRow } from './rows/TextRow';

type Kinds = Readonly<Partial<Record<RowKind, ComponentType<RowProps>>>>;

/** What stands in the line of a row, between its label and its unit. */
export const lineKinds: Kinds = {
  none: NothingRow,
  input: TextRow,
};

/** Rows that draw themselves whole. */
export const freeKinds: Kinds = {
  createGoodsHeader: HeaderRow,
  changeUri: CaptionRow,
  custom: CustomRow,
  buttonGroup: ButtonGroupRow,
};

/** What stands below the rows. */
export const bottomKinds: Kinds = {
  bottomView: BottomViewRow,
  bottomButtonGroup: ButtonBarRow,
};
