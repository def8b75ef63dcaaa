import { observable, runInAction } from 'mobx';
import { AuthApi } from '@/services/facades';

class MallSetting {
  /** The points mall is open. */
  @observable accessor isOpenMall = false;

  async getMallSetting(): Promise<void> {
    const mall = await AuthApi.getLoginService()
      .getMallSet()
      .catch(() => undefined);
    if (mall) runInAction(() => (this.isOpenMall = mall === 'IntegralMall'));
  }
}

export const MallSettingStore = new MallSetting();
