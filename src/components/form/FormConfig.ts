import type { TextKey } from '@/i18n/builtInTexts';
import type { CommonRowProps, RowDescriptor, RowKind } from './RowDescriptor';
import type { ButtonGroup, FormButton } from './rows/ButtonGroupRow';

/** Fields as a configuration writes them: a text may name what stands in its place ("this.authData.name"). */
type Written<Fields> = { readonly [Name in keyof Fields]?: Fields[Name] | string } & {
  readonly translation?: { readonly [Name in keyof Fields]?: TextKey };
};

export type RowConfig = Written<Omit<RowDescriptor, 'rowType' | 'buttonGroup'>> & {
  readonly rowType: RowKind;
  /** A field setting that the row follows: "AuthFieldSettingStore.IDNo". */
  readonly setting?: string;
  readonly buttonGroup?: readonly (Omit<ButtonGroup, 'buttons'> & {
    readonly buttons: readonly Written<FormButton>[];
  })[];
};

/** What `formOf` makes a form of. */
export type FormConfig = Written<Omit<CommonRowProps, 'array' | 'navigation'>> & {
  readonly array: readonly RowConfig[];
  readonly navigation?: Written<NonNullable<CommonRowProps['navigation']>>;
};
