import { CommonRequest } from '@/config/CommonRequest';
import { connectedStores } from '@/config/connectedStores';
import { AgreementTemplateTypeEnum } from '@/config/enums/agreements';
import { IsOpen } from '@/config/enums/dictionaries';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { quietly } from '@/network/quietly';
import { allOf, take } from '@/network/take';
import { AuthApi, BillReview } from '@/services/facades';
import { GlobalModalStore } from './GlobalModalStore';

const INITIAL_PASSWORD = 1;

export const AppSettingUtils = {
  /** The settings of the platform and, with a login, those of the account. */
  getAppSetting(): void {
    void Loads.ask('clientConfigChanged');
  },

  updateAppSetting(): void {
    this.getAppSetting();
    if (ApiTokenService.getToken()) void CommonRequest.download_city();
  },

  checkInitialPassword: () =>
    take(AuthApi.getLoginService().validInitPwd(), (answer) =>
      GlobalModalStore.setIsShowSureModifyPwd(answer === INITIAL_PASSWORD),
    ),

  /** The switches that the stores of other subjects hold. */
  getCustomerTemps() {
    const { AuthFieldSettingStore: fields, SettlementPayStore: pay } = connectedStores;
    const plans = BillReview.getSourceOrderService();
    const statement = AgreementTemplateTypeEnum.DriverStatementAgreement;
    return allOf(
      take(
        quietly(() => BillReview.getAgreementService().getAgreementTemps(undefined, statement, IsOpen.All)),
        (templates) => (fields.isExistDirverStatement = !!templates?.totalCount),
      ),
      take(plans.getSettingIsAutoDenominated(), (isOn) => (fields.isAutoDenominated = isOn), 'autoPricing'),
      take(plans.getSettingIsOpenFixedPrice(), (isOn) => (fields.isFixedPrice = isOn), 'fixedPricing'),
      take(AuthApi.getEnterpriseService().getIsOpenManagementExpense(), (isOn) => (pay.isOpenManagementExpense = isOn)),
    );
  },
};
