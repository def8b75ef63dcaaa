import { client, get, post } from '@/network/operation';

export interface DictionaryEntry {
  id: string;
  name?: string;
  /** Shown in place of the name when there is one. */
  alias?: string;
}

export interface PlateType extends DictionaryEntry {
  isDefault?: boolean;
}

export interface PlateColor extends DictionaryEntry {
  carNoTypeList?: PlateType[];
}

export interface CarDictionaries {
  energyList?: DictionaryEntry[];
  colorList?: PlateColor[];
}

export interface ServerEnum {
  type?: string;
  items?: ServerEnumItem[];
}

export interface ServerEnumItem {
  label?: string;
  value?: string;
}

export const DataDictionaryServiceProxy = client('Auth/DataDictionary', {
  getCarEnergy_Color_NoType: get().result<CarDictionaries>(),
  getDataDictionaries: get('dicType').result<DictionaryEntry[]>(),
  updateDictStatus: post().body().result(),
  getEnums: get('version').result<{ enums?: ServerEnum[] }>(),
});
