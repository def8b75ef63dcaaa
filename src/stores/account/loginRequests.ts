import { KIVScope, TerminalType, TerminalWxType } from '@/config/enums/account';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { encrypted } from '@/network/encrypted';
import { tellRefusal } from '@/network/tellRefusal';
import { deviceText } from '@/platform/device';
import { Toast } from '@/platform/toast';
import { AuthApi } from '@/services/facades';
import type { Credentials, RegistrationForm } from './loginChecks';

/** Tells what the server found wrong with the input, and passes it on. */
export const refused = (reason: unknown): never => {
  tellRefusal(reason);
  throw reason;
};

/** Shows a message for as long as the request takes. */
export const send = <Answer>(key: TextKey, request: Promise<Answer>): Promise<Answer> =>
  Toast.during(text(key), request.catch(refused));

export const postLogin = async ({ mobileNo, smsCode, password }: Credentials) =>
  send(
    'appLogisticsHint:toast.loggingin',
    AuthApi.getLoginService().postLogin({
      terminalName: deviceText(),
      mobileNo,
      scope: KIVScope.EnterpriseLogon,
      terminal: TerminalType.App,
      isDriver: '2',
      smsCode,
      password: password && (await encrypted(password)),
    }),
  );

export const getWeChatIdentity = (wxCode: string) =>
  send(
    'appLogisticsHint:toast.loggingin',
    AuthApi.getLoginService().getWxOpenId(wxCode, TerminalWxType.Enterprise, ''),
  );

/** With a phone number and its code, the two are bound first. */
export const postWeChatLogin = (openId: string, binding?: { accountName: string; code: string }) =>
  send(
    'appLogisticsHint:toast.loggingin',
    AuthApi.getLoginService().wxLogin({
      openId,
      ...(binding && { ...binding, scope: KIVScope.Logon }),
      terminalWxType: TerminalWxType.Enterprise,
      terminal: TerminalType.App,
      isDriver: '',
    }),
  );

export const postRegistration = async ({ phone, checkcode, pwd, recommendCode }: RegistrationForm) =>
  send(
    'appLogisticsHint:toast.waiting',
    AuthApi.getAccountService().registerAccount({
      accountName: phone,
      smsCode: checkcode,
      password: await encrypted(pwd),
      scope: KIVScope.EnterpriseRegister,
      isDriver: '2',
      code: recommendCode,
    }),
  );
