import { observable, runInAction } from 'mobx';
import { TOKEN_KEY, keyValueStore } from '@/platform/keyValueStore';

/** The login token: in memory for every request, in the phone's secure storage for the next start. */
export class ApiTokenService {
  static readonly TokenKey = TOKEN_KEY;
  @observable static accessor TokenValue = '';
  /** From the first login or logout on, memory knows better than the store, whose writes may have failed. */
  private static isKnown = false;

  static getTokenKey(): string {
    return this.TokenKey;
  }

  static getToken(): string {
    return this.TokenValue;
  }

  static setToken(token: string | null | undefined): void {
    this.isKnown = true;
    this.hold(token ?? '');
    // A write that fails costs a login at the next start, no more.
    keyValueStore.setItem(this.TokenKey, this.TokenValue).catch(() => {});
  }

  static removeToken(): Promise<void> {
    this.isKnown = true;
    this.hold('');
    return keyValueStore.removeItem(this.TokenKey).catch(() => {});
  }

  /** Takes over the token that an earlier run of the app stored, and calls back with the one in force. */
  static async syncToken(callback?: (token: string | undefined) => void): Promise<void> {
    try {
      const stored = await keyValueStore.getItem(this.TokenKey);
      if (!this.isKnown) this.hold(stored ?? '');
    } catch {
      return;
    }
    callback?.(this.TokenValue || undefined);
  }

  private static hold(token: string) {
    runInAction(() => (this.TokenValue = token));
  }
}
