import { createPlatform } from './platform';

/** For tests: the app's own clients talk to a platform in the same process. */
export function connectPlatform() {
  const platform = createPlatform();
  const sent: { url: URL; body: unknown }[] = [];
  const send = (address: unknown, init?: RequestInit) => {
    const url = new URL(String(address), 'http://platform');
    sent.push({ url, body: init?.body });
    return platform.handle(new Request(url, init));
  };
  const sentTo = (operation: string) => sent.filter(({ url }) => url.pathname.endsWith(`/${operation}`));
  /** What an operation has been sent so far, the oldest first. */
  const bodiesOf = <Body = Record<string, unknown>>(operation: string) =>
    sentTo(operation).map(({ body }): Body => JSON.parse(String(body || '{}')));
  const queriesOf = (operation: string) => sentTo(operation).map(({ url }) => url.search);
  globalThis.fetch = send;
  globalThis.XMLHttpRequest = requestOver(send);
  return Object.assign(platform, { bodiesOf, queriesOf });
}

/** As much of the browser's request as the upload of a file needs. */
export const requestOver = (send: (address: string, init: RequestInit) => Promise<Response>) =>
  class {
    readonly upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
    onload?: () => void;
    onerror?: () => void;
    status = 0;
    responseText = '';
    private address = '';
    private readonly hangUp = new AbortController();
    private readonly init = { method: '', headers: {} as Record<string, string>, signal: this.hangUp.signal };

    open(method: string, address: string) {
      this.init.method = method;
      this.address = address;
    }

    setRequestHeader(name: string, value: string) {
      this.init.headers[name] = value;
    }

    abort() {
      this.onload = this.onerror = undefined;
      this.hangUp.abort();
    }

    async send(body: RequestInit['body']) {
      this.upload.onprogress?.({ loaded: 1, total: 2 });
      try {
        const answer = await send(this.address, { ...this.init, body });
        this.responseText = await answer.text();
        this.status = answer.status;
      } catch {
        return this.onerror?.();
      }
      this.upload.onprogress?.({ loaded: 2, total: 2 });
      return this.onload?.();
    }
  } as unknown as typeof XMLHttpRequest;
