import { waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { runInAction } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { forget, learn } from '@/network/take';
import { AppEventBus } from '@/platform/AppEventBus';
import { now } from '@/platform/chinaTime';
import { Toast } from '@/platform/toast';
import type { SourceOrderTemplate } from '@/services/bill/sourceOrder';
import { AuthApi, BillReview } from '@/services/facades';
import { logInAs } from '../../account/logIn.testing';
import { AuthFieldSettingStore } from '../../certification/AuthFieldSettingStore';
import { CreateSourceStore } from '../CreateSourceStore';
import { copyData } from './copyData';
import { businessTypesOf, modesOf, targetsOf, type Rights } from './offers';
import { planBody } from './planBody';
import { isComplete, juadge } from './planChecks';
import { PlanDraft } from './PlanDraft';
import type { SideType } from './PlanSide';
import { savePlan } from './savePlan';
import { saveHistoryGoodsUnit } from './unitHistory';

const { faults } = connectPlatform();
const askFor = jest.fn();

function open(source?: SourceOrderTemplate, status?: 'update' | 'new') {
  const draft = new PlanDraft(true, askFor);
  if (source) copyData(draft, source, status);
  CreateSourceStore.initSource(draft);
  return draft;
}

const until = (holds: () => unknown) => waitFor(() => expect(holds()).toBeTruthy());
const unitNamed = async (draft: PlanDraft, type: SideType, name: string) =>
  (await draft.sideOf(type).fetchUnits()).find((unit) => unit.name?.includes(name))!;
const pickUnit = async (draft: PlanDraft, type: SideType, name: string) =>
  draft.selectUnit(type, await unitNamed(draft, type, name));

async function pickGoods({ cargo, orgCode }: PlanDraft, name: string) {
  const { items } = await AuthApi.getGoodsServiceService().getCombox(name, orgCode);
  cargo.chooseBack(items![0]!);
  await until(() => cargo.goodsUnitTypeList.length);
}

async function filled(draft = open()) {
  await Promise.all([
    pickGoods(draft, '机制砂'),
    pickUnit(draft, 'delivery', '青白江'),
    pickUnit(draft, 'receivor', '重庆'),
  ]);
  draft.cargo.chooseUnit(draft.cargo.goodsUnitTypeList.find(({ unitName }) => unitName === '车')!);
  draft.cargo.setPlanNumber('10');
  await until(() => draft.distance.chosen.receivingDistance && draft.deliver.contact && draft.receive.contact);
  return draft;
}

let saves = 0;
/** The same request so soon would pass for a double tap. */
const saved = async (draft: PlanDraft) =>
  BillReview.getSourceOrderService().getDetailForAgainCreate(
    await savePlan({ ...planBody(draft), summary: `save ${++saves}` }),
  );

afterEach(() => {
  CreateSourceStore.clearData();
  runInAction(() => Object.assign(ServerConfigStore, { isShowIdCardNo: false, isShowShortArea: false }));
  faults.clear();
  askFor.mockClear();
  Toast.hide();
});

test('what is offered follows the rights', () => {
  const ways = { carrierBidding: true, assignDrvier: true, delegatePlatform: true, orderType_OnlyShowSource: true };
  const rights: Rights = {
    ways,
    drivers: { driverScramble: true, assignDriver: true },
    hasTrucks: true,
    isPlatformsOwn: false,
  };
  const withNet = { ...rights, ways: { ...ways, orderType_NetWorkGoods: true } };
  expect(targetsOf(rights, false)).toEqual(['carrierOrder', 'consignment', 'platformAppoint']);
  expect(targetsOf({ ...rights, isPlatformsOwn: true }, true)).toEqual(['carrierOrder']);
  expect([modesOf(rights, 'carrierOrder', true), modesOf(rights, 'carrierOrder', false)]).toEqual([['bidding'], []]);
  expect(modesOf(rights, 'consignment', false)).toEqual(['scramble']);
  expect(modesOf(withNet, 'consignment', false)).toEqual(['scramble', 'driver']);
  expect(businessTypesOf(withNet, 'scramble')).toEqual(['netWorkGoods', 'onlyShowSource']);
  expect(businessTypesOf(withNet, 'driver')).toEqual(['netWorkGoods']);
});

test.each([
  ['with no threshold', {}, [], 'none'],
  ['with one typed by mistake', {}, ['3', ''], 'none'],
  ['with a threshold', {}, ['3'], 'milli'],
  ['with one for more than is allowed', { isMoreCompensation: true, moreCompensation: 5 }, [], 'milli'],
  ['with one that no longer counts', { isMoreCompensation: false, moreCompensation: 5 }, [], 'none'],
] as const)('a loss %s, whose unit the server has left out, is in: %#', (_, rules, typed, unit) => {
  const draft = new PlanDraft(true, askFor);
  copyData(draft, { id: 'plan-1', orderDetails: { lossRate: 0, lossUnit: 'none', ...rules } });
  for (const lossRate of typed) draft.cargo.changeRules({ lossRate });
  expect(planBody(draft).orderDetails?.lossUnit).toBe(unit);
});

describe('a shipper', () => {
  beforeAll(() => logInAs('13800000001'));

  test('gets back what was saved, whatever unit was used since, while the lists fail and once they answer', async () => {
    const first = await filled();
    first.deliver.chooseAddress(first.deliver.addresses[1]!);
    first.deliver.chooseContact(first.deliver.contacts[1]!);
    first.deliver.setRadius('500');
    first.distance.setType('noFast');
    first.change({ driveAge: 3, axisNumber: 4, emissionTypes: ['国Ⅵ', '国Ⅴ'], remarks: '轻放', price: '80.5' });
    await until(() => first.distance.chosen.receivingDistance);
    const body = planBody(first);
    expect(body).toMatchObject({
      taxValueMode: 'noTax',
      orderDelivery: { vlmRadius: '500' },
      orderDetails: { riseWeight: undefined },
      orderRequire: { payWay: 'None', carLength: null },
    });
    const record = await saved(first);
    await saveHistoryGoodsUnit({ goodsCategoryId: 'category-sand', goodsUnitId: 'unit-ton' });

    faults.set({ on: 'GetCombox', answer: 'no connection' });
    faults.set({ on: 'ComputeDistance', answer: 'no connection' });
    const edit = open(record, 'update');
    await edit.deliver.fetchUnits().catch(() => undefined);
    await until(() => edit.cargo.goodsUnitTypeList.length);
    expect(planBody(edit)).toEqual({ ...body, billId: record.id, saveHistory: true });

    faults.clear();
    await until(
      () => (
        AppEventBus.emit('networkChangeEvent', true),
        edit.deliver.addresses.length && edit.deliver.contacts.length
      ),
    );
    expect(planBody(edit)).toEqual({ ...body, billId: record.id, saveHistory: true });
    expect(planBody(open(record, 'new'))).not.toHaveProperty('billId');
    faults.answerNext('EditOrder', 'renewed');
    expect(await savePlan(planBody(edit))).toBe('renewed');
  });

  test('loses from a copy what is no longer listed or offered', async () => {
    const record = await saved(await filled());
    const copy = open({
      ...record,
      sourceOrderTrend: 'consignment',
      assignMode: 'driver',
      orderDetails: { ...record.orderDetails, goodsId: 'gone', lossUnit: 'none' },
      orderDelivery: { ...record.orderDelivery, contactUnitId: 'gone' },
    });
    await until(() => !copy.cargo.goodsType && !copy.deliver.unit);
    expect([copy.publishing.sourceOrderTrend, copy.publishing.assignMode, copy.deliver.address]).toEqual([
      undefined,
      undefined,
      undefined,
    ]);
    expect(copy.receive.address?.address).toBe('港城东路 18 号');
    expect(copy.cargo.rules).toMatchObject({ lossUnit: 'milli' });

    // The truck would go to another place than the plan was saved with.
    const left = { ...record.orderDelivery, contactId: 'gone', contactAddressId: 'gone' };
    AuthFieldSettingStore.require('AreaName');
    const { deliver } = open({ ...record, orderDelivery: left }, 'update');
    await until(() => deliver.contacts.length && deliver.addresses.length);
    const isOpen = { unit: { name: left.name }, contact: undefined, address: undefined };
    expect(deliver).toMatchObject(isOpen);
    // As when a payment has arrived.
    AppEventBus.emit('unseenChange');
    await until(() => !deliver.awaiting('contacts') && !deliver.awaiting('addresses'));
    expect(deliver).toMatchObject(isOpen);

    // Without a row for it, nobody could choose.
    runInAction(() => (AuthFieldSettingStore.AreaName = {}));
    const hidden = open({ ...record, orderDelivery: left }, 'update').deliver;
    await until(() => hidden.addresses.length);
    expect(hidden.address?.id).toBe(record.orderDelivery?.contactAddressId);
  });

  test.each([
    ['at once', false],
    ['last', true],
  ])(
    'goes from a copy to the people and places of its line, which answers %s, and keeps its choices',
    async (_, isLate) => {
      const first = await filled();
      const line = (await AuthApi.getLineInfoService().getAppLineInfoList('', 0, 1)).items![0]!;
      first.route.chooseAddressLine(line);
      await until(() => first.deliver.contacts.length && first.deliver.addresses.length && first.receive.contact);
      const [detail, record] = [first.route.lineData!, await saved(first)];
      const [contact, address] = [first.deliver.contacts, first.deliver.addresses].map((list) =>
        list.find(({ id }) => id !== detail.deliveryContactPersonId && id !== detail.deliveryContactAddressId),
      );
      const moved = { ...detail, deliveryContactPersonId: contact!.id, deliveryContactAddressId: address!.id };
      const answer = faults.holdUp('GetLineInfoDetails', { answer: answerOf(moved) });
      // The only project isn't the plan's, which has none.
      faults.answerNext('GetProjectBox', [{ id: 'project-1', name: '秋粮调运' }]);
      const copy = new PlanDraft(false, askFor);
      const choices = {
        sourceOrderTrend: 'carrierOrder',
        assignMode: 'bidding',
        projectId: '',
        projectName: '',
      } as const;
      const left = { ...record.orderDelivery, contactId: 'gone' };
      copyData(copy, { ...record, ...choices, orderDelivery: left }, 'new');
      CreateSourceStore.initSource(copy);
      if (isLate) await until(() => copy.deliver.contacts.length && copy.deliver.addresses.length);
      answer();
      await until(() => copy.deliver.contact?.id === contact!.id && copy.deliver.address?.id === address!.id);
      expect(copy.receive.contact).toMatchObject({ id: first.receive.contact?.id });
      await until(() => copy.publishing.modes);
      expect([copy.publishing.modes, copy.publishing.assignMode]).toEqual([['assign'], 'bidding']);
      await until(() => copy.route.getProjectNameFilter.length);
      expect(copy.route.project).toBeUndefined();
      // What the user has chosen meanwhile stays.
      copy.deliver.chooseContact({ ...contact!, id: 'chosen' });
      copy.deliver.followLine(moved);
      expect(copy.deliver.contact?.id).toBe('chosen');
    },
  );

  test('leaves an edited plan the people and the place that were chosen in place of its line’s', async () => {
    const first = await filled();
    const { deliver, route } = first;
    route.chooseAddressLine((await AuthApi.getLineInfoService().getAppLineInfoList('', 0, 1)).items![0]!);
    await until(() => deliver.contacts.length && deliver.addresses.length && first.receive.contact);
    deliver.chooseContact(deliver.contacts.find(({ id }) => id !== deliver.contact?.id)!);
    deliver.chooseAddress(deliver.addresses.find(({ id }) => id !== deliver.address?.id)!);
    const edit = open(await saved(first), 'update');
    await edit.questions.awaiting();
    await until(() => edit.deliver.contacts.length && edit.deliver.addresses.length);
    expect(planBody(edit).orderDelivery).toEqual(planBody(first).orderDelivery);
  });

  test('has the kilometres of a saved plan back with its address', async () => {
    const first = await filled();
    first.route.chooseAddressLine((await AuthApi.getLineInfoService().getAppLineInfoList('', 0, 1)).items![0]!);
    await until(() => first.route.lineData && first.deliver.address && first.deliver.contact && first.receive.contact);
    const { deliver, distance } = open(await saved(first), 'update');
    await until(() => deliver.addresses.length);
    const own = deliver.address!;
    const kilometres = distance.chosen;
    deliver.chooseAddress(deliver.addresses.find(({ id }) => id !== own.id)!);
    expect(distance.chosen).not.toEqual(kilometres);
    deliver.chooseAddress(own);
    expect(distance.chosen).toEqual(kilometres);
  });

  test('keeps the loss that was agreed for goods which are picked once more', async () => {
    const first = await filled();
    const [goods] = (await AuthApi.getGoodsServiceService().getCombox('机制砂', '')).items!;
    first.cargo.changeRules({ lossRate: '1' });
    const record = await saved(first);
    const edit = open(record, 'update');
    await until(() => edit.cargo.goodsUnitTypeList.length);
    const early = open(record, 'update');
    for (const { cargo } of [early, first, edit]) {
      cargo.chooseBack({ ...goods! });
      await until(() => cargo.goodsUnitTypeList.length);
      expect([cargo.rules.lossRate, cargo.unitName, cargo.planNumber]).toEqual(['1', '车', '10']);
    }
    early.cargo.chooseBack({ ...goods!, goodsCategoryId: 'another' });
    expect([early.cargo.rules.lossRate, early.cargo.typeUnit]).toEqual(['1', undefined]);
  });

  test('waits for the modes of its prices as long as nobody knows them', () => {
    const { publishing } = open();
    forget('taxMode');
    expect(publishing.awaitOffers()).toBeDefined();
    learn('taxMode');
  });

  test('keeps a quantity only as long as it counts the same', async () => {
    const draft = await filled();
    await pickGoods(draft, '玉米');
    expect([draft.cargo.unitName, draft.cargo.planNumber]).toEqual(['吨', '']);
    draft.cargo.setPlanNumber('30');
    await pickGoods(draft, '小麦');
    expect(draft.cargo.planNumber).toBe('30');
  });

  test('keeps a quantity that was typed before the units of its goods had come', async () => {
    const { cargo } = open();
    const { items } = await AuthApi.getGoodsServiceService().getCombox('砂', '');
    const letGo = faults.holdUp('GetGoodUnitInTypeByTypeId');
    cargo.chooseBack(items![0]!);
    cargo.setPlanNumber('30');
    expect(cargo.unitName).toBe('');
    letGo();
    await until(() => cargo.goodsUnitTypeList.length);
    expect(cargo.planNumber).toBe('30');
  });

  test("takes the only unit that a loaded record's category has left", async () => {
    const first = await filled();
    first.cargo.setPlanNumber('12');
    const record = await saved(first);
    const body = JSON.stringify({ success: true, result: [{ id: 'unit-ton', unitName: '吨', unitCompany: 'ton' }] });
    faults.set({ on: 'GetGoodUnitInTypeByTypeId', answer: { body } });
    const { cargo } = open(record, 'update');
    await until(() => cargo.typeUnit?.id === 'unit-ton');
    expect(cargo.planNumber).toBe('');
  });

  test("gets the copied contact and address again with their unit, and no mileage of another's", async () => {
    const first = await filled();
    first.receive.chooseAddress(first.receive.addresses.at(-1)!);
    first.deliver.chooseAddress(first.deliver.addresses[1]!);
    first.deliver.chooseContact(first.deliver.contacts[1]!);
    const [{ contact, address }, record] = [first.deliver, await saved(first)];
    const nowhere = { longitude: '', latitude: '' };
    const copy = open({
      ...record,
      receivingDistance: '80公里',
      orderReceiving: { ...record.orderReceiving, ...nowhere },
    });
    expect(copy.distance.chosen.receivingDistance).toBe('80公里');
    faults.set({ on: 'ContactAddress/GetCombox', answer: { body: '{"success":true,"result":{"items":[]}}' } });
    // From when the form had a row for it.
    copy.route.setHandwrittenDistance('77.5');
    await pickUnit(copy, 'receivor', '绵阳');
    expect(copy.distance.chosen.receivingDistance).toBe('');

    faults.clear();
    await pickUnit(copy, 'delivery', '青白江');
    await until(() => copy.deliver.contact && copy.deliver.address);
    expect(copy.deliver).toMatchObject({ contact: { id: contact?.id }, address: { id: address?.id } });
  });

  test('keeps its units when a line that had failed could be fetched later', async () => {
    const draft = await filled();
    const line = (await AuthApi.getLineInfoService().getAppLineInfoList('', 0, 1)).items![0]!;
    faults.set({ on: 'GetLineInfoDetails', times: 1, answer: { status: 500 } });
    draft.route.chooseAddressLine(line);
    await draft.questions.awaiting('line');
    void draft.questions.awaiting();
    await draft.questions.awaiting();
    expect([draft.route.lineData, draft.receive.unit?.name]).toEqual([undefined, expect.stringContaining('重庆')]);
  });

  test('finds a contact whose adding has had no answer', async () => {
    const { deliver } = await filled();
    const chosen = deliver.contact;
    faults.set({ on: 'AddContactPerson', answer: 'cut off', carriedOut: true });
    const body = { contactUnitID: deliver.unit!.id, name: '赵师傅', mobileNo: '13700000066' };
    await expect(AuthApi.getContactPersonService().addContactPerson(body)).rejects.toEqual([]);
    await until(() => deliver.contacts.some(({ name }) => name === body.name));
    expect(deliver.contact).toMatchObject({ id: chosen?.id });
  });

  test('gets no contacts of a unit that was picked before', async () => {
    const draft = open();
    const [depot, yard] = await Promise.all([
      unitNamed(draft, 'delivery', '青白江'),
      unitNamed(draft, 'delivery', '德阳'),
    ]);
    const letGo = faults.holdUp('ContactPerson/GetCombox');
    draft.selectUnit('delivery', depot);
    const late = AuthApi.getContactPersonService().getCombox(depot.id, undefined, '', undefined, 0, 1000);
    draft.selectUnit('delivery', yard);
    await until(() => draft.deliver.contact);
    letGo();
    await late;
    expect(draft.deliver.contacts.map(({ name }) => name)).toEqual(['黄场长']);
  });

  test('has a project bring its only line, and a line take its mileage along', async () => {
    runInAction(() => (BusinessSettingStore.storeObj.isOpenProject = '1'));
    const draft = open();
    const { route, distance, deliver } = draft;
    await until(() => route.getProjectNameFilter.length === 2);
    const [grain, sand] = route.getProjectNameFilter;
    route.chooseProject(grain!);
    await until(() => deliver.contact);
    expect([deliver.contact?.name, route.getProjectNameFilter.length]).toEqual(['马调度', 2]);
    expect(distance.chosen).toEqual({ receivingDistance: '320KM', receivingDistanceMetre: 320_000 });
    const own = deliver.address!;
    const other = deliver.addresses.find(({ id }) => id !== own.id)!;
    deliver.chooseAddress(other);
    await until(() => distance.chosen.receivingDistance.endsWith('公里'));
    deliver.chooseAddress(own);
    expect(distance.chosen.receivingDistance).toBe('320KM');
    deliver.chooseAddress(other);

    route.chooseProject(sand!);
    await until(() => route.fixedPrice);
    expect(distance.fixedPriceNumber).toBe(0);
    await pickGoods(draft, '机制砂');
    await until(() => distance.fixedPriceNumber === 58);

    await pickUnit(draft, 'receivor', '重庆');
    expect([
      route.lineData,
      route.handwrittenDistance,
      distance.fixedPriceNumber,
      route.getProjectNameFilter.length,
    ]).toEqual([undefined, '', 0, 2]);
    await until(() => distance.chosen.receivingDistance.endsWith('公里'));

    // Confirmed once more, it doesn't take the way back.
    route.chooseProject(sand!);
    await draft.questions.awaiting('line');
    expect(draft.receive.unit?.name).toMatch('重庆');
  });

  test.each([
    ['0', 'has none', false],
    ['1', 'has one', true],
    ['0', 'may get one, since the settings are late', true],
  ])(
    'keeps the project of a line that it has left only where the form shows one: %s, which %s',
    async (is, _, isKept) => {
      runInAction(() => (BusinessSettingStore.storeObj.isOpenProject = is));
      const draft = open();
      const { route } = draft;
      const [line] = (await AuthApi.getLineInfoService().getAppLineInfoList('德阳', 0, 1)).items!;
      await until(() => route.getProjectNameFilter.length === 2);
      route.chooseAddressLine(line!);
      await until(() => route.project);
      expect(route.getProjectNameFilter).toEqual([route.project]);
      expect(route.chosenProjectId).toBe(is === '1' ? route.project!.id : '');
      if (is === '0' && isKept) forget('settings');
      await pickUnit(draft, 'receivor', '重庆');
      expect(!!route.project).toBe(isKept);
      learn('settings');
    },
  );

  test("is asked for what a unit lacks, unless it is the platform's own", async () => {
    const draft = await filled();
    runInAction(() => Object.assign(ServerConfigStore, { isShowIdCardNo: true, isShowShortArea: true }));
    await pickUnit(draft, 'receivor', '泸州港');
    expect([draft.receive.unit, Toast.current?.text]).toEqual([undefined, '请联系平台管理员完善详细信息']);

    await pickUnit(draft, 'receivor', '绵阳');
    await until(() => draft.receive.address && draft.receive.contact);
    expect(askFor.mock.calls.map(([lack]) => lack)).toEqual(['idCardNo', 'shortAddress']);
    await draft.receive.saveIdCarNo('91510703MA6C000044');
    expect(isComplete(draft)).toBe(false);
    await draft.receive.saveAddressAbbreviation('涪城工地');
    expect(isComplete(draft)).toBe(true);
  });

  test('saves no deadline before this hour, and no price with a fee that has no rate', async () => {
    const draft = await filled();
    draft.change({ deliverDate: now().subtract(1, 'hour').format('YYYY-M-DTHH:mm:ss') });
    expect(juadge(draft)).toMatch('pickuptime');
    draft.change({ deliverDate: '' });
    runInAction(() => (ServerConfigStore.hasAgreement = true));
    draft.change({ agreeMent: true });
    expect(planBody(draft).agreementStatus).toBe('used');
    runInAction(() => (ServerConfigStore.hasAgreement = false));
    expect(planBody(draft).agreementStatus).toBe('unuse');
    draft.publishing.wish({ sourceOrderTrend: 'platformAppoint' });
    expect(juadge(draft)).toMatch('includeservicecharge');
    draft.publishing.wish({ taxType: 'haveTax' });
    await until(() => !juadge(draft));
    runInAction(() => (draft.publishing.taxRateByPlatform = undefined));
    expect(juadge(draft)).toMatch('notsetservicechargeratio');
    runInAction(() => (draft.publishing.taxRateByPlatform = 0));
    expect(planBody(draft)).toMatchObject({ assignMode: 'delegate', taxValueMode: 'noTax' });
  });
});

test("an agent works with its shipper's books and rights, and an edit keeps its choices until those arrive", async () => {
  await logInAs('13800000012');
  const draft = await filled();
  expect(draft.publishing.taxModes).toEqual(['noTax']);
  draft.publishing.wish({ assignMode: 'driver' });
  draft.chooseShipperBack((await AuthApi.getEnterpriseService().getAgentShipper('', 0, 20)).items![0]);
  expect([draft.deliver.unit, draft.cargo.goodsType, draft.publishing.sourceOrderTrend]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  await filled(draft);
  await until(() => draft.publishing.sourceOrderTrend && draft.publishing.taxModes);
  expect(draft.publishing.assignMode).toBe('assign');
  draft.publishing.wish({ sourceOrderTrend: 'platformAppoint', taxType: 'haveTax' });
  const record = await saved(draft);
  expect(record).toMatchObject({
    shipperId: 'enterprise-shipper',
    orderDelivery: { contactUnitId: 'company-O1E101-depot' },
  });
  // A line of its own books knows neither end.
  draft.route.chooseAddressLine((await AuthApi.getLineInfoService().getAppLineInfoList('', 0, 1)).items![0]!);
  await draft.questions.awaiting('line');
  expect([planBody(draft).orderDelivery, Toast.current?.text]).toEqual([
    expect.objectContaining({ contactUnitId: 'company-O1E101-depot' }),
    '获取失败',
  ]);

  const { publishing } = open(record, 'update');
  expect([publishing.targets, publishing.sourceOrderTrend, publishing.taxType]).toEqual([
    undefined,
    'platformAppoint',
    'haveTax',
  ]);
  await until(() => publishing.targets && publishing.taxModes);
  expect([publishing.sourceOrderTrend, publishing.taxType]).toEqual(['platformAppoint', 'haveTax']);

  // Whether its prices may have the fee is asked of the shipper.
  faults.set({ on: 'GetAgentShipper', answer: { status: 502 } });
  const copy = open({ ...record!, sourceOrderTrend: 'carrierOrder', assignMode: 'bidding' }, 'new');
  for (const _ of ['first press', 'second press']) {
    await copy.questions.catchUp();
    expect(copy.questions.holdsBack()).toBe(true);
  }
  copy.chooseShipperBack();
  expect(copy.publishing).toMatchObject({ sourceOrderTrend: 'carrierOrder', assignMode: 'bidding' });
});
