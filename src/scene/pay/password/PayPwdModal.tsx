/*
 * Collects the pay password in a popup sheet and settles a promise with the MD5 digest of the
 * digits. The digits are held by the sheet's content, which passes only the digest out. Each way
 * of closing the sheet settles the promise, so a caller never waits for a sheet that is gone.
 */
import { when } from 'mobx';
import { useState } from 'react';
import { Text } from 'react-native';
import { hex_md5 } from 'kiv-app-basic-module/hex_md5';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { PayPwdCells } from './PayPwdCells';
import { PayPwdKeyboard } from './PayPwdKeyboard';

interface PayPwdModalProps {
  pwdTips: string;
  pwdPass: (digest: string) => void;
  onForgotten: () => void;
}

function PayPwdModal({ pwdTips, pwdPass, onForgotten }: PayPwdModalProps) {
  // Lives as long as the sheet's content, so a new sheet starts empty.
  const [digits, setDigits] = useState('');
  return (
    <>
      <PayPwdCells title={pwdTips} filled={digits.length} />
      <OnceTouch style={styles.link} onPress={onForgotten}>
        <Text style={styles.linkText}>{text('pay.pwd_32')}？</Text>
      </OnceTouch>
      <PayPwdKeyboard digits={digits} onSelectedItem={setDigits} onSelectedFinish={() => pwdPass(hex_md5(digits))} />
    </>
  );
}

/** Asks for the pay password in a sheet, below a line that says what for. Gives its digest, or nothing. */
export function showPwdModal(pwdTips: string): Promise<string | undefined> {
  return new Promise((resolve) => {
    // A promise keeps its first result, so the `undefined` that follows from closing the sheet
    // doesn't replace the digest.
    const pass = (digest: string) => {
      resolve(digest);
      sheet.hide();
    };
    // The caller gets `undefined`, as after a cancel, and has to ask again once the password is
    // reset.
    const reset = () => {
      sheet.hide();
      Actions.open('CheckPhone');
    };
    const sheet = Modals.show({
      type: ModalEnum.Popup,
      title: text('pay.pwd_90'),
      blankBackPress: false,
      content: <PayPwdModal pwdTips={pwdTips} pwdPass={pass} onForgotten={reset} />,
    });
    // Covers the cancel button and any other way the sheet goes, as it watches the state and not a
    // certain button.
    void when(() => !sheet.isShown).then(() => resolve(undefined));
  });
}

const styles = StylesUtil.create({
  link: { alignSelf: 'flex-end', height: 52, justifyContent: 'center', paddingHorizontal: 20 },
  linkText: { fontSize: 14, color: Colors.theme },
});
