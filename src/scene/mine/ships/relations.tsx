/*
 * Two lists for one ship: the owners bound to it, each with an unbind action, and the owners that
 * can still be bound. The first opens the second and hands over its own updateList, which the
 * second passes on as onDone. Both send the shipId from their props with the request for the list
 * and with the action.
 */
import { Actions } from '@/platform/router';
import { ShipApi } from '@/services/facades';
import { UnitActionList } from '../units/UnitActionList';
import { ownerFace } from './shipFaces';

interface RelationProps {
  shipId: string;
}

interface AddRelationProps extends RelationProps {
  /**
   * Optional, so the scene can also be opened without a list to update; onDone is then undefined.
   */
  updateList?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    RelationShipowner: RelationProps;
    AddRelationShipowner: AddRelationProps;
  }
}

/** The owners who are bound to a ship. */
export const RelationShipowner = ({ shipId }: RelationProps) => (
  <UnitActionList<{ shipOwnerId: string; shipOwnerName?: string }>
    title="manage.rel_66"
    right={{
      text: 'manage.add_69',
      // This updateList belongs to the list on screen and comes in as the argument of onPress, not
      // from the props.
      onPress: (updateList) => Actions.open('AddRelationShipowner', { shipId, updateList }),
    }}
    search="none"
    requestApi={({ paging }) =>
      ShipApi.getAvailableShipOwnerService().getAppBindShipOwnerList.byKey({ 'Condition.ShipId': shipId, ...paging })
    }
    keyOf={({ shipOwnerId }) => shipOwnerId}
    faceOf={({ shipOwnerName }) => ownerFace(shipOwnerName)}
    action={{
      text: 'manage.rel_58',
      // The list calls the owner's id shipOwnerId, while the unbind request takes the same id as
      // driverId.
      send: ({ shipOwnerId }) => ShipApi.getAvailableShipService().unBindShip({ shipId, driverId: shipOwnerId }),
    }}
  />
);

/** The owners who can be bound to a ship. */
export const AddRelationShipowner = ({ shipId, updateList }: AddRelationProps) => (
  <UnitActionList<{ driverId: string; shipOwnerName?: string }>
    title="manage.add_69"
    requestApi={({ queryKey, paging }) =>
      ShipApi.getShipOwnerService().getAppCarrierBindShipOwnerList.byKey({
        'Condition.SearchKey': queryKey,
        'Condition.ShipId': shipId,
        ...paging,
      })
    }
    keyOf={({ driverId }) => driverId}
    faceOf={({ shipOwnerName }) => ownerFace(shipOwnerName)}
    action={{
      text: 'manage.add_61',
      // Entries of this list carry driverId already, so it serves as the key and goes out
      // unchanged.
      send: ({ driverId }) => ShipApi.getAvailableShipService().createShipBind({ shipId, driverId }),
    }}
    onDone={updateList}
  />
);
