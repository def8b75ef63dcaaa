import { action, observable } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';

const TOAST_PAUSE = 5000;

/** Whether the phone is online, as its system reports it. */
class NetworkState {
  @observable accessor isConnected = true;
  /** How often the user has pressed something. */
  presses = 0;
  private lastToast = -Infinity;

  @action updateConnectStatus(isConnected: boolean) {
    if (!isConnected) this.tipsNoNetWork(true);
    this.isConnected = isConnected;
  }

  /** A press wants an answer of its own, however lately the user was told. */
  notePress() {
    this.presses++;
    this.lastToast = -Infinity;
  }

  /** Tells the user that there is no network, at most once in five seconds. */
  tipsNoNetWork(force = false) {
    if ((!force && this.isConnected) || Date.now() - this.lastToast < TOAST_PAUSE) return;
    this.lastToast = Date.now();
    this.tell();
  }

  /** Whether a press can't be followed because the phone is offline. The user hears of it each time. */
  refusesPress(): boolean {
    if (!this.isConnected) this.tell();
    return !this.isConnected;
  }

  tell() {
    Toast.plain(text('components.ini_51'));
  }
}

export const NetWorkStore = new NetworkState();
