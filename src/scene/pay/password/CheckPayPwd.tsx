import { ActivityIndicator, Keyboard, View } from 'react-native';
import { hex_md5 } from 'kiv-app-basic-module/hex_md5';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { text } from '@/i18n/TranslateFactory';
import { tellRefusal } from '@/network/tellRefusal';
import { isOutcomeUnknown, takeDoubtBack } from '@/network/transformResult';
import { Colors } from '@/platform/colors';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { BankCardManager, returnTo } from '@/stores/pay/BankCardManager';
import { PayPwdCells } from './PayPwdCells';
import { PAY_PWD_LENGTH, PayPwdKeyboard } from './PayPwdKeyboard';

interface NewPassword {
  /** Where the user returns to once it is set. */
  screen: SceneKey;
  belong?: string;
  /** The digest of the password that it replaces. */
  oldPwd?: string;
}

type SetProps = NewPassword & { pwdType: 2 };
type ConfirmProps = NewPassword & { pwdType: 3; /** The first entry. */ pwd: string };
/** Opened by `askPayPassword`. */
type VerifyProps = { pwdType: 4; isYouKa?: boolean; checkPwdSuccess: (digest?: string) => void };
type CheckPayPwdProps = SetProps | ConfirmProps | VerifyProps;

declare module '@/platform/router' {
  interface SceneProps {
    CheckPayPwd: CheckPayPwdProps;
  }
}

const TEXTS = {
  2: { title: 'pay.che_133', line: 'pay.che_133_1' },
  3: { title: 'pay.che_136', line: 'pay.che_136_1' },
  4: { title: 'pay.che_139', line: 'pay.che_139_1' },
} as const;

/** Takes a pay password: a new one, the same once more, or the one that allows a payment. */
export class CheckPayPwd extends BaseScreen<CheckPayPwdProps, { digits: string; isBusy: boolean }> {
  override state = { digits: '', isBusy: false };

  override initData() {
    Keyboard.dismiss();
  }

  private type = (digits: string) => {
    this.setState({ digits });
    if (digits.length === PAY_PWD_LENGTH) void this.submit(digits);
  };

  /** Whatever comes of an entry, the next one begins with empty boxes. */
  private submit = async (digits: string) => {
    const props: CheckPayPwdProps = this.props;
    this.setState({ isBusy: true });
    if (props.pwdType === 2) Actions.open('CheckPayPwd', { ...props, pwdType: 3, pwd: digits });
    else if (props.pwdType === 3) await this.confirm(props, digits);
    else await this.verify(props, digits);
    this.setState({ digits: '', isBusy: false });
  };

  private async confirm({ pwd, oldPwd, belong, screen }: ConfirmProps, digits: string) {
    if (digits !== pwd) return void Toast.fail(text('appLogisticsHint:toast.twopasswordsdonotmatch'));
    try {
      // A first password stands in for the old one, too: the server wants both.
      const isSet = await BankCardManager.setPayPwd({
        oldPayPassword: oldPwd ?? pwd,
        newPayPassword: hex_md5(digits),
        belong,
      });
      // A wrong old one can't be put right here.
      if (!isSet && oldPwd) Toast.fail(text('appLogisticsHint:toast.checkoldpaypassword'));
      if ((isSet || oldPwd) && !this.isUnmount) returnTo(screen);
    } catch (reason) {
      if (isOutcomeUnknown(reason)) {
        takeDoubtBack(reason);
        Toast.doubt(text('appLogisticsHint:toast.passwordunknown'));
      } else tellRefusal(reason);
      if (!this.isUnmount) Actions.popTo('MineWallet');
    }
  }

  private async verify({ isYouKa, checkPwdSuccess }: VerifyProps, digits: string) {
    const entry = await BankCardManager.checkPayPwd(hex_md5(digits), isYouKa);
    if (entry && !this.isUnmount) checkPwdSuccess(entry.payPassword);
  }

  override renderView() {
    const { digits, isBusy } = this.state;
    const { title, line } = TEXTS[this.props.pwdType];
    return (
      <View style={styles.screen}>
        <NavBar title={text(title)} />
        <View style={styles.entry}>
          <PayPwdCells title={text(line)} filled={digits.length} />
          {isBusy && <ActivityIndicator color={Colors.theme} />}
        </View>
        <PayPwdKeyboard digits={digits} disabled={isBusy} onSelectedItem={this.type} onSelectedFinish={this.submit} />
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1, backgroundColor: Colors.card },
  entry: { flex: 1, gap: 32, paddingTop: 40 },
});
