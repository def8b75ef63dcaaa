/*
 * Sets up the shared `FleetList` for ships: the object `ships` tells it how to query, label, open,
 * add and remove them, and the component adds only the title. `FleetList` drives the flow and
 * passes `updateList` on to the scenes opened from here, so that they can have the list refreshed.
 */
import { AuditState } from '@/config/enums/certification';
import { ShipCreateChannelEnum, ShipSearchTypeEnum, ShipTypeEnum } from '@/config/enums/ships';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { FleetShip, ShipDetail } from '@/services/auth/ship';
import { ShipApi } from '@/services/facades';
import { FleetList, type FleetKind, type FleetListProps } from '../units/FleetList';
import { shipFace } from './shipFaces';

declare module '@/platform/router' {
  interface SceneProps {
    VesselManagement: FleetListProps;
  }
}

const ships: FleetKind<FleetShip, ShipDetail> = {
  // The typed text and the page are the only changing parts of the query; the remaining filters
  // are fixed at None.
  requestApi: ({ queryKey, paging }) =>
    ShipApi.getAvailableShipService().getAvailableShipList.byKey({
      'Condition.AuditState': AuditState.None,
      'Condition.SearchType': ShipSearchTypeEnum.None,
      'Condition.SearchVal': queryKey,
      'Condition.ShipType': ShipTypeEnum.None,
      'Condition.CreateChannel': ShipCreateChannelEnum.None,
      ...paging,
    }),
  faceOf: ({ shipName }) => shipFace(shipName),
  disabledText: 'manage.ves_91',
  createText: 'manage.ves_134',
  addText: 'manage.shi_178',
  getDetail: ({ id }) => ShipApi.getShipService().getShipById(id),
  // The list's own `updateList` is set last and replaces one that `form` may carry.
  openForm: (form, updateList) => Actions.open('CreateVessel', { ...form, updateList }),
  openPool: (updateList) => Actions.open('AddVesselPage', { updateList }),
  // Several ships go out in one request, as a list of their ids.
  remove: (rows) => ShipApi.getAvailableShipService().removeAvailableShip(rows.map(({ id }) => id)),
  keepsSelection: true,
  skipsSameSearch: true,
};

/** The enterprise's ships. */
export const VesselManagement = (props: FleetListProps) => (
  <FleetList {...props} title={text('manage.ves_133')} kind={ships} />
);
