import { action } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { CommonRequest } from '@/config/CommonRequest';
import { connectedStores } from '@/config/connectedStores';
import { AgreementTemplateTypeEnum } from '@/config/enums/agreements';
import { IsOpen } from '@/config/enums/dictionaries';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { MallSettingStore } from '@/config/settings/MallSettingStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import { SysConfigUtils } from '@/config/settings/SysConfigUtils';
import { ApiTokenService } from '@/network/ApiTokenService';
import { AuthApi, BillReview } from '@/services/facades';
import { GlobalModalStore } from './GlobalModalStore';

const INITIAL_PASSWORD = 1;

/** A setting that can't be had stays as it was. */
const load = <Answer>(request: Promise<Answer>, apply: (answer: Answer) => unknown) =>
  void request.then(action(apply), () => {});

function initSetting() {
  BusinessSettingStore.fetchAllSettings();
  PickerDataStore.getDataDictionaries();
  load(AuthApi.getLoginService().validInitPwd(), (answer) =>
    GlobalModalStore.setIsShowSureModifyPwd(answer === INITIAL_PASSWORD),
  );
}

/** The switches that the stores of other subjects hold. Nothing is asked for a store that isn't there. */
function getCustomerTemps() {
  const { CreateEnterpriseCarStore: cars, AuthFieldSettingStore: fields, SettlementPayStore: pay } = connectedStores;
  if (cars) {
    const type = AgreementTemplateTypeEnum.DriverStatementAgreement;
    load(BillReview.getAgreementService().getAgreementTemps(undefined, type, IsOpen.All), (templates) =>
      cars.setIsExistDirverStatement(!!templates?.totalCount),
    );
  }
  const plans = BillReview.getSourceOrderService();
  load(plans.getSettingIsAutoDenominated(), (isOn) => (fields.isAutoDenominated = isOn));
  load(plans.getSettingIsOpenFixedPrice(), (isOn) => (fields.isFixedPrice = isOn));
  load(AuthApi.getEnterpriseService().getIsOpenManagementExpense(), (isOn) => (pay.isOpenManagementExpense = isOn));
}

export const AppSettingUtils = {
  /** The settings of the platform and, with a login, those of the account. */
  getAppSetting(): void {
    void GetAppInfoUtils.getAppInfo();
    void SysConfigUtils.getSysConfig();
    if (!ApiTokenService.getToken()) return;
    initSetting();
    getCustomerTemps();
    connectedStores.AuthFieldSettingStore.getServerConfig();
    void MallSettingStore.getMallSetting();
  },

  updateAppSetting(): void {
    this.getAppSetting();
    if (ApiTokenService.getToken()) void CommonRequest.download_city();
  },
};
