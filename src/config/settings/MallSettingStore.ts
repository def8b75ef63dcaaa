/*
 * Asks the server whether the points mall is open and keeps the answer for observers.
 */
import { observable } from 'mobx';
import { take } from '@/network/take';
import { AuthApi } from '@/services/facades';

class MallSetting {
  /** The points mall is open. */
  @observable accessor isOpenMall = false;

  getMallSetting() {
    return take(AuthApi.getLoginService().getMallSet(), (mall) => {
      // An empty answer changes nothing; another name closes the mall.
      if (mall) this.isOpenMall = mall === 'IntegralMall';
    });
  }
}

export const MallSettingStore = new MallSetting();
