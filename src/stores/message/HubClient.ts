import { reaction } from 'mobx';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { onLoginEnd } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { quietly } from '@/network/quietly';
import { forget } from '@/network/take';
import { buildSettings } from '@/platform/buildSettings';
import { RetryInterval, SignalrConnect } from '@/platform/hub';
import { MessageStore } from './MessageStore';

/** Who hears nothing for less than this goes on with the same settings. */
const MOMENT = 60_000;

/** When the app began to hear nothing, until its line stands again. */
let deafSince = -Infinity;

/** What the events would have told: the account, its balance and, after a while, the settings and the bank. */
const askForChanges = () => {
  void Loads.ask('accountChanged');
  void Loads.ask('unseenChange');
  if (Date.now() - deafSince < MOMENT) return;
  forget('channel');
  void Loads.ask('settingsMissed');
};

/** The server's live events for the account that is logged in. */
export const HubClient = {
  /** Takes the place of the connection that stands. From then on the line keeps itself open, unless its script is missing. */
  connect(token: string): Promise<boolean> {
    const connecting = SignalrConnect.connect({
      url: `${buildSettings.appApi}/ws/hubs/app`,
      token,
      retryInterval: RetryInterval.APP,
      onOpen: (hasBeenDown) => {
        void MessageStore.catchUp();
        if (hasBeenDown) quietly(askForChanges);
        deafSince = -Infinity;
      },
      onLost: () => HubClient.noteSilence(),
      // The login may have ended while the phone did not listen: the answer to any request says so.
      onRefused: () => void MessageStore.getNotReadMessageNum(),
    });
    return connecting.then(
      () => true,
      () => false,
    );
  },

  /** The app goes behind others, or its line breaks. */
  noteSilence(): void {
    if (deafSince < 0) deafSince = Date.now();
  },

  stop(): void {
    SignalrConnect.stop();
  },
};

onLoginEnd(() => HubClient.stop());

// With the network back, the line doesn't wait for its next try.
reaction(
  () => NetWorkStore.isConnected,
  (isConnected) => {
    if (!isConnected) HubClient.noteSilence();
    else if (SignalrConnect.connection) void HubClient.connect(ApiTokenService.getToken());
  },
);
