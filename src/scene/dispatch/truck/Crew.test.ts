import { stage } from 'backend/journeys/stage.testing';
import { link } from 'backend/model/links';
import { unitsOf } from 'backend/model/units';
import { endLogin } from '@/network/loginSession';
import { learn } from '@/network/take';
import { Actions } from '@/platform/router';
import { findCars, findDrivers } from '../pickers/fleetQueries';
import { DispathStore } from './DispathStore';
import { getBaseInfo } from './getBaseInfo';
import { CarrierOrderDispatchStrategy, type DispatchSource } from './strategies';

// Offered by the truck: what it can carry is the quantity.
const order: DispatchSource = { id: 'o', unitType: 'ton', residueQty: 50, publishUnitType: 'cube', proportion: 1 };
const query = { enterpriseId: undefined, paging: { SkipCount: 0, MaxResultCount: 30 } };

/**
 * Beside 陈师傅 with tractor 1 and trailer 1, and 杨大路 with lorry 2: 赵师傅 with tractor 8 and trailer 8, 新司机 with
 * nothing, and tractor 9 with nobody.
 */
function fillFleet({ documents }: ReturnType<typeof stage>) {
  const [drivers, cars] = [unitsOf(documents, 'driver'), unitsOf(documents, 'car')];
  const chen = drivers.get('driver-13800000005')!;
  const [tractor, trailer] = [cars.get('car-A10001')!, cars.get('car-A1001')!];
  const zhao = drivers.put({ ...chen, id: 'zhao', name: '赵师傅' });
  drivers.put({ ...chen, id: 'new', name: '新司机' });
  cars.put({ ...tractor, id: 'car-9', plateNumber: '渝A10009' });
  const rig = [
    cars.put({ ...tractor, id: 'car-8', plateNumber: '渝A10008' }),
    cars.put({ ...trailer, id: 'trailer-8', plateNumber: '渝A1008挂', approvedLoadCapacity: '28000' }),
  ];
  for (const { id: vehicleId } of rig)
    link(documents, { enterpriseId: 'enterprise-carrier', vehicleId, personId: zhao.id, isDefault: true });
}

/** Taps one after the other, and waits for what comes along at the end at least. */
async function choose(steps: string, waits = true) {
  const platform = stage();
  endLogin();
  platform.actAs('13800000002');
  for (const matter of ['settings', 'autoPricing', 'fixedPricing'] as const) learn(matter);
  fillFleet(platform);
  const store = new DispathStore(
    { ...CarrierOrderDispatchStrategy('o'), getDetail: async () => order },
    jest.fn(),
    order,
  );
  const terms = { ...query, isDai: false, emissionTypes: [] };
  const drivers = await findDrivers(order, { ...query, isHeader: true, hasDefCar: true });
  const cars = await Promise.all([true, false].map((isHeader) => findCars(order, { ...terms, isHeader })));
  const { crew } = store;
  const choices: Record<string, () => void> = {
    'no driver': () => crew.clearDriver(),
    'no car': () => crew.setCar(undefined, true),
    'no trailer': () => crew.setCar(undefined, false),
  };
  for (const driver of drivers) choices[driver.driverName!] = () => crew.chooseBack(driver);
  for (const [index, list] of cars.entries())
    for (const car of list) choices[car.plateNumber!] = () => crew.chooseCarBack(car, index === 0);
  const settled = async () => {
    while (store.questions.awaiting()) await store.questions.awaiting();
  };
  for (const step of steps.split(', ')) {
    choices[step]!();
    if (waits) await settled();
  }
  await settled();
  return store;
}

describe.each([true, false])('where the user waits for what comes along: %s,', (waits) => {
  it.each([
    ['陈师傅', '陈师傅 渝A10001 渝A1001挂 34'],
    ['陈师傅, 渝A10002', '陈师傅 渝A10002 - 32'],
    ['陈师傅, 渝A10002, 渝A10001', '陈师傅 渝A10001 渝A1001挂 34'],
    ['陈师傅, 渝A10008', '陈师傅 渝A10008 渝A1008挂 28'],
    ['陈师傅, 渝A1008挂', '陈师傅 渝A10001 渝A1008挂 28'],
    ['陈师傅, 杨大路', '杨大路 渝A10002 - 32'],
    ['陈师傅, 新司机', '新司机 - - 0'],
    ['陈师傅, no driver', '- 渝A10001 渝A1001挂 34'],
    ['陈师傅, no driver, 新司机', '新司机 - - 0'],
    ['陈师傅, no driver, 渝A10002', '杨大路 渝A10002 - 32'],
    ['陈师傅, no car, 渝A10002', '陈师傅 渝A10002 - 32'],
    ['陈师傅, 渝A10008, no trailer', '陈师傅 渝A10008 - 40'],
    ['陈师傅, 渝A10008, no driver', '- 渝A10008 渝A1008挂 28'],
    ['新司机, 渝A1001挂, no car', '新司机 - 渝A1001挂 34'],
    ['渝A10001', '陈师傅 渝A10001 渝A1001挂 34'],
    ['渝A10001, 渝A10002', '杨大路 渝A10002 - 32'],
    ['渝A10001, 渝A10009', '- 渝A10009 - 40'],
    ['渝A10001, no car, 渝A10009', '- 渝A10009 - 40'],
    ['渝A10001, 渝A10009, 渝A10001', '陈师傅 渝A10001 渝A1001挂 34'],
    ['渝A10001, 新司机', '新司机 渝A10001 渝A1001挂 34'],
    ['渝A10001, 赵师傅', '赵师傅 渝A10001 渝A1001挂 34'],
    ['新司机, 渝A10001', '新司机 渝A10001 渝A1001挂 34'],
    ['渝A10001, 新司机, 渝A10002, 渝A10001', '新司机 渝A10001 渝A1001挂 34'],
    ['渝A10001, 渝A1008挂, 渝A10009', '赵师傅 渝A10009 渝A1008挂 28'],
    ['新司机, 渝A1001挂', '新司机 渝A10001 渝A1001挂 34'],
    ['渝A1001挂', '陈师傅 渝A10001 渝A1001挂 34'],
    ['渝A1001挂, 渝A1008挂', '赵师傅 渝A10008 渝A1008挂 28'],
    ['渝A1001挂, 渝A10009', '陈师傅 渝A10009 渝A1001挂 34'],
  ])('%s sends %s', async (steps, expected) => {
    const { driverName, plateNumber, trailerPlateNumber, planQty } = getBaseInfo(await choose(steps, waits))
      .truckList[0]!;
    const names = [driverName, plateNumber, trailerPlateNumber].map((name) => name || '-');
    expect([...names, planQty].join(' ')).toBe(expected);
  });
});

it.each([
  ['陈师傅', 'driver-13800000005', 'driver-13800000005'],
  ['渝A10001', undefined, 'driver-13800000005'],
  ['渝A1001挂', 'driver-13800000005', undefined],
  ['渝A10001, 新司机', 'new', 'new'],
])('after %s, vehicles are offered for the licence of %s, and trailers for that of %s', async (steps, ...drivers) => {
  const { crew } = await choose(steps);
  const open = jest.spyOn(Actions, 'open').mockReset();
  for (const isHeader of [true, false]) crew.ChooseCar(isHeader);
  expect(open.mock.calls.map(([, props]) => props)).toMatchObject(drivers.map((driverId) => ({ driverId })));
});

it('knows as much of a driver who came with his vehicle as of one who was chosen', async () => {
  const { crew, advance } = await choose('渝A10002');
  expect(crew.carCaptainList).not.toHaveLength(0);
  expect([crew.selectCarCaptain, advance.form.account]).toEqual([crew.carCaptainList[0], expect.anything()]);
});

it('gives no driver a captain who was picked for the one before', async () => {
  const { crew } = await choose('杨大路');
  const [captain] = crew.carCaptainList;
  crew.clearDriver();
  crew.chooseCaptain(captain!);
  expect(crew.selectCarCaptain).toBeUndefined();
});
