import { action, computed, observable } from 'mobx';
import { connectStores } from '@/config/connectedStores';

/** What a login needs beside the phone number. */
export const LoginType = {
  Pwd: 'Pwd',
  Code: 'Code',
  /** The user chooses. */
  PwdOrCode: 'PwdOrCode',
  PwdAndCode: 'PwdAndCode',
} as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];

const types = new Map<string | undefined, LoginType>([
  ['0', LoginType.Pwd],
  ['1', LoginType.PwdAndCode],
  ['2', LoginType.Code],
]);

/** What the platform asks of a login, as its configuration says. */
class LoginTypeSetting {
  @observable accessor loginTypeData: string | undefined = '3';

  @action setLoginType(value: string | undefined) {
    this.loginTypeData = value;
  }

  @computed get loginType(): LoginType {
    return types.get(this.loginTypeData) ?? LoginType.PwdOrCode;
  }
}

export const LoginTypeStore = new LoginTypeSetting();

connectStores({ LoginTypeStore });
