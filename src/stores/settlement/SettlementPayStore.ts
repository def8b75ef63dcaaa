import { action, observable, observableRef, runInAction } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { onLoginEnd } from '@/network/loginSession';
import { Toast } from '@/platform/toast';
import type { PayType } from '@/services/bill/bankCard';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '../change';

/** What all payment forms share. */
class SettlementPay {
  /** The kinds of offline payment. */
  @observableRef accessor payTypeList: readonly PayType[] = [];
  @observable accessor isOpenManagementExpense = false;

  /** A list that can't be had stays as it was. */
  async getPayType(): Promise<void> {
    const types = await whileWaiting(BillReview.getBankCardService().getPayTypes()).catch(() => undefined);
    if (types) runInAction(() => (this.payTypeList = types.filter(({ label }) => label)));
  }

  /** Answers whether the driver has his fuel card now. */
  async createDriverOilCard(driverId: string, belong: string | undefined): Promise<boolean> {
    const opening = BillReview.getOilCardService().createDriverOilCard({ driverId, belong });
    const isOpened = await Toast.during(text('appLogisticsHint:toast.openingcard'), opening).then(
      () => true,
      () => false,
    );
    if (isOpened) Toast.success(text('appLogisticsHint:toast.openingcardsuccessful'));
    return isOpened;
  }

  @action clearData() {
    this.payTypeList = [];
    this.isOpenManagementExpense = false;
  }
}

export const SettlementPayStore = new SettlementPay();

onLoginEnd(() => SettlementPayStore.clearData());
