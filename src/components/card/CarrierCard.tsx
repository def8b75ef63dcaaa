/*
 * Maps one record to a list of sections and leaves the drawing to `CommonCard`. `CarrierCard`
 * passes its props to `sectionsOf`, which picks names, status, deadline and price by the kind of
 * record, and `labelsOf` adds the goods and the vehicle. The record itself goes along as `source`,
 * which the conditions of sections are compared with. Nothing is kept between renders.
 */
import type { ReactNode } from 'react';
import { BillType } from '@/config/enums/documents';
import { ScrambleClassEnum, ScrambleStatusEnum } from '@/config/enums/grabbing';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showFindUnitNameText, showFormatPrice } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import { px2dp } from '@/platform/screen';
import type { BiddingOrder } from '@/services/bill/bidding';
import type { Quantity } from '@/services/bill/order';
import { join } from './cardFields';
import type { CardSection } from './CardSection';
import { CommonCard } from './CommonCard';

/** A carrier order, an exception or a bidding, as the mappers or the server give it. */
export interface CarrierCardItem extends Partial<Omit<BiddingOrder, 'orderId' | 'planQty'>> {
  /**
   * Left out of `BiddingOrder` above so that it can be declared here with another type.
   */
  planQty?: Quantity;
  /** Of the quantity, where that isn't what is up for bids. */
  unit?: string;
  statusColor?: string;
}

/**
 * Generic, so that the handler gets the caller's own type of record back and not just the fields
 * read here.
 */
interface CarrierCardProps<Item extends CarrierCardItem> {
  item: Item;
  onClickHandler?: (item: Item) => unknown;
  hideClick?: boolean;
  /** How the carrier's own bid stands, in place of the order. */
  showBiddingStatus?: boolean;
  /** Draws the buttons of the card. */
  buttons?: () => ReactNode;
}

function labelsOf(item: CarrierCardItem) {
  // The default applies only when `unit` is undefined; an empty string stays empty and drops the
  // quantity label. With 32 and 吨 the label is 32吨. Missing values may stay in the list, as
  // `CardLabels` skips them.
  const { carLength, planQty, unit = showFindUnitNameText(item) } = item;
  return [
    { name: item.goodsName, isMain: true },
    { name: carLength ? carLength + text('components.car_50') : '', isMain: true },
    { name: item.carTypeName, isMain: true },
    unit && join(FormatDecimal.formatWeightNumber(planQty), unit),
    item.distance,
  ];
}

/**
 * For a carrier order, or where no shipper is named, the carrier takes the shipper's place and
 * `carrierName` is left out, so the name isn't given twice. The deadline is filled only in share
 * mode, from `autoEndTime` or else `biddingTimeEnd`. A price agreed by telephone becomes `false`
 * rather than a number. Without `buttons` the last section has nothing to render.
 */
const sectionsOf = (
  item: CarrierCardItem,
  { showBiddingStatus = false, buttons }: Pick<CarrierCardProps<never>, 'showBiddingStatus' | 'buttons'>,
): readonly CardSection[] => [
  {
    biddingInfo: {
      value: {
        orderPattern: item.orderPattern,
        // An exception names no shipper.
        ...(item.fromBillType === BillType.CarrierOrder || !item.shipperName
          ? { shipperName: item.carrierName }
          : { shipperName: item.shipperName, carrierName: item.carrierName }),
        startTime: item.deliveryTime,
        endTime: item.receivingTime,
        orderDate: item.orderDate,
        biddingStatus: item.biddingStatus,
        statusColor: item.statusColor,
        runStatus_Text: showBiddingStatus ? item.biddingStatus_Text : item.runStatus_Text,
        autoEndTime: item.publicMode === ScrambleStatusEnum.Share ? item.autoEndTime || item.biddingTimeEnd : '',
      },
    },
  },
  { line: { height: px2dp(6) } },
  {
    address: {
      value: {
        addrName: item.deliveryName,
        addr: item.deliveryAddress,
        phone: item.deliveryMobileNo,
      },
    },
  },
  {
    address: {
      value: {
        type: 'end',
        addrName: item.receivingName,
        addr: item.receivingAddress,
        phone: item.receivingMobileNo,
      },
    },
  },
  {
    bottomGoods: {
      adPrice: item.scrambleClass !== ScrambleClassEnum.TelReserve && showFormatPrice(item.adPrice),
      priceUnit_txt: item.priceUnit_txt,
      label: { value: labelsOf(item) },
    },
  },
  { bddingPrice: { value: { bddingPrice: item.bddingPrice, priceUnit_txt: item.priceUnit_txt } } },
  { remark: { text: item.comment, style: { marginBottom: px2dp(6) } } },
  { base: { render: buttons } },
];

/** The list card of a carrier order, an exception or a bidding. */
export function CarrierCard<Item extends CarrierCardItem>(props: CarrierCardProps<Item>) {
  // `onPress` stays undefined without a handler or with `hideClick`, so `CommonCard` is given
  // nothing to call.
  const { item, onClickHandler, hideClick = false } = props;
  return (
    <CommonCard
      datas={sectionsOf(item, props)}
      source={item}
      style={{ marginTop: px2dp(8) }}
      onPress={onClickHandler && !hideClick ? () => onClickHandler(item) : undefined}
    />
  );
}
