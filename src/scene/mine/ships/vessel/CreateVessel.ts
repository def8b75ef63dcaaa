/*
 * Lays out the form of a ship: a refusal row, the photos, the fields and the buttons. The rows are
 * built once and bound to a CreateVesselStore, which holds the record, decides what can be edited
 * and sends it. Most conditions are functions, so they are asked again as the store changes
 * instead of being fixed when the rows are built. The same rows serve for creating, correcting and
 * viewing.
 */
import {
  attachmentsOf,
  photoRow,
  refusalRow,
  settingOf,
  submitButton,
} from '@/components/certification/certificationRows';
import { CertificationScreen } from '@/components/certification/CertificationScreen';
import { alike, row, viewedIf } from '@/components/form/row';
import { Regular } from '@/config/rules/Regular';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { ShipDetail } from '@/services/auth/ship';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { privateTipsOf } from '../../units/unitForm';
import type { ShippingFormProps } from '../ShippingRecord';
import { CreateVesselStore, shipTypeList } from './CreateVesselStore';

declare module '@/platform/router' {
  interface SceneProps {
    CreateVessel: ShippingFormProps<ShipDetail>;
  }
}

const LONGEST_IMO = 20;

/**
 * field is taken off the store by the default parameter and called on its own, so it must work
 * without its receiver.
 */
const vesselRows = (store: CreateVesselStore, { field } = store) => [
  refusalRow(store),
  photoRow(store, {
    ...attachmentsOf(store, () => AuthFieldSettingStore.shipCustomAttachment),
    isGroup: true,
    isShowTitle: !store.props.isDetails,
    // Passes the record for a viewed ship and a falsy value otherwise, so a form that is being
    // filled in gives privateTipsOf no record to judge.
    privateTips: () => privateTipsOf(store.props.isDetails && store.authData, 'stores.cre_182'),
  }),
  ...alike({ labelWidth: 130, editable: () => store.isCanEdit }, [
    row('input', {
      ...field('shipNumber'),
      isGroup: true,
      label: 'authentication.stoc69',
      placeholder: 'authentication.stoc71',
      setting: settingOf('ShipNumber'),
      submitTip: 'authentication.stoc74_1',
    }),
    row('input', {
      ...field('shipName'),
      label: 'authentication.stoc83',
      placeholder: 'authentication.stoc86',
      isRequired: true,
      maxLength: 100,
      isChineseInput: true,
      submitTip: 'authentication.stoc90',
    }),
    row('input', {
      ...field('imo'),
      label: 'authentication.stoc96_1',
      placeholder: 'authentication.stoc99_1',
      isRequired: true,
      maxLength: 100,
      // The field takes up to 100 characters but submits at most 20: 21 typed digits stay visible
      // and are refused on saving, rather than being cut off unnoticed.
      submitReg: (imo) => imo.length <= LONGEST_IMO,
      submitTip: 'authentication.stoc103',
    }),
    row('picker', {
      serverName: 'shipType',
      label: 'authentication.stoc108',
      placeholder: 'authentication.stoc110',
      entries: shipTypeList,
      select: () => store.authData.shipTypeName,
      // Id and name are set together, because the picker shows the name while the id is the ship's
      // type. For a loaded ship recordOf looks the name up from the id.
      onChange: ({ id, name }) => store.set({ shipType: id, shipTypeName: name }),
    }),
    row('input', {
      ...field('loadCapacity'),
      label: 'authentication.stoc121',
      placeholder: 'authentication.stoc273',
      unit: 'authentication.stoc125',
      setting: settingOf('LoadCapacity'),
      keyboardType: 'decimal-pad',
      // Text that is no number becomes NaN, which isn't above 0 either, so it fails here. The
      // upper limit is checked by checkLoad in the store.
      submitReg: (tons) => Number(tons) > 0,
      submitTip: 'authentication.stoc272',
    }),
    row('input', {
      ...field('tripartiteId'),
      label: 'authentication.stoc136',
      placeholder: 'authentication.stoc139',
      isRequired: true,
      // Has its own condition in place of the shared isCanEdit: on a rejected ship the other
      // fields can be corrected while this one is read-only.
      editable: () => store.isCanUpdateEdit,
      maxLength: 100,
      submitTip: 'authentication.stoc143',
    }),
    row('input', {
      ...field('recordingNumber'),
      label: 'authentication.stoc149',
      placeholder: 'authentication.stoc151',
      setting: settingOf('RecordingNumber'),
      keyboardType: 'numeric',
      regular: Regular.checkInt,
      submitTip: 'authentication.stoc154_1',
    }),
    row('date', {
      ...field('certificateEnTime'),
      label: 'authentication.stoc164',
      placeholder: 'authentication.stoc169_1',
      setting: settingOf('CertificateEnTime'),
      futureTime: 50,
    }),
  ]),
  row('bottomButtonGroup', {
    buttons: [
      submitButton(store, store.buttonText, { isShown: () => store.isCanEdit }),
      {
        text: 'authentication.stoc198',
        type: 'main',
        buttonStyle: { backgroundColor: Colors.warning },
        isShown: () => store.props.isDetails,
        // The id is read on pressing, from the record as it is then.
        onPress: () => Actions.open('RelationShipowner', { shipId: store.authData.id }),
      },
    ],
  }),
];

/** Creates a ship, corrects one that isn't audited yet, or shows one. */
export class CreateVessel extends CertificationScreen<ShippingFormProps<ShipDetail>> {
  /**
   * Fields are set in the order they are written, and rows and title both read the store, so it
   * has to come first. It needs the props, which the base constructor has set by then.
   */
  protected readonly store = new CreateVesselStore(this, this.props);
  protected readonly rows = viewedIf(this.props.isDetails, vesselRows(this.store));
  protected readonly title = this.store.title;
}
