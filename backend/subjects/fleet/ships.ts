/*
 * Answers the requests about ships and their owners, always on behalf of the caller's enterprise.
 * A login goes through shipsOf or ownersOf, which refuses a caller who isn't certified and hands
 * back the enterprise's id with the operations on its fleet. Searched lists are filtered by text,
 * shaped into rows and then paged, while single records go out through detailOf. A link joins a
 * ship as vehicleId and an owner as personId within one enterprise, and both the binding calls and
 * the lists of free and bound owners work on these links.
 */
import { AvailableShipServiceProxy, ShipServiceProxy } from '@/services/auth/ship';
import {
  AvailableShipOwnerServiceServiceProxy,
  type ShipOwnerDetail,
  ShipOwnerServiceServiceProxy,
} from '@/services/auth/shipOwner';

import { page } from '../../answers';
import { isLinked, link, unlink } from '../../model/links';
import type { Platform } from '../../model/platform';
import { type Unit, usable, usableUnit } from '../../model/units';
import { serve } from '../../routes';
import { detailOf, fleetOfCaller, searchIn, sexTextOf, standingOf } from './fleetOfCaller';

const searchShips = searchIn('ship');
const searchOwners = searchIn('shipOwner');

/**
 * The recorded sex wins, and the identity number is consulted only for an owner with none: an
 * 18-character number with 3 at index 16 gives 男, a shorter or missing one gives an empty text.
 * The _Str fields repeat the stored dates unchanged beside the originals.
 */
const ownerDetailOf = (owner: Unit<'shipOwner'>, enterpriseId: string): ShipOwnerDetail => ({
  ...detailOf(owner, enterpriseId),
  sex_Text: { male: '男', female: '女', none: sexTextOf(owner.idNo) }[owner.sex ?? 'none'],
  idCardStrTime_Str: owner.idCardStrTime,
  idCardEndTime_Str: owner.idCardEndTime,
  qianFaStrDate_Str: owner.qianFaStrDate,
  qianFaEndDate_Str: owner.qianFaEndDate,
});

/** Ships and their owners. */
export const ships = ({ documents }: Platform) => {
  // Nothing is looked up yet: the enterprise and its certification are worked out anew at each
  // call, so a change in either counts from the next request on.
  const shipsOf = fleetOfCaller(documents, 'ship');
  const ownersOf = fleetOfCaller(documents, 'shipOwner');

  return [
    ...serve(ShipServiceProxy, {
      createShip: (call) => void shipsOf(call).create(call.body),
      updateShipInfo: (call) => void shipsOf(call).update(call.body.id, call.body),
      getShipById: (call) => {
        const { member, enterpriseId } = shipsOf(call);
        return detailOf(member(call.query.id), enterpriseId);
      },
    }),
    ...serve(AvailableShipServiceProxy, {
      getAvailableShipList: ({ query, ...login }) =>
        searchShips(shipsOf(login).members(), query['Condition.SearchVal'], query, (ship) => ({
          ...standingOf(ship),
          shipName: ship.shipName,
        })),
      // The search runs on the unit's label before the rows are shaped, so renaming shipNumber to
      // plateNumber here has no effect on what is found.
      getNoUseShipList: ({ query, ...login }) =>
        searchShips(shipsOf(login).pool(), query['Condition.SearchKey'], query, ({ id, shipName, shipNumber }) => ({
          id,
          shipName,
          plateNumber: shipNumber,
        })),
      createAvailableShip: (call) => shipsOf(call).add(call.query.shipId),
      removeAvailableShip: (call) => shipsOf(call).remove(call.body),
      // Both units are resolved through usableUnit before link is reached, so a refusal of either
      // leaves no link behind. The body's driverId is a ship owner's id here.
      createShipBind: ({ body, ...login }) => {
        const { enterpriseId } = shipsOf(login);
        link(documents, {
          enterpriseId,
          vehicleId: usableUnit(documents, enterpriseId, 'ship', body.shipId).id,
          personId: usableUnit(documents, enterpriseId, 'shipOwner', body.driverId).id,
          isDefault: false,
        });
      },
      // The ship must be found through member, while the owner's id is passed on as sent, without
      // a lookup among the owners.
      unBindShip: ({ body, ...login }) => {
        const { member, enterpriseId } = shipsOf(login);
        unlink(documents, { enterpriseId, vehicleId: member(body.shipId).id, personId: body.driverId });
      },
    }),
    ...serve(ShipOwnerServiceServiceProxy, {
      craeteShipOwner: (call) => void ownersOf(call).create(call.body),
      updateAppShipOwner: (call) => void ownersOf(call).update(call.body.id, call.body),
      getShipOwnerDetailById: (call) => {
        const { member, enterpriseId } = ownersOf(call);
        return ownerDetailOf(member(call.query.id), enterpriseId);
      },
      getAppCarrierBindShipOwnerList: ({ query, ...login }) => {
        const { enterpriseId } = ownersOf(login);
        const ship = { enterpriseId, vehicleId: query['Condition.ShipId'] };
        // Owners already linked to this ship are left out: with A, B and C usable and A linked, B
        // and C are offered. A link to another ship doesn't count, as the vehicleId is part of the
        // comparison.
        const free = usable(documents, enterpriseId, 'shipOwner').filter(
          ({ id }) => !isLinked(documents, { ...ship, personId: id }),
        );
        return searchOwners(free, query['Condition.SearchKey'], query, ({ id, name }) => ({
          driverId: id,
          shipOwnerName: name,
        }));
      },
    }),
    ...serve(AvailableShipOwnerServiceServiceProxy, {
      // The list shows a personal ascription as anchored, while the detail of the same owner keeps
      // its own value.
      getCarrierShipOwnerList: ({ query, ...login }) =>
        searchOwners(ownersOf(login).members(), query['Condition.SearchVal'], query, (owner) => ({
          ...standingOf(owner),
          name: owner.name,
          loginAccountName: owner.loginAccountName,
          ascriptionType: owner.ascriptionType === 'personal' ? 'anchored' : owner.ascriptionType,
        })),
      getNoUseShipOwnerListNew: ({ query, ...login }) =>
        searchOwners(
          ownersOf(login).pool(),
          query['Condition.ShipOwnerName'],
          query,
          ({ id, name, loginAccountName }) => ({
            id,
            shipOwnerName: name,
            loginAccountName,
          }),
        ),
      addAvailableShipOwner: (call) => ownersOf(call).add(call.body.shipOwnerID),
      removAvailableShipOwner: (call) => ownersOf(call).remove(call.all('id')),
      getAppBindShipOwnerList: ({ query, ...login }) => {
        const { members, enterpriseId } = ownersOf(login);
        const ship = { enterpriseId, vehicleId: query['Condition.ShipId'] };
        // The counterpart of the list of free owners, but drawn from the fleet's members instead
        // of the usable units. Filtering before paging keeps the pages to linked owners.
        const linked = members().filter(({ id }) => isLinked(documents, { ...ship, personId: id }));
        return page(
          linked.map(({ id, name }) => ({ shipOwnerId: id, shipOwnerName: name })),
          query,
        );
      },
    }),
  ];
};
