import { action, observable, observableRef, runInAction } from 'mobx';
import { onLoginEnd } from '@/network/loginSession';
import type { EnterpriseCredit } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';
import { AuthStore } from '../certification/AuthStore';

/** The credit that the platform gives the enterprise. */
class Credit {
  @observable accessor isOpenCredit = false;
  @observableRef accessor enterPriseCredit: EnterpriseCredit = {};

  /** What can't be had stays as it was. */
  async getIsOpenCredit(): Promise<void> {
    if (!AuthStore.isAuthed) return;
    const service = AuthApi.getEnterpriseCreditService();
    const isOpen = await service.getIsOpenCredit().catch(() => undefined);
    if (isOpen === undefined) return;
    runInAction(() => (this.isOpenCredit = !!isOpen));
    const credit = isOpen && (await service.getAppEnterPriseCredit().catch(() => undefined));
    if (credit) runInAction(() => (this.enterPriseCredit = credit));
  }

  @action clearData() {
    this.isOpenCredit = false;
    this.enterPriseCredit = {};
  }
}

export const CreditStore = new Credit();

onLoginEnd(() => CreditStore.clearData());
