import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { BaseScreen } from '@/components/BaseScreen';
import { CommonRow } from '@/components/form/CommonRow';
import { formOf } from '@/components/form/dealNormalJsonContext';
import { CommonRequest } from '@/config/CommonRequest';
import { KIVScope } from '@/config/enums/account';
import { Regular } from '@/config/rules/Regular';
import { LoginStore } from '@/stores/account/LoginStore';
import { demand } from '@/components/form/demand';
import { ForgetPasswordForm } from './ForgetPasswordForm';

interface ForgetPasswordProps {
  /** As far as it was typed on the login screen. */
  phone?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    ForgetPassword: ForgetPasswordProps;
  }
}

/** Sets a new password for somebody who can't log in. */
@observer
export class ForgetPassword extends BaseScreen<ForgetPasswordProps> {
  @observable accessor typed = { phone: this.props.phone ?? '', code: '', passwrod: '', checkpasswrod: '' };

  onChangeText = action((name: string, value: unknown) => void Object.assign(this.typed, { [name]: value }));

  sendSms = () => CommonRequest.sendVerifyCode(this.typed.phone, KIVScope.ResetPassword);

  isCanRequest = (next: () => void) => {
    const { phone, code, passwrod, checkpasswrod } = this.typed;
    const isRight =
      demand(phone !== '', 'appLogisticsHint:toast.pleaseaccount') &&
      Regular.phone(phone) &&
      demand(code !== '', 'appLogisticsHint:toast.pleasecode') &&
      Regular.checkcode(code) &&
      demand(passwrod !== '', 'appLogisticsHint:toast.pleasenewpassword') &&
      demand(Regular.passwordNoTip(passwrod), 'appLogisticsHint:toast.incorrectpassword') &&
      demand(checkpasswrod !== '', 'appLogisticsHint:toast.pleasepassworde') &&
      demand(Regular.passwordNoTip(checkpasswrod), 'appLogisticsHint:toast.confirmpassworderror') &&
      demand(checkpasswrod === passwrod, 'appLogisticsHint:toast.twopassworderror');
    if (isRight) next();
  };

  private submit = () => LoginStore.findPwd({ ...this.typed, checkcode: this.typed.code });

  private readonly form = formOf(ForgetPasswordForm, this, { submit: this.submit });

  override renderView() {
    return <CommonRow {...this.form} />;
  }
}
