import { observable, runInAction } from 'mobx';
import { AuthApi } from '@/services/facades';

/** Promoters hand out codes of this length. */
export const RECOMMEND_CODE_LENGTH = 4;

/** Whether accounts are brought by promoters, who hand out codes. */
class PromoterSetting {
  @observable accessor open = false;

  async getPromoterSetting(): Promise<void> {
    const isOpen = await AuthApi.getPromoterService().getPromoterSetting();
    runInAction(() => (this.open = isOpen));
  }
}

export const PromoterSettingStore = new PromoterSetting();
