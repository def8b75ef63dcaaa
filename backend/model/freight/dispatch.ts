import { AssignMode } from '@/config/enums/plans';
import type { Dispatch, TruckAssignment } from '@/services/bill/dispatch';

import { refuse, textsOf } from '../../answers';
import type { Platform } from '../platform';
import type { Order, Waybill } from './documents';
import { newWaybill } from './newWaybill';
import { carriedOrder } from './plans';
import { truckOf } from './trucks';
import type { TruckChoice } from './trucks';
import { amountOf, itemsOf } from './typed';

export type TruckEntry = TruckChoice & Pick<TruckAssignment, 'planQty' | 'price'> & Partial<TruckAssignment>;

/** The carrier of an order sends a truck of its fleet. */
export const sendTruck = (platform: Platform, order: Order, entry: TruckEntry): Waybill =>
  newWaybill(platform, order, {
    truck: truckOf(platform.documents, order.carrierId, entry),
    qty: amountOf(entry.planQty),
    price: amountOf(entry.price),
    ...textsOf(entry, 'comment'),
  });

/** Dispatches for an order, or for a plan whose owner chooses the drivers. */
export const dispatchTrucks = (
  platform: Platform,
  enterpriseId: string,
  id: unknown,
  body: { readonly truckList: readonly TruckEntry[] } & Partial<Pick<Dispatch, 'prePayInfo'>>,
): Waybill[] => {
  const order = carriedOrder(platform, enterpriseId, id, AssignMode.Driver);
  if (itemsOf(body.truckList).length === 0) refuse('请选择司机');
  return body.truckList.map((entry) => sendTruck(platform, order, entry));
};
