import { when } from 'mobx';
import { demoPassword } from 'backend/seed/accounts';
import { KIVScope, TerminalType } from '@/config/enums/account';
import { Encrypt } from '@/network/aes';
import { AuthApi } from '@/services/facades';
import { AuthStore } from '../certification/AuthStore';
import { LoginStore } from './LoginStore';

let logins = 0;

/** For tests: logs in at the local platform, and waits for the account's permissions and certification. */
export async function logInAs(mobileNo: string): Promise<void> {
  const answer = await AuthApi.getLoginService().postLogin({
    // The same request twice in a moment would pass for a double tap.
    terminalName: `phone ${++logins}`,
    mobileNo,
    password: Encrypt(demoPassword),
    scope: KIVScope.EnterpriseLogon,
    terminal: TerminalType.App,
    isDriver: '2',
  });
  LoginStore.handleAfterLogin(answer, mobileNo);
  await when(() => !LoginStore.isLoggingIn && (!AuthStore.enterpriseId || AuthStore.isFechAuthSuccess));
}
