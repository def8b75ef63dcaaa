import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { rigOf } from 'backend/model/links';
import { isGone, press, start, tap, toast } from '@/components/scenes.testing';
import { Actions } from '@/platform/router';
import { AddCardPage } from './AddCardPage';
import { AddRelationDriver } from './AddRelationDriver';
import { Toast } from '@/platform/toast';
import { beginFleet } from '../units/fleet.testing';
import { CarsScene } from './CarsScene';
import { CreateEnterpriseCar } from './form/CreateEnterpriseCar';
import { getPlateColor } from './getPlateColor';
import { RelationDriver } from './RelationDriver';
import { SelectDefaultCar } from './SelectDefaultCar';

jest.mock('@/platform/photos');

const screens = { CarsScene, AddCardPage, CreateEnterpriseCar, RelationDriver, AddRelationDriver, SelectDefaultCar };
const button = (name: string) => screen.getByRole('button', { name });

async function openCars() {
  const stage = await beginFleet(screens);
  const refreshData = jest.fn();
  await start(() => Actions.open('CarsScene', { title: '车辆管理', refreshData }));
  await screen.findByText('渝A10001');
  return { ...stage, refreshData };
}

async function search(placeholder: string, words: string) {
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), words);
  await start(() => fireEvent(screen.getByPlaceholderText(placeholder), 'submitEditing'));
}

test.each([
  ['黄绿色', '#FF9900'],
  ['渐变绿色', '#66FF00'],
  ['白色', '#FFF'],
  ['蓝色', '#6699FF'],
  [null, '#6699FF'],
])('a plate of %s', (name, colour) => expect(getPlateColor(name).bgColor).toBe(colour));

test('audited cars are removed together, and one comes back from the pool', async () => {
  const { platform, refreshData } = await openCars();
  expect(screen.getByText('车辆已禁用')).toBeOnTheScreen();
  expect(screen.queryByRole('checkbox', { name: '渝A10005' })).toBeNull();
  expect(button('移除')).toBeDisabled();

  await tap('渝A10003', 'checkbox');
  await tap('渝A10002', 'checkbox');
  expect(button('添加')).toBeDisabled();
  platform.faults.set({ on: 'DeleteAvailableCar', times: 1, answer: { status: 502 } });
  await tap('移除');
  await toast('结果未知');
  await tap('渝A10003', 'checkbox');
  await tap('渝A1001挂', 'checkbox');
  await tap('移除');
  await isGone('渝A10003');
  expect(['渝A10002', '渝A1001挂'].filter((plate) => screen.queryByText(plate))).toEqual(['渝A10002']);
  expect(button('移除')).toBeDisabled();

  await tap('添加');
  fireEvent.changeText(screen.getByPlaceholderText('请输入车牌号'), '10003');
  await tap('搜索');
  await waitFor(() => expect(screen.getAllByRole('button', { name: '添加' })).toHaveLength(1));
  await tap('添加');
  await toast('添加成功');
  await screen.findByText('暂无数据');
  await start(() => Actions.pop());
  await screen.findByText('渝A10003');

  await tap('渝A10003', 'checkbox');
  await search('请输入关键词进行搜索', '1000');
  await waitFor(() => expect(button('移除')).toBeDisabled());
  await start(() => Actions.pop());
  expect(refreshData).toHaveBeenCalledTimes(1);
});

test('of two tapped cars only the last opens', async () => {
  const { platform } = await openCars();
  const release = platform.faults.holdUp('CarId=car-A10001');
  await press('渝A10001', '渝A10002');
  await screen.findByDisplayValue('渝A10002');
  await start(release);
  await waitFor(() => expect(Toast.current).toBeUndefined());
  expect(Actions.stack.map(({ key }) => key)).toEqual(['MainScreen', 'CarsScene', 'CreateEnterpriseCar']);
});

test('a viewed car has its drivers unbound and bound, and is removed', async () => {
  await openCars();
  await press('渝A10001');
  await tap('关联司机');
  await screen.findByText('陈师傅');
  await tap('解绑');
  await screen.findByText('暂无数据');
  await tap('新增关联司机');
  await search('请输入关键词进行搜索', '陈师傅');
  await waitFor(() => expect(screen.getAllByRole('button', { name: '绑定' })).toHaveLength(1));
  await tap('绑定');
  await toast('绑定成功');
  await start(() => Actions.pop());
  await screen.findByText('陈师傅');

  await start(() => Actions.pop());
  await tap('移除');
  await screen.findByText('车辆管理');
  await isGone('渝A10001');
});

test('a default tractor is saved with its trailer, any other car at once', async () => {
  const { platform, bodiesOf } = await beginFleet(screens);
  const driverData = { id: 'driver-13900000022', loginAccountName: '13900000022' };
  const onRefresh = jest.fn();
  const choose = async (plate: string) => {
    await search('请输入车牌号', plate);
    await screen.findByText(plate);
    await waitFor(() => expect(screen.getAllByRole('button', { name: '确定' })).toHaveLength(1));
    await tap('确定');
  };
  await start(() => Actions.open('DriverScene'));
  await start(() => Actions.open('SelectDefaultCar', { driverData, onRefresh }));
  await choose('渝A10001');
  await screen.findByText('设置关联挂车');
  await tap('返回');
  await toast('设置默认车辆信息不成功');
  await tap('确定');
  await choose('渝A1001挂');
  await waitFor(() => expect(Actions.currentScene).toBe('DriverScene'));
  expect(rigOf(platform.documents, 'enterprise-carrier', driverData.id)).toMatchObject({
    car: { plateNumber: '渝A10001' },
    trailer: { plateNumber: '渝A1001挂' },
  });

  await start(() => Actions.open('SelectDefaultCar', { driverData, onRefresh }));
  await choose('渝A10003');
  await waitFor(() => expect(onRefresh).toHaveBeenCalledTimes(2));
  expect(bodiesOf('AddDefCar').at(-1)).toEqual({ driverId: driverData.id, carId: 'car-A10003' });

  await start(() => Actions.open('SelectDefaultCar', { driverData: { id: 'another' } }));
  await choose('渝A10001');
  await screen.findByText('设置关联挂车');
  const body = JSON.stringify({ success: false, error: { message: '挂车已停用' } });
  platform.faults.set({ on: 'AddDefCar', times: 1, answer: { body } });
  await choose('渝A1001挂');
  await toast('挂车已停用');
  await tap('返回');
  await toast('设置默认车辆信息不成功');
});
