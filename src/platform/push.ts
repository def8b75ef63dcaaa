import { requireOptionalNativeModule } from 'expo';

/** The push service that a phone's build brings along. */
interface NativePush {
  start(): void;
  setAlias(alias: string, sequence: number): void;
  deleteAlias(sequence: number): void;
  isPushStopped(): Promise<boolean>;
  stopPush(): void;
  resumePush(): void;
}

const native = requireOptionalNativeModule<NativePush>('PushService');

/** Notifications of the phone. Nothing reaches the service before `start`, which waits for the user's consent. */
class PushService {
  private isStarted = false;
  private waiting: (() => void)[] = [];

  start() {
    this.isStarted = true;
    native?.start();
    this.waiting.splice(0).forEach((step) => step());
  }

  /** The name under which the servers reach this phone. */
  setAlias(alias: string, sequence: number) {
    this.whenStarted(() => native?.setAlias(alias, sequence));
  }

  deleteAlias(sequence: number) {
    this.whenStarted(() => native?.deleteAlias(sequence));
  }

  async isStopped(): Promise<boolean> {
    return (await native?.isPushStopped()) ?? false;
  }

  stop() {
    this.whenStarted(() => native?.stopPush());
  }

  resume() {
    this.whenStarted(() => native?.resumePush());
  }

  private whenStarted(step: () => void) {
    if (this.isStarted) step();
    else this.waiting.push(step);
  }
}

export const Push = new PushService();
