import type { HubConnection } from '@microsoft/signalr';

/** One event of the server. */
export interface HubMessage {
  readonly method: string;
  readonly data?: unknown;
}

export interface HubListener {
  receiveEvent(message: HubMessage): void;
}

export interface SingalrConfig {
  readonly url: string;
  readonly token: string;
  /** Milliseconds before the next try, after so many that failed. */
  readonly retryInterval: (failures: number) => number;
  /** The line stands, for the first time or again. What was sent while it was down has not been heard. */
  readonly onOpen: (hasBeenDown: boolean) => void;
  /** The line is down; told again at each try that fails. */
  readonly onLost?: () => void;
  /** The hub doesn't take the token. */
  readonly onRefused: () => void;
}

export const RetryInterval = {
  /** From one second to half a minute, spread so that the phones don't all come back at once. */
  APP: (failures: number) => Math.min(30_000, 1000 * 2 ** failures) * (0.75 + Math.random() / 2),
};

/** The protocol's client tells the status in its message alone. */
const REFUSAL = /'401'/;

/** The line on which the server calls the app. There is one at most, and it is kept up until it is stopped. */
class HubLine {
  connection: HubConnection | undefined;
  private listener: HubListener | undefined;
  /** Of those who wait for the protocol to be loaded, the latest connects. */
  private attempt = 0;

  /** Who hears every event of every connection. */
  addRootRecvListner(listener: HubListener) {
    this.listener = listener;
  }

  /** Takes the place of the connection that stands. */
  async connect({ url, token, retryInterval, onOpen, onLost, onRefused }: SingalrConfig) {
    let hasBeenDown = !!this.connection;
    this.stop();
    const { attempt } = this;
    const { HubConnectionBuilder, LogLevel } = await import('@microsoft/signalr');
    if (attempt !== this.attempt) return;
    const connection = new HubConnectionBuilder()
      .withUrl(url, { accessTokenFactory: () => token })
      .configureLogging(LogLevel.None)
      .build();
    this.connection = connection;
    const isCurrent = () => this.connection === connection;

    let failures = 0;
    const opened = () => {
      failures = 0;
      if (isCurrent()) onOpen(hasBeenDown);
    };
    const retry = () => {
      hasBeenDown = true;
      if (!isCurrent()) return;
      onLost?.();
      setTimeout(() => isCurrent() && open(), retryInterval(failures++));
    };
    const failed = (error: unknown) => {
      if (isCurrent() && REFUSAL.test(String(error))) onRefused();
      retry();
    };
    const open = () => connection.start().then(opened, failed);

    connection.on('receiveEvent', (message: HubMessage) => isCurrent() && this.listener?.receiveEvent(message));
    connection.onclose(retry);
    void open();
  }

  stop() {
    this.attempt++;
    const { connection } = this;
    this.connection = undefined;
    connection?.stop().catch(() => {});
  }
}

export const SignalrConnect = new HubLine();
