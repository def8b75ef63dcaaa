/*
 * Runs the fleet scenes against a simulated platform whose answers get lost, refused or delayed.
 * Each test opens a scene, sets a fault for one named request, acts as the user would, and then
 * checks the screen or the requests that were sent. The faults must be set before the press that
 * sends the request. The last tests load a second page and look at the selection afterwards.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { unitsOf } from 'backend/model/units';
import { fill, isGone, openScenes, photograph, press, reaches, start, tap, toast } from '@/components/scenes.testing';
import { FieldGroup } from '@/config/enums/certification';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { AuthStore } from '@/stores/certification/AuthStore';
import { CarsScene } from '../cars/CarsScene';
import { CreateEnterpriseCar } from '../cars/form/CreateEnterpriseCar';
import { DriverScene } from '../drivers/DriverScene';
import { CreateEnterpriseDriver } from '../drivers/form/CreateEnterpriseDriver';
import { AddVesselPage } from '../ships/pools';
import { CreateVessel } from '../ships/vessel/CreateVessel';
import { VesselManagement } from '../ships/VesselManagement';
import { askFor, beginFleet } from './fleet.testing';

// Jest hoists this above the imports, so the scenes already get the mock when they load.
jest.mock('@/platform/photos');

let fleet: Awaited<ReturnType<typeof beginFleet>>;

// Begun anew for each test, so that units removed and faults set in one are not looked for in the
// next.
beforeEach(async () => {
  fleet = await beginFleet({
    ...{ CarsScene, CreateEnterpriseCar, DriverScene, CreateEnterpriseDriver },
    ...{ VesselManagement, AddVesselPage, CreateVessel },
  });
});

const open = (scene: 'CarsScene' | 'DriverScene' | 'VesselManagement') => start(() => Actions.open(scene, {}));
const back = () => start(() => Actions.pop());
/**
 * A function and not a constant, as the button has to be looked up again after each redraw.
 */
const removeButton = () => screen.getByRole('button', { name: '移除' });
/**
 * The platform carries the change out, but the app is told that there is no connection. Only one
 * call is hit, so a request that follows, such as the look-up after a removal, gets its answer.
 */
const loseAnswer = (on: string) =>
  fleet.platform.faults.set({ on, times: 1, answer: 'no connection', carriedOut: true });

test('a removal whose answer is lost is found done, and leaves no selection behind', async () => {
  await open('VesselManagement');
  await tap('渝航 801', 'checkbox');
  loseAnswer('RemoveAvailableShip');
  await tap('移除');
  await toast('操作成功');
  await isGone('渝航 801');
  // The button is disabled only while nothing is ticked, so this shows that the selection is
  // empty.
  expect(removeButton()).toBeDisabled();
});

test('a refused removal says why, and keeps the selection', async () => {
  await open('CarsScene');
  await tap('渝A10001', 'checkbox');
  // An answer that arrives and says no, unlike a lost one: its message is what the user must see.
  const body = JSON.stringify({ success: false, error: { message: '车辆正在运输中' } });
  fleet.platform.faults.set({ on: 'DeleteAvailableCar', answer: { body } });
  await tap('移除');
  await toast('车辆正在运输中');
  // Enabled again means that the row is still ticked, so the user can try once more without
  // selecting anew.
  await waitFor(() => expect(removeButton()).toBeEnabled());
});

test('the lists show what was added, created or removed although the answer was lost', async () => {
  await askFor(FieldGroup.Ship);
  await open('VesselManagement');
  await tap('添加');
  await screen.findByText('川江 902');
  loseAnswer('CreateAvailableShip');
  await tap('添加');
  // The unit first leaves the pool, and only then is it looked for in the fleet's list, which must
  // have been reloaded behind the pool.
  await isGone('川江 902');
  await back();
  await screen.findByText('川江 902');

  await press('创建船舶');
  for (const tile of ['船检证书首页图片', '船检主要项目页图片']) await photograph(tile);
  fill('船舶名称', '渝航 802');
  fill('船舶识别号IMO', '9074729');
  fill('MMSI(第三方ID)', '413700001');
  loseAnswer('CreateShip');
  await tap('保存');
  // The list lies under the form and counts as hidden, so hidden elements must be included to see
  // that it was reloaded.
  await screen.findByText('渝航 802', { includeHiddenElements: true });
  // The list is already fresh while the form is still the current scene.
  expect(Actions.currentScene).toBe('CreateVessel');

  await open('CarsScene');
  await press('渝A10001');
  await screen.findByText('车辆详情');
  // This removal is sent from the detail scene, so the list has to learn of it from there.
  loseAnswer('DeleteAvailableCar');
  await tap('移除');
  await back();
  await isGone('渝A10001');
});

test('a late driver does not open over the scene that the user has gone to', async () => {
  await open('DriverScene');
  // Holds the answer back until `release` is called, which gives the test time to go to another
  // scene.
  const release = fleet.platform.faults.holdUp('GetDriverDetail');
  await press('陈师傅');
  await tap('默认用车');
  await start(release);
  // Waits until the toast of the fetch is gone, and with it the wait for the late answer. Without
  // this, the scenes could be counted before a wrong one had the chance to open.
  await waitFor(() => expect(Toast.current).toBeUndefined());
  expect(openScenes()).toEqual(['DriverScene', 'SelectDefaultCar']);
});

describe('a new driver', () => {
  async function begin() {
    await askFor(FieldGroup.Driver, 'DriverIdCardA', 'DriverLiscencePhotoA');
    await open('DriverScene');
    await press('创建司机');
    await photograph('驾驶证');
    await screen.findByText('A2');
    fill('手机号', '13900000099');
  }

  test('gets the organisation that comes after the form has opened', async () => {
    // Read before the store is emptied on the next line; afterwards there would be nothing to
    // compare the sent body with.
    const { parentName, parentOrgcode, orgcode: orgCode } = AuthStore;
    runInAction(() => (AuthStore.authData = undefined));
    await begin();
    await photograph('驾驶员身份证（人像面）');
    await screen.findByDisplayValue('李建国');
    // The organisation arrives only now, after the form is open and a photo has been read. Its
    // name must be on the screen before saving, or the form could be sent without it.
    await start(() => AuthStore.getAuthInfo());
    await screen.findByText(parentName);
    await tap('保存');
    await tap('确定');
    await reaches('DriverScene');
    expect(fleet.bodiesOf('CreateEnterpriseDriver')).toMatchObject([{ parentName, parentOrgcode, orgCode }]);
  });

  test('is not sent under a name that was read while the user confirmed another', async () => {
    await begin();
    // The reading of the identity card is held back, so that the name and number can be typed and
    // saved before it ends.
    const release = fleet.platform.faults.holdUp('IdCardOcrByUrl');
    await photograph('驾驶员身份证（人像面）');
    await waitFor(() => expect(screen.getByText('识别中...')).toBeOnTheScreen());
    fill('真实姓名', '李建');
    fill('身份证号', '130102198803072117');
    await tap('保存');
    await screen.findByText(/【李建】/);
    // The late reading now replaces the typed name behind the open question.
    await start(release);
    await screen.findByDisplayValue('李建国', { includeHiddenElements: true });
    await tap('确定');
    // Confirming must lead to a new question with the name that was read, and the empty list of
    // bodies below shows that nothing has been sent under either name.
    await screen.findByText(/【李建国】/);
    expect(fleet.bodiesOf('CreateEnterpriseDriver')).toEqual([]);
  });
});

// The last column tells whether the tick outlasts the second page: it does for ships and not for
// cars.
test.each([
  ['CarsScene', 'car', '渝A10001', 'GetAvailableCarList', false],
  ['VesselManagement', 'ship', '渝航 801', 'GetAvailableShipList', true],
] as const)('the second page of %s, and what it does to the selection', async (scene, kind, name, list, isKept) => {
  const units = unitsOf(fleet.platform.documents, kind);
  const model = units.find((unit) => Object.values(unit).includes(name))!;
  // With the model itself that makes at least 22 units, more than the 20 of one page. Each copy
  // needs its own id, while the name stays the same.
  for (let copy = 0; copy < 21; copy++) units.put({ ...model, id: `copy-${copy}` });
  await open(scene);
  await tap(name, 'checkbox');
  // The scroll below ends at 900 + 700 = 1600, exactly the height of the content, so the list is
  // at its end and asks for more.
  const contentSize = { width: 390, height: 1600 };
  const [anyRow] = screen.getAllByRole('checkbox');
  fireEvent.scroll(anyRow!, {
    nativeEvent: { contentOffset: { x: 0, y: 900 }, contentSize, layoutMeasurement: { width: 390, height: 700 } },
  });
  await screen.findByText('没有更多数据了~');
  // The second page skips the first 20 units and asks for 20 more.
  expect(fleet.platform.queriesOf(list).at(-1)).toContain('SkipCount=20&MaxResultCount=20');
  expect(!removeButton().props.accessibilityState.disabled).toBe(isKept);
});
