/*
 * Drives the ship and owner scenes through a simulated platform. Before each test beginFleet
 * registers the scenes; a test then opens one with Actions, and acts by the words on the screen.
 * Results are read from toasts, alerts, the scene that is reached, or the request bodies that
 * fleet returns. Two tests skip the screen and build the stores directly, to check rules on the
 * load, the defaults and the days.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { fill, isGone, photograph, press, reaches, setSettings, start, tap, toast } from '@/components/scenes.testing';
import { FieldGroup } from '@/config/enums/certification';
import { forget } from '@/network/take';
import { Actions } from '@/platform/router';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { askFor, beginFleet } from '../units/fleet.testing';
import { CreateShipowner } from './owner/CreateShipowner';
import { CreateShipownerStore } from './owner/CreateShipownerStore';
import { AddShipownerPage, AddVesselPage } from './pools';
import { AddRelationShipowner, RelationShipowner } from './relations';
import { SelectAscription } from './SelectAscription';
import { ShipownerManagement } from './ShipownerManagement';
import { CreateVessel } from './vessel/CreateVessel';
import { CreateVesselStore } from './vessel/CreateVesselStore';
import { VesselManagement } from './VesselManagement';

// Jest's Babel transform lifts this call above the imports, so the scenes load with the mocked
// module.
jest.mock('@/platform/photos');

let fleet: Awaited<ReturnType<typeof beginFleet>>;

beforeEach(async () => {
  // The shorthand keys register each scene under the name that Actions.open and reaches use below.
  fleet = await beginFleet({
    ...{ VesselManagement, AddVesselPage, CreateVessel, RelationShipowner, AddRelationShipowner },
    ...{ ShipownerManagement, AddShipownerPage, CreateShipowner, SelectAscription },
  });
});

/**
 * getByRole throws unless exactly one alert matches, so this also proves that no second alert is
 * up; waitFor retries until then.
 */
const isMarked = (words: string) => waitFor(() => expect(screen.getByRole('alert')).toHaveTextContent(words));

test('a ship is checked, sent, rejected and corrected', async () => {
  // checkLoad passes over a load that the settings don't require, so the 5001 below would
  // otherwise raise no toast.
  await askFor(FieldGroup.Ship, 'LoadCapacity');
  await start(() => Actions.open('VesselManagement', {}));
  await press('创建船舶');
  await photograph('船检证书首页图片');
  // One of the two photos is in place, so the toast has to name the other.
  await tap('保存');
  await toast('请上传船检主要项目页图片');
  await photograph('船检主要项目页图片');
  fill('船舶名称', '渝航 801');
  fill('船舶识别号IMO', '9'.repeat(21));
  fill('MMSI(第三方ID)', '413700001');
  // Load and IMO are both wrong now: 5001 is over 5000, and 21 characters are over LONGEST_IMO.
  // The load's toast comes first; the alert for the IMO appears once the load is exactly 5000,
  // which is allowed.
  fill('船舶载重', '5001');
  await tap('保存');
  await toast('5000吨');
  fill('船舶载重', '5000');
  await tap('保存');
  await isMarked('IMO必须是最大长度为20的字符');
  fill('船舶识别号IMO', '9074729');
  await tap('保存');
  await isMarked('该船名已存在');
  // The name 渝航 801 belongs to a ship that the fleet starts with, so another one is needed.
  fill('船舶名称', '渝航 802');
  await tap('保存');
  await reaches('VesselManagement');

  fleet.platform.staff({ kind: 'ship', refuse: '证书不清晰' });
  await tap('修改 渝航 802');
  await screen.findByText('认证失败原因：证书不清晰');
  expect(screen.getByLabelText('MMSI(第三方ID)')).toHaveProp('readOnly', true);
  await tap('更新认证');
  await reaches('VesselManagement');
  // toMatchObject also compares the length of an array, so exactly one update may have been sent.
  expect(fleet.bodiesOf('UpdateShipInfo')).toMatchObject([
    { shipName: '渝航 802', loadCapacity: '5000', ascriptionEnterpriseID: 'enterprise-carrier' },
  ]);
});

test('an owner needs an ID card with both its days, and a job of his class', async () => {
  await askFor(FieldGroup.Shipowner, 'CertificateType', 'JobCategoryName');
  await start(() => Actions.open('ShipownerManagement', {}));
  await press('创建船东');
  await photograph('身份证（人像面）');
  await tap(/^身份证有效期自/);
  await tap('确定');
  // This card reading gives an end, '长期', but no start. The save that follows is refused, and the
  // start is picked again before the next one.
  fleet.platform.faults.answerNext('IdCardOcrByUrl', { ret: 0, data: { valid_to: '长期' } });
  await photograph('身份证（国徽面）');
  fill('联系方式', '13900000099');
  await tap(/^性别/);
  await press('男', '确定');
  await tap('保存');
  await isMarked('截止时间必须大于开始时间');
  await tap(/^身份证有效期自/);
  await tap('确定');

  // The job depends on the class of the certificate, so asking for it first brings a toast.
  await tap(/^职务资格/);
  await toast('请选择证书类别');
  // The order matters: 大副 is picked under 一类, then the class changes to 二类. The save below must
  // find the job missing, so the old choice may not survive the change.
  for (const [label, entry] of [
    [/^证书类别/, '一类'],
    [/^职务资格/, '大副'],
    [/^证书类别/, '二类'],
  ] as const) {
    await tap(label);
    await press(entry, '确定');
  }
  await tap('保存');
  await isMarked('请选择职务资格');
  // The rule now wants a job that starts with 轮机. 驾驶员 fails it with the same words as a missing
  // job, and 轮机员 passes.
  const fields = [{ name: 'JobCategoryName', isRequired: true, checkRule: '^轮机' }];
  await start(() => AuthFieldSettingStore.refreshData([{ name: FieldGroup.Shipowner, items: [{ fields }] }]));
  await tap(/^职务资格/);
  await press('驾驶员', '确定');
  await tap('保存');
  await isMarked('请选择职务资格');
  await tap(/^职务资格/);
  await press('轮机员', '确定');
  await tap('保存');
  await reaches('ShipownerManagement');
  await screen.findByText('李建国');
  expect(fleet.bodiesOf('CraeteShipOwner')).toMatchObject([
    { sex: 'male', certificateType: '二', jobCategoryName: '轮机员', ascriptionType: 'enterprise', isDetails: false },
  ]);
});

/**
 * The least that a store needs of its screen: close does nothing and the signal stays unaborted.
 */
const visit = { close() {}, commonRowRef: null, isUnmount: false, signal: new AbortController().signal };

test('a ship is held to the largest load only once that is known', async () => {
  await askFor(FieldGroup.Ship, 'LoadCapacity');
  // Both photos are given, so the load alone can make checkImageUrl fail.
  const data = { id: 'ship', loadCapacity: '5001', shipCertificateUrl: 'a', shipProjectUrl: 'b' };
  const store = new CreateVesselStore(visit, { data });
  expect(store.checkImageUrl()).toBe(false);
  // Once the settings are forgotten, isSure no longer vouches for the limit, and the same store
  // lets the same 5001 through.
  forget('settings');
  expect(store.checkImageUrl()).toBe(true);
});

test('a loaded ship gets nothing that it lacked, and the days of an owner count however they are written', () => {
  const ship = new CreateVesselStore(visit, { data: { id: 'ship' } }).authData;
  expect([ship.cockpitType, ship.createChannel]).toEqual([undefined, undefined]);
  expect(new CreateVesselStore(visit, {}).authData).toMatchObject({ cockpitType: 'front' });

  const owner = new CreateShipownerStore(visit, { data: { id: 'owner', idCardStrTime_Str: '2016年3月5日' } });
  // Against the start, the empty end and the same day fail, while the next day passes. Compared as
  // text, '2016-3-6' would come before '2016年3月5日', because '-' sorts before '年'.
  const ends = ['', '2016-03-05', '2016-3-6', '2036年3月5日'];
  // filter calls checkTime without its store and with extra arguments, so the method has to stay
  // bound and go by the first one.
  expect(ends.filter(owner.checkTime)).toEqual(['2016-3-6', '2036年3月5日']);
});

test('the owner of a viewed ship is unbound and bound again', async () => {
  await start(() => Actions.open('VesselManagement', {}));
  await press('渝航 801');
  await screen.findByText('船舶详情');
  expect(screen.queryByPlaceholderText(/请输入船舶/)).toBeNull();
  await tap('关联船东');
  await tap('解绑');
  await isGone('江船长');
  await press('新增关联船东');
  await tap('绑定');
  await isGone('江船长');
  // The list underneath gave its updateList to the scene that is left here, and must show the
  // newly bound owner again.
  await start(() => Actions.pop());
  await screen.findByText('江船长');
});

// Either reason is enough to cover a photo: the ship isn't one's own, or masking is on. In the
// last row masking is undefined, meaning not known yet, and the photo stays covered until it is.
test.each([
  [false, false, '非船舶当前归属方'],
  [true, true, '已开启脱敏配置'],
  [true, undefined, '请等待数据获取完成'],
])('the photos of a viewed ship are covered (own: %s, masking: %s)', async (isBelongLogin, isMasking, words) => {
  setSettings({ DesensitizationData: isMasking });
  if (isMasking === undefined) forget('settings');
  const data = { id: 'ship', shipCertificateUrl: 'file', isBelongLogin };
  await start(() => Actions.open('CreateVessel', { isDetails: true, data }));
  await tap('船检证书首页图片');
  await toast(words);
});

test.each([
  ['VesselManagement', '渝航 801', '川江 902'],
  ['ShipownerManagement', '江船长', '余长江'],
] as const)('%s takes one from the pool, and removes two at once', async (scene, own, free) => {
  await start(() => Actions.open(scene, {}));
  // This mark is set before the pool is opened and must outlast the new entry's arrival; otherwise
  // 移除 would take one of the two and the list wouldn't end up empty.
  await tap(own, 'checkbox');
  // The first 添加 opens the pool, the second takes the entry from it.
  await tap('添加');
  await screen.findByText(free);
  await tap('添加');
  await isGone(free);
  await start(() => Actions.pop());
  await tap(free, 'checkbox');
  await tap('移除');
  await screen.findByText('暂无数据');
});

test('an enterprise is chosen as the one that a ship belongs to', async () => {
  const chooseBack = jest.fn();
  fleet.platform.faults.answerNext('GetAuditedEnterprise', {
    items: [{ enterpriseId: 'a', enterpriseName: '长江航运' }],
  });
  await start(() => Actions.open('SelectAscription', { orgCode: 'O1', chooseBack }));
  await press('长江航运');
  expect(chooseBack).toHaveBeenCalledWith(expect.objectContaining({ enterpriseId: 'a' }));
});
