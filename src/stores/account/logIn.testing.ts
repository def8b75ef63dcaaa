import { when } from 'mobx';
import { demoPassword } from 'backend/seed/accounts';
import { AuthStore } from '../certification/AuthStore';
import { LoginStore } from './LoginStore';

/** For tests: logs in at the local platform, and waits for the account's permissions and certification. */
export async function logInAs(phone: string): Promise<void> {
  const holder = LoginStore.login(phone, '', demoPassword);
  await holder?.dealResponse(await holder.requestPromise());
  await when(() => !AuthStore.enterpriseId || AuthStore.isFechAuthSuccess);
}
