import { BugsnagHelper } from '@/platform/crashReporter';
import { ApiTokenService } from './ApiTokenService';
import { refusalOf } from './refusals';

const PAUSE = 3500;

interface Retry<Result> {
  /** Starts one attempt; only for calls that do no harm when they run twice. */
  requestPromise: () => Promise<Result> | undefined;
  callback?: (result: Result) => void;
  /** How often to try again after the first attempt. */
  retrytime?: number;
  errorCallback?: (reason: unknown) => void;
}

/** What the server refuses for good has its reason, though only the user has been told of it. */
const isWithoutReason = (reason: unknown) =>
  refusalOf(reason) !== 'final' && (!reason || (Array.isArray(reason) && reason.length === 0));

/** A call that fails before it has sent anything ends the run; from a timer it would take the app down. */
function start<Result>(requestPromise: Retry<Result>['requestPromise']) {
  try {
    return requestPromise();
  } catch (error) {
    BugsnagHelper.notify(error as Error);
    return undefined;
  }
}

/** Tries again what failed for no reason of its own. The login that began it must still be there. */
export class TimeoutRetry {
  static handleRetry<Result>({ requestPromise, callback, retrytime, errorCallback }: Retry<Result>): void {
    const token = ApiTokenService.getToken();
    const attempt = (retriesLeft: number) => {
      start(requestPromise)?.then(callback, (reason: unknown) => {
        if (!isWithoutReason(reason)) return errorCallback?.(reason);
        setTimeout(() => {
          if (ApiTokenService.getToken() !== token) return;
          if (retriesLeft > 0) attempt(retriesLeft - 1);
          else errorCallback?.(reason);
        }, PAUSE);
      });
    };
    attempt(retrytime || 2);
  }
}
