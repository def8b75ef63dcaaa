/*
 * Runs the message screens against a backend that lives in the same process, so a test can prepare
 * stored records, press what the user would press and then look at the screen, the router or the
 * stored data. Answers are replaced or held back where timing or odd data matters. The platform
 * and the session are shared by all tests, so what one test stores is still there for the next,
 * and faults that were set have to be cleared.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { sessionsOf } from 'backend/model/accounts';
import { connectPlatform } from 'backend/inProcess';
import { filesOf } from 'backend/model/files';
import { announcementsOf, messagesOf, sendMessage } from 'backend/model/messages';
import { DocViewUtil } from '@/components/document/DocViewUtil';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { CommonWebView } from '@/components/web/CommonWebView';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Overlays } from '@/platform/overlays';
import { Push } from '@/platform/push';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { MessageStore } from '@/stores/message/MessageStore';
import { JpushConfig } from './JpushConfig';
import { MessageScene } from './MessageScene';
import { MsgDetail } from './MsgDetail';
import { RealTimeDetails } from './RealTimeDetails';

/**
 * One platform for the whole run; messages pile up in it from test to test.
 */
const platform = connectPlatform();
const accountId = platform.accountId('13800000001')!;

// The stored session and the app's token carry the same id, which is how requests are matched to
// the account.
beforeAll(() => {
  sessionsOf(platform.documents).put({ id: 'token', accountId });
  ApiTokenService.setToken('token');
});

// The last case has a bill type that no screen belongs to: the message is still marked as read,
// but the stack stays at MessageScene.
test.each([
  ['consignment', 'WayBillDetail', { consignmentId: '7' }],
  ['carrierOrder', 'CarrierDetail', { orderId: '7' }],
  ['sourceOrder', 'SourceDetail', { orderId: '7', sourceOrderTrend: 'consignment', isShowBtn: false }],
  ['statement', 'MessageScene', {}],
] as const)('a message of a %s is read, and leads to %s', async (fromBillType, scene, props) => {
  // Differs in each case, so the search on screen and in the stored messages finds just this one.
  const title = `关于${fromBillType}`;
  sendMessage(platform, accountId, { title, fromBillType, orderId: '7', sourceOrderTrend: 'consignment' });
  Actions.reset('MessageScene');
  render(<MessageScene />);
  fireEvent.press(await screen.findByText(title));
  expect(Actions.stack.at(-1)).toMatchObject({ key: scene, props });
  // Navigation follows the press at once, but the read mark has to travel to the backend first.
  await waitFor(() => {
    const message = messagesOf(platform.documents).list((stored) => stored.title === title)[0];
    expect(message?.isRead).toBe(true);
  });
});

// The first list answer is taken before the new message exists and delivered after its arrival was
// announced. The message can therefore only appear through a later request.
test('a message that arrives while the list is being fetched is shown', async () => {
  const answer = globalThis.fetch;
  let isFirst = true;
  const spy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    const isMeant = isFirst && String(address).includes('GetMessagesList');
    // Cleared before the await, so a second request made meanwhile is not treated as the first.
    if (isMeant) isFirst = false;
    const answered = await answer(address, init);
    if (isMeant) {
      sendMessage(platform, accountId, { title: '来得不巧' });
      void MessageStore.addMessage();
    }
    // Handed over only now, and already out of date.
    return answered;
  });
  render(<MessageScene />);
  await screen.findByText('来得不巧');
  spy.mockRestore();
});

// Both lists answer with the same row, null texts and isRead false included. The dot must show
// under business messages and be gone after the switch to announcements.
test('rows without texts are shown, and announcements never as unread', async () => {
  const items = [{ id: '1', title: '空白', content: null, pushTime: null, isRead: false }];
  const answer = answerOf({ items });
  for (const on of ['GetMessagesList', 'GeneralCementList']) platform.faults.set({ on, answer });
  render(<MessageScene />);
  await screen.findByTestId('unread');
  fireEvent.press(screen.getByText('资讯公告'));
  await screen.findByText('空白');
  platform.faults.clear();
  expect(screen.queryByTestId('unread')).toBeNull();
});

// The count is checked right after the press, with no waiting, so it has to vanish before the
// backend answers. The badge may take until the answer.
test('marking all as read ends the count of announcements at once', async () => {
  render(<MessageScene />);
  await screen.findByText('欢迎使用');
  act(() => MessageStore.addNews());
  screen.getByText('1');
  fireEvent.press(screen.getByText('全部已读'));
  expect(screen.queryByText('1')).toBeNull();
  await waitFor(() => expect(MessageStore.isShowBadge).toBe(false));
});

test('an announcement runs no script, and its files open as what they are', async () => {
  const files = ['holiday-plan', 'photo'];
  // A copy of a stored file with its suffix in capitals, to show that case doesn't decide how a
  // file opens.
  filesOf(platform.documents).put({
    ...filesOf(platform.documents).get(files[0]!)!,
    id: 'photo',
    name: '现场.PNG',
    type: '',
  });
  announcementsOf(platform.documents).put({
    ...announcementsOf(platform.documents).get('announcement-holiday')!,
    id: 'with-files',
    content: '<script>attack()</script>',
    attachmentInfos: files,
  });
  const openDoc = jest.spyOn(DocViewUtil, 'openDoc').mockResolvedValue();
  render(
    <ModalLayer>
      <RealTimeDetails id="with-files" />
    </ModalLayer>,
  );
  const document = await screen.findByText('元旦客服值班表.pdf');
  await act(async () => fireEvent.press(document));
  expect(openDoc).toHaveBeenCalledWith({ fileId: 'holiday-plan', suffix: 'pdf' });
  const { html } = screen.UNSAFE_getByType(CommonWebView).props;
  // The policy must be the very first thing in the page, and the viewport must come somewhere
  // behind it. The s flag lets the dot match line breaks.
  expect(html).toMatch(/^<meta http-equiv="Content-Security-Policy" content="script-src 'none'">.*width=device-width/s);

  fireEvent.press(screen.getByText('现场.PNG'));
  // Still the one call from the document; the picture opened an overlay instead.
  expect(openDoc).toHaveBeenCalledTimes(1);
  expect(Overlays.shown).toHaveLength(1);
});

// holdUp keeps back the answer with the file names until the returned function is called. In
// between, the text is there and the name isn't.
test('the text of an announcement does not wait for the names of its files', async () => {
  const answer = platform.faults.holdUp('GetFileSuffix');
  render(<RealTimeDetails id="announcement-holiday" />);
  await screen.findByText('元旦期间服务安排');
  expect(screen.queryByText('元旦客服值班表.pdf')).toBeNull();
  answer();
  await screen.findByText('元旦客服值班表.pdf');
});

test('an announcement that has not come can be asked for again', async () => {
  // Only the next answer is null, so the request made by the button gets the real record.
  platform.faults.answerNext('GetGeneralNewsDetail', null);
  render(<RealTimeDetails id="announcement-holiday" />);
  fireEvent.press(await screen.findByText(text('pay.pwd_31')));
  await screen.findByText('元旦期间服务安排');
});

// The first content holds the label twice: the piece behind the second one is not shown. The
// second content has no label, so no line may begin with it.
test.each([
  ['您的承运单被拒绝原因：价格过低原因：其他', ['您的承运单被拒绝', '原因: 价格过低']],
  ['您的承运单被拒绝', ['您的承运单被拒绝']],
])('splits a refusal from its reason: %s', (content, lines) => {
  const left: string[] = [];
  const item = { content, GoodsName: '钢材', Weight: '30吨' };
  const { unmount } = render(
    <MsgDetail item={item} goback={() => left.push('goback')} freshback={() => left.push('freshback')} />,
  );
  for (const line of lines) screen.getByText(line);
  // Two expected lines mean one reason, one expected line means none.
  expect(screen.queryAllByText(/^原因/)).toHaveLength(lines.length - 1);
  screen.getByText('钢材 | 30吨');
  unmount();
  expect(left).toEqual(['goback', 'freshback']);
});

test('the push switch does what the user last wanted, and remembers it', async () => {
  const service = { isStopped: false };
  // Each question to the service waits here until the test releases it, and the state is read at
  // release, not when it was asked.
  const answers: (() => void)[] = [];
  jest
    .spyOn(Push, 'isStopped')
    .mockImplementation(() => new Promise((resolve) => answers.push(() => resolve(service.isStopped))));
  jest.spyOn(Push, 'stop').mockImplementation(() => void (service.isStopped = true));
  jest.spyOn(Push, 'resume').mockImplementation(() => void (service.isStopped = false));
  // Looks for the switch in the opposite state, so it also fails if the switch did not follow the
  // tap before.
  const turn = (isOn: boolean) => fireEvent.press(screen.getByRole('switch', { checked: !isOn }));
  const answer = () => act(async () => answers.splice(0).forEach((give) => give()));

  render(<JpushConfig />);
  turn(false);
  await answer();
  expect(service.isStopped).toBe(true);
  // Three taps before any answer: the middle one is outdated when its answer comes and must not
  // stop the service.
  turn(true);
  turn(false);
  turn(true);
  await answer();
  expect(service.isStopped).toBe(false);
  turn(false);
  await answer();

  // A fresh mount starts switched on and turns off once the stored state is read, hence the wait.
  screen.unmount();
  render(<JpushConfig />);
  await waitFor(() => expect(screen.getByRole('switch')).not.toBeChecked());
  expect(await StorageUtil.getStringData(StorageKeys.JPUSH_STATE_KEY)).toBe('close');
});
