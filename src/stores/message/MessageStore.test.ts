import { connectPlatform } from 'backend/inProcess';
import { announce, sendMessage } from 'backend/model/messages';
import { sessionsOf } from 'backend/model/accounts';
import { ApiTokenService } from '@/network/ApiTokenService';
import { endLogin } from '@/network/loginSession';
import { MessageStore, MessageTab, type MessageRow } from './MessageStore';

const platform = connectPlatform();
const phone = '13800000001';
const other = '13800000002';
const send = (title: string, to = phone) => sendMessage(platform, platform.accountId(to)!, { title });

let logins = 0;
const login = (as: string) => {
  const { id } = sessionsOf(platform.documents).put({ id: `token-${++logins}`, accountId: platform.accountId(as)! });
  ApiTokenService.setToken(id);
};

const markAllRead = () => new Promise<void>((resolve) => MessageStore.readAllMessageNum(resolve));
const page = (options: { tabIndex: number; page?: number; startTime?: string }) =>
  new Promise<readonly MessageRow[]>((resolve, reject) =>
    MessageStore.getMessageList({ ...options, successCallback: resolve, failureCallback: reject }),
  );

beforeEach(async () => {
  endLogin();
  platform.faults.clear();
  login(phone);
  await markAllRead();
});

test('the badge follows the unread messages, and is on from a pushed announcement until the next count', async () => {
  send('新运单');
  await MessageStore.addMessage();
  expect(MessageStore.isShowBadge).toBe(true);

  const [newest] = await page({ tabIndex: MessageTab.Business });
  expect(newest).toMatchObject({ title: '新运单', isRead: false });
  await MessageStore.readMessage(newest!);
  expect(MessageStore.isShowBadge).toBe(false);

  for (let count = 0; count < 3; count++) MessageStore.addNews();
  expect(MessageStore.isShowBadge).toBe(true);
  await MessageStore.getNotReadMessageNum();
  expect([MessageStore.isShowBadge, MessageStore.newsCount]).toEqual([false, 3]);
});

test('a count that fails changes nothing, and the next one is asked for', async () => {
  send('未读');
  platform.faults.set({ on: 'GetNoReadNumber', times: 1, answer: { status: 500 } });
  await MessageStore.getNotReadMessageNum();
  expect(MessageStore.isShowBadge).toBe(false);
  await MessageStore.getNotReadMessageNum();
  expect(MessageStore.isShowBadge).toBe(true);
});

test('a message that arrives during a count is counted', async () => {
  const answer = globalThis.fetch;
  let arrival: Promise<void> | undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    const counted = await answer(...request);
    send('来得不巧');
    arrival = MessageStore.addMessage();
    return counted;
  });
  await MessageStore.getNotReadMessageNum();
  await arrival;
  expect(MessageStore.isShowBadge).toBe(true);
});

test('what one account has not read never shows for the next', async () => {
  send('只给第一个账号');
  MessageStore.addNews();
  const count = MessageStore.getNotReadMessageNum();
  endLogin();
  login(other);
  await count;
  expect([MessageStore.isShowBadge, MessageStore.newsCount]).toEqual([false, 0]);

  send('给第二个账号', other);
  await MessageStore.getNotReadMessageNum();
  expect(MessageStore.isShowBadge).toBe(true);
});

test('announcements that nobody heard of are counted, once', async () => {
  const tell = (time: string) => {
    const now = Date.parse(`2030-01-01T${time}+08:00`);
    announce({ ...platform, now: () => now }, { title: time, content: '' });
  };
  await MessageStore.catchUp();
  expect(MessageStore.newsCount).toBe(0);

  tell('08:00:00');
  MessageStore.addNews();
  tell('09:00:00');
  await MessageStore.catchUp();
  expect(MessageStore.isShowBadge).toBe(true);
  for (let times = 0; times < 2; times++) {
    await MessageStore.catchUp();
    expect(MessageStore.newsCount).toBe(2);
  }

  await MessageStore.forgetNews();
  await MessageStore.catchUp();
  expect(MessageStore.newsCount).toBe(0);
});

test('both lists come in pages of 20, within the range of days', async () => {
  for (let count = 1; count <= 25; count++) {
    send(`消息${count}`);
    announce(platform, { title: `公告${count}`, content: '' });
  }
  for (const tabIndex of [MessageTab.Business, MessageTab.Announcements]) {
    expect(await page({ tabIndex })).toHaveLength(20);
    const second = await page({ tabIndex, page: 1 });
    expect(second.length).toBeGreaterThanOrEqual(5);
    expect(second.length).toBeLessThan(20);
    expect(await page({ tabIndex, startTime: '2999-01-01' })).toEqual([]);
  }
});
