import { action, computed, observable, observableRef } from 'mobx';
import { inSameTone } from '@/network/quietly';
import { BugsnagHelper } from '@/platform/crashReporter';
import { isFault } from './settled';

export const PaginationStatus = {
  /** Nothing has arrived yet. */
  firstLoad: 0,
  /** More pages may exist. */
  waiting: 1,
  /** No further page is asked for until the next refresh. */
  allLoaded: 2,
} as const;
export type PaginationStatus = (typeof PaginationStatus)[keyof typeof PaginationStatus];

export interface DateRange {
  readonly startTime: string;
  readonly endTime: string;
}

/** One page that a list asks its owner for, and how the owner answers. */
export interface PageRequest<Row> extends DateRange {
  /** Counted from 0. */
  readonly page: number;
  /** What the user searches for in the list's own search box. */
  readonly queryKey: string;
  /** Whether a row with this id stands before the page by now: those that came since push others onto the next page. */
  readonly follows: (id: unknown) => boolean;
  /**
   * The rows to show and the page size that was asked for; a shorter page ends the list, and so does one without a
   * size. An owner that leaves some of the server's rows out tells how many there were.
   */
  readonly successCallback: (rows: readonly Row[] | null | undefined, pageSize?: number, received?: number) => void;
  readonly failureCallback: (...ignored: unknown[]) => void;
}

export type FetchPage<Row> = (request: PageRequest<Row>) => unknown;

/** What a paged list knows: its rows, its place in the pages, what is asked for and what has failed. */
export class CommonListController<Row> {
  @observableRef accessor rows: readonly Row[] = [];
  @observable accessor status: PaginationStatus = PaginationStatus.firstLoad;
  /** From the start of a refresh to its answer; a new list waits for its first one. */
  @observable accessor isRefreshing = true;
  /** The page that could not be had, until it is asked for again. */
  @observable accessor failedPage: number | undefined;
  @observable accessor queryKey = '';
  /** With which the list was last refreshed. */
  @observableRef accessor range: DateRange;
  private chosenRange?: DateRange;
  /** The last page applied. */
  page = 0;
  /** How often the list was begun anew, or closed: who waits to begin it sees that it is no longer needed. */
  begun = 0;
  /** The last page asked for since the list began anew: a reload goes as far. */
  private wanted = 0;
  /** The request that is on its way. */
  @observableRef private accessor latest: PageRequest<Row> | undefined;

  constructor(
    private readonly fetch: FetchPage<Row>,
    /** Ends today, and a list may stay open overnight. */
    private readonly usualRange: () => DateRange,
  ) {
    this.range = usualRange();
  }

  /** With which a refresh would ask now. */
  get rangeOfToday(): DateRange {
    return this.chosenRange ?? this.usualRange();
  }

  /** What stands below the last row. */
  @computed get footer(): 'more' | 'loading' | 'failed' | 'end' | undefined {
    if (this.failedPage !== undefined) return this.failedPage ? 'failed' : undefined;
    if (this.status === PaginationStatus.waiting) return this.latest?.page ? 'loading' : 'more';
    return this.status === PaginationStatus.allLoaded && this.rows.length > 0 && this.page > 0 ? 'end' : undefined;
  }

  @action refresh() {
    this.range = this.rangeOfToday;
    this.page = this.wanted = 0;
    this.isRefreshing = true;
    this.load(0);
  }

  /** Loads all that is shown anew, and puts it in place at once: who has scrolled down goes on reading there. */
  @action reload() {
    if (this.rows.length === 0) return this.refresh();
    this.range = this.rangeOfToday;
    this.load(0, []);
  }

  search(queryKey: string) {
    this.queryKey = queryKey;
    this.refresh();
  }

  setRange({ startTime, endTime }: DateRange) {
    this.chosenRange = { startTime, endTime };
    this.refresh();
  }

  /** Asks for the next page, one at a time and never beside a refresh. A reload brings it along. */
  loadNext() {
    if (this.status !== PaginationStatus.waiting || this.isRefreshing) return;
    this.wanted = this.page + 1;
    if (!this.latest) this.load(this.wanted);
  }

  @action retry() {
    if (!this.failedPage) {
      this.isRefreshing = true;
      return this.reload();
    }
    this.status = PaginationStatus.waiting;
    this.loadNext();
  }

  /** Shows these rows without a request. */
  @action updateList(rows: readonly Row[]) {
    this.rows = rows;
  }

  /** Puts the list into a state of the owner's making. A further page of the earlier rows no longer counts. */
  @action updateRows(rows: readonly Row[] | undefined, status: PaginationStatus) {
    if (this.latest?.page) this.latest = undefined;
    if (rows) this.rows = rows;
    this.status = status;
    this.isRefreshing = false;
    this.failedPage = undefined;
  }

  /** What is still on its way changes nothing any more. */
  @action close() {
    this.begun++;
    this.latest = undefined;
  }

  /** `renewed`: the pages before this one, when all are loaded anew behind the rows on screen. */
  @action private load(page: number, renewed?: readonly Row[]) {
    const earlier = () => renewed ?? (page === 0 ? [] : this.rows);
    const goOn = inSameTone();
    const request: PageRequest<Row> = {
      page,
      queryKey: this.queryKey,
      ...this.range,
      follows: (id) => earlier().some((row) => (row as { id?: unknown }).id === id),
      successCallback: (rows, pageSize = Infinity, received = rows?.length ?? 0) => {
        if (!this.isAnswered(request)) return;
        const all = [...earlier(), ...(rows ?? [])];
        const isLast = received < pageSize || received === 0;
        if (renewed && page < this.wanted && !isLast) goOn(() => this.load(page + 1, all));
        else this.apply(page, all, isLast);
        // The owner left out the whole page: nothing on screen would bring the user to the next one.
        if (!rows?.length) this.loadNext();
      },
      failureCallback: () => {
        if (this.isAnswered(request)) this.fail(renewed ? 0 : page);
      },
    };
    if (page === 0) this.begun++;
    this.latest = request;
    this.failedPage = undefined;
    void this.ask(request);
  }

  private async ask(request: PageRequest<Row>) {
    try {
      await this.fetch(request);
    } catch (reason) {
      if (isFault(reason)) BugsnagHelper.notify(reason);
      request.failureCallback();
    }
  }

  /** Only the first answer to the latest request counts. */
  @action private isAnswered(request: PageRequest<Row>): boolean {
    if (this.latest !== request) return false;
    this.latest = undefined;
    return true;
  }

  @action private apply(page: number, rows: readonly Row[], isLast: boolean) {
    this.page = page;
    this.rows = rows;
    this.status = isLast ? PaginationStatus.allLoaded : PaginationStatus.waiting;
    this.isRefreshing = false;
  }

  @action private fail(page: number) {
    this.status = PaginationStatus.allLoaded;
    this.isRefreshing = false;
    this.failedPage = page;
  }
}
