import { observable, runInAction } from 'mobx';
import { allOf, take } from '@/network/take';
import type { DictionaryEntry } from '@/services/auth/dataDictionary';
import type { Setting } from '@/services/bill/setting';
import { AuthApi, BillReview } from '@/services/facades';
import { DicTypeEnum } from '../enums/dictionaries';
import { GlobalData } from './GlobalData';
import { localSettings } from './localSettings';
import { type Reading, applySetting, contains, initialValues, is, lists, text, values } from './settingReadings';

const business = <Value>(key: string, reading: Reading<Value>) => ({ group: '业务设置', key, reading });
const document = <Value>(key: string, reading: Reading<Value>) => ({ group: '单据设置', key, reading });

const on = is('1');
const tons: Reading<number> = {
  initial: 99,
  read: (value) => (Number.isNaN(parseFloat(value)) ? 99 : parseFloat(value)),
};

/** What is read outside screens, too. */
const localTable = {
  maximumTonnage: business('CarLoadUpper', tons),
  vesselMaximumTonnage: business('ShipLoadUpper', text('99')),
};

/** What screens observe. */
const storeTable = {
  /** Driver certification offers the card form of the certificate beside the booklet. */
  isOpenCardZAuthDriver: business('DriverIcOrBzAudit', on),
  /** The same for cars. */
  isOpenCardZAuthCar: business('CarIcOrBzAudit', on),
  /** A car of at most 4500 kg needs every paper that its certification names. */
  isOpenPuTongHuoYunCarJudge: business('ValidTotalMass', on),
  /** The project of a plan: "0" hidden, "2" required, else optional. */
  isOpenProject: business('ProjectManager', text('0')),
  /** Car certification asks for the driver's statement where the owner's name has one of `keyArray`. */
  isOpenDirverStatement: business('DirverStatement', on),
  /** Label of the custom statistics of a waybill. */
  ConteinerName: business('CustomStatisticsName', text()),
  IsOpenConteiner: business('CustomStatisticsFields', on),
  /** The ways of grabbing on offer, as digits: 0 direct, 1 appointment, 2 bidding price, 3 by telephone. */
  IsOpenAppointment: business('DriverScrambleAppointment', text('0')),
  /** Publishing begins with a bidding. */
  IsOpenBidding: business('DriverScrambleAppointment', is('2')),
  /** The account's own cars, drivers and ships are masked too. */
  DesensitizationData: business('DesensitizationData', on),
  /** Dispatch goes ahead without a check of the certificates. */
  CertificateExpired: business('DriverExpired', on),
  /** A new company says whether it is private. */
  PrivateCompany: business('PrivateCompany', on),
  ScrambleOnlyShowOrder: business('ScrambleOnlyShowOrder', on),
  keyArray: business('DirverStatementKey', values),
  /** The account can be cancelled. */
  isCancellationUser: business('CancellationUser', on),
  /** A bid names its proportion and needs available cars. */
  isBiddingProportion: business('BiddingProportion', on),
  /** Signing off shows the receipt number. */
  isShowSignCode: document('IsAcceptanceCodeOpen', on),
  isMustSignCode: document('IsAcceptanceCodeMust', on),
  /** Freight adjustments show the expense that the driver handed in. */
  isShowExpense: document('DriverSubmitExpense', on),
  isShowPlatHelpPay: business('PlatHelpPayManagement', on),
  /** An agreement has to be read to its end. */
  isForceReadAgreement: business('ForceReadAgreement', on),
  isShowShip: business('OpenedVehiclesType', contains('20')),
  /** First order of a grab pool: "0" price, "1" time, "2" distance. */
  defaultBinddingPriceOrder: business('DefaultBinddingPriceOrder', text()),
  /** Grab orders ask for a level of points while the mall is open. */
  showScrambleIntegral: business('ScrambleIntegralSet', on),
  isSkipGoingLoadNode: document('GoingLoadNode', is('2')),
  /** Cars are evaluated before loading. */
  showEstimate: business('CarEvaluate', lists('0')),
  /** Cars are evaluated on the road. */
  showPutEstimate: business('CarEvaluate', lists('1')),
  /** Drivers grab a quantity of their own. */
  isDriverScrambleCustomCount: business('DriverScrambleCustomCount', on),
  /** A tractor is dispatched with a trailer only. */
  trailerRequiredConfiguration: business('GuaCheRequired', on),
  /** A car of another owner needs a lease. */
  showEnterpriseCarAgentment: business('EnterpriseCarAgentment', on),
  isUpdateDriverAndCarData: business('UpdateDriverAndCarData', on),
  scrambleAutoComfirm: business('ScrambleAutoComfirm', on),
  /** A direct grab can set its payment. */
  isOrderPayment: business('OrderPaymentSet', on),
  /** Quotes are made public. */
  isOpenDriverScrambleHistory: business('DriverScrambleHistory', on),
  /** They are once the bidding has closed. */
  isOpenOnlyScrambleEnd: business('OnlyScrambleEnd', on),
  /** The pool stays closed to the publisher while a bidding runs. */
  isOpenScramblePrivacy: business('ScramblePrivacySettings', on),
  /** Publishing a bidding shows the release information to business enterprises. */
  isOpenJBZXGG: business('IsOpenJBZXGG', on),
  /** The same for a grab order. */
  isOpenQDZXGG: business('IsOpenQDZXGG', on),
  /** More may be dispatched than remains. */
  isOpenOverWeight: business('OverWeightException_Allow', on),
  /** Certification lets the operating organisation be chosen. */
  isOpenAuthTypeCanChoiceAgent: business('AuthTypeCanChoiceAgent', on),
};

interface SettingRequest {
  settingName: string;
  key: string;
}

/** What the platform's administrators switch for everybody. */
class BusinessSettings {
  readonly localObj = localSettings;
  readonly storeObj = observable(initialValues(storeTable));

  /** Each part is applied when it arrives; a part that fails keeps what it had. */
  fetchAllSettings() {
    return allOf(
      take(this.dealSettingByTopFetch(), (settings) => this.applySettings(settings), 'settings'),
      ...this.getSettingReqDictionaries().map(({ type, localArges }) =>
        take(AuthApi.getDataDictionaryService().getDataDictionaries(type), (list) => {
          this.localObj[localArges] = this.setNameWithAlias(list ?? []);
        }),
      ),
      this.getEnums(),
    );
  }

  private applySettings(settings: readonly Setting[] | null) {
    if (!settings) return;
    const valueOf = (key: string) => settings.find((setting) => setting.key === key)?.value;
    this.setData(this.getSettingReqSetting().map((request) => ({ ...request, value: valueOf(request.key) })));
  }

  setData(entries: readonly (SettingRequest & { value?: string | null })[]): void {
    runInAction(() => {
      for (const { key, value } of entries) {
        applySetting(localTable, this.localObj, key, value);
        applySetting(storeTable, this.storeObj, key, value);
      }
    });
  }

  getSettingReqSetting(): SettingRequest[] {
    const rows = Object.values({ ...localTable, ...storeTable });
    const keys = new Map(rows.map(({ group, key }) => [key, { settingName: group, key }]));
    return [...keys.values()];
  }

  getSettingReqDictionaries() {
    return [
      { type: DicTypeEnum.CarNoType, localArges: 'plateTypeList' },
      { type: DicTypeEnum.CarType, localArges: 'carTypeList' },
      { type: DicTypeEnum.DrivingLicenseType, localArges: 'drivingLicenseTypeList' },
    ] as const;
  }

  dealSettingByTopFetch(): Promise<Setting[]> {
    return BillReview.getSettingService().getAllSettingByTop();
  }

  /** The server's enumerations, which the global data keep. */
  getEnums() {
    return take(AuthApi.getDataDictionaryService().getEnums(), (answer) => answer && GlobalData.setEnums(answer));
  }

  /** Entries go by their alias where they have one. */
  setNameWithAlias<Entry extends DictionaryEntry>(list: readonly Entry[]): Entry[] {
    return list.map((entry) => ({ ...entry, name: entry.alias || entry.name }));
  }
}

export const BusinessSettingStore = new BusinessSettings();
