import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Toast } from '@/platform/toast';
import { onLoginEnd } from './loginSession';
import { NetWorkStore } from './NetWorkStore';
import type { Kind, OnProgress } from './operation';
import { quietly } from './quietly';
import { serviceConfig } from './serviceConfig';
import { isCarriedOut } from './transformResult';
import { lookAgain } from './unseenChange';

/** How a request ended. It always ends. */
export type Outcome =
  | { readonly kind: 'answer'; readonly status: number; readonly body: string }
  /** It hasn't left: no connection, or none to the server. */
  | { readonly kind: 'offline' }
  /** The connection broke. What was asked may have happened all the same. */
  | { readonly kind: 'broken' }
  /** The same write was sent a moment ago. */
  | { readonly kind: 'repeat' }
  /** No answer in time. What was asked may have happened all the same. */
  | { readonly kind: 'timeout' }
  | { readonly kind: 'failed'; readonly message: string };

export interface RequestDescription {
  readonly method?: string;
  readonly headers?: Readonly<Record<string, string>>;
  readonly body?: string | FormData;
  readonly onProgress?: OnProgress;
}

/** Time-outs by a text in the address; the first that fits holds. */
export const timeoutConfig = [
  { filterCondition: 'OcrService', timeout: 20000 },
  { filterCondition: 'AssignTurck', timeout: 8000 },
  { filterCondition: 'UploadFile', timeout: 8000 },
  { filterCondition: 'SubmitConsignmentPay', timeout: 8000 },
  { filterCondition: 'ConfirmPay', timeout: 8000 },
  { filterCondition: 'ComputeDistance', timeout: 30000 },
  { filterCondition: 'GetListOfDriver', timeout: 10000 },
  { filterCondition: 'AssginTurck', timeout: 10000 },
  { filterCondition: 'BatchDriverScramble', timeout: 60000 },
  { filterCondition: 'BatchCarrierSubmitScramble', timeout: 60000 },
  { filterCondition: 'GetVersion', timeout: 60000 },
] as const;

/** Within this time a second write with the same address and body is a double tap. */
const REPEAT_WINDOW = 400;

/** A phone counts so many bytes as sent while they still wait in its own buffer: often a whole photo. */
const SEND_BUFFER = 256_000;
/** Bytes in a millisecond. */
const SLOWEST_LINE = 8;

/** A write that has timed out may still be carried out: its line stays open for this much longer. */
const WRITE_GRACE = 60_000;

/** What phones (each with a reason of its own behind it) and browsers say when the connection itself failed. */
const CONNECTION_FAILURE = /^(fetch failed|Network request failed|Failed to fetch|Load failed|NetworkError)\b/;
/**
 * The reasons of phones that never got to the server; an iPhone tells them in the app's language. A browser keeps its own
 * to itself.
 */
const NOT_REACHED =
  /Unable to resolve host|Failed to connect|Could not connect|appears to be offline|连接到服务器|断开与互联网|主机名/i;

/** One request, told apart by all that is sent. */
const identify = (url: string, { method = 'GET', headers, body }: RequestDescription) =>
  [method, url, headers?.Authorization, body].join('\n');

/** What a write changes: its address says how, and the ids among the members of its body say which record. */
const recordOf = (url: string, body: RequestDescription['body']) => {
  const members = Object.entries(JSON.parse(String(body ?? '{}')) ?? {});
  return JSON.stringify([url, members.filter(([name]) => /(^i|I)[dD]$/.test(name))]);
};

interface Read {
  readonly outcome: Promise<Outcome>;
  /** Something has changed on the server since it was asked for. */
  isOutdated: boolean;
}

const reads = new Map<string, Read>();
const writes = new Set<string>();
/** Stands for the latest write to each record: an earlier one that comes through after it may undo it. */
let latestWrites = new Map<string, object>();

// What the next account writes overtakes nothing of this one's.
onLoginEnd(() => (latestWrites = new Map()));

/** The server says that something has changed: who asks from now on shares no read that is on its way. */
export function outdateReads(): void {
  reads.forEach((read) => (read.isOutdated = true));
}

/** The only road to the network. It never rejects. */
export class HttpClient {
  /** Who has no operation to send, such as the look for a new version, only reads. */
  fetch(url: string, init: RequestDescription = {}, kind: Kind = 'read'): Promise<Outcome> {
    if (!NetWorkStore.isConnected) return Promise.resolve({ kind: 'offline' });
    if (typeof init.body === 'object') return this.sendFile(url, init);
    const identity = identify(url, init);
    if (kind === 'read') return this.read(identity, () => this.ask(url, init));

    if (writes.has(identity)) return Promise.resolve({ kind: 'repeat' });
    writes.add(identity);
    setTimeout(() => writes.delete(identity), REPEAT_WINDOW);
    const outcome = kind === 'write' ? this.write(url, init) : this.race(url, init);
    return outcome.then((answer) => {
      // Whoever asks now wants to see what the write has changed, not an answer from before it.
      reads.clear();
      const isDone = answer.kind === 'answer' && answer.status === 200 && isCarriedOut(answer.body);
      if (isDone && kind === 'write') quietly(() => AppEventBus.emit(AppEvent.updateList));
      return answer;
    });
  }

  private write(url: string, init: RequestDescription): Promise<Outcome> {
    const [write, latest, record] = [{}, latestWrites, recordOf(url, init.body)];
    latest.set(record, write);
    return this.race(url, init, (body) => {
      if (!isCarriedOut(body)) return;
      reads.clear();
      lookAgain();
      if (latest === latestWrites && latest.get(record) !== write)
        Toast.doubt(text('appLogisticsHint:toast.overtaken'));
    });
  }

  /** When the server has closed a kept connection, phones send again by themselves only what has no body. */
  private async ask(url: string, init: RequestDescription): Promise<Outcome> {
    const outcome = await this.race(url, init);
    return outcome.kind === 'broken' && init.body ? this.race(url, init) : outcome;
  }

  /** A read that is outdated is asked for again when it has ended, so that the newer answer is the last. */
  private read(identity: string, send: () => Promise<Outcome>): Promise<Outcome> {
    const running = reads.get(identity);
    if (running && !running.isOutdated) return running.outcome;
    const outcome: Promise<Outcome> = (running ? running.outcome.then(send) : send()).finally(() => {
      if (reads.get(identity)?.outcome === outcome) reads.delete(identity);
    });
    reads.set(identity, { outcome, isOutdated: false });
    return outcome;
  }

  handleTimeout(url: string): number {
    return timeoutConfig.find(({ filterCondition }) => url.includes(filterCondition))?.timeout ?? serviceConfig.timeout;
  }

  /**
   * The time-out covers the whole answer: one whose body stops half-way ends too. Then the line is hung up, at once where
   * no late answer matters: a phone has only a handful to one server, and with all of them hanging nothing would get
   * through again.
   */
  private race(url: string, init: RequestDescription, onLateAnswer?: (body: string) => void): Promise<Outcome> {
    return new Promise((resolve) => {
      const line = new AbortController();
      let isLate = false;
      let timer = setTimeout(() => {
        isLate = true;
        resolve({ kind: 'timeout' });
        timer = setTimeout(() => line.abort(), onLateAnswer ? WRITE_GRACE : 0);
      }, this.handleTimeout(url));
      void this.send(url, { ...init, signal: line.signal }).then((outcome) => {
        clearTimeout(timer);
        resolve(outcome);
        if (isLate && outcome.kind === 'answer' && outcome.status === 200) onLateAnswer?.(outcome.body);
      });
    });
  }

  /**
   * The phone's `fetch` takes no files; this road does, and tells how much of one has left. It waits as long as that
   * grows: bad reception is slow.
   */
  private sendFile(url: string, { method = 'GET', headers = {}, body, onProgress }: RequestDescription) {
    return new Promise<Outcome>((resolve) => {
      const request = new XMLHttpRequest();
      let timer: ReturnType<typeof setTimeout> | undefined;
      const end = (outcome: Outcome) => {
        clearTimeout(timer);
        resolve(outcome);
      };
      const wait = (loaded = 0) => {
        clearTimeout(timer);
        const draining = Math.floor(Math.min(loaded, SEND_BUFFER) / SLOWEST_LINE);
        timer = setTimeout(
          () => {
            end({ kind: 'timeout' });
            request.abort();
          },
          this.handleTimeout(url) + draining,
        );
      };
      request.upload.onprogress = ({ loaded, total }) => {
        wait(loaded);
        if (total > 0) onProgress?.(loaded / total);
      };
      request.onload = () => end({ kind: 'answer', status: request.status, body: request.responseText });
      request.onerror = () => end({ kind: 'broken' });
      request.open(method, url);
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      wait();
      request.send(body);
    });
  }

  private async send(url: string, init: RequestInit): Promise<Outcome> {
    let answer: Response;
    try {
      answer = await fetch(url, init);
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      if (!CONNECTION_FAILURE.test(message)) return { kind: 'failed', message };
      return { kind: NOT_REACHED.test(message) ? 'offline' : 'broken' };
    }
    try {
      return { kind: 'answer', status: answer.status, body: await answer.text() };
    } catch {
      return { kind: 'broken' };
    }
  }
}

/** The body of an address; nothing when there was no answer. */
export async function fetchText(url: string): Promise<string | undefined> {
  const outcome = await new HttpClient().fetch(url, { headers: { isapp: 'true' } });
  return outcome.kind === 'answer' ? outcome.body : undefined;
}
