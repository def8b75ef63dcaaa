import { when } from 'mobx';
import { Actions } from '@/platform/router';

/** The user has given the password. */
export interface PayPasswordEntry {
  /** The digest, which goes with the payment. A fuel card's was checked by the server already: nothing goes along. */
  readonly payPassword?: string;
}

/** Asks for the pay password on a screen of its own. However the user leaves that screen, the answer is nothing. */
export function askPayPassword({ isYouKa = false } = {}): Promise<PayPasswordEntry | undefined> {
  return new Promise((resolve) => {
    Actions.open('CheckPayPwd', {
      pwdType: 4,
      isYouKa,
      checkPwdSuccess: (payPassword) => {
        resolve({ payPassword });
        Actions.close(id);
      },
    });
    const { id } = Actions.stack.at(-1)!;
    void when(() => !Actions.isOpen(id)).then(() => resolve(undefined));
  });
}
