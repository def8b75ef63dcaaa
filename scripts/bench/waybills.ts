/*
 * Takes three accepted orders in turn and sends one truck of the order's carrier at a time through
 * dispatch, the drive to 'acceptance' and, for some, the confirmation of the receipt. The
 * remainders of one counter choose each variation, so the mix is the same from run to run.
 */
import { dispatchTrucks } from '../../backend/model/freight/dispatch';
import { driveTo } from '../../backend/model/freight/driving';
import { usualTruckOf } from '../../backend/model/freight/trucks';
import type { Platform } from '../../backend/model/platform';
import { acceptedOrder, both, carrier, driversOf, person, shipper } from '../../backend/seed/freightSteps';
import { confirmAsSent } from '../../backend/seed/waybills';

const remarks = [
  '',
  '',
  '',
  '雨天请盖好篷布',
  '',
  '到厂后先在门卫处登记，凭提货单排队过磅，卸货完毕请将回单交给仓库管理员签字',
  '',
];

/** 300 signed waybills whose cards differ as real ones do: by side, goods, remark and how far the receipt has come. */
export function addWaybills(platform: Platform) {
  const orders = [
    acceptedOrder(platform, shipper, both, 1000, 100, 'corn'),
    acceptedOrder(platform, both, carrier, 1000, 100, 'steel'),
    acceptedOrder(platform, person, both, 1000, 100, 'sand'),
  ];
  for (let count = 0; count < 300; count++) {
    const { id, carrierId } = orders[count % orders.length]!;
    const truck = usualTruckOf(platform.documents, driversOf[carrierId]![count % 2]!);
    const load = { ...truck, planQty: 5 + (count % 5), price: 90, comment: remarks[count % remarks.length] };
    const [sent] = dispatchTrucks(platform, carrierId, id, { truckList: [load] });
    const signed = driveTo(platform, sent!, 'acceptance');
    // Confirms every fourth waybill, 75 of 300: the carrier first, whose result the shipper's
    // confirmation takes. These counts are even, so they fall to the driver at index 0.
    if (count % 4 === 0) confirmAsSent(platform, confirmAsSent(platform, signed, 'carrier'), 'shipper');
  }
}
