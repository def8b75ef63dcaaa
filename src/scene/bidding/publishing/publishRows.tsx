import { alike, row } from '@/components/form/row';
import { serviceChargeOf } from '@/components/form/rows/ServiceChargeDetail';
import { TaxValueMode } from '@/config/enums/fees';
import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { AssignMode } from '@/config/enums/plans';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { OfferDraft } from './OfferDraft';
import { Carried, PlanCard } from './offerHead';
import { OFFER_LABEL_WIDTH, offerRows } from './offerRows';
import { PaymentSetting } from './PaymentSetting';
import type { PublishVisit } from './PublishVisit';
import { ScrambleClassPicker } from './ScrambleClassPicker';
import { UnitChooser } from './UnitChooser';

const isHaveTax = ({ bill }: OfferDraft) => bill.taxValueMode === TaxValueMode.HaveTax;

function priceLabelOf({ draft, isBidding }: PublishVisit): string {
  if (draft.terms.scrambleClass === ScrambleClassEnum.BiddingPrice) return text('source.bid_197');
  return text(isBidding ? 'seekGoods.bus_282' : 'source.ord_158');
}

function paymentRows(visit: PublishVisit) {
  const { draft } = visit;
  const isOn = () => draft.terms.paymentSetting;
  return [
    row('switch', {
      label: 'source.pub_884',
      value: isOn,
      onChange: (paymentSetting) => draft.enter({ paymentSetting }),
      isShown: () =>
        BusinessSettingStore.storeObj.isOrderPayment &&
        visit.isOpenOrderPayment &&
        draft.terms.scrambleClass === ScrambleClassEnum.None,
    }),
    row('comPicker', {
      label: 'source.pub_908',
      placeholder: 'source.pub_908',
      value: () => draft.terms.paymentData?.templateName,
      onPress: () => Actions.open('SelectTemplate', { chooseBack: visit.selectTemplateBack }),
      isRequired: true,
      isShown: isOn,
    }),
    row('custom', {
      render: () => draft.terms.paymentData && <PaymentSetting templateData={draft.terms.paymentData} />,
      isShown: () => isOn() && draft.terms.paymentData?.templateName,
    }),
  ];
}

/** The form of the publishing screen. A plan whose drivers are chosen by hand has none. */
export function publishRows(visit: PublishVisit) {
  const { draft, isBidding, job } = visit;
  const rows = offerRows(draft);
  const forBids = { isShown: () => isBidding };
  const forGrabs = { isShown: () => !isBidding };

  return alike({ labelWidth: OFFER_LABEL_WIDTH, isShown: () => draft.bill.assignMode !== AssignMode.Driver }, [
    row('custom', { render: () => <PlanCard plan={draft.bill} order={job.order} />, isShown: () => draft.bill.id }),
    row('custom', { render: () => <Carried plan={draft.bill} order={job.order} />, isGroup: true }),
    row('custom', {
      render: () => <ScrambleClassPicker callBack={draft.chooseClass} />,
      isShown: () => visit.isForGrabs,
    }),

    ...alike(forBids, [row('input', { ...rows.proportion, isGroup: true })]),
    row('input', {
      ...rows.quantity,
      // The platform is given goods, not trucks.
      endView: () => <UnitChooser draft={draft} isFixed={!isBidding && !visit.isForGrabs} />,
    }),
    row('input', {
      ...rows.price,
      label: () => priceLabelOf(visit),
      placeholder: () => text('source.pub_676') + priceLabelOf(visit),
    }),
    row('input', rows.total),
    row('comPicker', { ...rows.enterprises, ...forBids }),
    row('serviceCharge', {
      serviceCharge: () => {
        const { price, quantity } = draft.freight;
        return serviceChargeOf(
          draft.bill,
          { price, quantity: draft.isByTruck ? undefined : quantity },
          draft.bill.unitName,
        );
      },
      isHaveTax: () => isHaveTax(draft),
    }),

    row('comTime', { ...rows.autoStartTime, isGroup: true }),
    row('switch', isBidding ? rows.biddingAnnouncement : rows.grabAnnouncement),
    row('comTime', { ...rows.autoEndTime, ...forGrabs }),
    row('input', rows.highestPrice),
    row('input', rows.lowestPrice),
    row('input', rows.highestQuantity),
    row('input', rows.lowestQuantity),
    row('switch', rows.autoConfirm),
    row('picker', rows.autoConfirmType),
    row('input', rows.autoConfirmQty),
    ...alike(forGrabs, [row('picker', rows.integralLevel)]),
    row('comTime', {
      ...rows.biddingTimeEnd,
      // An order that was won in a bidding goes into the grab pool without one.
      isShown: () => !visit.isOpening && draft.bill.assignMode === AssignMode.Bidding,
    }),

    row('switch', { ...rows.notice, isGroup: true }),
    row('radio', rows.scope),
    row('checkBox', rows.carrierScopes),
    ...paymentRows(visit),
  ]);
}
