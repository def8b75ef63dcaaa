import { ApiTokenService } from '@/network/ApiTokenService';

import { connectPlatform } from '../inProcess';
import { accountWithPhone, sessionsOf } from '../model/accounts';
import { newId } from '../secrets';

/** A fresh platform behind the app's own clients. */
export function stage() {
  const platform = connectPlatform();
  const send = globalThis.fetch;
  let lastAnswer = new Response();
  globalThis.fetch = async (...request) => {
    const answer = await send(...request);
    lastAnswer = answer.clone();
    return answer;
  };

  return {
    ...platform,
    /**
     * The clients speak for this account from now on, in a new login: a write is no double tap of one before it.
     * Answers the events of the hub that the account hears.
     */
    actAs: (phone: string) => {
      const { id: accountId } = accountWithPhone(platform.documents, phone);
      const { id: token } = sessionsOf(platform.documents).put({ id: newId(), accountId });
      ApiTokenService.setToken(token);
      const heard: string[] = [];
      platform.hub.connect({ token, accountId }, ({ method }) => heard.push(method));
      return heard;
    },
    /** The message with which a request is refused. Fails unless it is, or if it changes anything. */
    refusalOf: async (request: () => Promise<unknown>) => {
      const before = platform.documents.all();
      await expect(request()).rejects.toBeDefined();
      expect(platform.documents.all()).toEqual(before);
      return String((await lastAnswer.json()).error.message);
    },
  };
}

/** A form of which only these rows are filled. */
export const filled = <Form>(rows: NoInfer<Partial<Form>>) => rows as Form;
