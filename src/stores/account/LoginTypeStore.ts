import { action, computed, observable } from 'mobx';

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

  /** Where the user may choose, the second tab (1) takes the code and every other the password. */
  needs(tab: number): { readonly password: boolean; readonly code: boolean } {
    const { loginType } = this;
    const code = loginType === LoginType.PwdOrCode ? tab === 1 : loginType !== LoginType.Pwd;
    return { code, password: !code || loginType === LoginType.PwdAndCode };
  }
}

export const LoginTypeStore = new LoginTypeSetting();
