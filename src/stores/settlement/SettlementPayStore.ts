import { action, observable, observableRef } from 'mobx';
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

  /** Answers whether they have come; if not, the user has been told. */
  getPayType(): Promise<boolean> {
    return whileWaiting(BillReview.getBankCardService().getPayTypes()).then(
      action((types) => {
        this.payTypeList = types?.filter(({ label }) => label) ?? [];
        return true;
      }),
      () => false,
    );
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
