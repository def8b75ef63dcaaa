import { action, observable } from 'mobx';
import { PushNewsTypeEnum, SendMethod } from '@/config/enums/messages';
import { ApiTokenService } from '@/network/ApiTokenService';
import { onLoginEnd } from '@/network/loginSession';
import { take, type Known } from '@/network/take';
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
  /**
   * The red dot of every way to the messages: the last count found unread ones, or an announcement has come since. The
   * next count puts that one out.
   */
  @observable accessor isShowBadge = false;
  /** Announcements that came since the user last marked all as read. */
  @observable accessor newsCount = 0;
  /** Grows when there may be messages that an open list doesn't show. */
  @observable accessor arrivals = 0;
  /** The count of the unread messages that is on its way. */
  private counting: Promise<Known> | undefined;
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

  readMessage({ id }: Pick<BusinessMessage, 'id'>): Promise<void> {
    return BillReview.getMessageService()
      .readMessage([id])
      .then(() => this.countAnew(), ignore);
  }

  /** Asks whether there are unread messages, unless that is being asked already. */
  getNotReadMessageNum() {
    const counting: Promise<Known> = (this.counting ??= take(
      BillReview.getMessageService().getNoReadNumber(SendMethod.App),
      (count) => (this.isShowBadge = count > 0),
    ).finally(() => {
      if (this.counting === counting) this.counting = undefined;
    }));
    return counting;
  }

  /** Something has changed that a count on its way may not know of. */
  async countAnew(): Promise<void> {
    await this.counting;
    if (ApiTokenService.getToken()) await this.getNotReadMessageNum();
  }

  readAllMessageNum(callback?: () => void): void {
    BillReview.getMessageService().readAll(SendMethod.App).then(callback, ignore);
  }

  /** The account has got a message. */
  @action addMessage(): Promise<void> {
    this.arrivals++;
    return this.countAnew();
  }

  /** The platform has told everybody something. */
  @action addNews(): void {
    this.isShowBadge = true;
    this.newsCount++;
    this.arrivals++;
  }

  /** Asks for what may have come while the phone did not listen. */
  async catchUp(): Promise<void> {
    await this.addMessage();
    if (ApiTokenService.getToken()) await this.countNews();
  }

  /** The user has seen that there are announcements. */
  @action forgetNews(): Promise<void> {
    this.newsCount = 0;
    this.lastSeen = undefined;
    return this.countNews();
  }

  /** Counts the announcements since the last that was seen; the first look only takes note of it. */
  private async countNews(): Promise<void> {
    await this.getMessageList({
      tabIndex: MessageTab.Announcements,
      failureCallback: ignore,
      successCallback: action((rows) => {
        const times = rows.map((row) => ('pushTime' in row ? (row.pushTime ?? '') : ''));
        const lastSeen = (this.lastSeen ??= [...times].sort().at(-1) ?? '');
        const count = times.filter((time) => time > lastSeen).length;
        if (count <= this.newsCount) return;
        this.newsCount = count;
        this.isShowBadge = true;
      }),
    });
  }

  @action clear(): void {
    this.isShowBadge = false;
    this.newsCount = 0;
    this.lastSeen = this.counting = undefined;
  }
}

export const MessageStore = new Messages();

onLoginEnd(() => MessageStore.clear());
