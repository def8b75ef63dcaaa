import { isFault } from 'kiv-app-basic-module/settled';
import { tellRefusal } from '@/network/tellRefusal';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { ask, type Question } from './ask';
import { holderOf, type DealData } from './DealData';
import { isStillWanted } from './doubtWords';
import { Work } from './Work';

/** What a press sets going, in the order in which it happens. Every step may end it. */
export interface RequestSteps {
  /** Whether the input is complete; it has told the user what is missing. */
  checkParam?: () => boolean | Promise<boolean>;
  /** A question that the user confirms; it has no title unless `hideTitle` is false. */
  confirmModalConfig?: Question;
  /** A password, a page, a last check: the request goes when this calls `next`, now or later. */
  isCanRequest?: (next: () => void) => unknown;
  requestPromise?: () => unknown;
  /** Takes the answer, and the holder that sent the request when an action built one. */
  dealResponse?(result: unknown, holder?: DealData): unknown;
  /** Follows a truthy answer only: some operations answer `false` for what they haven't done. */
  dealSuccess?: () => unknown;
  /** The request failed, or its answer could not be dealt with. Without it, what the server found wrong is a toast. */
  dealCatch?: (reason: unknown) => unknown;
}

/** Behind every button that sends something: one flow at a time, busy from the press until the flow has ended. */
export class RequestRunner extends Work {
  private press = 0;

  /** The steps of the press stay those of the press, whatever the button is given meanwhile. */
  async run(steps: RequestSteps): Promise<void> {
    if (this.isBusy) return;
    const press = ++this.press;
    const isStillHere = Actions.noteScene();
    await this.during(async () => {
      // The checks may have waited for an answer.
      if (steps.checkParam && !((await steps.checkParam()) && isStillWanted(isStillHere))) return;
      if (steps.confirmModalConfig && !(await ask({ hideTitle: true, ...steps.confirmModalConfig }))) return;
      if (!steps.isCanRequest) return send(steps);
      let sending: Promise<void> | undefined;
      await steps.isCanRequest(() => {
        // Once a press, and not from a page that an earlier press has left open.
        if (press === this.press) sending ??= this.during(() => send(steps));
      });
      await sending;
    });
  }
}

async function send({
  requestPromise,
  dealResponse,
  dealSuccess,
  dealCatch = tellRefusal,
}: RequestSteps): Promise<void> {
  try {
    const request = requestPromise?.();
    if (!(request instanceof Promise)) return;
    const result = await request;
    await dealResponse?.(result, holderOf(request));
    if (result) await dealSuccess?.();
  } catch (reason) {
    // The network has told the user of its failures; a fault of the app would go unseen.
    if (isFault(reason)) BugsnagHelper.notify(reason);
    await dealCatch(reason);
  }
}
