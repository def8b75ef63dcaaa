import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { CommonButton } from '@/components/buttons/CommonButton';
import { CommonRow } from '@/components/form/CommonRow';
import { formOf } from '@/components/form/dealNormalJsonContext';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { RecommendManModal } from '@/components/modal/RecommendManModal';
import { NavBar } from '@/components/NavBar';
import { TestRegister } from '@/components/TestIds';
import { CommonRequest } from '@/config/CommonRequest';
import { KIVScope } from '@/config/enums/account';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { LoginStore } from '@/stores/account/LoginStore';
import { PromoterSettingStore, RECOMMEND_CODE_LENGTH } from '@/stores/account/PromoterSettingStore';
import { Questions } from '@/stores/Questions';
import { BottomArea } from '../BottomArea';
import { demand } from '@/components/form/demand';
import { AgreementLine } from '../login/AgreementLine';
import { RegisterAgreementModal } from './RegisterAgreementModal';
import { RegisterForm } from './RegisterForm';

declare module '@/platform/router' {
  interface SceneProps {
    RegScreen: object;
  }
}

/** The login that follows uses the password, wherever there is a choice. */
const LOGIN_TYPE = 2;

/** Opens an account for a phone number. */
@observer
export class RegScreen extends BaseScreen {
  @observable accessor typed = { phone: '', code: '', pwd: '', recommendCode: '' };
  @observable accessor isCheckAgree = false;

  get hideRecommendCode(): boolean {
    return !PromoterSettingStore.open;
  }

  private readonly questions = new Questions();

  override fetchData() {
    return this.questions.ask(
      'promoters',
      () => PromoterSettingStore.getPromoterSetting(),
      () => {},
    );
  }

  override clearData() {
    this.questions.end();
  }

  onChangeText = action((name: string, value: unknown) => {
    Object.assign(this.typed, { [name]: value });
    const { recommendCode } = this.typed;
    if (name !== 'recommendCode' || recommendCode.length !== RECOMMEND_CODE_LENGTH) return;
    void LoginStore.validatePromoterCodeAndRetrunInfos(recommendCode, {
      ...RecommendManModal,
      isWanted: () => !this.isUnmount && this.typed.recommendCode === recommendCode,
    });
  });

  shouldStartCountdown = () => CommonRequest.sendVerifyCode(this.typed.phone, KIVScope.EnterpriseRegister);

  private readonly form = formOf(RegisterForm, this);

  private setCheckAgree = action((isCheckAgree: boolean) => {
    this.isCheckAgree = isCheckAgree;
  });

  private isComplete(): boolean {
    const { phone, code, pwd, recommendCode } = this.typed;
    return (
      demand(phone !== '', 'appLogisticsHint:toast.pleaseaccount') &&
      demand(code !== '', 'appLogisticsHint:toast.pleasecode') &&
      demand(pwd !== '', 'appLogisticsHint:toast.pleasepassword') &&
      Regular.phone(phone) &&
      Regular.checkcode(code) &&
      Regular.password(pwd) &&
      demand(this.isCheckAgree, 'appLogisticsHint:toast.pleaseagreement') &&
      (this.hideRecommendCode || recommendCode === '' || Regular.recommendCode(recommendCode))
    );
  }

  private checkRegisterParams = async () => {
    await this.questions.catchUp(() => this.hideRecommendCode);
    if (this.isUnmount || !this.isComplete() || this.questions.holdsBack()) return;
    this.showModal({
      type: ModalEnum.Custom,
      modalStyle: styles.agreement,
      content: <RegisterAgreementModal callBack={this.startRegister} />,
    });
  };

  private startRegister = (isAgreed: boolean) => {
    this.hideModal();
    if (!isAgreed) return;
    const { typed, isCheckAgree } = this;
    void LoginStore.registerAccount({ ...typed, checkcode: typed.code, isCheckAgree, loginType: LOGIN_TYPE });
  };

  override renderView() {
    return (
      <View testID={TestRegister.registerPage} style={styles.screen}>
        <NavBar title={text('account.reg_240')} />
        <ScrollView
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          showsVerticalScrollIndicator={false}
        >
          <CommonRow {...this.form} />
          <OnceTouch style={styles.toLogin} onPress={this.close}>
            <Text style={styles.hint}>
              {text('account.reg_249')}
              <Text style={styles.link}>{text('account.reg_251')}</Text>
            </Text>
          </OnceTouch>
          <CommonButton
            buttonType="SureButton"
            text={text('account.reg_171')}
            testID={TestRegister.registerSubmitButton}
            buttonStyle={styles.button}
            onClick={this.checkRegisterParams}
          />
        </ScrollView>
        <BottomArea>
          <AgreementLine
            isAgreed={this.isCheckAgree}
            testID={TestRegister.registerAgreeCheckButton}
            onChange={this.setCheckAgree}
          />
        </BottomArea>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  toLogin: { alignSelf: 'center', minHeight: 44, marginVertical: 12, justifyContent: 'center' },
  hint: { fontSize: 14, color: Colors.dimText },
  link: { color: Colors.theme },
  button: { marginHorizontal: 12 },
  agreement: { height: '80%' },
});
