import { ScrambleClassEnum, ScrambleTypeEnum } from '@/config/enums/grabbing';
import { decimal, figure } from '@/config/money/decimal';
import type { CarrierOrderPublication } from '@/services/bill/carrierOrder';
import type {
  BiddingTerms,
  CarrierOrderScramble,
  ConsignmentScramble,
  DriverNotice,
  Publication,
  ScrambleReopening,
  ScrambleTerms,
} from '@/services/bill/scramble';
import type { OfferDraft, OfferedBill } from './OfferDraft';

/** What the publishing forms send. Hidden rows go as they stand; a member that is undefined is left out on the way. */

const isByPhone = ({ terms }: OfferDraft) => terms.scrambleClass === ScrambleClassEnum.TelReserve;

const fastOrderIdOf = (order: OfferedBill | undefined) => (order?.isFastAi && order.carrierOrderId) || undefined;

function scrambleTerms(draft: OfferDraft): ScrambleTerms {
  const { terms, freight } = draft;
  return {
    price: isByPhone(draft) ? 0 : figure(freight.price),
    publishUnitType: draft.unitType,
    scrambleType:
      terms.scrambleClass === ScrambleClassEnum.BiddingPrice
        ? ScrambleTypeEnum.ScrambleHasPrice
        : ScrambleTypeEnum.NoScramble,
    scrambleClass: terms.scrambleClass,
    scrambleLowestPrice: figure(terms.biddingLowestPrice),
    scrambleHighestPrice: figure(terms.scrambleHighestPrice),
    scrambleLowestQty: figure(terms.scramLowestNumber),
    scrambleHighestQty: figure(terms.scramHighestNumber),
    integralLevelId: terms.integralLevelId,
    autoStartTime: terms.autoStartTime,
    autoEndTime: terms.autoEndTime,
    scrambleAutoComfirm: terms.scrambleAutoComfirm,
    autoConfirmType: terms.autoConfirmType,
    autoComfirmQty: figure(terms.autoComfirmQty),
    collectionTemplateId: terms.paymentData?.id,
    orderPaymentIsOpen: terms.paymentSetting,
    isPubNewsCement: terms.releaseInformation,
  };
}

const driverNotice = ({ terms }: OfferDraft): DriverNotice => ({
  driverTimelyNotifiy: terms.driverTimelyNotifiy,
  driverTypes: terms.driverType,
  carrierNotifyType: terms.carrierNotifyType[0],
});

const biddingTerms = ({ terms }: OfferDraft): BiddingTerms => ({
  biddingLowestPrice: figure(terms.biddingLowestPrice),
  biddingTimeEnd: terms.biddingTimeEnd,
  enterpriseTimelyNotifiy: terms.driverTimelyNotifiy,
  enterpriseTypes: terms.driverType,
  isPubBiddingNew: terms.releaseInformation,
  enterpriseIdList: terms.selectEnterpriseList.map(({ id }) => id ?? ''),
});

/** A plan for the first time, or a bidding once more. */
export const publication = (draft: OfferDraft, order: OfferedBill | undefined): Publication => ({
  ...scrambleTerms(draft),
  ...driverNotice(draft),
  ...biddingTerms(draft),
  sourceOrderId: draft.bill.id ?? '',
  carrierOrderId: fastOrderIdOf(order),
  planQty: figure(draft.freight.quantity),
  total: isByPhone(draft) ? 0 : figure(draft.freight.total),
  priceUnit: draft.bill.unitType,
  biddingProportionValue: draft.terms.biddingProportion,
  scrambleType: undefined,
});

export const planReopening = (draft: OfferDraft, plan: OfferedBill): ScrambleReopening => ({
  ...scrambleTerms(draft),
  ...driverNotice(draft),
  sourceOrderId: plan.id ?? '',
  publishQty: figure(draft.freight.quantity),
  price: figure(draft.freight.price),
});

export const orderOffer = (draft: OfferDraft, order: OfferedBill): CarrierOrderScramble => ({
  ...scrambleTerms(draft),
  ...driverNotice(draft),
  carrierOrderId: order.id ?? '',
  planQty: figure(draft.freight.quantity),
});

/** The order of a plan that goes straight to drivers is offered under that plan. */
export const consignmentOffer = (draft: OfferDraft, order: OfferedBill): ConsignmentScramble => ({
  ...scrambleTerms(draft),
  ...driverNotice(draft),
  sourceOrderId: order.sourceOrderId ?? '',
  carrierOrderId: fastOrderIdOf(order),
  planQty: figure(draft.freight.quantity),
  total: decimal(figure(draft.freight.quantity)).times(figure(draft.freight.price)).toNumber(),
});

export const consignmentReopening = (draft: OfferDraft, order: OfferedBill): ScrambleReopening => ({
  ...scrambleTerms(draft),
  sourceOrderId: order.sourceOrderId ?? '',
  publishQty: figure(draft.freight.quantity),
});

export const orderBidding = (draft: OfferDraft): CarrierOrderPublication => ({
  ...biddingTerms(draft),
  carrierOrderId: draft.bill.id ?? '',
  planQty: figure(draft.freight.quantity),
  price: figure(draft.freight.price),
  total: figure(draft.freight.total),
  biddingProportionValue: figure(draft.terms.biddingProportion),
  publishUnitType: draft.unitType,
  autoStartTime: draft.terms.autoStartTime,
});
