import { BugsnagHelper } from '@/platform/crashReporter';
import { dropAllCopies } from '@/platform/localCopies';
import { Actions } from '@/platform/router';
import { ApiTokenService } from './ApiTokenService';
import { isQuiet } from './quietly';

type Clear = () => void;

const clears = new Set<Clear>();

/** A store registers here what it forgets when the account's login ends. */
export function onLoginEnd(clear: Clear): void {
  clears.add(clear);
}

/** Ends the login: the token and everything that belongs to the account is gone when this returns. */
export function endLogin(): void {
  void ApiTokenService.removeToken();
  // They may be left from an earlier run of the app, of which no store knows.
  dropAllCopies();
  for (const clear of clears) {
    try {
      clear();
    } catch (error) {
      // One store that fails must not keep the data of the others.
      BugsnagHelper.notify(error as Error);
    }
  }
}

/** Ends the login and asks for a new one. A guest whom nobody tells of a failure stays where they are. */
export function endLoginAndAskAgain(): void {
  if (isQuiet() && !ApiTokenService.getToken()) return;
  endLogin();
  if (Actions.currentScene !== 'LoginScreen') Actions.reset('LoginScreen');
}

/** Whether the login that a request was sent with is over. What was sent as a guest stays welcome. */
export const isFromEndedLogin = (token: string) => token !== '' && token !== ApiTokenService.getToken();
