import { TransportStatusEnum } from '@/config/enums/waybills';

import { check } from '../../answers';
import type { Platform } from '../platform';
import { settingsOf } from '../settings';
import { waybillsOf } from './documents';
import type { Order, Waybill } from './documents';
import { numbered } from './ids';
import { checkRoom } from './quantities';

type Dispatched = Pick<Waybill, 'truck' | 'qty' | 'price'> &
  Partial<Pick<Waybill, 'comment' | 'containers' | 'grabId'>>;

/** The one way to a waybill. A driver who has grabbed the freight needn't accept it. */
export const newWaybill = (platform: Platform, order: Order, dispatched: Dispatched): Waybill => {
  const { qty, price, grabId } = dispatched;
  check({ planQty: qty > 0 || '请输入正确的数量', price: price >= 0 || '请输入正确的单价' });
  if (settingsOf(platform.documents).business.OverWeightException_Allow !== '1') checkRoom(platform, order, qty);
  const head = numbered(platform, 'waybill');
  return waybillsOf(platform.documents).put({
    ...head,
    comment: '',
    ...dispatched,
    orderId: order.id,
    status: grabId ? TransportStatusEnum.GoingLoad : TransportStatusEnum.WaitAccept,
    statusTime: head.createdAt,
  });
};
