import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { CommonRow } from '@/components/form/CommonRow';
import { formOf } from '@/components/form/dealNormalJsonContext';
import { CommonRequest } from '@/config/CommonRequest';
import { KIVScope } from '@/config/enums/account';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { LoginStore } from '@/stores/account/LoginStore';
import { ConsentBox, DocumentLink } from '../ConsentBox';
import { demand } from '@/components/form/demand';
import { WXBindPhoeForm } from './WXBindPhoeForm';

declare module '@/platform/router' {
  interface SceneProps {
    WXBindPhoe: object;
  }
}

/** Gives a WeChat user who is new here a phone number, and with it an account. */
@observer
export class WXBindPhoe extends BaseScreen {
  @observable accessor typed = { phone: '', code: '' };
  @observable accessor isCheckAgree = false;

  onChangeText = action((name: string, value: unknown) => void Object.assign(this.typed, { [name]: value }));

  shouldStartCountdown = () => CommonRequest.sendVerifyCode(this.typed.phone, KIVScope.Logon);

  private checkParams(): boolean {
    const { phone, code } = this.typed;
    return (
      demand(phone !== '', 'appLogisticsHint:toast.pleasephone', 'info') &&
      Regular.phone(phone) &&
      demand(code !== '', 'appLogisticsHint:toast.pleasecode', 'info') &&
      Regular.checkcode(code) &&
      demand(this.isCheckAgree, 'appLogisticsHint:toast.pleaseregisteragreement', 'info')
    );
  }

  isCanRequest = (next: () => void) => {
    if (this.checkParams()) next();
  };

  private submit = () => LoginStore.wxSmsLogin(this.typed.phone, this.typed.code);

  tips = () => <Text style={styles.tips}>{text('account.wxb_84')}</Text>;

  private setCheckAgree = action((isCheckAgree: boolean) => {
    this.isCheckAgree = isCheckAgree;
  });

  registerAgreeComponment = () => (
    <View style={styles.agreement}>
      <ConsentBox isAgreed={this.isCheckAgree} title={text('account.wxb_101')} onChange={this.setCheckAgree}>
        <DocumentLink TypeId={HelpCenterEnum.RegistrationAgreement}>{text('account.reg_143')}</DocumentLink>
      </ConsentBox>
    </View>
  );

  private readonly form = formOf(WXBindPhoeForm, this, { submit: this.submit });

  override renderView() {
    return <CommonRow {...this.form} />;
  }
}

const styles = StylesUtil.create({
  tips: { paddingHorizontal: 12, paddingVertical: 10, fontSize: 13, color: Colors.dimText },
  agreement: { paddingHorizontal: 12 },
});
