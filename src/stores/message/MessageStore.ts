import { action, observable, runInAction } from 'mobx';
import { PushNewsTypeEnum, SendMethod } from '@/config/enums/messages';
import { onLoginEnd } from '@/network/loginSession';
import type { Announcement } from '@/services/auth/newsCement';
import type { BusinessMessage } from '@/services/bill/message';
import { AuthApi, BillReview } from '@/services/facades';

/** Rows of a page. */
const PAGE_SIZE = 20;

export const MessageTab = { Business: 0, Announcements: 1 } as const;

export type MessageRow = BusinessMessage | Announcement;

interface MessagePage {
  readonly page?: number;
  readonly startTime?: string;
  readonly endTime?: string;
  readonly tabIndex: number;
  readonly successCallback: (rows: readonly MessageRow[], pageSize: number) => void;
  readonly failureCallback: (rows: readonly MessageRow[]) => void;
}

/** The user has been told of a failed request. */
const ignore = () => {};

/** What the user has not read yet, and the requests of the message centre. */
class Messages {
  /** The red dot of every way to the messages. */
  @observable accessor isShowBadge = false;
  /** Announcements that came since the user last marked all as read. */
  @observable accessor newsCount = 0;
  /** Grows when there may be messages that an open list doesn't show. */
  @observable accessor arrivals = 0;
  /** The unread messages are being counted. */
  isMessage = false;
  /** When the last announcement was pushed that the user knows of. */
  private lastSeen: string | undefined;

  /** Hands over one page of the messages, or of the announcements. */
  async getMessageList(options: MessagePage): Promise<void> {
    const { page = 0, tabIndex, successCallback, failureCallback } = options;
    const range = [options.startTime, options.endTime, PAGE_SIZE * page, PAGE_SIZE] as const;
    const request =
      tabIndex === MessageTab.Business
        ? BillReview.getMessageService().getMessagesList(SendMethod.App, undefined, ...range)
        : AuthApi.getNewsCementService().generalCementList(PushNewsTypeEnum.Enterprise, undefined, undefined, ...range);
    await request.then(
      (answer) => successCallback(answer?.items ?? [], PAGE_SIZE),
      () => failureCallback([]),
    );
  }

  readMessage({ id }: Pick<BusinessMessage, 'id'>): void {
    BillReview.getMessageService()
      .readMessage([id])
      .then(() => this.getNotReadMessageNum(), ignore);
  }

  /** Asks whether there are unread messages, unless that is being asked already. */
  getNotReadMessageNum(): void {
    if (this.isMessage) return;
    this.isMessage = true;
    BillReview.getMessageService()
      .getNoReadNumber(SendMethod.App)
      .then((count) => runInAction(() => (this.isShowBadge = count > 0)), ignore)
      .finally(() => (this.isMessage = false));
  }

  readAllMessageNum(callback?: () => void): void {
    BillReview.getMessageService().readAll(SendMethod.App).then(callback, ignore);
  }

  /** The account has got a message. */
  @action addMessage(): void {
    this.arrivals++;
    this.getNotReadMessageNum();
  }

  /** The platform has told everybody something. */
  @action addNews(): void {
    this.isShowBadge = true;
    this.newsCount++;
    this.arrivals++;
  }

  /** Asks for what may have come while the phone did not listen. */
  catchUp(): void {
    this.addMessage();
    void this.countNews();
  }

  /** The user has seen that there are announcements. */
  @action forgetNews(): void {
    this.newsCount = 0;
    this.lastSeen = undefined;
    void this.countNews();
  }

  /** Counts the announcements since the last that was seen; the first look only takes note of it. */
  private async countNews(): Promise<void> {
    await this.getMessageList({
      tabIndex: MessageTab.Announcements,
      failureCallback: ignore,
      successCallback: action((rows) => {
        const times = rows.map((row) => ('pushTime' in row ? row.pushTime : ''));
        const lastSeen = (this.lastSeen ??= [...times].sort().at(-1) ?? '');
        this.newsCount = Math.max(this.newsCount, times.filter((time) => time > lastSeen).length);
      }),
    });
  }

  @action clear(): void {
    this.isShowBadge = this.isMessage = false;
    this.newsCount = 0;
    this.lastSeen = undefined;
  }
}

export const MessageStore = new Messages();

onLoginEnd(() => MessageStore.clear());
