/*
 * Looks up the wallet's id and phone when the screen loads, has a code sent to that phone, and
 * then submits the code together with a new six-digit password. The look-up result in `wallet`
 * feeds the masked phone in the hint and the help, the code request and the reset request. What
 * the user enters lives in `typed`, which the form rows write and `submit` reads. A refused reset
 * keeps the screen open for another try, and a successful one closes it.
 */
import { action, observable, observableRef, runInAction } from 'mobx';
import { Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import type { DealData } from '@/components/buttons/DealData';
import { demand } from '@/components/form/demand';
import { FormPage } from '@/components/form/FormPage';
import { fieldsOf, row } from '@/components/form/row';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { desensitizationUtil } from '@/components/textUtils';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Encrypt } from '@/network/aes';
import { tellRefusal } from '@/network/tellRefusal';
import { buildSettings } from '@/platform/buildSettings';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import { PayCenter } from '@/services/facades';
import { FormHint, wideButton } from '../formParts';
import { PAY_PWD_LENGTH } from './PayPwdKeyboard';

declare module '@/platform/router' {
  interface SceneProps {
    CheckPhone: { belong?: string };
  }
}

/** Resets a forgotten pay password with a code that is sent to the wallet's phone. */
export class CheckPhone extends BaseScreen<{ belong?: string }> {
  @observable private accessor typed = { code: '', password: '' };
  /**
   * Undefined until a look-up has succeeded. `sendCode` takes that as the sign to look up again.
   */
  @observableRef private accessor wallet: { sms_Phone?: string; walletId?: string } | undefined;

  private get maskedPhone(): string {
    return desensitizationUtil(this.wallet?.sms_Phone);
  }

  override async fetchData() {
    const wallet = await PayCenter.getWalletService().getResetPayPasswordSmsPhoneData(this.props.belong);
    // The code after an `await` no longer runs inside an action, so the assignment needs one of
    // its own.
    runInAction(() => (this.wallet = wallet));
  }

  /**
   * The result tells the code row whether to start its countdown: a failed request gives false, so
   * the user can ask again at once.
   */
  private sendCode = async (): Promise<boolean> => {
    try {
      // The look-up may have failed when the screen opened.
      if (!this.wallet) await this.fetchData();
      // Leaves out the first four characters of the phone: '12345678901' gives '5678901', and a
      // missing phone gives an empty tail.
      const tail = this.wallet?.sms_Phone?.slice(4) ?? '';
      await PayCenter.getWalletService().sendResetPayPasswordSms({
        walletId: this.wallet?.walletId ?? '',
        verifyCode: Encrypt(`${Date.now()}&${buildSettings.smsMarker}${tail}`),
      });
      return true;
    } catch (reason) {
      // The refusal is shown here and not thrown on, as the row expects an answer and no
      // rejection.
      tellRefusal(reason);
      return false;
    }
  };

  private submit = (): DealData | undefined => {
    const { code, password } = this.typed;
    // `&&` stops at the first failed check, so a wrong code and a wrong password give one message,
    // the one about the code.
    const isRight =
      demand(Regular.checkcodeNoTip(code), 'appLogisticsHint:toast.verificationcodeinputerror') &&
      demand(/^\d{6}$/.test(password), 'appLogisticsHint:toast.incorrectentryofnewpassword');
    if (!isRight) return undefined;
    // Built when the button is pressed, so typing afterwards doesn't change the request that is
    // under way.
    const reset = { walletId: this.wallet?.walletId ?? '', newPayPassword: password, verifyCode: code };
    return {
      requestPromise: () => PayCenter.getWalletService().resetPayPassword(reset),
      dealResponse: (answer) => {
        // Only a literal `false` counts as a refusal. The entries are then kept, so the user can
        // correct them and submit again.
        if (answer === false) {
          Toast.fail(text('appLogisticsHint:toast.montagefail', { text: text('components.pay_61') }));
        } else {
          Toast.success(text('appLogisticsHint:toast.passwordresetsuccessful'));
          this.close();
        }
      },
    };
  };

  private showHelp = () => {
    const lines = [
      text('pay.che_148') + this.maskedPhone + text('pay.che_150'),
      text('pay.che_150_1'),
      [text('pay.che_150_2'), text('pay.che_150_3'), text('pay.che_150_4')].join('，'),
      [text('pay.che_150_5'), text('pay.che_150_6')].join('，'),
    ];
    this.showModal({
      type: ModalEnum.Alert,
      title: text('pay.che_147'),
      submitText: text('pay.bin_29'),
      content: lines.map((line, index) => `${index + 1}.${line}`).join('\n'),
    });
  };

  /**
   * The getter reads `typed` at each call, so the rows see current values. A change is merged in,
   * so typing the password leaves the code as it is.
   */
  private readonly field = fieldsOf(
    () => this.typed,
    action((changes) => Object.assign(this.typed, changes)),
  );

  /**
   * Must stay below `field`, `sendCode`, `showHelp` and `submit`: class fields are set from top to
   * bottom, and some of these are read while this array is built.
   */
  private readonly rows = [
    row('custom', {
      // A function, so the phone is read when the hint is drawn. Read while the rows are built, it
      // would still be missing.
      render: () => <FormHint before={`${text('pay.che_53')}，${text('pay.che_162')} `} stressed={this.maskedPhone} />,
    }),
    row('inputCode', {
      ...this.field('code'),
      serverName: 'verifyCode',
      label: 'pay.ver_116',
      placeholder: 'pay.ver_119',
      maxLength: 6,
      keyboardType: 'numeric',
      shouldStartCountdown: this.sendCode,
    }),
    row('input', {
      ...this.field('password'),
      serverName: 'newPayPassword',
      label: 'pay.che_93',
      placeholder: 'pay.che_96',
      maxLength: PAY_PWD_LENGTH,
      keyboardType: 'number-pad',
      secureTextEntry: true,
    }),
    row('custom', {
      render: () => (
        <OnceTouch style={styles.help} onPress={this.showHelp}>
          <Text style={styles.helpText}>{text('pay.che_182')}？</Text>
        </OnceTouch>
      ),
    }),
    row('buttonGroup', { buttons: [{ ...wideButton, text: 'pay.add_218', submit: this.submit }] }),
  ];

  override renderView() {
    return <FormPage title={text('pay.che_160')} rows={this.rows} />;
  }
}

const styles = StylesUtil.create({
  help: { alignSelf: 'flex-end', height: 44, justifyContent: 'center', paddingHorizontal: 8 },
  helpText: { fontSize: 14, color: Colors.theme },
});
