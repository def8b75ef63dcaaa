import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { OilCardStatus } from '@/config/enums/oilCards';
import { ApiTokenService } from '@/network/ApiTokenService';
import { onLoginEnd } from '@/network/loginSession';
import type { OilCard } from '@/services/bill/oilCard';
import { BillReview } from '@/services/facades';
import { AuthStore } from '../certification/AuthStore';

const SHOWN: readonly OilCard['status'][] = [OilCardStatus.Valid, OilCardStatus.Invalid, OilCardStatus.Frozen];

/** The enterprise's fuel card. */
class FuelCard {
  @observableRef accessor myOilCard: OilCard = {};
  /** The platform has fuel cards. */
  @observable accessor IsOpenOilCard = false;

  @computed get isShowOil(): boolean {
    return this.IsOpenOilCard && SHOWN.includes(this.myOilCard.status);
  }

  @action setIsOpenOilCard(isOpen: boolean) {
    this.IsOpenOilCard = isOpen;
    void this.refreshOilCard();
  }

  async refreshOilCard(): Promise<void> {
    if (!this.IsOpenOilCard || !ApiTokenService.getToken()) return;
    const card = await this.getMyOilCard();
    if (card) runInAction(() => (this.myOilCard = card));
  }

  /** The card that pays for what `belong` owes: empty where there is none, nothing where it can't be had. */
  async getMyOilCard(belong?: string): Promise<OilCard | undefined> {
    if (!AuthStore.isInBusiness) return undefined;
    return BillReview.getOilCardService()
      .getMyOilCard({ belong, isRefresh: false })
      .then(
        (card) => card ?? {},
        () => undefined,
      );
  }

  @action clearOilCard() {
    this.myOilCard = {};
  }
}

export const OilCardStore = new FuelCard();

onLoginEnd(() => OilCardStore.clearOilCard());
