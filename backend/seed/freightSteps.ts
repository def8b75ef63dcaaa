import type { AssignMode } from '@/config/enums/plans';
import type { SourceOrderInput } from '@/services/bill/sourceOrder';

import { chinaDay, day } from '../clock';
import { dispatchTrucks } from '../model/freight/dispatch';
import { giverOf, type Order, type Plan } from '../model/freight/documents';
import { acceptOrder } from '../model/freight/orders';
import { assignCarriers, createPlan, delegate, trends } from '../model/freight/plans';
import { usualTruckOf } from '../model/freight/trucks';
import { usualFormOf } from '../model/masterData/usualForm';
import { operator } from '../model/operator';
import type { Platform } from '../model/platform';

/** The steps that the seeds of freight are made of. Tests that need freight of their own take them too. */

export const shipper = 'enterprise-shipper';
export const carrier = 'enterprise-carrier';
export const both = 'enterprise-both';
export const person = 'enterprise-person';

/** The phones of the drivers whose papers are in order. */
export const driversOf: Readonly<Record<string, readonly [string, string]>> = {
  [carrier]: ['13800000005', '13900000022'],
  [both]: ['13900000031', '13900000032'],
};

/** Entries of the master data. */
const cargoes = {
  corn: { goods: '玉米' },
  wheat: { goods: '小麦' },
  sand: { goods: '机制砂', from: '德阳建材堆场' },
  steel: { goods: '热轧卷板', to: '德阳建材堆场' },
};

export type Cargo = keyof typeof cargoes;

/** The plan form as an owner would fill it in for so many tons, without the service fee. */
export const planInput = (
  { documents, now }: Pick<Platform, 'documents' | 'now'>,
  ownerId: string,
  assignMode: AssignMode,
  planQty: number,
  cargo: Cargo = 'corn',
): SourceOrderInput => {
  const usual = usualFormOf(documents, ownerId, 'ton', cargoes[cargo]);
  return {
    ...usual,
    assignMode,
    sourceOrderTrend: trends[assignMode],
    orderPattern: 'normal',
    taxValueMode: 'noTax',
    summary: 'appcreate',
    agreementStatus: 'unuse',
    agEnclosureID: '',
    shipperOrgCode: '',
    vehiclesType: 'cargoTruck',
    createChannel: 'sourceOrder',
    isTransportPriceShow: true,
    distanceType: 'none',
    orderDetails: { ...usual.orderDetails, planQty, isStrict: 'strict' },
    orderRequire: { deliveryTime: `${chinaDay(now() + 30 * day)} 18:00`, transitDay: 2 },
  };
};

export const draft = (platform: Platform, ownerId: string, mode: AssignMode, qty: number, cargo?: Cargo) =>
  createPlan(platform, ownerId, planInput(platform, ownerId, mode, qty, cargo));

const only = <Item>([item]: readonly Item[]) => {
  if (item === undefined) throw new Error('The step has made nothing');
  return item;
};

export const waitingOrder = (platform: Platform, plan: Plan, carrierId: string, planQty: number, price: number) =>
  only(assignCarriers(platform, plan.ownerId, plan.id, [{ carrierId, planQty, price }]));

/** A new plan, all of which a carrier has accepted. */
export const acceptedOrder = (
  platform: Platform,
  ownerId: string,
  carrierId: string,
  qty: number,
  price: number,
  cargo?: Cargo,
) => {
  const plan = draft(platform, ownerId, 'assign', qty, cargo);
  return acceptOrder(platform, carrierId, waitingOrder(platform, plan, carrierId, qty, price).id);
};

/** A new plan, all of which the operator has accepted. `dispatchDelegated` sends its trucks. */
export const delegatedOrder = (platform: Platform, ownerId: string, planQty: number, price: number, cargo?: Cargo) => {
  const { id: sourceOrderId } = draft(platform, ownerId, 'delegate', planQty, cargo);
  return acceptOrder(platform, operator.id, delegate(platform, ownerId, { sourceOrderId, planQty, price }).id);
};

/** One of the carrier's two drivers takes a load of an order, or of a plan of the mode "driver". */
export const sendDriver = (platform: Platform, on: Plan | Order, planQty: number, price: number, which: 0 | 1 = 0) => {
  const carrierId = giverOf(on);
  const truck = usualTruckOf(platform.documents, driversOf[carrierId]?.[which] ?? '');
  return only(dispatchTrucks(platform, carrierId, on.id, { truckList: [{ ...truck, planQty, price }] }));
};
