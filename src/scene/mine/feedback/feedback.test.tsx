/*
 * Plays the feedback screens against a backend that runs in the same process, and checks both what
 * the user sees and what the backend has stored. Each test starts with begin, which connects a new
 * platform, logs in and presses the entry for written feedback. The tests share one FeedbackStore,
 * so the end of the login in begin is what rids it of earlier drafts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { connectPlatform } from 'backend/inProcess';
import { threadsOf } from 'backend/model/feedback';
import { isGone, press, reaches, renderScenes, takeTime, toastIs } from '@/components/scenes.testing';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { logInAs } from '@/stores/account/logIn.testing';
import { Feedback } from './Feedback';
import { FeedbackCenter } from './FeedbackCenter';
import { FeedbackList } from './FeedbackList';
import { FeedbackProcess } from './FeedbackProcess';
import { FeedbackStore } from './FeedbackStore';

/**
 * Replaced by each begin, so threads and faults concern the current run.
 */
let platform: ReturnType<typeof connectPlatform>;

/**
 * An empty phone stays a guest. The old login must end before the new one starts, since that
 * clears the drafts kept by the store.
 */
async function begin(phone = '13800000001') {
  platform = connectPlatform();
  endLogin();
  if (phone) await logInAs(phone);
  Actions.reset('FeedbackCenter');
  renderScenes({ Feedback, FeedbackCenter, FeedbackList, FeedbackProcess });
  await press('在线反馈');
}

/**
 * Looks the box up anew each time, because the screens are closed and opened again within a test.
 */
const box = () => screen.getByPlaceholderText('请输入6-200字的反馈内容');
const threads = () => threadsOf(platform.documents).list();

beforeAll(() => {
  takeTime();
  BugsnagHelper.init(() => {});
});

test('a guest is led to the login, an account without a role to the certification', async () => {
  await begin('');
  expect(Actions.stack.at(-1)).toMatchObject({ key: 'LoginScreen', props: { showBack: true } });
  screen.unmount();
  await begin('13800000006');
  await screen.findByText('前往认证');
  expect(Actions.currentScene).toBe('FeedbackCenter');
});

test('blanks do not count, signs count as they are sent, and a failure keeps the text', async () => {
  await begin();
  // The counter takes characters as typed, the check only those that are not blank: "a b c d e"
  // shows 9/200, yet has five that count, one short of the six needed.
  for (const [typed, refusal] of [
    [' \n ', '请输入您的意见～'],
    ['a b c d e', '意见必须大于等于6个字'],
  ] as const) {
    fireEvent.changeText(box(), typed);
    expect(screen.getByText(`${typed.length}/200`)).toBeVisible();
    await press('提交反馈');
    await toastIs(refusal);
  }

  // Three signs are typed besides the blanks, but "<" is sent as "&lt;", which makes six and just
  // passes the check.
  fireEvent.changeText(box(), 'a < b');
  const body = JSON.stringify({ success: false, error: { message: '请稍后再试' } });
  // The refusal comes with status 200 and is told by the body alone. It happens once, so the next
  // submission goes through.
  platform.faults.set({ on: 'AddFeedBackInfo', times: 1, answer: { status: 200, body } });
  await press('提交反馈');
  await toastIs('请稍后再试');
  expect(box()).toHaveDisplayValue('a < b');

  fireEvent.changeText(box(), '运费 < 500 600 元\n谢谢');
  await press('提交反馈');
  await reaches('FeedbackCenter');
  expect(threads().at(-1)?.messages).toMatchObject([
    { contetns: '运费 &lt; 500 600 元\n谢谢', feedBackFrom: 'fromEnterprise' },
  ]);
  await press('在线反馈');
  expect(box()).toHaveDisplayValue('');
});

test('a late answer leaves the next feedback as it was typed', async () => {
  await begin();
  fireEvent.changeText(box(), '运费一直没有到账');
  // Keeps the answer back until the returned function is called.
  const answer = platform.faults.holdUp('AddFeedBackInfo');
  await press('提交反馈');
  act(() => Actions.pop());
  await press('在线反馈');
  // Typing makes a new draft object, so the late answer no longer finds the draft that it belongs
  // to and clears nothing.
  fireEvent.changeText(box(), '还有另一个问题');
  answer();
  await toastIs('反馈成功');
  expect(box()).toHaveDisplayValue('还有另一个问题');
});

test('the service line is dialled after a question', async () => {
  // Replaced so that no call is started; the test reads the address from the recorded call.
  const dial = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await begin();
  act(() => Actions.pop());
  await press('客服电话', '拨打');
  expect(dial.mock.calls).toEqual([[`tel:${GetAppInfoUtils.getSerivceTel()}`]]);
});

test('a follow-up has a draft of its own, and shows in its thread and in the history', async () => {
  await begin();
  fireEvent.changeText(box(), '还没写完的新问题');
  await press('历史反馈', '平台已回复', '未解决');
  // The unfinished text lies under the empty id, the follow-up under the id of its thread.
  expect(box()).toHaveDisplayValue('');
  expect(screen.queryByText('历史反馈')).toBeNull();
  fireEvent.changeText(box(), '过了一天还没有到账');
  await press('提交反馈');
  await reaches('FeedbackProcess');
  await screen.findByText('过了一天还没有到账');
  // The message has joined the existing thread instead of beginning a second one.
  expect(threads()).toHaveLength(1);

  act(() => Actions.pop());
  // The list has loaded again through the callbacks, from the form to the thread and from there to
  // the list.
  await isGone('平台已回复');
  act(() => Actions.pop());
  expect(box()).toHaveDisplayValue('还没写完的新问题');
  // The end of the login clears the drafts, even that of a form still open.
  act(() => endLogin());
  expect(FeedbackStore.draftOf('').content).toBe('');
});

test('the cross leaves a thread open; declining to rate closes it without a rating', async () => {
  await begin();
  await press('历史反馈', '平台已回复', '已解决', '不满意');
  // The cross is found by its label, unlike the button pressed below, which bears the same word as
  // its text.
  await act(async () => fireEvent.press(screen.getByLabelText('取消')));
  expect(threads()).toMatchObject([{ isSolved: false }]);

  await press('已解决');
  // The choice made before the cross was pressed has been kept.
  expect(screen.getByRole('radio', { name: '不满意' })).toBeChecked();
  await press('取消');
  await reaches('FeedbackList');
  // The thread is solved although no rating was stored.
  expect(threads().map(({ isSolved, rating }) => [isSolved, rating])).toEqual([[true, undefined]]);

  await press('已解决');
  // The messages must be there first, or the missing button would prove nothing.
  await screen.findByText(/两小时内到账/);
  expect(screen.queryByText('未解决')).toBeNull();
});
