import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { join } from '@/components/card/cardFields';
import { CommonRow } from '@/components/form/CommonRow';
import { demand } from '@/components/form/demand';
import { alike, row } from '@/components/form/row';
import type { FormHandle } from '@/components/form/RowDescriptor';
import { sendFromDialog } from '@/components/modal/sendFromDialog';
import { TaxValueMode } from '@/config/enums/fees';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ScrambleAutoConfirmEnum } from '@/config/enums/grabbing';
import { decimal, figure } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { taxCalculation } from '@/config/money/taxCalculation';
import { showPriceUnitText, showUnitNameText } from '@/config/money/unitTexts';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { highestPriceFault } from '@/scene/bidding/publishing/offerRules';
import { OfferDraft, type PublishUnit } from '@/scene/bidding/publishing/OfferDraft';
import { OFFER_LABEL_WIDTH, offerRows, priceRuleOf } from '@/scene/bidding/publishing/offerRows';
import { sendOrderOffer } from '@/scene/bidding/publishing/orderOffer';
import { ScrambleClassPicker } from '@/scene/bidding/publishing/ScrambleClassPicker';
import { UnitChooser } from '@/scene/bidding/publishing/UnitChooser';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { change } from '@/stores/change';
import { getCarrierLinePrice } from '@/stores/dispatch/priceLookups';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';

/** The unit in which it was published before; nothing for that of its goods. */
function publishUnitOf({
  biddingPublishUnitType,
  publishUnitType: value,
  publishUnitType_Text,
}: CarrierOrder): PublishUnit | undefined {
  const { Cube, None, Other } = GoodsUnitTypeEnum;
  if (biddingPublishUnitType === Cube) return { value: Cube, name: text('manage.ord_132') };
  return value && value !== None && value !== Other ? { value, name: publishUnitType_Text ?? '' } : undefined;
}

function draftOf(order: CarrierOrder): OfferDraft {
  const draft = new OfferDraft(order);
  draft.suggest({ autoEndTime: order.deliveryTime ?? '', unit: publishUnitOf(order) });
  draft.suggestFreight({ quantity: order.residueQty, price: order.publicPrice });
  void CreateSourceStore.getUnitList();
  void draft.questions.insist(
    'line price',
    () => getCarrierLinePrice(order.id),
    ({ answer, linePrice }) => {
      if (linePrice) draft.takeLinePrice(linePrice.freightPrice, true);
      if (!answer) return;
      draft.suggest({ integralLevelId: answer.integralLevelId });
      void draft.getIntegralType();
    },
  );
  return draft;
}

const ServiceCharge = observer(
  ({ draft: { freight, isByTruck }, order }: { draft: OfferDraft; order: CarrierOrder }) => {
    const { taxRate, taxAtion } = taxCalculation(order, freight.price, freight.quantity);
    const yuan = text('manage.ord_240_3');
    const [not, price] =
      order.taxValueMode === TaxValueMode.HaveTax
        ? [text('manage.ord_240'), order.freightPrice]
        : ['', order.containTaxPrice ?? taxCalculation(order, order.freightPrice).freightTax];
    const parts = [
      `${text('manage.ord_240_1')}:${taxRate}%`,
      `${not}${text('manage.ord_240_2')}:${price ?? 0}${yuan}/${showUnitNameText(order)}`,
      !isByTruck && `${text('manage.ord_240_4')}:${taxAtion}${yuan}`,
    ];
    return <Text style={styles.charge}>{parts.filter(Boolean).join(' ')}</Text>;
  },
);

/** What is wrong with the highest price, as this form says it. */
const priceFaults = {
  'source.pub_744': 'manage.ord_454',
  'source.pub_746': 'manage.ord_456',
  'source.pub_747': 'manage.ord_457',
} as const;

function rowsOf(draft: OfferDraft, order: CarrierOrder) {
  const rows = offerRows(draft);
  const unitPrice = () => `${text('manage.ord_240_3')}/${showUnitNameText(order)}`;
  return alike({ labelWidth: OFFER_LABEL_WIDTH }, [
    row('input', {
      ...rows.quantity,
      label: 'manage.ord_401',
      placeholder: 'manage.ord_403',
      maxLength: 11,
      regular: (value) =>
        (draft.unitType === GoodsUnitTypeEnum.Cube ? Regular.checkInt : FormatDecimal.estimateWeightNumber)(value),
      submitReg: (value) => figure(value) > 0,
      endView: () => (
        <UnitChooser draft={draft} title="manage.ord_355" onChange={() => draft.enter({ autoComfirmQty: '' })} />
      ),
    }),
    row('input', { ...rows.price, label: 'manage.ord_413', unit: unitPrice, regular: priceRuleOf(order) }),
    row('input', {
      ...rows.highestPrice,
      label: 'manage.ord_429',
      placeholder: 'manage.ord_432',
      unit: unitPrice,
      submitTip: () => text(priceFaults[highestPriceFault(draft) ?? 'source.pub_747']),
    }),
    row('input', {
      ...rows.lowestPrice,
      label: 'manage.ord_461',
      placeholder: 'manage.ord_464',
      unit: unitPrice,
      submitTip: 'manage.ord_478',
    }),
    row('input', { ...rows.total, label: 'manage.ord_483', unit: 'manage.ord_240_3', editable: false }),
    row('custom', { render: () => <ServiceCharge draft={draft} order={order} /> }),
    row('comTime', { ...rows.autoEndTime, label: 'manage.ord_497', placeholder: 'manage.ord_500' }),
    row('switch', { ...rows.autoConfirm, label: 'manage.ord_511' }),
    row<ScrambleAutoConfirmEnum>('picker', {
      ...rows.autoConfirmType,
      label: 'manage.ord_520',
      placeholder: 'manage.ord_523',
      text: (type) => text(type === ScrambleAutoConfirmEnum.Cub ? 'manage.ord_86' : 'manage.ord_85'),
    }),
    row('input', { ...rows.autoConfirmQty, placeholder: 'manage.ord_534', submitTip: 'manage.ord_558' }),
    row('picker', {
      ...rows.integralLevel,
      label: 'manage.ord_378',
      placeholder: 'manage.ord_380',
      isShown: () => rows.integralLevel.isShown() && draft.integralLevel.length,
    }),
  ]);
}

function standingOf(order: CarrierOrder): string {
  const left = join(decimal(order.planQty).minus(decimal(order.dispatchQty)).toString(), showUnitNameText(order));
  const price = join(figure(order.adPrice), showPriceUnitText(order, order.freightUnit_Text ?? ''));
  return `${text('manage.ord_583')}：${left}，${price}`;
}

/**
 * The short form that puts an order into the grab pool when the server doesn't say how it stands there. Resolves
 * with whether the server has taken it.
 */
export async function askToPublish(order: CarrierOrder): Promise<boolean> {
  const draft = draftOf(order);
  let form: FormHandle | null = null;
  const isPublished = await sendFromDialog({
    title: text('manage.car_449'),
    width: 351,
    checkParam: async () =>
      (await draft.questions.catchUp(() => form?.shown)) &&
      demand(!!draft.terms.scrambleClass, 'appLogisticsHint:toast.pleaseselectorderextension') &&
      !!form?.checkParam() &&
      !draft.questions.holdsBack(),
    send: () =>
      change(sendOrderOffer(draft, order), { waiting: 'appLogisticsHint:toast.pleasewait', done: 'stores.car_192' }),
    content: (
      <View style={styles.form}>
        <Text style={styles.standing}>{standingOf(order)}</Text>
        <ScrambleClassPicker callBack={draft.chooseClass} />
        <CommonRow ref={(drawn: FormHandle | null) => void (form = drawn)} array={rowsOf(draft, order)} />
      </View>
    ),
  });
  draft.questions.end();
  return !!isPublished;
}

const styles = StylesUtil.create({
  form: { alignSelf: 'stretch', marginHorizontal: -16 },
  standing: { paddingHorizontal: 12, fontSize: 14, lineHeight: 20, color: Colors.dimText },
  charge: { paddingHorizontal: 12, paddingVertical: 6, fontSize: 12, lineHeight: 18, color: Colors.theme },
});
