import { observer } from 'mobx-react';
import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Countdown } from '@/components/Countdown';
import { PasswordField } from '@/components/form/PasswordField';
import type { RowInput } from '@/components/form/RowDescriptor';
import { TextField } from '@/components/form/TextField';
import { TestLogin } from '@/components/TestIds';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { LoginStore } from '@/stores/account/LoginStore';
import type { LoginForm } from './LoginForm';

const PHONE_LENGTH = 11;
/** The longest that can be set. */
const PASSWORD_LENGTH = 30;
const CODE_LENGTH = 6;

const Line = ({ isFirst, children }: { isFirst?: boolean; children: ReactNode }) => (
  <View style={[styles.line, !isFirst && styles.parted]}>{children}</View>
);

/** The inputs that the platform asks for. A full one passes the keyboard on; while a login runs, they are locked. */
export const LoginInputs = observer(function LoginInputs({ form }: { form: LoginForm }) {
  const phone = useRef<RowInput>(null);
  const password = useRef<RowInput>(null);
  const code = useRef<RowInput>(null);
  const editable = !LoginStore.isLoggingIn;

  const typePhone = (typed: string) => {
    form.set({ phone: typed });
    if (typed.length < PHONE_LENGTH) return;
    if (password.current && !form.password) password.current.focus();
    else phone.current?.blur();
  };
  const typeCode = (typed: string) => {
    form.set({ code: typed });
    if (typed.length === CODE_LENGTH) code.current?.blur();
  };

  return (
    <View style={styles.card}>
      <Line isFirst>
        <TextField
          ref={phone}
          value={form.phone}
          placeholder={text('account.log333')}
          keyboardType="numeric"
          autoComplete="tel"
          testID={TestLogin.phoneInput}
          maxLength={PHONE_LENGTH}
          editable={editable}
          style={styles.text}
          onChangeText={typePhone}
        />
      </Line>
      {form.needs.password && (
        <Line>
          <PasswordField
            ref={password}
            value={form.password}
            placeholder={text('account.log341')}
            testID={TestLogin.passwordInput}
            maxLength={PASSWORD_LENGTH}
            editable={editable}
            style={styles.text}
            onChangeText={(typed) => form.set({ password: typed })}
            onSubmitEditing={form.login}
          />
        </Line>
      )}
      {form.needs.code && (
        <Line>
          <TextField
            ref={code}
            value={form.code}
            placeholder={text('account.stor18')}
            keyboardType="numeric"
            autoComplete="one-time-code"
            testID={TestLogin.verifyCodeInput}
            maxLength={CODE_LENGTH}
            editable={editable}
            style={styles.text}
            onChangeText={typeCode}
            onSubmitEditing={form.login}
          />
          <Countdown
            title={text('account.cou_42')}
            overTitle={text('account.cou_44')}
            countingTitleTemplate={`{time}s${text('account.cou_45')}`}
            shouldStartCountdown={form.sendCode}
            style={styles.code}
          />
        </Line>
      )}
    </View>
  );
});

const styles = StylesUtil.create({
  card: { paddingHorizontal: 20, paddingVertical: 4, borderRadius: 16, backgroundColor: Colors.card },
  line: { flexDirection: 'row', alignItems: 'center', height: 58 },
  parted: { borderTopWidth: 1, borderColor: Colors.line },
  text: { minWidth: 0, fontSize: 17 },
  code: { alignItems: 'flex-end' },
});
