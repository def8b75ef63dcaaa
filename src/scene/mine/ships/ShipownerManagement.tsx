/*
 * Describes to the shared `FleetList` how ship owners are loaded, shown, opened, added and
 * removed, and renders that list with its title. The list calls the functions in `owners`; the
 * forms they open receive `updateList`, through which a form can have the list refreshed after a
 * change.
 */
import { AuditState } from '@/config/enums/certification';
import { ShipOwnerAscriptionType, ShipOwnerSearchTypeEnum } from '@/config/enums/ships';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { FleetShipOwner, ShipOwnerDetail } from '@/services/auth/shipOwner';
import { ShipApi } from '@/services/facades';
import { FleetList, type FleetKind, type FleetListProps } from '../units/FleetList';
import { ownerFace } from './shipFaces';

declare module '@/platform/router' {
  interface SceneProps {
    ShipownerManagement: FleetListProps;
  }
}

const owners: FleetKind<FleetShipOwner, ShipOwnerDetail> = {
  // Only the search text and the page vary between requests; the other conditions stay at None.
  requestApi: ({ queryKey, paging }) =>
    ShipApi.getAvailableShipOwnerService().getCarrierShipOwnerList.byKey({
      'Condition.AuditState': AuditState.None,
      'Condition.AscriptionType': ShipOwnerAscriptionType.None,
      'Condition.SearchType': ShipOwnerSearchTypeEnum.None,
      'Condition.SearchVal': queryKey,
      ...paging,
    }),
  // Anchored owners get a tag of their own; every other ascription type shares the second one.
  faceOf: ({ name, loginAccountName, ascriptionType }) => ({
    ...ownerFace(name, loginAccountName),
    tag: text(ascriptionType === ShipOwnerAscriptionType.Anchored ? 'manage.shi_99' : 'manage.shi_99_1'),
  }),
  disabledText: 'manage.shi_109',
  createText: 'manage.shi_152',
  addText: 'manage.shi_178',
  getDetail: ({ id }) => ShipApi.getShipOwnerService().getShipOwnerDetailById(id),
  // `updateList` comes after the spread, so it wins over one contained in `form`.
  openForm: (form, updateList) => Actions.open('CreateShipowner', { ...form, updateList }),
  openPool: (updateList) => Actions.open('AddShipownerPage', { updateList }),
  // The service takes ids, not rows.
  remove: (rows) => ShipApi.getAvailableShipOwnerService().removAvailableShipOwner(rows.map(({ id }) => id)),
  keepsSelection: true,
  skipsSameSearch: true,
};

/** The ship owners whom the enterprise works with. */
export const ShipownerManagement = (props: FleetListProps) => (
  <FleetList {...props} title={text('manage.shi_151')} kind={owners} />
);
