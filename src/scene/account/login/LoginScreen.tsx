import { reaction } from 'mobx';
import { observer } from 'mobx-react';
import { ActivityIndicator, Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonStyles } from '@/components/buttons/ButtonStyles';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { NavBar } from '@/components/NavBar';
import { TestLogin } from '@/components/TestIds';
import { AccountImages } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { weChatLogin } from '@/platform/weChatLogin';
import { LoginStore } from '@/stores/account/LoginStore';
import { LoginType, LoginTypeStore } from '@/stores/account/LoginTypeStore';
import { AgreementLine } from './AgreementLine';
import { CODE_TAB, LoginForm, PASSWORD_TAB } from './LoginForm';
import { LoginInputs } from './LoginInputs';

interface LoginScreenProps {
  /** It stands over a screen to which the login leads back. */
  showBack?: boolean;
  /** Runs once the user is logged in. */
  callBack?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    LoginScreen: LoginScreenProps;
  }
}

/** Where a user comes in. */
@observer
export class LoginScreen extends BaseScreen<LoginScreenProps> {
  private readonly form = new LoginForm();
  private listeners: (() => void)[] = [];

  override initData() {
    LoginStore.setPasswordIsExpireModal(askForNewPassword);
    LoginStore.setLoginBack(this.props.showBack ?? false, this.props.callBack);
    this.listeners = [
      weChatLogin.onAuthorised(LoginStore.wxLogin),
      // Who has just registered finds their new number here.
      reaction(
        () => LoginStore.mobile,
        (phone) => this.form.set({ phone }),
      ),
    ];
  }

  override fetchData() {
    void this.form.loadPhone();
    void this.form.loadWeChat();
  }

  override clearData() {
    this.listeners.forEach((stop) => stop());
  }

  private skip = () => {
    if (this.props.showBack) this.onBack();
    else Actions.replace('MainScreen');
  };

  override renderView() {
    const { form } = this;
    return (
      <View style={styles.screen}>
        <Image source={AccountImages.login_bg} style={styles.background} />
        <NavBar
          style={styles.bar}
          isShowTitleLine={false}
          showGoBack={this.props.showBack ?? false}
          rightTitle={text('account.log_470')}
          rightTextStyle={styles.skip}
          onRight={this.skip}
        />
        <ScrollView
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <Text role="heading" style={styles.greeting}>
            {text('account.log477')}
          </Text>
          <Heading form={form} />
          <LoginInputs form={form} />
          <OnceTouch
            busy={LoginStore.isLoggingIn}
            onceTouchTime={0}
            testID={TestLogin.loginButton}
            style={[ButtonStyles.oneCircularButtonMain, styles.button]}
            onPress={form.login}
          >
            {LoginStore.isLoggingIn ? (
              <ActivityIndicator
                accessible
                role="progressbar"
                aria-label={text('appLogisticsHint:toast.loggingin')}
                color={Colors.white}
              />
            ) : (
              <Text style={[ButtonStyles.maxMainText, styles.buttonText]}>{text('account.log372')}</Text>
            )}
          </OnceTouch>
          <Links form={form} />
          <WeChat form={form} />
          <Agreement form={form} />
        </ScrollView>
      </View>
    );
  }
}

/** An expired password is changed, or serves once more. Who comes back without a new one is still asked. */
function askForNewPassword({ onCancel }: { onCancel: () => void }) {
  const question = Modals.show({
    type: ModalEnum.Confirm,
    title: text('account.log_452'),
    content: text('account.log328'),
    btnAutoHide: false,
    onSubmit: () => Actions.open('ModifyPwd'),
    onCancel: () => {
      question.hide();
      onCancel();
    },
  });
}

const TITLES = {
  [LoginType.Pwd]: 'account.log217',
  [LoginType.Code]: 'account.log219',
  [LoginType.PwdAndCode]: 'account.log221',
} as const;

/** How one logs in: a title, or two to choose from. */
const Heading = observer(function Heading({ form }: { form: LoginForm }) {
  const { loginType } = LoginTypeStore;
  if (loginType !== LoginType.PwdOrCode) {
    return (
      <View style={styles.tabs}>
        <Title title={TITLES[loginType]} isSelected />
      </View>
    );
  }
  const tab = (index: number, title: TextKey) => (
    <OnceTouch
      accessibilityRole="tab"
      aria-selected={form.tab === index}
      onceTouchTime={0}
      disable={LoginStore.isLoggingIn}
      onPress={() => form.set({ tab: index })}
    >
      <Title title={title} isSelected={form.tab === index} />
    </OnceTouch>
  );
  return (
    <View role="tablist" style={styles.tabs}>
      {tab(PASSWORD_TAB, 'account.log217')}
      {tab(CODE_TAB, 'account.log219')}
    </View>
  );
});

const Title = ({ title, isSelected }: { title: TextKey; isSelected: boolean }) => (
  <View style={styles.tab}>
    <Text style={[styles.title, isSelected && styles.selected]}>{text(title)}</Text>
    <View style={[styles.marker, !isSelected && styles.hidden]} />
  </View>
);

const Links = observer(function Links({ form }: { form: LoginForm }) {
  return (
    <View style={styles.links}>
      {LoginTypeStore.loginType !== LoginType.Code && (
        <>
          <OnceTouch style={styles.link} onPress={() => Actions.open('ForgetPassword', { phone: form.phone })}>
            <Text style={styles.linkText}>{text('account.log390')}</Text>
          </OnceTouch>
          <View style={styles.separator} />
        </>
      )}
      <OnceTouch testID={TestLogin.registerNowButton} style={styles.link} onPress={() => Actions.open('RegScreen')}>
        <Text style={styles.linkText}>{text('account.log401')}</Text>
      </OnceTouch>
    </View>
  );
});

const WeChat = observer(function WeChat({ form }: { form: LoginForm }) {
  if (!form.isSupportWXLogin) return null;
  return (
    <View style={styles.weChat}>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.dividerText}>{text('account.log410')}</Text>
        <View style={styles.line} />
      </View>
      <OnceTouch
        aria-label={text('account.log410')}
        disable={LoginStore.isLoggingIn}
        onPress={() => LoginStore.threePartLogin()}
      >
        <Image source={AccountImages.weixin_icon} style={styles.weChatIcon} />
      </OnceTouch>
    </View>
  );
});

const Agreement = observer(function Agreement({ form }: { form: LoginForm }) {
  return <AgreementLine isAgreed={form.isAgreed} onChange={(isAgreed) => form.set({ isAgreed })} />;
});

const styles = StylesUtil.create({
  screen: { flex: 1 },
  background: { position: 'absolute', width: '100%', height: '100%' },
  bar: { backgroundColor: 'transparent' },
  skip: { color: Colors.dimText },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 36, paddingBottom: 24 },
  greeting: { fontSize: 28, lineHeight: 38, fontWeight: '600', color: Colors.text },
  tabs: { flexDirection: 'row', gap: 28, marginTop: 28, marginBottom: 12 },
  tab: { height: 44, justifyContent: 'flex-end' },
  title: { fontSize: 16, lineHeight: 28, color: Colors.dimText },
  selected: { fontSize: 20, fontWeight: '600', color: Colors.text },
  marker: { alignSelf: 'center', width: 28, height: 3, marginTop: 4, borderRadius: 2, backgroundColor: Colors.theme },
  hidden: { opacity: 0 },
  button: { height: 50, marginTop: 24, marginHorizontal: 0, borderRadius: 12 },
  buttonText: { fontSize: 17 },
  links: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 8 },
  link: { height: 44, justifyContent: 'center', paddingHorizontal: 16 },
  linkText: { fontSize: 14, color: Colors.dimText },
  separator: { width: StyleSheet.hairlineWidth, height: 14, backgroundColor: Colors.faintText },
  weChat: { alignItems: 'center', gap: 16, marginVertical: 20 },
  divider: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: '#CCC' },
  dividerText: { fontSize: 12, color: Colors.faintText },
  weChatIcon: { width: 44, height: 44 },
});
