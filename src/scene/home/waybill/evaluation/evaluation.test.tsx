/*
 * Runs the waybill list and the evaluation screen against an in-process backend, as a user would:
 * by pressing, typing and leaving. Each test starts with a freshly signed waybill, then compares
 * what is on the screen with the evaluation the backend holds. The three tests cover a plain
 * rating with a failed load, a complaint up to the rating of its handling, and the answer to a
 * driver's complaint. Several steps reopen the screen to see what a new load makes of the stored
 * state.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { evaluationOf } from 'backend/model/freight/evaluations';
import { acceptedOrder, carrier, sendDriver, shipper } from 'backend/seed/freightSteps';
import { layOutTabs, press, reaches, renderScenes, takeTime } from '@/components/scenes.testing';
import { endLogin } from '@/network/loginSession';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { logInAs } from '@/stores/account/logIn.testing';
import { WayBillListTab } from '../WayBillListTab';
import { EvaluateTab } from './EvaluateTab';

/** The shipper's signed waybills, a new one first. */
async function start() {
  takeTime();
  const platform = connectPlatform();
  // The waybill must be accepted before the list opens, because the list is opened on the
  // `acceptance` status.
  const waybill = sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 100), 30, 77);
  platform.driver({ to: 'acceptance' });
  await logInAs('13800000001');
  Actions.reset('MainScreen');
  Actions.open('WayBillListTab', { status: 'acceptance', orderIdentity: 'shipper' });
  renderScenes({ WayBillListTab, EvaluateTab });
  // A function and not a value: it looks the evaluation up at each call, so it sees what was
  // submitted in between.
  return { ...platform, evaluation: (direction: string) => evaluationOf(platform.documents, waybill, direction) };
}

/** Without the list's button, which takes a second press only after a while. */
function openAgain() {
  // Relies on the waybill that the first opening through the list has left in `CommonUtil`, so
  // `open` has to come before it.
  act(() => Actions.open('EvaluateTab'));
  layOutTabs();
}

async function open() {
  await press('待评价');
  layOutTabs();
}

/**
 * Presses one after the other and waits for each label, as the stars aren't there until the
 * criteria have loaded.
 */
const tapStars = async (...labels: string[]) => {
  for (const label of labels) fireEvent.press(await screen.findByLabelText(label));
};
/**
 * The arrow in the bar, which is the way out that may ask the question first.
 */
const leave = () => fireEvent.press(screen.getByLabelText('返回'));

afterEach(() =>
  act(() => {
    // Toast and login outlive a single test, so they are ended here to keep the next one from
    // starting with them.
    Toast.hide();
    endLogin();
  }),
);

test('a rating is no complaint while one criterion is fair, and a failed load never asks for it again', async () => {
  const { evaluation, faults } = await start();
  await open();
  // The third criterion is left alone and so stays at 3, which is enough to keep this from being a
  // complaint. The scores below confirm that it is sent too.
  await tapStars('运输时效 1', '货物安全 2');
  fireEvent.changeText(screen.getByPlaceholderText('您可以在此处填写其他意见'), '来晚了');
  expect(screen.getByText('3/150')).toBeTruthy();
  await press('提交');
  await reaches('WayBillListTab');
  expect(evaluation('shipper')).toMatchObject({
    isComplaint: false,
    opinion: '来晚了',
    scores: [{ score: 1 }, { score: 2 }, { score: 3 }],
  });

  // Fails one request, so the first load meets the 502 and the retry gets a real answer.
  faults.set({ on: 'GetEvaluateDetail', times: 1, answer: { status: 502, body: '' } });
  openAgain();
  await screen.findByText('重试');
  // The form must not show after a failure: the waybill is already rated, and an error isn't the
  // same as having no evaluation.
  expect(screen.queryByText('提交')).toBeNull();
  await press('重试');
  await screen.findByText('来晚了');
  expect(screen.queryByText(/投诉处理结果/)).toBeNull();
});

test('once a complaint is decided, the user is asked how it was handled, once', async () => {
  const { evaluation, staff } = await start();
  await open();
  await tapStars('运输时效 1', '货物安全 1', '服务态度 1');
  // With all three criteria below 3 the button's text has changed, so finding it under this label
  // already tests the switch to a complaint.
  await press('投诉并提交');
  await reaches('WayBillListTab');

  openAgain();
  await screen.findByText('处理中');
  // The complaint is still undecided, so the arrow leads straight to the list without a question.
  leave();
  await reaches('WayBillListTab');

  // From here on the complaint is decided, and the next load reports that its handling can be
  // rated.
  staff({ kind: 'complaint' });
  openAgain();
  await screen.findByText('投诉成立');
  leave();
  await screen.findByText('超出预期');
  // The label is a bare "2", since the stars in the question have no title. The verdict that
  // follows shows that the modal was drawn anew.
  await tapStars('2');
  await screen.findByText('不满意');
  await press('确定');
  await reaches('WayBillListTab');
  // Two stars at 20 points each.
  expect(evaluation('shipper')?.satisfaction).toBe(40);

  openAgain();
  // The stored 40 points come back as 40 / 20 = 2 stars. Waiting for them ensures that the load is
  // over before leaving, so the missing question isn't just a matter of timing.
  await screen.findByLabelText('2/5');
  leave();
  await reaches('WayBillListTab');
});

test("a driver's complaint is answered once", async () => {
  const { driver, evaluation } = await start();
  // The driver's single star has to make a complaint, or the form for an answer wouldn't appear.
  driver({ rate: 1 });
  await open();
  await press('来自对方的评价');
  await screen.findByText('提交申述');
  fireEvent.changeText(screen.getByPlaceholderText('您可以在此处填写其他意见'), '司机迟到在先');
  await press('提交申述');
  await reaches('WayBillListTab');
  expect(evaluation('driverToShipper')?.appeal).toBe('司机迟到在先');

  openAgain();
  await press('来自对方的评价');
  await screen.findByText('司机迟到在先');
  // The stored answer takes the place of the form, so a second one can't be given.
  expect(screen.queryByText('提交申述')).toBeNull();
});
