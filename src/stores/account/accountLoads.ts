import { CommonRequest } from '@/config/CommonRequest';
import { LoginStore } from './LoginStore';

/** What the stores load for an account, in this order. The entry of the app imports this table. */
LoginStore.loads = {
  /** After a login, and when the app starts with a stored token. */
  withToken: [() => CommonRequest.download_city()],
  /** After a login alone. */
  afterLogin: [],
};
