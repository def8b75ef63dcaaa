/*
 * Builds the rows of the driver form as plain descriptions, from the photos at the top to the
 * button at the bottom. Two props of the store steer them: data, the server's record, makes the
 * personal rows read-only, and isDetails turns the form into a view, with the driver's standing
 * added and removal offered in place of submission. Much of what may change is given as a
 * function, so that it is read from the stores when a row asks for it and not when the list is
 * built.
 */
import {
  attachmentsOf,
  enclosureOf,
  idNumberKeys,
  photoRow,
  settingOf,
  submitButton,
} from '@/components/certification/certificationRows';
import { shownRow, yesNoRow } from '@/components/form/commonRows';
import { alike, row } from '@/components/form/row';
import { Regular } from '@/config/rules/Regular';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { AuthApi } from '@/services/facades';
import { PromoterSettingStore, RECOMMEND_CODE_LENGTH } from '@/stores/account/PromoterSettingStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { operatorRow, privateTipsOf, removeButton } from '../../units/unitForm';
import type { CreateEnterpriseDriverStore as Store } from './CreateEnterpriseDriverStore';
import { idCardRows, licenceRows, periodRows, qualificationRows } from './driverPaperRows';

/** Who the driver is. The platform knows a driver by these, so they are typed only once. */
const personRows = (store: Store, { field, props: { data, isDetails } } = store) =>
  alike({ editable: !data }, [
    row('input', {
      ...field('name'),
      isGroup: true,
      label: 'authentication.stoc29',
      placeholder: 'authentication.stoc36',
      isRequired: true,
      maxLength: 10,
      isChineseInput: true,
      submitReg: Regular.name,
      submitTip: 'authentication.stoc33',
    }),
    operatorRow(store),
    row('input', {
      ...field('loginAccountName'),
      label: 'authentication.stoc44_1',
      placeholder: 'authentication.stoc51',
      isRequired: true,
      maxLength: 11,
      keyboardType: 'numeric',
      submitReg: Regular.phone,
      submitTip: 'authentication.stoc48_1',
    }),
    ...alike({ isShown: () => isDetails }, [
      shownRow('authentication.stoc59', () => data?.sex_Text),
      shownRow('authentication.stoc70_1', () => data?.ascriptionTypeName),
      shownRow('authentication.stoc81', () => data?.ascriptionType_Text),
    ]),
    row('input', {
      ...field('idNo'),
      ...idNumberKeys,
      label: 'authentication.stoc92',
      placeholder: 'authentication.stoc99_2',
      isRequired: true,
      maxLength: 18,
      submitReg: Regular.IDNoTip,
      submitTip: 'authentication.stoc96_2',
    }),
  ]);

/**
 * The driver's standing is shown and never typed, so these rows have no field of the record behind
 * them. The last two read supplementData, which may still be undefined when the rows are built.
 */
const standingRows = (store: Store, { data, isDetails } = store.props) =>
  alike({ isShown: () => isDetails }, [
    shownRow('authentication.stoc390', () => text(data?.isStart ? 'stores.cre_1250' : 'stores.cre_1250_1')),
    shownRow('authentication.stoc401', () => data?.auditState_Text),
    shownRow('authentication.stoc412', () => data?.orderReceivStatus_Text),
    shownRow('authentication.stoc423', () => data?.orderRate),
    shownRow('authentication.stoc434', () => {
      // Undefined both while there is no supplementData and when it has no duration.
      const days = store.supplementData?.countDuration;
      // The loose comparison catches null and undefined but not 0: a count of 0 is shown as "0"
      // with its unit, and 12 as "12" with its unit.
      return days == null ? '' : `${days}${text('stores.cre_792')}`;
    }),
    shownRow('authentication.stoc445', () => store.supplementData?.bindCarNumber),
  ]);

/**
 * A driver in the details view can be removed, by a list of ids that holds just this one; a new or
 * corrected driver is submitted. The deletion stands inside a function, so building the button
 * sends nothing.
 */
const buttonOf = (store: Store) =>
  store.props.isDetails
    ? removeButton(
        store,
        () => AuthApi.getDriverServiceProxyService().deleteAvailableDriver({ ids: [store.authData.id] }),
        'appLogisticsHint:toast.removedsuccessfully',
      )
    : submitButton(store, 'mine.cre_191_1', { deletesImages: false });

/**
 * The order of the array is the order of the form. The second parameter takes its default from the
 * store, so a caller passes the store alone.
 */
export const driverRows = (store: Store, { field, props: { data, isDetails } } = store) => [
  photoRow(store, {
    ...attachmentsOf(store, () => AuthFieldSettingStore.driverCustomAttachment),
    isShowTitle: !isDetails,
    // Outside the details view this passes false instead of the record.
    privateTips: () => privateTipsOf(isDetails && data, 'stores.cre_827'),
    // The setting alone is not enough: in the details view this is false even when the setting is
    // on.
    isSupportCardZ: () => BusinessSettingStore.storeObj.isOpenCardZAuthDriver && !isDetails,
    // A function, so that the row reads the store's present state and not the one at the time of
    // building.
    cardZStatus: () => store.isCardZ,
    cardZCallBack: store.cardZCallBack,
  }),
  ...alike({ labelWidth: 150, editable: !isDetails }, [
    ...personRows(store),
    ...idCardRows(store),
    ...licenceRows(store),
    ...qualificationRows(store),
    ...periodRows(store),
    yesNoRow({
      ...field('partyMember'),
      label: 'authentication.stoc377',
      placeholder: 'authentication.stoc382',
      setting: settingOf('PartyMember'),
    }),
    ...standingRows(store),
    row('input', {
      ...field('code'),
      label: 'authentication.stoc457',
      placeholder: 'authentication.stoc460',
      // Hidden for a correction, whose code bodyOf sends back as the record holds it. For a new
      // driver this is the same condition as in bodyOf: while the setting is closed the row is
      // hidden and an empty code is sent.
      isShown: () => !data && PromoterSettingStore.open,
      // Someone with a code of their own sees it here but cannot type over it.
      editable: () => !store.hasOwnCode,
      maxLength: RECOMMEND_CODE_LENGTH,
      onChange: store.typeCode,
    }),
  ]),
  row('uploadFileRow', {
    ...enclosureOf(store),
    label: 'authentication.stoc469',
    // This depends on the setting alone, so the row also appears in the details view, where it
    // cannot be edited.
    isShown: () => AuthFieldSettingStore.driverPropertyInsurance.isRequired,
    editable: !isDetails,
  }),
  row('bottomButtonGroup', { buttons: [buttonOf(store)] }),
];
