import { connectPlatform } from 'backend/inProcess';
import { usualFields } from 'backend/model/fieldSettings';
import { renderScenes, start, takeTime } from '@/components/scenes.testing';
import type { FieldGroup } from '@/config/enums/certification';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import { endLogin } from '@/network/loginSession';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { logInAs } from '@/stores/account/logIn.testing';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';

/** Logs the carrier in at a new platform, and draws these scenes.  */
export async function beginFleet(screens: Parameters<typeof renderScenes>[0]) {
  takeTime();
  endLogin();
  const platform = connectPlatform();

  await logInAs('13800000002');
  await Promise.all([
    PickerDataStore.getOperatorList(),
    AuthFieldSettingStore.getServerConfig(),
    BusinessSettingStore.fetchAllSettings(),
  ]);
  Actions.reset('MainScreen');
  Toast.hide();
  renderScenes(screens);

  return { platform, bodiesOf: platform.bodiesOf };
}

/** The operator asks for these fields of the group, and no others. */
export function askFor(name: FieldGroup, ...required: string[]) {
  const usual = usualFields.find((group) => group.name === name)?.items?.flatMap(({ fields = [] }) => fields) ?? [];
  const fields = usual.map((field) => ({ ...field, isRequired: required.includes(field.name ?? '') }));
  return start(() => AuthFieldSettingStore.refreshData([{ name, items: [{ fields }] }]));
}
