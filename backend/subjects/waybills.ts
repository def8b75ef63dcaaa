/*
 * Serves waybills to the enterprises that take part in them: lists, counts, details, addresses,
 * inspections, sign-off and queues at loading points. Reading handlers begin with seenBy or one,
 * which limit them to the caller's enterprise, and finish with rowFor, which builds the row as
 * that enterprise sees it. Changes are passed to the freight model with the platform, the
 * enterprise and the body. Lists and counts share the same status groups, so a number in the
 * statistics should agree with the list behind it.
 */
import { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { ExceptionReplyerStatus, ExceptionShipperStatus } from '@/config/enums/exceptions';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { ConsignmentServiceProxy } from '@/services/bill/consignment';

import { done, page } from '../answers';
import { inRange, listOf, passes } from '../lists';
import { enterprisesOf, membersOf } from '../model/accounts';
import { feeCounts } from '../model/fees/counts';
import type { Waybill } from '../model/freight/documents';
import { confirmStatusOf, exceptionsSeenBy } from '../model/freight/exceptions';
import { inspect, inspectionItems } from '../model/freight/inspections';
import { placeOf, sideOfWaybill } from '../model/freight/parties';
import { signOff } from '../model/freight/receipts';
import { changeAddress, endsOf, revokeWaybill, waybillFor, waybillsSeenBy } from '../model/freight/transport';
import { progressOf, storedNodesOf, waybillGroups, waybillRow } from '../model/freight/waybillRows';
import type { Platform } from '../model/platform';
import { accountSettingsOf, settingsOf } from '../model/settings';
import { serve } from '../routes';
import type { Call, Login } from '../routes';

/**
 * Each name is both a filter looked up in waybillGroups and the key of its count in the answer, so
 * it cannot be renamed for one purpose alone.
 */
const counted = ['waitAccept', 'goingLoad', 'loadable', 'onRoad', 'refused', 'acceptance'] as const;

export const waybills = (platform: Platform) => {
  const { documents } = platform;
  const seenBy = ({ account }: Login) => waybillsSeenBy(documents, account.enterpriseId);
  const one = ({ account }: Login, id: string) => waybillFor(documents, account.enterpriseId, id);
  // Takes the login first and the waybill second, so that rowFor(call) can be handed straight to
  // map and listOf.
  const rowFor =
    ({ account }: Login) =>
    (waybill: Waybill) =>
      waybillRow(documents, waybill, account.enterpriseId);

  /** The trucks that wait at a loading point, in the order of their arrival. */
  const queued = (call: Call<never> & Login) =>
    inRange(seenBy(call), call.query)
      .filter(({ status }) => status === TransportStatusEnum.Loadable)
      .sort((a, b) => a.statusTime.localeCompare(b.statusTime))
      .map(rowFor(call));

  /** A carrier answers what drivers report, a shipper confirms that there were no goods; others list them all. */
  const exceptionsWaiting = ({ account: { enterpriseId } }: Login) => {
    // The enterprise may be missing. It then counts as neither carrier nor shipper, and the filter
    // below lets everything through.
    const enterprise = enterprisesOf(documents).get(enterpriseId);
    const isShipper = enterprise?.info.enterpriseAuthType === EnterpriseAuthTypeEnum.Shipper;
    // One true condition is enough. A carrier gets undisposed exceptions and also any that it
    // could confirm itself; a shipper who is no carrier gets just the confirmable ones.
    return exceptionsSeenBy(documents, enterpriseId).filter(
      (exception) =>
        (!enterprise?.carrier && !isShipper) ||
        (enterprise?.carrier && exception.status === ExceptionReplyerStatus.Undisposed) ||
        confirmStatusOf(documents, exception, enterpriseId) === ExceptionShipperStatus.Confirmable,
    );
  };

  return serve(ConsignmentServiceProxy, {
    // The status asked for may be the name of a group such as onRoad, which waybillGroups
    // resolves. The side is worked out per waybill, since one enterprise can stand on different
    // sides of different waybills.
    getConsignmentListApp: (call) => {
      const { account, query } = call;
      const wanted = seenBy(call).filter(
        (waybill) =>
          passes(query['Condition.Status'], waybill.status, waybillGroups) &&
          passes(query['Condition.OrderIdentity'], sideOfWaybill(documents, waybill, account.enterpriseId)),
      );
      return listOf(wanted, query, rowFor(call));
    },
    // Unlike in getConsignmentListApp, the status is compared without waybillGroups, so group
    // names are not resolved here.
    getListForCarrierOrderDetail: (call) => {
      const { query } = call;
      const wanted = seenBy(call).filter(
        (waybill) =>
          passes(query['Condition.CarrierOrderId'], waybill.orderId) &&
          passes(query['Condition.SourceOrderId'], placeOf(documents, waybill).plan.id) &&
          passes(query['Condition.Status'], waybill.status),
      );
      return listOf(wanted, query, rowFor(call));
    },
    getAppConsignmentStatistics: (call) => {
      // The date range is applied once, and all status counts work on that same selection.
      const all = inRange(seenBy(call), call.query);
      const count = (filter: string) => all.filter(({ status }) => passes(filter, status, waybillGroups)).length;
      // Later spreads win: a fee count with the same name as a status count would replace it.
      return {
        ...Object.fromEntries(counted.map((filter) => [filter, count(filter)])),
        ...feeCounts(documents, call.account.enterpriseId, call.query),
        driverExceptionCount: inRange(exceptionsWaiting(call), call.query).length,
      };
    },

    getDetail: (call) => rowFor(call)(one(call, call.query.id)),
    // Side and delivery time are taken from the ordinary row, so they agree with what getDetail
    // shows.
    getConsignmentProgress: (call) => {
      const waybill = one(call, call.query.id);
      const { orderIdentity, driverDeliveryTime } = rowFor(call)(waybill);
      return { orderIdentity, driverDeliveryTime, items: progressOf(documents, waybill) };
    },
    getTransportInfo: (call) => storedNodesOf(documents, one(call, call.query.id)),
    getPoundPicRequireSetting: ({ account }) => settingsOf(documents, account).requiredPictures,
    // The setting belongs to the owner of the plan behind the waybill, not to the caller. That
    // owner's first member stands for the enterprise; without members the value is undefined.
    getShipperSettingByConsignmentId: (call) => {
      const [owner] = membersOf(documents, placeOf(documents, one(call, call.query.ConsignmentId)).plan.ownerId);
      return { value: owner && accountSettingsOf(documents, owner).role[call.query.SettingKey] };
    },

    addCarrierAcceptance: ({ account, body }) => signOff(platform, account.enterpriseId, body),
    updateStatusToCarrierBackout: ({ account, body }) => done(revokeWaybill(platform, account.enterpriseId, body)),

    getConsignmentAddress: (call) => {
      // Both ends go through one mapping, and the array's order decides which is which: delivery
      // first, receiving second. Coordinates are turned into numbers, while the area ids stay as
      // they are.
      const { delivery, receiving } = endsOf(documents, one(call, call.query.Cid));
      const [delAddress, recAddress] = [delivery, receiving].map(
        ({ provinceID, cityID, districtID, longitude, latitude }) => ({
          ...{ provinceID, cityID, districtID },
          longitudes: Number(longitude),
          latitudes: Number(latitude),
        }),
      );
      return { delAddress, recAddress };
    },
    // The word 'delivery' or 'receiving' tells changeAddress which end to replace, and it has to
    // match the body field passed after it.
    updateDeliveryAddress: ({ account, body }) =>
      changeAddress(platform, account.enterpriseId, body.consignmentID, 'delivery', body.deliveryAddressInput),
    updateReceiveAddress: ({ account, body }) =>
      changeAddress(platform, account.enterpriseId, body.consignmentID, 'receiving', body.receiveAddressInput),

    // An unknown type gives undefined rather than an empty list.
    getEvaluateInfoSettingList: ({ query }) => inspectionItems[query.type]?.map((name) => ({ name })),
    addCarEvaluate: ({ account, body }) => inspect(platform, account.enterpriseId, body),

    getShipperLineUpAddressList: (call) => {
      // A Set keeps the order of first insertion, so addresses follow the truck that has waited
      // longest at each. Trucks at A, B and A again give A, B.
      const addresses = new Set(queued(call).map(({ deliveryAddress }) => deliveryAddress));
      return page(
        [...addresses].map((address) => ({ address })),
        call.query,
      );
    },
    getShipperLineUpAddressDetailList: (call) => {
      // The address must equal the listed one to the letter. Rows stay in order of arrival, so a
      // truck's position in this list is its place in the queue.
      const here = queued(call).filter(({ deliveryAddress }) => deliveryAddress === call.query['Condition.Address']);
      return page(
        here.map((row) => ({ ...row, plateNumber: row.carNo })),
        call.query,
      );
    },
  });
};
