import { BaseScreen } from '@/components/BaseScreen';
import { CommonRow } from '@/components/form/CommonRow';
import { formOf } from '@/components/form/dealNormalJsonContext';
import { Regular } from '@/config/rules/Regular';
import { Actions } from '@/platform/router';
import { LoginStore } from '@/stores/account/LoginStore';
import { demand } from '@/components/form/demand';
import { ModifyPwdForm } from './ModifyPwdForm';

declare module '@/platform/router' {
  interface SceneProps {
    ModifyPwd: object;
  }
}

/** Changes the password of whoever is logged in. */
export class ModifyPwd extends BaseScreen {
  private readonly typed = { oldpwd: '', newpwd: '', againpwd: '' };

  /** A change that the server demands stands alone. Who may not know the old one leaves for the login, and 忘记密码. */
  readonly canGoBack = Actions.stack.length > 1 || !LoginStore.knowsPassword;
  override onBack = () => (Actions.stack.length > 1 ? this.close() : LoginStore.loginOut());

  onChangeText = (name: string, value: unknown) => void Object.assign(this.typed, { [name]: value });

  isCanRequest = (next: () => void) => {
    const { oldpwd, newpwd, againpwd } = this.typed;
    const isRight =
      demand(Regular.passwordNoTip(oldpwd), 'appLogisticsHint:toast.oldpassworderror') &&
      demand(Regular.passwordNoTip(newpwd), 'appLogisticsHint:toast.newpassworderror') &&
      demand(Regular.passwordNoTip(againpwd), 'appLogisticsHint:toast.passworderror') &&
      demand(newpwd === againpwd, 'appLogisticsHint:toast.differentpasswords', 'info') &&
      demand(againpwd !== oldpwd, 'appLogisticsHint:toast.sameppassword', 'info');
    if (isRight) next();
  };

  private submit = () => LoginStore.updateAccountPwd(this.typed);

  private readonly form = formOf(ModifyPwdForm, this, { submit: this.submit });

  override renderView() {
    return <CommonRow {...this.form} />;
  }
}
