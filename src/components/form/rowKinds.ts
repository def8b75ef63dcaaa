import type { ComponentType } from 'react';
import type { RowKind, RowProps } from './RowDescriptor';

type Kinds = Readonly<Partial<Record<RowKind, ComponentType<RowProps>>>>;

/** What stands between the label and the unit; the form draws the rest of the row and its mark. */
export const lineKinds: Kinds = {};

/** Rows that draw themselves whole. */
export const freeKinds: Kinds = {};

/** What stands below the rows. */
export const bottomKinds: Kinds = {};
