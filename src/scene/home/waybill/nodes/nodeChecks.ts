import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { NodeDraft } from './NodeDraft';
import { TransportNodeUtil, type NodePictures } from './TransportNodeUtil';

export interface NodeCheck {
  readonly isRight: (draft: NodeDraft) => unknown;
  /** Absent where the test has told the user itself. */
  readonly message?: (draft: NodeDraft) => string;
  /** Of its toast; a failure, if not told. */
  readonly kind?: 'fail' | 'info';
}

type Quantity = 'addWeight' | 'removeWeight';

export const nodeCheck = (isRight: NodeCheck['isRight'], key: TextKey): NodeCheck => ({
  isRight,
  message: () => text(key),
});

const enoughPictures = (pictures: NodePictures, key: TextKey): NodeCheck => ({
  isRight(draft) {
    const { isRequired, min } = draft.pictureRule(pictures);
    return !(isRequired && draft.values[pictures].length < min);
  },
  message: (draft) => text(key, { num: draft.pictureRule(pictures).limitText }),
});

/** What is no number at all is left to the check of its form. A limit that hasn't come yet refuses nothing. */
const withinLimit = (quantity: Quantity, key: TextKey): NodeCheck => ({
  isRight({ values, inputLimit }) {
    const typed = parseFloat(values[quantity]);
    return !(typed <= 0 || (typed > inputLimit && isSure('settings')));
  },
  message({ inputLimit, unitType, unitText, source }) {
    const unit = unitType === GoodsUnitTypeEnum.Cube ? unitText : source.detail.unitName || unitText;
    return text(key, { num: `${inputLimit}${unit}` });
  },
});

const wellFormed = (quantity: Quantity, key: TextKey) =>
  nodeCheck(({ values }) => parseFloat(values[quantity]) > 0 && FormatDecimal.weightNumber(values[quantity]), key);

export const isSignCodeRequired = () =>
  BusinessSettingStore.storeObj.isShowSignCode && BusinessSettingStore.storeObj.isMustSignCode;

/** What can be asked of a draft. Each screen has its own choice of these, in its own order. */
export const nodeChecks = {
  times: {
    isRight: ({ values }) =>
      TransportNodeUtil.checkTimes([
        values.arriveGoodsTime,
        values.addTime,
        values.arriveStationTime,
        values.removeTime,
      ]),
  },
  deliveryTime: nodeCheck(
    ({ values, source }) => !source.demands.isShowDeliveryTime || values.driverDeliveryTime,
    'appLogisticsHint:toast.selectthefactorytime',
  ),
  signCodeForm: {
    isRight: ({ values }) =>
      !BusinessSettingStore.storeObj.isShowSignCode || !values.signCode || Regular.signCode(values.signCode),
  },
  signCodeGiven: nodeCheck(
    ({ values }) => values.signCode || !isSignCodeRequired(),
    'appLogisticsHint:toast.pleaseereceiptnumber',
  ),
  loadedLimit: withinLimit('addWeight', 'appLogisticsHint:toast.correctnumberofloading'),
  signedLimit: withinLimit('removeWeight', 'appLogisticsHint:toast.correctnumberofunloads'),
  loadedForm: wellFormed('addWeight', 'appLogisticsHint:toast.loadingweightincorrect'),
  signedForm: wellFormed('removeWeight', 'appLogisticsHint:toast.receiptweightincorrect'),
  addImages: enoughPictures('addImages', 'appLogisticsHint:toast.pleaseuploadximage'),
  removeImages: enoughPictures('removeImages', 'appLogisticsHint:toast.pleaseuploadxunloadingimage'),
  arriveGoodsImages: enoughPictures('arriveGoodsImages', 'appLogisticsHint:toast.pleaseuploadoneimage'),
  arriveStationImages: enoughPictures('arriveStationImages', 'appLogisticsHint:toast.pleaseuploadoneunloadingimage'),
} satisfies Record<string, NodeCheck>;

/** The user is told of the first check that fails. */
export function passesChecks(draft: NodeDraft, checks: readonly NodeCheck[]): boolean {
  const failed = checks.find(({ isRight }) => !isRight(draft));
  if (failed?.message) Toast[failed.kind ?? 'fail'](failed.message(draft));
  return !failed;
}
