/*
 * Describes the form rows for giving a load to a driver and truck: who drives, what is carried at
 * what price, the comment, the service charge and the containers. The builders take the store, or
 * its crew, and mostly put functions in the rows, so current state is read when a row calls them
 * and not when the list is made. Edits travel back through handlers into the crew or the store.
 * The form for another truck reuses the same rows and swaps only their words, matched by
 * serverName, so a serverName changed in one place must change in both.
 */
import { reworded, row } from '@/components/form/row';
import { containersToSend } from '@/components/form/rows/ContainerListView';
import { clearButton } from '@/components/form/rows/IconButton';
import { Proceeds } from '@/components/payment/payRows';
import { figure } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import type { CarCaptain } from '@/services/auth/driverTeam';
import type { Crew } from './Crew';
import type { DispathStore } from './DispathStore';
import { showNameOf } from './getBaseInfo';

/**
 * A null captain is a real choice with a text of its own, so the list can offer it beside the
 * named captains.
 */
const captainText = (captain: CarCaptain | null) => (captain ? showNameOf(captain) : text('stores.dis_164'));

/**
 * Returns the rows by name, not as a list, so a caller can pick and order them. Unlike the
 * functions below, isPlan is read once, when the rows are built.
 */
export const crewRows = ({ crew, dispathInterface }: DispathStore) => ({
  driver: row('comPicker', {
    // On a plan a header begins the card.
    isGroup: !dispathInterface.isPlan,
    serverName: 'truckList.driverName',
    label: 'dispathData.disd17',
    placeholder: 'dispathData.disd20',
    isRequired: true,
    value: () => crew.selectDriver?.driverName,
    onPress: () => crew.ChooseDriver(),
    // Without a driver this yields the empty selection itself, so the clear button exists only
    // while there is something to clear.
    endView: () => crew.selectDriver && clearButton('dispathData.disd17', () => crew.clearDriver()),
  }),
  car: row('comPicker', {
    serverName: 'truckList.plateNumber',
    label: 'dispathData.disd32',
    placeholder: 'dispathData.disd35',
    isRequired: true,
    value: () => crew.selectCar?.plateNumber,
    // The flag tells the two vehicles apart: true means the car here and in setCar, false means
    // the trailer in the row below.
    onPress: () => crew.ChooseCar(true),
    endView: () => crew.selectCar && clearButton('dispathData.disd32', () => crew.setCar(undefined, true)),
  }),
  trailer: row('comPicker', {
    serverName: 'truckList.trailerPlateNumber',
    label: 'dispathData.disd43',
    placeholder: 'dispathData.disd46',
    // A function, because the need for a trailer depends on the crew, whereas driver and car are
    // required in all cases.
    isRequired: () => crew.isTruckRequired,
    value: () => crew.selectTruck?.plateNumber,
    onPress: () => crew.ChooseCar(false),
    endView: () => crew.selectTruck && clearButton('dispathData.disd43', () => crew.setCar(undefined, false)),
  }),
});

export const driverTips = (crew: Crew) =>
  row('custom', {
    isAside: true,
    // The proceeds double as the condition: while they are empty the row is hidden and Proceeds
    // isn't rendered with nothing.
    isShown: () => crew.driverProceedsOutput,
    render: () => <Proceeds proceeds={crew.driverProceedsOutput} />,
  });

export function freightRows(store: DispathStore) {
  const { crew } = store;
  // Spread first in the rows below, so a row's own key wins: the quantity cuts maxLength from 20
  // to 10, while price and total keep 20.
  const number = { isRequired: true, keyboardType: 'numeric', maxLength: 20 } as const;
  // One lock for both price and total. The quantity has its own, editableWeight, and can stay open
  // while these two are closed.
  const isPriceOpen = () => store.freight.fixed !== 'price';
  return [
    row('input', {
      ...number,
      serverName: 'truckList.planQty',
      label: 'dispathData.disd54',
      placeholder: 'dispathData.disd58',
      unit: () => store.weightUnit,
      maxLength: 10,
      regular: FormatDecimal.weightNumber,
      // By truck, quantity and total both disappear and the price is the one amount left to enter.
      isShown: () => !store.isByTruck,
      editable: () => store.editableWeight,
      value: () => store.freight.quantity,
      onChange: (quantity) => store.typeQuantity(quantity),
    }),
    row('input', {
      ...number,
      serverName: 'truckList.price',
      label: 'dispathData.disd69',
      placeholder: 'dispathData.disd73',
      unit: () => store.dataSource.priceUnit_txt,
      // The rule is chosen at each call, so a price typed after a switch between by truck and by
      // unit is held to the rule then in force.
      regular: (price) => (store.isByTruck ? Regular.numTwo : Regular.unitPrice)(price),
      // Filling the field isn't enough: an amount that figure reads as 0 is refused on submit with
      // the tip below.
      submitReg: (price) => figure(price) > 0,
      submitTip: 'dispathData.disd80',
      editable: isPriceOpen,
      value: () => store.freight.price,
      onChange: (price) => store.changeFreight({ price }),
    }),
    row('input', {
      ...number,
      serverName: 'truckList.total',
      label: 'dispathData.disd85',
      placeholder: 'dispathData.disd85',
      unit: 'dispathData.disd91',
      regular: FormatDecimal.moneyNumber,
      isShown: () => !store.isByTruck,
      editable: isPriceOpen,
      value: () => store.freight.total,
      // Passes the total alone, as the price row passes the price alone, so the store can tell
      // which of the two was edited.
      onChange: (total) => store.changeFreight({ total }),
    }),
    row<CarCaptain | null>('picker', {
      serverName: 'truckList.carCaptain',
      label: 'dispathData.disd100',
      placeholder: 'dispathData.disd103',
      isShown: () => crew.hasCaptains,
      // A driver with isDriverTeam set locks the captain. With no driver selected the test gives
      // true and the row stays open.
      editable: () => !crew.selectDriver?.isDriverTeam,
      // The leading null lets a user go back to no captain after having picked one.
      entries: () => [null, ...crew.carCaptainList],
      text: captainText,
      // Undefined and null differ here. Undefined means nothing was chosen yet and gives an empty
      // string, which leaves room for the placeholder; null means no captain was chosen on purpose
      // and shows its text.
      select: () => (crew.selectCarCaptain === undefined ? '' : captainText(crew.selectCarCaptain)),
      onChange: (captain) => crew.chooseCaptain(captain),
    }),
  ];
}

export const commentRow = (store: DispathStore) =>
  row('input', {
    isGroup: true,
    serverName: 'comment',
    label: 'dispathData.disd201',
    placeholder: 'dispathData.disd204',
    maxLength: 200,
    isChineseInput: true,
    value: () => store.comment,
    onChange: (comment) => store.setComment(comment),
  });

/** What the form for another truck says of its rows. */
export const replacementRows = (store: DispathStore) => {
  // Taken apart by name to fix the order of driver, car and trailer at the head of the list.
  const { driver, car, trailer } = crewRows(store);
  return reworded(
    {
      'truckList.driverName': { label: 'dispathData.stod17', placeholder: 'dispathData.stod20' },
      'truckList.plateNumber': { label: 'dispathData.stod28', placeholder: 'dispathData.stod31' },
      'truckList.trailerPlateNumber': { label: 'dispathData.stod39', placeholder: 'dispathData.stod42' },
      'truckList.planQty': { label: 'dispathData.stod50', placeholder: 'dispathData.stod54' },
      'truckList.price': {
        label: 'dispathData.stod65',
        placeholder: 'dispathData.stod69',
        submitTip: 'dispathData.stod76',
      },
      'truckList.total': {
        label: 'dispathData.stod81',
        placeholder: 'dispathData.stod81',
        unit: 'dispathData.stod87',
      },
      'truckList.carCaptain': { label: 'dispathData.stod96', placeholder: 'dispathData.stod99' },
      comment: { label: 'dispathData.stod107', placeholder: 'dispathData.stod110' },
    },
    [driver, car, trailer, ...freightRows(store), commentRow(store)],
  );
};

export const chargeRows = (store: DispathStore) => [
  row('serviceCharge', { serviceCharge: () => store.serviceCharge, isHaveTax: () => store.isHaveTax }),
  row('container', {
    name: 'container',
    serverName: 'orderDetails.container',
    // Read from the business settings at each call, so the row follows the setting without the
    // list being rebuilt.
    isShown: () => BusinessSettingStore.storeObj.IsOpenConteiner,
    // A row that is drawn anew goes on from what it had.
    selectItem: () => containersToSend(store.containerList),
    // Writes to the same containerList that selectItem reads, which is what lets a redrawn row
    // carry on.
    onChange: (entries) => (store.containerList = entries),
    // Keeps what the row hands over on the store, so code outside the row can reach it.
    onClear: (clear) => (store.clearContainer = clear),
  }),
];
