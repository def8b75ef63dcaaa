import { row } from '@/components/form/row';
import type { ButtonSpec } from '@/components/form/RowSpec';
import { CarAscriptionType, CarCreateChannel } from '@/config/enums/cars';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { ParentOrganisation } from '@/services/auth/certification';
import { AuthStore } from '@/stores/certification/AuthStore';
import { whileWaiting } from '@/stores/change';

// What the forms of cars, drivers, ships and ship owners have in common.

/** Goes with a new car or driver only: whose it is, as the account stands now. A loaded one keeps its own. */
export function ownUnit() {
  const { orgcode: orgCode, parentOrgcode, parentId, parentName } = AuthStore;
  const origin = { createChannel: CarCreateChannel.EnterpriseAPP, ascriptionType: CarAscriptionType.Enterprise };
  return { ...origin, orgCode, parentOrgcode, parentId, parentName };
}

/** For a loaded record. One that the list of operators lacks keeps the name that it came with. */
export const parentNameOf = ({ parentId, parentName }: Partial<ParentOrganisation>) =>
  PickerDataStore.operatorList.find(({ id }) => id === parentId)?.name || parentName;

interface UnitForm {
  readonly authData: Partial<ParentOrganisation>;
  readonly isUpdateAuth: boolean;
}

/** The operating organisation, which can't be changed. In bad reception the own one comes after the form has opened. */
export const operatorRow = ({ authData, isUpdateAuth }: UnitForm) =>
  row('picker', {
    serverName: 'parentName',
    label: 'authentication.stob109',
    placeholder: 'authentication.stob114',
    entries: () => PickerDataStore.operatorList,
    select: () => (isUpdateAuth ? authData.parentName : AuthStore.parentName),
    // Nobody could fill in what a loaded record lacks.
    isRequired: !isUpdateAuth,
    editable: false,
  });

/** Covers the photos of a unit that is viewed: one of another party, or any while the platform masks them, or may do so. */
export function privateTipsOf(viewed: { isBelongLogin?: boolean } | false | undefined, foreign: TextKey) {
  if (!viewed) return undefined;
  if (!viewed.isBelongLogin) return text(foreign);
  if (!isSure('settings')) return text('appLogisticsHint:toast.waitingfordataacquisition');
  return BusinessSettingStore.storeObj.DesensitizationData ? text('stores.cre_1277') : undefined;
}

interface RemovingForm {
  readonly finish: () => void;
}

/** Takes the viewed unit out of the fleet, at once. */
export const removeButton = (form: RemovingForm, send: () => Promise<unknown>, done: TextKey): ButtonSpec => ({
  text: 'mine.cre_191',
  type: 'main',
  skipsCheck: true,
  submit: () => ({
    requestPromise: () => whileWaiting(send(), 'appLogisticsHint:toast.deletin'),
    dealResponse() {
      Toast.success(text(done));
      form.finish();
    },
  }),
});
