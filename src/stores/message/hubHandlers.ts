import { connectedStores } from '@/config/connectedStores';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { endLoginAndAskAgain } from '@/network/loginSession';
import { lookAgain } from '@/network/unseenChange';
import type { HubMessage } from '@/platform/hub';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { FieldSettingGroup } from '@/services/bill/setting';
import { AppSettingUtils } from '@/stores/shell/AppSettingUtils';
import { MessageStore } from './MessageStore';

/** Shows a notice over everything, which the user can only confirm. */
export type ShowPushModal = (content: string, onSubmit?: () => void) => void;

/** Returns at once; its requests end later. */
export type HubEventHandler = (message: HubMessage, showPushModal?: ShowPushModal) => void;

/** The events, as the server names them. */
export type MessageTypeEnum =
  | 'Auth.Car.GetCarDetail'
  | 'Auth.Driver.GetDriverDetail'
  | 'Auth.EnterPrise.GetEnterpriseDetail'
  | 'System.ClientConfig.Modify'
  | 'Bill.SettingItems.Modify'
  | 'System.FieldsConfig.Modify'
  | 'Auth.NewWebMessage'
  | 'Auth.NotifyUserOffline'
  | 'Pay'
  | 'System.Version.Push'
  | 'Auth.DriverStatusInDriverTeam'
  | 'Auth.UpdateDriverTeamStatus'
  | 'Auth.AccountInfo.CheckUserPassExpire'
  | 'Auth.NewsCement.PushNewsCement';

const goTo = (scene: SceneKey) => () => {
  if (Actions.currentScene !== scene) Actions.reset(scene);
};

const reloadAccount = () => Loads.ask('accountChanged');

/** What an event sets off. One without a row needs nothing done. */
export const hubHandlers: Readonly<Partial<Record<MessageTypeEnum, HubEventHandler>>> = {
  'Auth.EnterPrise.GetEnterpriseDetail': reloadAccount,
  'Auth.DriverStatusInDriverTeam': reloadAccount,
  'Auth.UpdateDriverTeamStatus': reloadAccount,
  'System.ClientConfig.Modify': () => AppSettingUtils.getAppSetting(),
  'Bill.SettingItems.Modify': () => Loads.ask('settingsChanged'),
  'System.FieldsConfig.Modify': ({ data }) =>
    Array.isArray(data)
      ? connectedStores.AuthFieldSettingStore.getServerConfig(data as FieldSettingGroup[])
      : Loads.ask('fieldsChanged'),
  Pay: () => {
    connectedStores.PayStore.getMyBankEx();
    lookAgain();
  },
  'System.Version.Push': () => Loads.ask('versionChanged'),
  'Auth.NewWebMessage': () => {
    connectedStores.FeedbackStore.hasNewFeedMessage();
    MessageStore.addMessage();
  },
  'Auth.NewsCement.PushNewsCement': () => MessageStore.addNews(),

  /** The server has ended the login: the account was used elsewhere, or shut. Its data don't stay under the notice. */
  'Auth.NotifyUserOffline': ({ data }, showPushModal) => {
    endLoginAndAskAgain();
    showPushModal?.((data as { msg?: string } | undefined)?.msg ?? '');
  },

  'Auth.AccountInfo.CheckUserPassExpire': ({ data }, showPushModal) => {
    const expiry = data as { passwordIsExpire?: boolean; isForceModifyPassword?: boolean } | undefined;
    if (expiry?.passwordIsExpire !== true) return;
    if (expiry.isForceModifyPassword === true) {
      showPushModal?.(text('app.che_15'), goTo('ModifyPwd'));
    } else {
      Toast.info(text('appLogisticsHint:toast.passwordhasexpired'));
    }
  },
};
