/*
 * Two paged lists that move ships or ship owners from the platform's pool to the enterprise. Each
 * gives UnitActionList a request built from the search key and the paging, a way to draw an entry,
 * and an action that sends the entry's id. The opener's updateList is passed straight on as
 * onDone, so the scenes keep no state of their own.
 */
import type { FreeShip } from '@/services/auth/ship';
import type { FreeShipOwner } from '@/services/auth/shipOwner';
import { ShipApi } from '@/services/facades';
import { adding, UnitActionList } from '../units/UnitActionList';
import { ownerFace, shipFace } from './shipFaces';

interface PoolProps {
  /**
   * The result is typed unknown, so a plain function and one that returns a promise both fit.
   */
  updateList: () => unknown;
}

/**
 * Declaration merging adds the scenes to the router's SceneProps; the keys have to equal the names
 * they are opened by.
 */
declare module '@/platform/router' {
  interface SceneProps {
    AddVesselPage: PoolProps;
    AddShipownerPage: PoolProps;
  }
}

/** The platform's ships that the enterprise doesn't have yet. */
export const AddVesselPage = ({ updateList }: PoolProps) => (
  <UnitActionList<FreeShip>
    title="manage.add_72"
    skipsSameSearch
    requestApi={({ queryKey, paging }) =>
      ShipApi.getAvailableShipService().getNoUseShipList.byKey({ 'Condition.SearchKey': queryKey, ...paging })
    }
    faceOf={({ plateNumber, shipName }) => (plateNumber ? shipFace(plateNumber, shipName) : shipFace(shipName))}
    action={adding(({ id }) => ShipApi.getAvailableShipService().createAvailableShip(id))}
    onDone={updateList}
  />
);

/** The platform's ship owners whom the enterprise doesn't have yet. */
export const AddShipownerPage = ({ updateList }: PoolProps) => (
  <UnitActionList<FreeShipOwner>
    title="manage.add_84"
    skipsSameSearch
    requestApi={({ queryKey, paging }) =>
      ShipApi.getAvailableShipOwnerService().getNoUseShipOwnerListNew.byKey({
        'Condition.ShipOwnerName': queryKey,
        ...paging,
      })
    }
    faceOf={({ shipOwnerName, loginAccountName }) => ownerFace(shipOwnerName, loginAccountName)}
    action={adding(({ id }) => ShipApi.getAvailableShipOwnerService().addAvailableShipOwner({ shipOwnerID: id }))}
    onDone={updateList}
  />
);
