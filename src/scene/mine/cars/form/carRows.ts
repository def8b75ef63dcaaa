/*
 * Puts together the rows of the car form, for editing as well as for viewing. carRows settles
 * which of the two it is when it builds the list, and the choice of read-only rows and bottom
 * buttons follows from that. Most other conditions are functions that read the store when called,
 * so they keep up with edits made in between. The pickers write back through store.edit, with the
 * id and the name in one change so that the two can't part.
 */
import { attachmentsOf, photoRow, submitButton } from '@/components/certification/certificationRows';
import { shownRow, yesNoText } from '@/components/form/commonRows';
import { alike, row } from '@/components/form/row';
import type { ButtonSpec } from '@/components/form/RowSpec';
import { AuditState } from '@/config/enums/certification';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { CarDetail } from '@/services/auth/car';
import { AuthApi } from '@/services/facades';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { operatorRow, privateTipsOf, removeButton } from '../../units/unitForm';
import { colourFields } from './carReadings';
import type { CreateEnterpriseCarStore } from './CreateEnterpriseCarStore';
import { licenceRows } from './licenceRows';
import { checkPlateNumber } from './plateRules';

/** Why the car has been disabled or rejected. */
function refuseText({ isStart, disableReason, auditState, refuseInfo }: Partial<CarDetail> = {}) {
  // A reason for disabling goes before a rejection. A disabled car without one falls through to
  // the next line, and an empty result hides the row.
  if (!isStart && disableReason) return `${text('stores.cre_587_1')}：${disableReason}`;
  return auditState === AuditState.AuditReject && refuseInfo ? `${text('stores.cre_587')}：${refuseInfo}` : '';
}

function photoRows(store: CreateEnterpriseCarStore) {
  // Read once while the rows are built, so a change of either flag needs a new list of rows.
  const { isCanEdit, isUpdateAuth } = store;
  // While the form can be edited, this passes false in place of the car's data.
  const privateTips = () => privateTipsOf(!isCanEdit && store.props.data, 'stores.cre_1278');
  return [
    photoRow(store, {
      ...attachmentsOf(
        store,
        () => AuthFieldSettingStore[store.isTrailer ? 'trailerCustomAttachment' : 'carCustomAttachment'],
      ),
      isGroup: true,
      isShowTitle: isCanEdit,
      privateTips,
      // Switching between booklet and card is offered only in an editable form and only if the
      // operator's settings allow it.
      isSupportCardZ: () => isCanEdit && BusinessSettingStore.storeObj.isOpenCardZAuthCar,
      // The same flag decides in carPhotos which certificate photos are shown.
      cardZStatus: () => store.isCardZ,
      cardZCallBack: store.cardZCallBack,
    }),
    row('imgList', {
      ...store.field('driverStatementIDs'),
      mode: 'statement',
      isGroup: true,
      isShown: () => store.getIsOpenDirverStatement,
      maxLength: 5,
      editable: isCanEdit,
      isDeleteImg: !isUpdateAuth,
      privateTips,
    }),
  ];
}

function kindRows(store: CreateEnterpriseCarStore) {
  const { authData: car } = store;
  const choice = {
    isRequired: true,
    emptyShow: 'authentication.stoc82',
    // Shared by the three pickers whose lists come from the store.
    awaitEntries: () => store.questions.awaiting(),
  } as const;
  return [
    row('picker', {
      ...choice,
      serverName: 'colorID',
      label: 'authentication.stoc74',
      placeholder: 'authentication.stoc79',
      entries: () => store.curColorTypeList,
      select: () => car.color,
      // Picking the current colour again makes no edit. colourFields would otherwise put the usual
      // plate type back over one that the user had chosen since.
      onChange: (colour) => colour.name !== car.color && store.edit(colourFields(colour)),
    }),
    row('picker', {
      ...choice,
      serverName: 'plateTypeID',
      label: 'authentication.stoc88',
      placeholder: 'authentication.stoc93',
      entries: () => store.carNoTypeList,
      select: () => car.plateType,
      // Changes the plate type alone; the colour stays, though a later change of colour may set
      // the type anew.
      onChange: ({ id, name }) => store.edit({ plateTypeID: id, plateType: name }),
    }),
    row('picker', {
      ...choice,
      serverName: 'energyTypeId',
      label: 'authentication.stoc102',
      placeholder: 'authentication.stoc107',
      // Asked for heads only; on a trailer the row is hidden.
      isShown: () => car.isHead,
      entries: () => store.carEnergySourceTypeList,
      select: () => car.energyTypeName,
      // The name matters beyond display: bodyOf sends it as fuelType too.
      onChange: ({ id, name }) => store.edit({ energyTypeId: id, energyTypeName: name }),
    }),
    row('picker', {
      // Its list is the app's.
      isRequired: true,
      serverName: 'carTypeID',
      label: 'authentication.stoc117',
      placeholder: 'authentication.stoc122',
      entries: () => BusinessSettingStore.localObj.carTypeList,
      select: () => car.carType,
      onChange: ({ id, name }) => store.edit({ carTypeID: id, carType: name }),
    }),
  ];
}

/**
 * Takes the server's car, not the edited record, because these ready-made texts exist only there.
 * None of the rows can be edited.
 */
const standingRows = (car: CarDetail) => [
  shownRow('authentication.stoc578', () => car.vehicleCondition_Text),
  shownRow('authentication.stoc589', () => yesNoText(car.isHead)),
  shownRow('authentication.stoc600', () => text(car.isStart ? 'stores.cre_1250' : 'stores.cre_1250_1')),
  shownRow('authentication.stoc611', () => car.auditState_Text),
  shownRow('authentication.stoc622', () => car.ascriptionType_Text),
];

/**
 * The delete call takes a list of ids, hence the one car in an array.
 */
const viewButtons = (store: CreateEnterpriseCarStore, { id }: CarDetail): ButtonSpec[] => [
  removeButton(
    store,
    () => AuthApi.getCarService().deleteAvailableCar([id]),
    'appLogisticsHint:toast.operationsuccessful',
  ),
  {
    text: 'authentication.stoc653',
    buttonStyle: { backgroundColor: Colors.warning },
    buttonTextStyle: { color: Colors.white },
    onPress: () => Actions.open('RelationDriver', { carId: id }),
  },
];

export function carRows(store: CreateEnterpriseCarStore) {
  const { authData: car, isCanEdit } = store;
  const { data } = store.props;
  // Set only if the form is read-only and there is a car, so one test serves the rows and buttons
  // below and also tells the compiler that the data exists.
  const viewed = isCanEdit ? undefined : data;
  // Uses data rather than viewed, so someone correcting a rejected car still sees the reason. The
  // text doubles as the condition: '' hides the row.
  return [
    row('refuseText', { yellowBackgroundText: () => refuseText(data), isShown: () => refuseText(data) }),
    ...photoRows(store),
    ...alike({ labelWidth: 150, editable: isCanEdit }, [
      row('input', {
        ...store.field('plateNumber'),
        isGroup: true,
        label: 'authentication.stoc48',
        placeholder: 'authentication.stoc50',
        isRequired: true,
        editable: !store.isUpdateAuth,
        // The check gets the car as well as the plate, so it can take the rest of the record into
        // account.
        submitReg: (plate) => checkPlateNumber(plate, car),
        submitTip: 'authentication.stoc55',
        // A function, so the suffix appears or goes when the type changes between head and
        // trailer.
        unit: () => (store.isTrailer ? text('stores.cre_602') : ''),
      }),
      operatorRow(store),
      ...(viewed ? [shownRow('authentication.stoc63', () => viewed.ascriptionTypeName)] : []),
      ...kindRows(store),
      ...licenceRows(store),
      ...(viewed ? standingRows(viewed) : []),
    ]),
    row('bottomButtonGroup', {
      buttons: viewed ? viewButtons(store, viewed) : [submitButton(store, 'mine.cre_191_1', { deletesImages: false })],
    }),
  ];
}
