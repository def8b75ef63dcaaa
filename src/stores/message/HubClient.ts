import { onLoginEnd } from '@/network/loginSession';
import { buildSettings } from '@/platform/buildSettings';
import { RetryInterval, SignalrConnect } from '@/platform/hub';
import { MessageStore } from './MessageStore';

/** The server's live events for the account that is logged in. */
export const HubClient = {
  /** Takes the place of the connection that stands. */
  connect(token: string): void {
    SignalrConnect.connect({
      url: `${buildSettings.appApi}/ws/hubs/app`,
      token,
      retryInterval: RetryInterval.APP,
      onOpen: () => MessageStore.catchUp(),
    });
  },

  stop(): void {
    SignalrConnect.stop();
  },
};

onLoginEnd(() => HubClient.stop());
