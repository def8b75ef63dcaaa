import { shownRow } from '@/components/form/commonRows';
import { alike, row } from '@/components/form/row';
import { decimal, figure } from '@/config/money/decimal';
import { showPriceUnitText, showUnitNameText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import { now, readTime } from '@/platform/chinaTime';
import type { OfferDraft } from './OfferDraft';
import { OFFER_LABEL_WIDTH, offerRows, priceRuleOf } from './offerRows';
import { UnitChooser } from './UnitChooser';

/** The start is looked at only where there is an end. */
function isStartRight({ terms: { autoStartTime, biddingTimeEnd } }: OfferDraft): boolean {
  const start = readTime(autoStartTime);
  return !autoStartTime || !biddingTimeEnd || (start.isAfter(now()) && start.isBefore(readTime(biddingTimeEnd)));
}

/** The form on which a carrier offers its order for bids. */
export function businessRows(draft: OfferDraft) {
  const order = draft.bill;
  const rows = offerRows(draft);
  const remaining = decimal(order.planQty).minus(decimal(order.dispatchQty));
  const priceUnit = () => showPriceUnitText(order, order.priceUnit_Text ?? '');
  const regular = priceRuleOf(order);
  const must = { isRequired: true, isStar: true };

  return alike({ labelWidth: OFFER_LABEL_WIDTH }, [
    shownRow('seekGoods.bus_233', () => remaining.toString(), { unit: () => order.unitName }),
    shownRow('seekGoods.bus_243', () => figure(order.adPrice) || order.freightPrice, { unit: priceUnit }),
    row('input', {
      ...rows.proportion,
      isGroup: true,
      label: 'seekGoods.bus_253',
      placeholder: 'seekGoods.bus_257',
      submitTip: 'seekGoods.bus_262',
    }),
    row('input', {
      ...rows.quantity,
      ...must,
      label: 'seekGoods.bus_267',
      placeholder: 'seekGoods.bus_270',
      endView: () => <UnitChooser draft={draft} title="seekGoods.bus_208" />,
      submitReg: (value) => figure(value) > 0 && (draft.isByTruck || remaining.gte(figure(value))),
      submitTip: 'seekGoods.bus_274',
    }),
    row('input', {
      ...rows.price,
      ...must,
      regular,
      label: 'seekGoods.bus_282',
      placeholder: 'seekGoods.bus_285',
      unit: priceUnit,
      submitTip: 'seekGoods.bus_289',
    }),
    row('input', {
      ...rows.lowestPrice,
      isShown: undefined,
      label: 'seekGoods.bus_300',
      placeholder: 'seekGoods.bus_304',
      unit: () => `${text('seekGoods.bus_312')}/${showUnitNameText(order)}`,
      submitReg: (value) => figure(value) >= 0 && figure(value) <= figure(draft.freight.price),
      submitTip: 'seekGoods.bus_311',
    }),
    row('input', {
      ...rows.total,
      ...must,
      regular,
      editable: true,
      label: 'seekGoods.bus_323',
      placeholder: 'seekGoods.bus_326',
      unit: 'seekGoods.bus_312',
      submitTip: 'seekGoods.bus_330',
    }),
    row('comPicker', rows.enterprises),

    row('comTime', { ...rows.autoStartTime, isGroup: true, submitReg: () => isStartRight(draft) }),
    row('switch', rows.biddingAnnouncement),
    row('comTime', rows.biddingTimeEnd),
    row('switch', rows.notice),
    row('radio', rows.scope),
  ]);
}
