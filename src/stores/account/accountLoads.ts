import { CommonRequest } from '@/config/CommonRequest';
import { connectedStores } from '@/config/connectedStores';
import { HubClient } from '@/stores/message/HubClient';
import { MessageStore } from '@/stores/message/MessageStore';
import { AppSettingUtils } from '@/stores/shell/AppSettingUtils';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';
import { LoginStore } from './LoginStore';

/** What the stores load for an account, in this order. The entry of the app imports this table. */
LoginStore.loads = {
  /** After a login, and when the app starts with a stored token. */
  withToken: [
    () => connectedStores.PayNodeStore?.catView(),
    () => MessageStore.getNotReadMessageNum(),
    () => CommonRequest.download_city(),
    () => connectedStores.TaxStore?.getTaxSetting(),
    () => connectedStores.CreditStore?.getIsOpenCredit(),
    (token) => HubClient.connect(token),
  ],
  /** After a login alone. */
  afterLogin: [() => AppSettingUtils.getAppSetting(), () => HotUpdateStore.checkUpdate()],
};
