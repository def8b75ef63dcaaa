import { row } from '@/components/form/row';
import type { ButtonSpec } from '@/components/form/RowSpec';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { ParentOrganisation } from '@/services/auth/certification';
import { AuthStore } from '@/stores/certification/AuthStore';
import { reloadIfUnknown, whileWaiting } from '@/stores/change';

// What the forms of cars, drivers, ships and ship owners have in common.

/** For a new record: the enterprise's place among the organisations, as it is now. */
export function ownOrganisation() {
  const { orgcode: orgCode, parentOrgcode, parentId, parentName } = AuthStore;
  return { orgCode, parentOrgcode, parentId, parentName };
}

/** For a loaded record. One that the list of operators lacks keeps the name that it came with. */
export const parentNameOf = ({ parentId, parentName }: Partial<ParentOrganisation>) =>
  PickerDataStore.operatorList.find(({ id }) => id === parentId)?.name || parentName;

/** The operating organisation, which can't be changed. In bad reception the own one comes after the form has opened. */
export const operatorRow = (record: ParentOrganisation) =>
  row('picker', {
    serverName: 'parentName',
    label: 'authentication.stob109',
    placeholder: 'authentication.stob114',
    entries: () => PickerDataStore.operatorList,
    select: () => record.parentName || AuthStore.parentName,
    isRequired: true,
    editable: false,
  });

/** Covers the photos of a unit that is viewed: one of another party, or any while the platform masks them. */
export function privateTipsOf(viewed: { isBelongLogin?: boolean } | false | undefined, foreign: TextKey) {
  if (!viewed) return undefined;
  if (!viewed.isBelongLogin) return text(foreign);
  return BusinessSettingStore.storeObj.DesensitizationData ? text('stores.cre_1277') : undefined;
}

interface RemovingForm {
  readonly props: { readonly refreshCallback?: () => unknown };
  readonly finish: () => void;
}

/** Takes the viewed unit out of the fleet, at once. */
export const removeButton = (form: RemovingForm, send: () => Promise<unknown>, done: TextKey): ButtonSpec => ({
  text: 'mine.cre_191',
  type: 'main',
  skipsCheck: true,
  submit: () => ({
    requestPromise: () =>
      whileWaiting(send(), 'appLogisticsHint:toast.deletin').catch(reloadIfUnknown(form.props.refreshCallback)),
    dealResponse() {
      Toast.success(text(done));
      form.finish();
    },
  }),
});
