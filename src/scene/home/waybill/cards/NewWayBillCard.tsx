/*
 * Draws a waybill as a list card by turning the item's optional fields into an ordered array of
 * sections for `CommonCard`. The item carries both the texts and the flags that decide on buttons,
 * so the card looks nothing up about the waybill itself. The foot of the card is a `Buttons`
 * observer, which checks the flags, the vehicle type and the tracking permission, then opens a
 * screen or calls back. A press on the card itself goes to `callBack` with the same item that came
 * in.
 */
import { observer } from 'mobx-react';
import type { ReactNode } from 'react';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardButton, CardButtonRow } from '@/components/buttons/CardButton';
import type { CardSection } from '@/components/card/CardSection';
import { color } from '@/components/card/CardTextStyles';
import { CommonCard } from '@/components/card/CommonCard';
import { StatusColorUtil } from '@/components/card/StatusColorUtil';
import { VehiclesType } from '@/config/enums/cars';
import { ConsignmentEvaluateVisibility } from '@/config/enums/evaluation';
import { CarEvaluateInfoTypeEnum } from '@/config/enums/inspection';
import { showFormatPrice } from '@/config/money/unitTexts';
import { checkSingleLimit } from '@/config/settings/limitPoints';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { px2dp } from '@/platform/screen';

type Text = string | null;

/** A waybill, a receipt or a driver's freight, as its mapper in `CardDataUtil` gives it. */
export interface WaybillCardItem {
  consignmentId?: string;
  driverName?: Text;
  carNum?: Text;
  carrierName?: Text;
  publishTime?: Text;
  status?: Text;
  orderPattern?: Text;
  pick_up_company?: Text;
  pickupAddress?: Text;
  dischargeCompany?: Text;
  dischargeAddress?: Text;
  dischargeDistance?: Text;
  /**
   * When set, the discharge distance is left out of the goods label.
   */
  isReturnItem?: boolean;
  goods?: Text;
  unit?: Text;
  price?: Text;
  priceUnit?: Text;
  examineStatus?: Text;
  comment?: Text;
  vehiclesType?: VehiclesType;
  evaluateVisibility?: ConsignmentEvaluateVisibility;
  /**
   * Lets the button row appear, and the track button in it if the tracking permission is held too.
   */
  showButton?: boolean;
  /**
   * Lets the button row appear as well, admits the evaluation button, and turns the track button
   * from `main` to `auxiliary`.
   */
  showJudgeBtn?: boolean;
  /**
   * Has no effect alone: the row is dropped before this is looked at unless `showButton` or
   * `showJudgeBtn` is set. The same goes for `showPutEstimateButton`.
   */
  showEstimateButton?: boolean;
  showPutEstimateButton?: boolean;
}

interface NewWayBillCardProps<Item extends WaybillCardItem> {
  item: Item;
  /**
   * Receives the item with its full type, so a list can pass richer items and read their extra
   * fields here.
   */
  callBack?: (item: Item) => unknown;
  /** Told when the vehicle has been inspected. */
  onRefresh?: () => void;
  /**
   * Run by the evaluation button. That button depends on the item alone, so it is drawn even when
   * this is left out.
   */
  evaluateCall?: () => unknown;
  /** Draws more at the foot of the card. */
  baseView?: () => ReactNode;
  /**
   * Shared by the inspection and track buttons, so one card can hold the same id several times.
   * The evaluation button doesn't get it.
   */
  testID?: string;
}

/**
 * Partial on purpose of the lookup below: a visibility without an entry gives no text, and without
 * a text there is no button.
 */
const evaluateTexts: Partial<Record<ConsignmentEvaluateVisibility, TextKey>> = {
  [ConsignmentEvaluateVisibility.AllowEvaluate]: 'components.new_86',
  [ConsignmentEvaluateVisibility.Evaluated]: 'components.new_86_1',
};

/**
 * Takes the card's props without `callBack` and `baseView`, which belong to the card as a whole.
 * It is an observer of its own, so a change in what it observes can redraw the buttons without the
 * rest of the card.
 */
const Buttons = observer((props: Omit<NewWayBillCardProps<WaybillCardItem>, 'callBack' | 'baseView'>) => {
  const { item, onRefresh, evaluateCall, testID } = props;
  const { consignmentId = '', showButton, showJudgeBtn, evaluateVisibility } = item;
  // A drone gets no buttons at all, whatever its flags say.
  if (!(showButton || showJudgeBtn) || item.vehiclesType === VehiclesType.Drone) return null;

  // Both inspections open the same screen and differ in label and `typeMode`. `onRefresh` travels
  // along as a route parameter, so that screen can tell the list about a finished inspection.
  const inspection = (name: TextKey, typeMode: CarEvaluateInfoTypeEnum) => (
    <CardButton
      type="main"
      text={text(name)}
      testID={testID}
      onClick={() => Actions.open('VehicleEstimate', { consignmentId, typeMode, onRefresh })}
    />
  );
  const track = text('components.new_76');
  // Ends up falsy when the flag is off, the visibility is absent or the table has no text for it;
  // otherwise it is the key of the button's label.
  const evaluateText = showJudgeBtn && evaluateVisibility && evaluateTexts[evaluateVisibility];
  return (
    <CardButtonRow>
      {item.showEstimateButton && inspection('manage.veh_98', CarEvaluateInfoTypeEnum.Zhuang)}
      {item.showPutEstimateButton && inspection('manage.veh_99', CarEvaluateInfoTypeEnum.Shou)}
      {showButton && checkSingleLimit('ConsignmentModelLimit.TrackNew') && (
        <CardButton
          type={showJudgeBtn ? 'auxiliary' : 'main'}
          text={track}
          testID={testID}
          onClick={() => Actions.open('WaybillTrack', { title: track, consignmentId })}
        />
      )}
      {evaluateText && <CardButton type="main" text={text(evaluateText)} onClick={evaluateCall} />}
    </CardButtonRow>
  );
});

/** The list card of a waybill, wherever waybills are listed. */
export function NewWayBillCard<Item extends WaybillCardItem>({
  callBack,
  baseView,
  ...props
}: NewWayBillCardProps<Item>) {
  const { item } = props;
  // The order here is the order on the card. In the title, empty parts are dropped before joining:
  // "Li" and "A1" give "Li•A1", while "Li" without a plate gives "Li" and no stray dot.
  const sections: readonly CardSection[] = [
    {
      statusHeader: {
        title: [item.driverName, item.carNum].filter(Boolean).join('•'),
        orderPattern: item.orderPattern,
        subtitle: item.carrierName,
        texts: [{ name: item.publishTime, color: color.text_four_auxiliary_color }],
        status: { name: item.status, color: StatusColorUtil.handleStatusColor(item.status) },
      },
    },
    { line: { height: px2dp(8) } },
    { address: { value: { addrName: item.pick_up_company, addr: item.pickupAddress } } },
    { address: { value: { type: 'end', addrName: item.dischargeCompany, addr: item.dischargeAddress } } },
    {
      bottomGoods: {
        adPrice: showFormatPrice(item.price),
        priceUnit_txt: item.priceUnit,
        label: { value: [{ name: item.goods, isMain: true }, item.unit, !item.isReturnItem && item.dischargeDistance] },
        status: { text: item.examineStatus, color: color.warn_color, fontSize: px2dp(12), marginTop: px2dp(4) },
      },
    },
    { remark: { text: item.comment } },
    { base: { render: () => <Buttons {...props} /> } },
    { base: { render: baseView } },
  ];
  // Without a `callBack` the press handler stays undefined instead of becoming a function that
  // does nothing.
  return <CommonCard datas={sections} style={styles.card} onPress={callBack && (() => callBack(item))} />;
}

const styles = StylesUtil.create({
  card: { marginTop: 8 },
});
