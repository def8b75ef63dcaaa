/*
 * Asks for the code sent to the phone and then binds the card. The card, its bank and the phone
 * arrive in the scene's props, so the code is the only state kept here. The button calls submit,
 * which returns a description of the request made by binding; addBankCard runs only when its
 * requestPromise is called.
 */
import { action, observable } from 'mobx';
import { BaseScreen } from '@/components/BaseScreen';
import { demand } from '@/components/form/demand';
import { FormPage } from '@/components/form/FormPage';
import { row } from '@/components/form/row';
import { CommonRequest } from '@/config/CommonRequest';
import { KIVScope } from '@/config/enums/account';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { FormHint, wideButton } from '../formParts';
import { binding, fieldsOfCard, type PersonalCard } from './binding';

interface VerifyPhoneNumberProps {
  /** `cardType` is the name of the bank, `code` its code. */
  param: PersonalCard & { phone: string; cardType: string; code: string };
}

declare module '@/platform/router' {
  interface SceneProps {
    VerifyPhoneNumber: VerifyPhoneNumberProps;
  }
}

/** Binds a person's card with a code that is sent to the phone that its bank knows. */
export class VerifyPhoneNumber extends BaseScreen<VerifyPhoneNumberProps> {
  @observable private accessor verifyCode = '';

  private submit = () => {
    const { param } = this.props;
    const { verifyCode } = this;
    // With an empty code there is no request to describe, so the button gets undefined.
    if (!demand(!!verifyCode, 'appLogisticsHint:toast.pleasecode')) return undefined;
    // The names shift here: param.cardType is the bank's name, while the cardType that is sent
    // comes from accountType through fieldsOfCard. Spreading param itself would mix up the two.
    const { phone: phoneNumber, cardType: bankName, code: bankCode } = param;
    return binding({ ...fieldsOfCard(param), phoneNumber, bankName, bankCode, verifyCode });
  };

  /**
   * Has to stay below submit: fields are set in the order they are written, and the button row
   * reads this.submit at once.
   */
  private readonly rows = [
    row('custom', {
      render: () => (
        <FormHint
          before={`${text('pay.ver_66')}，${text('pay.ver_66_1')}\n`}
          stressed={this.props.param.phone}
          after={` ${text('pay.ver_67')}`}
        />
      ),
    }),
    row('inputCode', {
      serverName: 'verifyCode',
      label: 'pay.ver_116',
      placeholder: 'pay.ver_119',
      maxLength: 6,
      keyboardType: 'numeric',
      regular: Regular.num,
      // A function, because the rows are built only once and must still read the current code.
      value: () => this.verifyCode,
      onChange: action((code: string) => (this.verifyCode = code)),
      shouldStartCountdown: () => CommonRequest.sendVerifyCode(this.props.param.phone, KIVScope.CarManage),
    }),
    row('buttonGroup', { buttons: [{ ...wideButton, text: 'pay.bal_160', submit: this.submit }] }),
  ];

  override renderView() {
    return <FormPage title={text('pay.che_90')} rows={this.rows} />;
  }
}
