import { readFileSync } from 'node:fs';
import { loginOf } from '../../../backend/model/accounts';
import type { createPlatform } from '../../../backend/platform';
import { hubLine, hubPath, keepAlive, negotiation } from '../../../backend/signalr';
import type { Clock } from './Clock';
import type { Engine } from './Engine';

export type LocalPlatform = ReturnType<typeof createPlatform>;
export type HeaderList = [name: string, value: string][];

export interface Answer {
  readonly status: number;
  readonly headers: HeaderList;
  readonly text: string;
}

/** The body of an `XMLHttpRequest`, as the native side gets it. A part of a form is a text or a file on the phone. */
export interface NativeBody {
  readonly string?: string;
  readonly formData?: readonly { fieldName: string; string?: string; name?: string; type?: string }[];
}

/** Milliseconds that an answer takes: long enough for a screen to draw itself without it first. */
const LATENCY = 40;

function bodyOf({ string, formData }: NativeBody) {
  if (!formData) return string;
  const form = new FormData();
  for (const part of formData) {
    const file = () => new File([readFileSync('src/assets/app/icon.png')], part.name ?? '', { type: part.type });
    form.append(part.fieldName, part.string ?? file());
  }
  return form;
}

/** Carries a phone's requests and its line to the hub to a platform in the same process. No other host is in reach. */
export class Network {
  private readonly lines = new Map<number, { hear(text: string): void; close(code?: number): void }>();

  constructor(
    private readonly platform: LocalPlatform,
    private readonly clock: Clock,
    private readonly emit: Engine['emit'],
  ) {}

  /** Resolves with nothing when the connection has failed. */
  request(url: string, init: RequestInit): Promise<Answer | undefined> {
    if (new URL(url).hostname !== '127.0.0.1') return Promise.resolve(undefined);
    const request = new Request(url, init);
    const isNegotiation = new URL(url).pathname === `${hubPath}/negotiate`;
    const answer = (isNegotiation ? Promise.resolve(Response.json(negotiation())) : this.platform.handle(request))
      .then(async (given): Promise<Answer> => ({
        status: given.status,
        headers: [...given.headers],
        text: await given.text(),
      }))
      .catch(() => undefined);
    this.clock.waitFor(answer);
    return new Promise((resolve) => this.clock.after(LATENCY, () => resolve(answer)));
  }

  /** Answers an `XMLHttpRequest`, by events. */
  async send(id: number, method: string, url: string, headers: HeaderList, data: NativeBody) {
    const answer = await this.request(url, { method, headers, body: bodyOf(data) });
    if (answer) {
      this.emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
      this.emit('didReceiveNetworkData', [id, answer.text]);
    }
    this.emit('didCompleteNetworkResponse', [id, answer ? null : 'No connection']);
  }

  readonly webSockets = {
    connect: (url: string, _protocols: unknown, { headers }: { headers?: Record<string, string> }, id: number) => {
      const token = headers?.Authorization?.replace('Bearer ', '') ?? new URL(url).searchParams.get('access_token');
      this.openLine(id, token ?? '');
    },
    send: (text: string, id: number) => this.lines.get(id)?.hear(text),
    close: (code: number, _reason: string, id: number) => this.lines.get(id)?.close(code),
  };

  private openLine(id: number, token: string) {
    const tell = (name: string, event?: object) => this.clock.after(LATENCY, () => this.emit(name, { id, ...event }));
    const login = loginOf(this.platform.documents, token);
    if (!login) return tell('websocketFailed', { message: '401 Unauthorized' });
    const send = (data: string) => tell('websocketMessage', { type: 'text', data });
    const close = (code = 1000) => {
      this.clock.cancel(pings);
      this.lines.delete(id);
      end();
      tell('websocketClosed', { code });
    };
    const { hear, ping, end } = hubLine(this.platform.hub, { token, accountId: login.account.id }, { send, close });
    const pings = this.clock.after(keepAlive, ping, keepAlive);
    this.lines.set(id, { hear, close });
    return tell('websocketOpen');
  }
}
