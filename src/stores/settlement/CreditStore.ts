import { action, observable, observableRef } from 'mobx';
import { onLoginEnd } from '@/network/loginSession';
import { take } from '@/network/take';
import type { EnterpriseCredit } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';
import { AuthStore } from '../certification/AuthStore';

/** The credit that the platform gives the enterprise. */
class Credit {
  @observable accessor isOpenCredit = false;
  @observableRef accessor enterPriseCredit: EnterpriseCredit = {};

  /** What can't be had stays as it was. */
  async getIsOpenCredit() {
    if (!AuthStore.isInBusiness) return true;
    const service = AuthApi.getEnterpriseCreditService();
    const isKnown = await take(service.getIsOpenCredit(), (isOpen) => (this.isOpenCredit = !!isOpen));
    if (!isKnown || !this.isOpenCredit) return isKnown;
    return take(
      service.getAppEnterPriseCredit(),
      (credit) => (this.enterPriseCredit = credit ?? this.enterPriseCredit),
    );
  }

  @action clearData() {
    this.isOpenCredit = false;
    this.enterPriseCredit = {};
  }
}

export const CreditStore = new Credit();

onLoginEnd(() => CreditStore.clearData());
