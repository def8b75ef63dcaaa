/*
 * Builds the rows of the mine tab's menu and holds what tapping them does. `dataList` reads the
 * login, certification and update stores at each call, puts the rows together in their fixed order
 * and drops the hidden ones, so a caller gets a snapshot and has to call again to see later
 * changes. Rows that need an account ask `Gate` before they open a scene, while settings and
 * feedback open for guests too. Two rows do their work without opening a scene: one starts the
 * update check, the other offers a choice of language that ends in a restart.
 */
import { Platform } from 'react-native';
import type { CellData } from '@/components/CommonCell';
import { Gate } from '@/components/Gate';
import { ButtonEnum, ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { AuditState } from '@/config/enums/certification';
import { Images } from '@/config/pictures/images';
import { GlobalData } from '@/config/settings/GlobalData';
import { text, TranslateFactory, type Language } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { restart } from '@/platform/restart';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { AppSettingUtils } from '@/stores/shell/AppSettingUtils';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';

/** The templates relabel and regroup the rows by their `name`. */
export interface MenuRow extends CellData {
  readonly name: 'certification' | 'queue' | 'informationFee' | 'settings' | 'feedback' | 'version' | 'language';
}

/**
 * States without an entry here fall back to `Colors.faintText` in `authCellData`.
 */
const statusColors: Readonly<Partial<Record<AuditState, string>>> = {
  [AuditState.None]: Colors.info,
  [AuditState.Auditing]: Colors.info,
  [AuditState.AuditReject]: Colors.warning,
};

/**
 * ('1.2', '34') gives "1.2(34)"; an empty note gives the bare label, without empty brackets.
 */
const withNote = (label: string, note: string) => (note ? `${label}(${note})` : label);

/**
 * An `orgCode` containing 'P' hides the row, while a missing one leaves it visible. Drivers get a
 * fixed status text and no role behind the label.
 */
function authCellData(): MenuRow {
  const isDriver = GlobalData.getIsDriver();
  return {
    name: 'certification',
    showRow: !LoginStore.userInfo.orgCode?.includes('P'),
    leftIcon: Images.icon_my_dataident,
    labelText: withNote(text('stores.aut_427'), isDriver ? '' : AuthStore.roleName),
    statusText: isDriver ? text('stores.aut_73') : AuthStore.status_text,
    statusStyle: { color: statusColors[AuthStore.status] ?? Colors.faintText },
    // The checks run from left to right and a falsy one ends the chain, so `checkStatusAndPush` is
    // reached only by someone who is logged in and no driver.
    onPress: () =>
      Gate.login() &&
      Gate.noDriver('appLogisticsHint:toast.driveraccountcannotverified') &&
      AuthStore.checkStatusAndPush(),
  };
}

/**
 * The check isn't awaited: the app settings are refreshed whatever it finds.
 */
function checkUpdate() {
  void HotUpdateStore.checkUpdate(true);
  AppSettingUtils.updateAppSetting();
}

/** The texts of the new language come with the next start. */
function changeLan() {
  // With fewer than two languages there is nothing to choose, so the tap shows no dialog. A third
  // language would not be offered.
  const [first, second] = TranslateFactory.languages;
  if (!first || !second) return;
  // Building the dialog only prepares the handler; the tap saves. `restart` is handed over as the
  // callback, because a restart before the language is stored would bring back the old one.
  const choose = (language: Language) => () => StorageUtil.saveObjectData(StorageKeys.LANGUAGE, language, restart);
  Modals.show({
    type: ModalEnum.Common,
    title: text('stores.aut_389'),
    content: text('stores.aut_389_1'),
    buttons: [
      { text: text('stores.aut_390'), onClick: choose(first) },
      { type: ButtonEnum.Line },
      { text: text('stores.aut_396'), onClick: choose(second) },
      { type: ButtonEnum.Line },
      { text: text('stores.aut_401'), textStyle: { color: Colors.dimText } },
    ],
  });
}

/** The menu of the mine tab. `newMsgText` tells of answers to feedback that haven't been read. */
export function dataList(newMsgText?: string): readonly MenuRow[] {
  const rows: MenuRow[] = [
    authCellData(),
    {
      name: 'queue',
      showRow: AuthStore.canManageFleet,
      leftIcon: Images.queue_manager,
      labelText: text('stores.aut_462'),
      onPress: () => Gate.login() && Actions.open('PlaceOfDelivery'),
    },
    {
      name: 'informationFee',
      leftIcon: Images.icon_my_dataident,
      labelText: text('stores.aut_374'),
      onPress: () => Gate.login() && Actions.open('InformationFee'),
    },
    {
      name: 'settings',
      leftIcon: Images.icon_my_set,
      labelText: text('stores.aut_375'),
      onPress: () => Actions.open('setScreenss'),
    },
    {
      name: 'feedback',
      leftIcon: Images.icon_contact,
      labelText: text('stores.aut_376'),
      statusText: newMsgText,
      statusStyle: { color: Colors.warning },
      onPress: () => Actions.open('FeedbackCenter'),
    },
    {
      name: 'version',
      leftIcon: Images.common.check_update,
      labelText: text(Platform.OS === 'ios' ? 'stores.aut_378' : 'stores.aut_378_1'),
      statusText: withNote(GlobalData.getVersionCode(), GlobalData.getJsVersionCode()),
      showBadge: HotUpdateStore.isAppUpdate,
      onPress: checkUpdate,
    },
    {
      name: 'language',
      leftIcon: Images.common.language_icon,
      labelText: text('stores.aut_389'),
      statusText: TranslateFactory.getCurrentLanName(),
      onPress: changeLan,
    },
  ];
  // A row without `showRow` counts as shown; of the rows above, only certification and queue can
  // drop out.
  return rows.filter(({ showRow = true }) => showRow);
}
