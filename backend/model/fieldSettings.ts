import { DefaultFieldSettings } from '@/config/settings/DefaultFieldSettings';
import type { FieldSettingGroup } from '@/services/bill/setting';

/** What a platform asks for whose operator has changed nothing. */
export const usualFields: FieldSettingGroup[] = DefaultFieldSettings.map(({ name, items }) => ({
  name,
  items: items.map(({ fields }) => ({
    fields: fields.map((field) => ({ ...field, isRequired: !!field.defaultIsRequired })),
  })),
}));
