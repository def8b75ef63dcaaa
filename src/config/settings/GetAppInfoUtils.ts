import { observableRef, runInAction } from 'mobx';
import { allOf, take } from '@/network/take';
import { buildSettings } from '@/platform/buildSettings';
import type { AppInfo, AppTexts } from '@/services/bill/patternSet';
import type { FormatSetting } from '@/services/bill/setting';
import { BillReview } from '@/services/facades';
import { RegularUtils } from '../rules/RegularUtils';
import type { RuleTable } from '../rules/validationRules';

/** The kinds of quantity. */
export const DecimalEnum = {
  /** Weight in tons */
  TonKeepNum: 'TonKeepNum',
  /** Estimated weight: the decimals of a weight, and at most seven digits before them */
  EstimateTonKeepNum: 'EstimateTonKeepNum',
  KmKeepNum: 'KmKeepNum',
  /** Count of pieces */
  AmountKeepNum: 'AmountKeepNum',
  MoneyKeepNum: 'MoneyKeepNum',
  MeterKeepNum: 'MeterKeepNum',
  VolumeKeepNum: 'VolumeKeepNum',
} as const;
export type DecimalEnum = (typeof DecimalEnum)[keyof typeof DecimalEnum];

const builtInAppTexts: AppTexts = { companyEmail: '', companyAddress: '', serivceTel: '' };

const builtInDecimals: FormatSetting = {
  formatList: [
    { key: 'VolumeKeepNum', value: '4', name: '体积内省' },
    { key: 'TonKeepNum', value: '4', name: '吨数类型' },
    { key: 'KmKeepNum', value: '2', name: '公里类型' },
    { key: 'AmountKeepNum', value: '0', name: '数量类型' },
    { key: 'MoneyKeepNum', value: '2', name: '金额类型' },
    { key: 'MeterKeepNum', value: '2', name: '长度类型' },
    { key: 'RateKeepNum', value: '2', name: '比率类型' },
    { key: 'PercentKeepNum', value: '2', name: '百分数类型' },
    { key: 'DiscountKeepNum', value: '2', name: '折扣类型' },
    { key: 'TaxRateKeepNum', value: '2', name: '税率类型' },
    { key: 'PriceKeepNum', value: '2', name: '价格类型' },
  ],
};

/** Decimals that a setting may name. Any other allows four to be typed and shows two. */
const DECIMALS = /^[0-5]$/;

/** What the operator sets for the whole app: contacts, validation rules and the decimals of each kind of quantity. */
export class GetAppInfoUtils {
  @observableRef static accessor appInfoSet: AppTexts | undefined;
  @observableRef static accessor decimalData = builtInDecimals;

  static get regSetInfo(): RuleTable {
    return RegularUtils.rules;
  }

  static getCompanyEmail(): string {
    return this.appInfoSet?.companyEmail || buildSettings.companyEmail;
  }

  static getCompanyAddress(): string {
    return this.appInfoSet?.companyAddress || buildSettings.companyAddress;
  }

  static getRecordNumber(): string {
    return this.appInfoSet?.wuliuRecordNumber || '';
  }

  static getSerivceTel(): string {
    return this.appInfoSet?.serivceTel || buildSettings.contactHelpTel;
  }

  static getWeixin(): string {
    return buildSettings.weChatPublicNo;
  }

  /** Asks for the operator's settings. Those in force stay until new ones arrive. */
  static getAppInfo() {
    this.initInfoData();
    return allOf(
      take(BillReview.getPatternSetService().getAppInfo(), (answer) => this.initInfoData(answer)),
      this.getDecimalPointData(),
    );
  }

  static initAppData(app?: AppTexts): AppTexts {
    return { ...builtInAppTexts, ...app };
  }

  /** Applies an answer; without one the built-in values serve where nothing is in force yet. */
  static initInfoData(answer?: AppInfo): void {
    if (answer || !this.isAppInfoData()) {
      runInAction(() => {
        this.appInfoSet = this.initAppData(answer?.app);
      });
      RegularUtils.rules = RegularUtils.initRegularData(answer?.reg);
    }
  }

  static isAppInfoData(): boolean {
    return this.appInfoSet !== undefined;
  }

  static getDecimalPointData() {
    return take(BillReview.getSettingService().getFormatSetting(), (answer) => this.initDecimalPointData(answer));
  }

  /** Applies an answer; without one the decimals in force stay. */
  static initDecimalPointData(answer?: FormatSetting): void {
    if (!answer) return;
    runInAction(() => {
      this.decimalData = { ...builtInDecimals, ...answer };
    });
  }

  /** The pattern of a number that may be typed for this kind. */
  static getDecimalPointRegular(key: DecimalEnum): string {
    const isEstimate = key === DecimalEnum.EstimateTonKeepNum;
    const entry = this.decimalData.formatList?.find(
      (format) => format.key === key || (isEstimate && format.key === DecimalEnum.TonKeepNum),
    );
    if (!entry) return '/^[0-9]+([.]{1}[0-9]{0,2})?$/';
    const whole = isEstimate ? '[0-9]{1,7}' : '[0-9]+';
    const { value: decimals = '' } = entry;
    if (decimals === '0') return `/^(?!0+$)${whole}$/`;
    return `/^${whole}([.]{1}[0-9]{0,${DECIMALS.test(decimals) ? decimals : 4}})?$/`;
  }

  /** The decimals with which a number of this kind is written, if the settings know the kind. */
  static getDecimals(key: DecimalEnum): number | undefined {
    const entry = this.decimalData.formatList?.find((format) => format.key === key);
    return entry && (DECIMALS.test(entry.value ?? '') ? Number(entry.value) : 2);
  }
}
