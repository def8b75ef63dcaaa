import { outdateReads } from '@/network/HttpClient';
import type { HubMessage } from '@/platform/hub';
import { hubHandlers, type ShowPushModal } from './hubHandlers';

const handlers = new Map(Object.entries(hubHandlers));

/** Brings each event of the server to its handler. Events that this version doesn't know are ignored. */
export const HubEventDispatcher = {
  handleEvent(method: string, message: HubMessage, showPushModal?: ShowPushModal): void {
    outdateReads();
    handlers.get(method)?.(message, showPushModal);
  },
};
