import type { AssignMode } from '@/config/enums/plans';
import type { OrderParty, SourceOrderInput } from '@/services/bill/sourceOrder';

import { chinaDay, day } from '../clock';
import type { Documents } from '../documents';
import { dispatchTrucks } from '../model/freight/dispatch';
import type { Order, Plan } from '../model/freight/documents';
import { acceptOrder } from '../model/freight/orders';
import { partyOf } from '../model/freight/parties';
import { assignCarriers, createPlan, delegate, trends } from '../model/freight/plans';
import { usualTruckOf } from '../model/freight/trucks';
import { addressesOf, companiesOf, personsOf, usualOf } from '../model/masterData/contacts';
import { categoriesOf, goodsOf } from '../model/masterData/goods';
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

/** Goods and companies of the master data. */
const cargoes = {
  corn: { goodsKey: 'grain-1', from: 'depot', to: 'mill', km: 320 },
  wheat: { goodsKey: 'grain-2', from: 'depot', to: 'mill', km: 320 },
  sand: { goodsKey: 'sand-1', from: 'yard', to: 'mill', km: 335 },
  steel: { goodsKey: 'steel-1', from: 'depot', to: 'yard', km: 42 },
};

export type Cargo = keyof typeof cargoes;

const endOf = (documents: Documents, companyId: string): OrderParty => {
  const company = companiesOf(documents).get(companyId);
  const contact = usualOf(personsOf(documents).list(), companyId);
  const address = usualOf(addressesOf(documents).list(), companyId);
  return {
    contactUnitId: companyId,
    name: company?.name,
    idCardNo: company?.idCardNo,
    contactId: contact?.id,
    contacts: contact?.name,
    mobileNo: contact?.mobileNo,
    contactAddressId: address?.id,
    provinceID: address?.provinceID,
    cityID: address?.cityID,
    districtID: address?.districtID,
    areaName: address?.areaName,
    address: address?.address,
    addressAbbreviation: address?.addressAbbreviation,
    longitude: String(address?.longitude),
    latitude: String(address?.latitude),
    vlmRadius: '10000',
  };
};

/** The plan form as an owner would fill it in for so many tons, without the service fee. */
export const planInput = (
  { documents, now }: Pick<Platform, 'documents' | 'now'>,
  ownerId: string,
  assignMode: AssignMode,
  planQty: number,
  cargo: Cargo = 'corn',
): SourceOrderInput => {
  const { goodsKey, from, to, km } = cargoes[cargo];
  const { orgcode } = partyOf(documents, ownerId);
  const goods = goodsOf(documents).get(`goods-${orgcode}-${goodsKey}`);
  const category = categoriesOf(documents).get(goods?.categoryId ?? '');
  return {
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
    receivingDistance: `${km}KM`,
    receivingDistanceMetre: km * 1000,
    orderDelivery: endOf(documents, `company-${orgcode}-${from}`),
    orderReceiving: endOf(documents, `company-${orgcode}-${to}`),
    orderDetails: {
      goodsId: goods?.id,
      goodsName: goods?.name,
      goodsCategoryId: category?.id,
      goodsCategoryName: category?.name,
      typeCode: category?.typeCode,
      goodsUnitId: 'unit-ton',
      unitName: '吨',
      unitType: 'ton',
      planQty,
      isStrict: 'strict',
      lossRate: 0,
    },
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
  const carrierId = 'carrierId' in on ? on.carrierId : on.ownerId;
  const truck = usualTruckOf(platform.documents, driversOf[carrierId]?.[which] ?? '');
  return only(dispatchTrucks(platform, carrierId, on.id, { truckList: [{ ...truck, planQty, price }] }));
};
