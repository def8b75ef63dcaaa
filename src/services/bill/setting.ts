/*
 * Reads the settings of the billing side and saves the rules for form fields. Single values come
 * as a plain text or wrapped in `SettingValue`, and lists as a bare array or inside `SettingList`,
 * so each caller must unwrap the form its call gives. Field rules are nested: groups hold items,
 * and items hold the fields.
 */
import type { SmallChangeRangeEnum } from '@/config/enums/settlement';
import { client, get, post } from '@/network/operation';

/**
 * The value is a text or missing, so flags and numbers need converting: the text "false" counts as
 * true in a plain condition.
 */
export interface SettingValue {
  value?: string;
}

export interface Setting extends SettingValue {
  key?: string;
}

export interface SettingList {
  items?: Setting[];
}

export interface FormatSetting {
  /** Each kind of quantity with its number of decimals. */
  formatList?: { key?: string; value?: string; name?: string }[];
}

export interface FieldSetting {
  id?: string;
  /** The field's name on the server. */
  name?: string;
  friendlyName?: string;
  groupName?: string;
  /**
   * The one field that is certain to be there; the others need a fallback.
   */
  isRequired: boolean;
  defaultIsRequired?: boolean;
  isAllowCustomize?: boolean;
  canCheck?: boolean;
  /**
   * This and the other rules and messages may be null as well as missing, so test with `== null`
   * to catch both.
   */
  defaultCheckRule?: string | null;
  defaultCheckMessage?: string | null;
  checkRule?: string | null;
  checkMessage?: string | null;
  sort?: number;
  maxLength?: number;
}

export interface FieldSettingItem {
  groupName?: string;
  fields?: FieldSetting[];
  inLine?: boolean;
  span?: number;
}

export interface FieldSettingGroup {
  name?: string;
  items?: FieldSettingItem[];
  /**
   * Has the same shape as `items`, so code that looks for a field in the whole group has to walk
   * both lists.
   */
  itemsCustom?: FieldSettingItem[];
}

export interface SmallChangeSetting {
  isOpen?: boolean;
  smallChangeRange?: SmallChangeRangeEnum;
}

export interface AddedValueConfig {
  isOpenStorage?: boolean;
}

export const SettingServiceProxy = client('Bill/Setting', {
  getSetting: get('SettingName', 'Key').result<string>(),
  getSettingByTop: get('SettingName', 'Key').result(),
  getAllSettingByTop: get().result<Setting[]>(),
  getPromoterSetting: get().result(),
  getSettingByOrgcode: get('Orgcode', 'SettingName', 'Key').result<string>(),
  getRoleSettingItemByEnterpriseId: get('EnterpriseId', 'SettingKey').result<SettingValue>(),
  getFormatSetting: get().result<FormatSetting>(),
  isUseTrackReporting: get().result(),
  getTaxCalculation: get().result(),
  getDriverSetting: get().result<SettingList>(),
  getLogisticsSetting: get().result<SettingList>(),
  getDriverTaxSetting: get().result<SettingValue>(),
  getSettingFields: get().result<FieldSettingGroup[]>(),
  saveSettingFields: post().body(),
  initSettingFields: get('force'),
  getDefaultSettingFields: get().result(),
  getMySmallChangeSetting: get('SettleAccountType', 'IsBatchPay').result<SmallChangeSetting>(),
  getAddValueClientConfig: get('input').result<AddedValueConfig>(),
});
