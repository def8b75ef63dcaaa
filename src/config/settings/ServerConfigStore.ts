import { observable, observableRef, runInAction } from 'mobx';
import type { TextKey } from '@/i18n/builtInTexts';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { onLoginEnd } from '@/network/loginSession';
import { allOf, take } from '@/network/take';
import type { ProcessSetting } from '@/services/bill/consignment';
import type { Setting, SettingValue } from '@/services/bill/setting';
import { BillReview } from '@/services/facades';
import { connectedStores } from '../connectedStores';
import { UserFlag } from '../enums/account';
import { type PayWay, prePayWaysOf, settleWaysOf } from '../money/payWays';
import { GlobalData } from './GlobalData';
import { type Reading, applySetting, contains, initialValues, is, text, withFields } from './settingReadings';
import { StartPage } from './StartPage';

/** The texts of the choices whose digits stand in the setting. */
const labels = (...choices: readonly (readonly [digit: string, key: TextKey])[]): Reading<readonly string[]> => ({
  initial: [],
  read: (digits) =>
    choices.filter(([digit]) => digits.includes(digit)).map(([, key]) => TranslateFactory.getI18nTextByStr(key)),
});

/** Some ways stand without a word of the operator. */
const ways = (read: (digits: string) => readonly PayWay[]): Reading<readonly PayWay[]> => ({ initial: read(''), read });

const driverTable = {
  /** Dispatch offers a fleet captain. */
  isOpenAuthTruckTeamWay: { key: 'AuthTruckTeamWay', reading: is('1') },
  /** The find-goods list: "0" by time, else by distance. */
  defaultFindGoodsOrder: { key: 'DefaultFindGoodsOrder', reading: text('0') },
  isOpenAdvertise: { key: 'IsOpenAdvertise', reading: is('True') },
};

const logisticsTable = {
  /** Plans to a carrier order or to the platform's appointment need the commission agreement. */
  hasAgreement: { key: 'StartedAgreementItem', reading: contains('5') },
  /** The receiving contact needs an ID number. */
  isShowIdCardNo: { key: 'ReceivingIdCard', reading: is('1') },
  /** Addresses need a short name. */
  isShowShortArea: { key: 'IsShortAreaRequired', reading: is('1') },
  paymentMethod: { key: 'PaymentMethod', reading: ways(settleWaysOf) },
  /** How an advance may be paid. */
  preMethod: { key: 'BehalfOfPayMode', reading: ways(prePayWaysOf) },
};

/** The kinds of certification on offer; the certification store holds them. */
const certificationTable = {
  shipper: { key: 'AuthTypeForShipper', reading: is('1') },
  shipperAndCarrier: { key: 'AuthTypeForShipperAndCarrier', reading: is('1') },
  carrier: { key: 'AuthTypeForCarrier', reading: is('1') },
  naturalPerson: { key: 'AuthTypeForNaturalPerson', reading: is('1') },
};

const TAX_MODE = 'SourceOrderTaxValMode';
const SETTLE_TYPE = 'DriverSettleType';

/** What the account's enterprise has chosen. */
const roleTable = {
  haveTaxList: { key: TAX_MODE, reading: labels(['2', 'stores.cre_362'], ['1', 'stores.cre_1480']) },
  /** Prices with the service fee. */
  haveSourceTax: { key: TAX_MODE, reading: contains('2') },
  /** Prices without it. */
  notSourceTax: { key: TAX_MODE, reading: contains('1') },
  /** "2" settles with the service fee, "1" without. */
  driverSettleType: { key: SETTLE_TYPE, reading: text() },
};

/** What the server configures beside the business settings. */
class ServerConfig extends withFields(initialValues({ ...driverTable, ...logisticsTable, ...roleTable })) {
  /** The operator's settings, its pay ways among them, have come. */
  @observable accessor isFetchLogisticsSetting = false;
  /** The enterprise has an oil card; the wallet store writes it. */
  @observable accessor oilCard = false;
  /** The pictures that signing off takes, and those of loading. */
  @observableRef accessor acceptance: Partial<ProcessSetting> = {};
  @observableRef accessor loadable: Partial<ProcessSetting> = {};
  @observable accessor isOpenStorage = false;
  /** The kinds of user that may evaluate cars, between commas. */
  @observable accessor carEvaluateTarget = '';

  getServerConfig() {
    const service = BillReview.getSettingService();
    return allOf(
      this.getAddValueClientConfig(),
      take(service.getDriverSetting(), (answer) => this.applyDriverSettings(answer?.items ?? [])),
      take(service.getLogisticsSetting(), (answer) => this.applyLogisticsSettings(answer?.items ?? [])),
    );
  }

  getAddValueClientConfig() {
    return take(
      BillReview.getSettingService().getAddValueClientConfig(),
      (answer) => (this.isOpenStorage = answer?.isOpenStorage ?? false),
    );
  }

  private applyDriverSettings(items: readonly Setting[]) {
    runInAction(() => items.forEach(({ key, value }) => applySetting(driverTable, this, key, value)));
    if (!this.isOpenAdvertise) StartPage.endAdvertising();
  }

  private applyLogisticsSettings(items: readonly Setting[]) {
    runInAction(() => {
      for (const { key, value } of items) {
        applySetting(logisticsTable, this, key, value);
        applySetting(certificationTable, connectedStores.AuthStore, key, value);
      }
      this.isFetchLogisticsSetting = true;
    });
  }

  /** The number of pictures that two steps of a waybill take. */
  async getProcessSetting(): Promise<void> {
    const answer = await BillReview.getConsignmentService().getProcessSetting();
    const itemOf = (status: string) => answer?.items?.findLast(({ currentStatus }) => currentStatus === status);
    runInAction(() => {
      this.acceptance = itemOf('acceptance') ?? this.acceptance;
      this.loadable = itemOf('loadable') ?? this.loadable;
    });
  }

  /** What the account's enterprise has chosen. A driver has none. */
  async getRoleSetting() {
    if (GlobalData.getIsDriver()) return true;
    const service = BillReview.getSettingService();
    const { AuthStore, LoginStore } = connectedStores;
    const enterpriseId = AuthStore.getEnterpriseId() || LoginStore.userInfo.enterpriseId || '';
    const { userFlag, orgCode, parentOrgCode } = LoginStore.userInfo;
    const roleItem = (key: string) => service.getRoleSettingItemByEnterpriseId(enterpriseId, key);
    return allOf(
      take(roleItem(TAX_MODE), (item) => this.setTaxMode(item), 'taxMode'),
      take(roleItem(SETTLE_TYPE), (item) => applySetting(roleTable, this, SETTLE_TYPE, item?.value), 'settleType'),
      take(
        service.getSettingByOrgcode(
          (userFlag === UserFlag.Agency ? orgCode : parentOrgCode) ?? '',
          '业务设置',
          'CarEvaluateTarget',
        ),
        (targets) => (this.carEvaluateTarget = targets || ''),
      ),
    );
  }

  setTaxMode(item: SettingValue | null | undefined): void {
    runInAction(() => applySetting(roleTable, this, TAX_MODE, item?.value));
  }

  /** Forgets what belongs to an enterprise. */
  clearRoleSetting(): void {
    runInAction(() => Object.assign(this, initialValues(roleTable), { carEvaluateTarget: '', oilCard: false }));
  }
}

export const ServerConfigStore = new ServerConfig();

onLoginEnd(() => ServerConfigStore.clearRoleSetting());
