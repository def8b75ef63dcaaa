import { requireOptionalNativeModule } from 'expo';

export type CallEvent = 'Dialing' | 'Incoming' | 'Offhook' | 'Connected' | 'Disconnected';

/** An entry of Android's call log: its start in milliseconds since 1970, and its seconds. */
export interface LoggedCall {
  readonly date: number | string;
  readonly duration: number | string;
}

/** What a phone's build brings along. The detector asks for no permission by itself. */
const detector = requireOptionalNativeModule<{
  addListener(event: 'callState', handler: (change: { state: CallEvent }) => void): { remove(): void };
}>('CallStateMethod');
const callLog = requireOptionalNativeModule<{ getCallLog(): Promise<LoggedCall | null> }>('CallLogMethod');
const permissions = requireOptionalNativeModule<{ requestPhonePermissions(): Promise<unknown> }>('PermissionsMethod');

/** The phone's calls, as far as this build can follow them. */
export const phoneCalls = {
  /** Android asks the user. False when they refuse; a build that follows no calls has nothing to ask. */
  async requestPermission(): Promise<boolean> {
    try {
      await permissions?.requestPhonePermissions();
      return true;
    } catch {
      return false;
    }
  },

  /** Returns what ends the listening. */
  onChange(handler: (event: CallEvent) => void): () => void {
    const subscription = detector?.addListener('callState', ({ state }) => handler(state));
    return () => subscription?.remove();
  },

  /** Only Android keeps a log. */
  lastCall: async (): Promise<LoggedCall | undefined> => (await callLog?.getCallLog().catch(() => null)) ?? undefined,
};
