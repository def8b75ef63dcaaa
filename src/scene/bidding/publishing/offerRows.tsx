import { fieldsOf } from '@/components/form/row';
import type { PickerSpec, RowSpecs } from '@/components/form/RowSpec';
import { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ScrambleAutoConfirmEnum, ScrambleClassEnum } from '@/config/enums/grabbing';
import { figure } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showUnitNameText } from '@/config/money/unitTexts';
import { Regular } from '@/config/rules/Regular';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { MallSettingStore } from '@/config/settings/MallSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { now, partsOf, readTime } from '@/platform/chinaTime';
import type { PointsLevel } from '@/services/bill/points';
import { AuthStore } from '@/stores/certification/AuthStore';
import { chooseEnterprises } from './audience';
import type { OfferDraft, OfferedBill } from './OfferDraft';
import { highestPriceFault, isAutoConfirmRight, isQuantityRangeRight, isStartRight } from './offerRules';
import { UnitChooser } from './UnitChooser';

type Input = RowSpecs['input'];
type Time = RowSpecs['comTime'];

export const OFFER_LABEL_WIDTH = 96;

const autoConfirmTypes: readonly ScrambleAutoConfirmEnum[] = [
  ScrambleAutoConfirmEnum.Quality,
  ScrambleAutoConfirmEnum.Cub,
];

const settings = () => BusinessSettingStore.storeObj;

/** What may be typed as a price for these goods. */
export const priceRuleOf = ({ unitType }: Pick<OfferedBill, 'unitType'>) =>
  unitType === GoodsUnitTypeEnum.Cube ? Regular.numTwo : Regular.unitPrice;

/** A row of the scopes that are told, shown while the notice is on. */
const scopes = <Scope,>(draft: OfferDraft, entries: () => readonly Scope[]) =>
  ({
    entries,
    isShown: () => draft.terms.driverTimelyNotifiy && entries().length,
    submitTip: 'source.pub_1034',
  }) as const;

function freightRows(draft: OfferDraft) {
  const field = fieldsOf(() => draft.freight, draft.enterFreight);
  const term = fieldsOf(() => draft.terms, draft.enter);
  const isBidFor = () => draft.terms.scrambleClass === ScrambleClassEnum.BiddingPrice;
  const hasPrice = () => draft.terms.scrambleClass !== ScrambleClassEnum.TelReserve;
  const money = { keyboardType: 'numeric', maxLength: 20, regular: FormatDecimal.moneyNumber } as const;
  const unitPrice = { ...money, unit: () => `${text('source.ord_296')}/${showUnitNameText(draft.bill)}` };
  const bound = {
    keyboardType: 'numeric',
    maxLength: 12,
    regular: FormatDecimal.amountNumber,
    unit: () => draft.unitName,
    isShown: () => settings().isDriverScrambleCustomCount,
  } as const;

  return {
    proportion: {
      ...term('biddingProportion'),
      label: 'source.pub_645',
      placeholder: 'source.pub_648',
      keyboardType: 'numeric',
      maxLength: 12,
      regular: Regular.checkInt,
      isShown: () => settings().isBiddingProportion,
      submitReg: (value) => figure(value) >= 1 && figure(value) <= 100,
      submitTip: 'source.pub_653',
    },
    quantity: {
      ...field('quantity'),
      serverName: 'planQty',
      label: 'source.ord_144',
      placeholder: 'source.pub_661',
      keyboardType: 'numeric',
      maxLength: 20,
      regular: (value) =>
        (draft.unitType === GoodsUnitTypeEnum.Cube ? Regular.checkInt : FormatDecimal.weightNumber)(value),
      endView: () => <UnitChooser draft={draft} />,
    },
    price: {
      ...field('price'),
      ...unitPrice,
      label: 'source.bid_197',
      placeholder: 'manage.ord_416',
      isShown: hasPrice,
      editable: () => !draft.isPriceFixed,
      submitReg: (value) => isBidFor() || figure(value) > 0,
    },
    total: {
      ...field('total'),
      ...money,
      label: 'source.pub_688',
      placeholder: 'source.pub_691',
      unit: 'source.ord_296',
      isShown: () => hasPrice() && !draft.isByTruck,
      editable: () => !draft.isPriceFixed,
    },
    highestPrice: {
      ...term('scrambleHighestPrice'),
      ...unitPrice,
      label: 'source.pub_720',
      placeholder: 'source.pub_723',
      isShown: isBidFor,
      submitReg: () => !highestPriceFault(draft),
      submitTip: () => text(highestPriceFault(draft) ?? 'source.pub_747'),
    },
    lowestPrice: {
      ...term('biddingLowestPrice'),
      ...unitPrice,
      label: 'source.ord_172',
      placeholder: 'source.ord_181',
      maxLength: 12,
      regular: (value) => priceRuleOf(draft.bill)(value),
      isShown: isBidFor,
      submitReg: (value) => !draft.hasLinePrice || figure(value) > 0,
      submitTip: 'source.pub_770',
    },
    highestQuantity: {
      ...term('scramHighestNumber'),
      ...bound,
      label: 'source.pub_774',
      placeholder: 'source.pub_777',
      submitReg: (value) => figure(value) >= 0 && isQuantityRangeRight(draft),
      submitTip: () => text(isQuantityRangeRight(draft) ? 'source.pub_793_1' : 'source.pub_793'),
    },
    lowestQuantity: {
      ...term('scramLowestNumber'),
      ...bound,
      label: 'source.pub_797',
      placeholder: 'source.pub_800',
      submitReg: (value) => figure(value) >= 0,
      submitTip: 'source.pub_813',
    },
  } satisfies Record<string, Input>;
}

function timeRows(draft: OfferDraft) {
  const term = fieldsOf(() => draft.terms, draft.enter);
  const time = {
    timeType: 'mi',
    format: 'YY-MM-DD HH:mm',
    placeholder: 'source.pub_708',
    isClearable: true,
    startTime: [1980],
    endTime() {
      const deadline = readTime(draft.bill.deliveryTime);
      return deadline.isValid() ? partsOf(deadline).slice(0, 5) : undefined;
    },
    endTimeTips: 'components.scr_60',
  } as const;

  return {
    autoStartTime: {
      ...term('autoStartTime'),
      ...time,
      label: 'source.pub_706',
      onChange: draft.chooseStart,
      startTime: () => partsOf(now()).slice(0, 5),
      submitReg: () => isStartRight(draft),
      submitTip: 'source.pub_709',
    },
    autoEndTime: { ...term('autoEndTime'), ...time, label: 'source.pub_705' },
    biddingTimeEnd: { ...term('biddingTimeEnd'), ...time, label: 'source.pub_1003' },
  } satisfies Record<string, Time>;
}

function grabRows(draft: OfferDraft) {
  const term = fieldsOf(() => draft.terms, draft.enter);
  const isAuto = () => draft.terms.scrambleAutoComfirm;
  const countsTrucks = () => draft.terms.autoConfirmType === ScrambleAutoConfirmEnum.Cub;

  return {
    autoConfirm: {
      ...term('scrambleAutoComfirm'),
      label: 'source.pub_817',
      isShown: () => draft.terms.scrambleClass === ScrambleClassEnum.BiddingPrice && settings().scrambleAutoComfirm,
    } satisfies RowSpecs['switch'],
    autoConfirmType: {
      ...term('autoConfirmType'),
      // A number of tons is none of trucks.
      onChange: (autoConfirmType) =>
        autoConfirmType !== draft.terms.autoConfirmType && draft.enter({ autoConfirmType, autoComfirmQty: '' }),
      label: 'source.pub_826',
      placeholder: 'source.pub_829',
      entries: autoConfirmTypes,
      text: (type) => text(type === ScrambleAutoConfirmEnum.Cub ? 'source.pub_98' : 'source.pub_97'),
      isShown: isAuto,
      isRequired: true,
    } satisfies PickerSpec<ScrambleAutoConfirmEnum>,
    autoConfirmQty: {
      ...term('autoComfirmQty'),
      placeholder: 'source.pub_840',
      keyboardType: 'numeric',
      maxLength: 20,
      regular: (value) => (countsTrucks() ? Regular.checkInt : FormatDecimal.weightNumber)(value),
      unit: () => (countsTrucks() ? text('source.pub_839') : showUnitNameText(draft.bill)),
      isShown: isAuto,
      isRequired: true,
      submitReg: () => isAutoConfirmRight(draft),
      submitTip: 'source.pub_864',
    } satisfies Input,
    integralLevel: {
      label: 'source.pub_871',
      placeholder: 'source.pub_873',
      entries: () => draft.integralLevel,
      awaitEntries: () => draft.questions.awaiting('levels'),
      text: ({ title }) => title,
      value: () => draft.integralLevel.find(({ id }) => id === draft.terms.integralLevelId),
      onChange: ({ id }) => draft.enter({ integralLevelId: id }),
      isShown: () => MallSettingStore.isOpenMall && settings().showScrambleIntegral,
    } satisfies PickerSpec<PointsLevel>,
  };
}

function audienceRows(draft: OfferDraft) {
  const term = fieldsOf(() => draft.terms, draft.enter);
  const announcement = (isOffered: () => boolean): RowSpecs['switch'] => ({
    ...term('releaseInformation'),
    label: 'source.pub_707',
    editable: () => !!draft.terms.autoStartTime,
    isShown: () => AuthStore.enterpriseAuthType === EnterpriseAuthTypeEnum.Business && isOffered(),
  });

  return {
    enterprises: {
      serverName: 'orderRequire.carTypeName',
      label: 'source.sen_39_2',
      placeholder: 'source.sen_39_1',
      numberOfLines: 2,
      value: () => draft.terms.selectEnterpriseList.map(({ name }) => name).join(','),
      onPress: () => chooseEnterprises(draft),
    } satisfies RowSpecs['comPicker'],
    biddingAnnouncement: announcement(() => settings().isOpenJBZXGG),
    grabAnnouncement: announcement(() => settings().isOpenQDZXGG),
    notice: {
      ...term('driverTimelyNotifiy'),
      label: 'source.pub_1018',
      editable: () => draft.notices.driverTimelyNotifiyEnabled,
    } satisfies RowSpecs['switch'],
    scope: { ...term('driverType'), ...scopes(draft, () => draft.notices.scopes), isRequired: true },
    carrierScopes: {
      ...term('carrierNotifyType'),
      ...scopes(draft, () => draft.notices.carrierNotifyTypes),
      // Carriers are told besides the drivers, unless there is nobody else to tell.
      isRequired: () => draft.notices.scopes.length === 0,
    },
  };
}

/**
 * What the rows of all publishing forms are written with. A form takes those that it has, in its own order, and
 * spreads one to vary it: `row('input', { ...rows.quantity, maxLength: 11 })`.
 */
export const offerRows = (draft: OfferDraft) => ({
  ...freightRows(draft),
  ...timeRows(draft),
  ...grabRows(draft),
  ...audienceRows(draft),
});
