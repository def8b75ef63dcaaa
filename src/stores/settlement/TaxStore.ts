import { action, observable, runInAction } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { onLoginEnd } from '@/network/loginSession';
import { take } from '@/network/take';
import { Toast } from '@/platform/toast';
import { AuthApi, BillReview } from '@/services/facades';
import { AuthStore } from '../certification/AuthStore';
import { whileWaiting } from '../change';

const NEVER_ASKED = -1;

/** What settling has to know of the platform's service fee. */
class Tax {
  /** The enterprise's setting has come, if only as a no. Nothing is adjusted or paid before. */
  @observable accessor taxStoreSuccess = false;
  /** In percent, for the waybill that was asked about last. */
  @observable accessor taxRateByPlatform = NEVER_ASKED;

  async refreshTaxSetting(): Promise<boolean> {
    const hasCome = await take(BillReview.getSettingService().getDriverTaxSetting(), () => {});
    runInAction(() => (this.taxStoreSuccess ||= !!hasCome));
    return this.taxStoreSuccess;
  }

  /** Learns the rate between a waybill's organisation and its shipper. Answers whether it is known now. */
  async getTaxRateByPlatform(belong: string | undefined, shipperId: string | undefined): Promise<boolean> {
    if (!Loads.demand('account')) return false;
    if (!AuthStore.isInBusiness) {
      Toast.fail(text('appLogisticsHint:toast.pleaseauthentication'));
      return false;
    }
    if (!belong) {
      Toast.fail(text('appLogisticsHint:toast.parametererror'));
      return false;
    }
    const answer = await whileWaiting(AuthApi.getEnterpriseService().getTaxRate(belong, shipperId ?? undefined)).catch(
      () => undefined,
    );
    if (answer) this.setTaxRate(answer.taxRate);
    else if (answer === null) Toast.info(text('appLogisticsHint:toast.getconfiguring'));
    return !!answer;
  }

  @action private setTaxRate(rate: number | null | undefined) {
    this.taxRateByPlatform = Number(rate) || 0;
  }

  @action clearData() {
    this.taxStoreSuccess = false;
    this.taxRateByPlatform = NEVER_ASKED;
  }
}

export const TaxStore = new Tax();

onLoginEnd(() => TaxStore.clearData());
