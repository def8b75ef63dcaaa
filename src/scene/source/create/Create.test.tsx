import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { plansOf } from 'backend/model/freight/documents';
import { runInAction } from 'mobx';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { OpeningContext } from '@/components/opening';
import { takeTime, tap } from '@/components/scenes.testing';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { SourceOrderTemplate } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';
import { planBody } from '@/stores/source/planForm/planBody';
import { Create } from './Create';
import { PlanSaving } from './PlanSaving';

const { documents, faults, bodiesOf } = connectPlatform();
const plans = plansOf(documents);
let record: SourceOrderTemplate;
let copies = 0;

beforeAll(async () => {
  await logInAs('13800000003');
  await waitFor(() => expect(GetUserAppLimitStore.SourceOrderLimitEdit).toBe(true));
  const { id } = plans.find(({ ownerId, state }) => ownerId === 'enterprise-both' && state === 'draft')!;
  record = await BillReview.getSourceOrderService().getDetailForAgainCreate(id);
});
beforeEach(() => {
  takeTime();
  GetUserAppLimitStore.SourceOrderLimitAssign = true;
});
afterEach(() => {
  globalThis.__draws = undefined;
  faults.clear();
  Toast.hide();
});

/** The form of a copy that nobody has sent yet, with its lists loaded. */
async function open(changes: Partial<SourceOrderTemplate> = {}, props: Partial<Create['props']> = {}) {
  Actions.reset('MainScreen');
  Actions.open('Create');
  const source = { ...record, comment: `第${++copies}单`, ...changes };
  render(
    <ModalLayer>
      <OpeningContext value={Actions.stack.at(-1)}>
        <Create isCreateOrder source={source} status="new" {...props} />
      </OpeningContext>
    </ModalLayer>,
  );
  const draft = CreateSourceStore.draft!;
  await waitFor(() => expect(draft.receive.addresses.length && draft.deliver.addresses.length).toBeTruthy());
  return draft;
}

const scenes = () => Actions.stack.map(({ key }) => key);

test('a key redraws one row; a wrong row stops the save; a right form changes the plan and closes', async () => {
  await open(
    { orderRequire: { ...record.orderRequire, emissionTypeNameStr: '国Ⅵ,国Ⅴ,国Ⅳ,国Ⅲ,国Ⅱ,国Ⅰ' } },
    { status: 'update' },
  );
  screen.getByText('国Ⅵ (国六),国Ⅴ (国五),国Ⅳ (国四),国Ⅲ (国三),国Ⅱ (国二),国Ⅰ(国一)');
  globalThis.__draws = 0;
  fireEvent.changeText(screen.getByLabelText('计划数量'), '10000000');
  expect(globalThis.__draws).toBe(1);
  await tap('保存');
  expect(await screen.findByRole('alert')).toHaveTextContent('计划数量输入错误');

  fireEvent.changeText(screen.getByLabelText('计划数量'), '88.5');
  await tap('保存');
  await waitFor(() => expect(scenes()).toEqual(['MainScreen']));
  expect([plans.get(record.id)?.planQty, Toast.current?.text]).toEqual([88.5, '创建计划成功']);
});

test.each([
  ['platformAppoint', 'delegate', true, 'DelegatePlatform'],
  ['carrierOrder', 'bidding', true, 'PublicSource'],
  ['carrierOrder', 'assign', true, 'CarrierUnitList'],
  ['consignment', 'scramble', false, 'PublicSource'],
  ['consignment', 'driver', false, 'ShiperDispatch'],
] as const)('publishing to %s by %s goes on', async (sourceOrderTrend, assignMode, isCreateOrder, scene) => {
  const callBack = jest.fn();
  await open(
    { sourceOrderTrend, assignMode, shipperAssignType: 'netWorkGoods', taxValueMode: 'noTax' },
    { isCreateOrder, callBack },
  );
  await tap('保存并发布');
  await waitFor(() => expect(scenes()).toEqual(['MainScreen', scene]));
  const plan = plans.list().at(-1)!;
  expect(plan).toMatchObject({ assignMode, form: { comment: `第${copies}单` } });
  expect(JSON.stringify(Actions.stack.at(-1)?.props)).toContain(`"${plan.id}"`);
  expect(callBack).toHaveBeenCalledTimes(1);
});

test('a refusal marks its row, tells the rest and ends the notice; a late success moves no other scene', async () => {
  await open();
  const validationErrors = [
    { memberNames: ['OrderReceiving.Name'], errorMessage: '收货单位已停用' },
    { memberNames: ['Other'], errorMessage: '额度不足' },
  ];
  const body = JSON.stringify({ success: false, error: { validationErrors } });
  faults.set({ on: 'CreateOrder', times: 1, answer: { status: 400, body } });
  jest.spyOn(console, 'warn').mockImplementation();
  await tap('保存并发布');
  expect(await screen.findByRole('alert')).toHaveTextContent('收货单位已停用');
  expect(Toast.current?.text).toBe('额度不足');
  await waitFor(() => expect(Toast.current).toBeUndefined(), { timeout: 10_000 });

  const letGo = faults.holdUp('CreateOrder');
  await tap('保存并发布');
  act(() => Actions.open('MessageScene'));
  letGo();
  await waitFor(() => expect(scenes()).toEqual(['MainScreen', 'MessageScene']));
});

test('a tap on a list that has failed asks for it again, and on a late one waits', async () => {
  const draft = await open();
  jest.spyOn(console, 'warn').mockImplementation();
  const yard = (await draft.deliver.fetchUnits()).find(({ name }) => name === '德阳建材堆场')!;
  faults.set({ on: 'ContactPerson/GetCombox', times: 1, answer: { status: 500 } });
  act(() => draft.selectUnit('delivery', yard));
  await act(async () => void (await draft.deliver.awaiting('contacts')));
  expect(draft.deliver.contact).toBeUndefined();

  const letGo = faults.holdUp('ContactPerson/GetCombox');
  for (let taps = 0; taps < 2; taps++) {
    act(() => Toast.hide());
    await tap('联系人');
    expect(Toast.current?.text).toBe('加载中...');
  }
  letGo();
  await screen.findByText(/^黄场长/);
});

test('a missing right and a closed warehouse send nothing', async () => {
  const { deliver } = await open({ sourceOrderTrend: 'carrierOrder', assignMode: 'assign' });
  const count = plans.list().length;
  act(() =>
    runInAction(() => {
      ServerConfigStore.isOpenStorage = true;
      GetUserAppLimitStore.SourceOrderLimitAssign = false;
      deliver.address = { ...deliver.address!, areaIsEnabled: 'prohibit' };
    }),
  );
  await tap('保存并发布');
  await screen.findByText(/^该仓库或库区，已禁用/);
  await tap('确定');
  await screen.findByText('你没有权限指派承运方');
  expect(plans.list()).toHaveLength(count);
});

test('a plan whose answer was lost is found at the next press, and no second one is made', async () => {
  await open();
  const count = plans.list().length;
  const answer = faults.holdUp('CreateOrder', { answer: 'cut off' });
  await tap('保存');
  await waitFor(() => expect(faults.list()).toEqual([]));
  faults.set({ on: 'GetSourceOrderList', times: 1, answer: 'no connection' });
  answer();
  await waitFor(() => expect(Toast.current?.text).toMatch('结果未知'));

  fireEvent.changeText(screen.getByLabelText('计划数量'), '66');
  await tap('保存并发布');
  await screen.findByText(/^上一次提交已成功，现在填写的内容没有提交/);
  await tap('不用了');
  // It is published as it was saved.
  await waitFor(() => expect(scenes()).toEqual(['MainScreen', 'CarrierUnitList']));
  const [made, ...others] = plans.list().slice(count);
  expect(others).toEqual([]);
  expect(Actions.stack.at(-1)?.props).toMatchObject({ source: { id: made?.id, planQty: String(made?.planQty) } });
});

test('a plan that has never arrived is not taken for the same one, made by another visit meanwhile', async () => {
  const plan = planBody(await open());
  const arrive = faults.holdUp('CreateOrder', { answer: 'no connection' });
  const first = new PlanSaving().save(plan);
  await waitFor(() => expect(faults.list()).toEqual([]));
  await act(() => new Promise((resolve) => setTimeout(resolve, 450)));
  expect(await act(() => new PlanSaving().save(plan))).toBeTruthy();
  arrive();
  await act(async () => expect(await first).toBe(false));
});

test('a plan that was made without a word of its id is found, and changed only on the word of the server', async () => {
  const first = planBody(await open());
  const saving = new PlanSaving();
  faults.set({ on: 'CreateOrder', times: 1, carriedOut: true, answer: answerOf(null) });
  const made = await act(() => saving.save(first));
  const billId = made ? made.id : '';
  // The plan stands as it was sent, but only because nothing was to change.
  faults.set({ on: 'EditOrder', times: 1, answer: { body: '{"success":false,"error":{"message":"计划已发布"}}' } });
  await act(() => expect(new PlanSaving().save({ ...first, billId })).rejects.toEqual([]));
  for (const answer of ['cut off', answerOf(false)] as const) {
    faults.set({ on: 'EditOrder', times: 1, answer });
    expect(await act(() => saving.save({ ...first, comment: JSON.stringify(answer) }))).toBe(false);
  }
  await act(() => saving.save(first));
  expect(bodiesOf('EditOrder').at(-1)).toMatchObject({ billId, comment: first.comment });
});

test('a dialog goes with its unit: a late line brings another, which is asked about anew', async () => {
  const draft = await open();
  const units = await draft.receive.fetchUnits();
  const named = (name: string) => units.find((unit) => unit.name === name)!;
  runInAction(() => Object.assign(ServerConfigStore, { isShowIdCardNo: true, isShowShortArea: false }));
  act(() => draft.selectUnit('receivor', named('绵阳涪城工地')));
  fireEvent.changeText(await screen.findByPlaceholderText(/个人证件号码/), '91510703MA6C000044');
  act(() => draft.receive.takeUnit({ ...named('重庆江北饲料厂'), idCardNo: '' }));
  await waitFor(() => expect(screen.getByPlaceholderText(/个人证件号码/).props.value).toBe(''));
});

test('a unit is completed one dialog after the other, and leaves the form when the user gives up', async () => {
  const draft = await open();
  const site = (await draft.receive.fetchUnits()).find(({ name }) => name === '绵阳涪城工地')!;
  runInAction(() => Object.assign(ServerConfigStore, { isShowIdCardNo: true, isShowShortArea: true }));
  act(() => draft.selectUnit('receivor', site));
  const number = await screen.findByPlaceholderText(/个人证件号码/);
  await tap('确定');
  expect(Toast.current?.text).toBe('请输入证件号');
  fireEvent.changeText(number, '9151 0703 MA6C 000044');
  await tap('确定');
  await screen.findByText('完善收货地址简称');
  expect(draft.receive.unit?.idCardNo).toBe('91510703MA6C000044');
  await act(async () => void fireEvent.press(screen.getAllByRole('button', { name: '取消' }).at(-1)!));
  expect(draft.receive.unit).toBeUndefined();
});
