import { useState } from 'react';
import { Image } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AccountImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { TextField, type TextFieldProps } from './TextField';

/** A hidden text with an eye that shows it. */
export function PasswordField(props: Omit<TextFieldProps, 'secureTextEntry'>) {
  const [isHidden, setHidden] = useState(true);
  const action = text(isHidden ? 'stores.cre_208' : 'stores.cre_208_1');
  return (
    <>
      <TextField autoComplete="current-password" {...props} secureTextEntry={isHidden} />
      <OnceTouch
        aria-label={action + text('account.stor26')}
        onceTouchTime={0}
        style={styles.eye}
        onPress={() => setHidden(!isHidden)}
      >
        <Image
          source={isHidden ? AccountImages.icon_login_closeaim : AccountImages.icon_login_openaim}
          resizeMode="contain"
          style={styles.icon}
        />
      </OnceTouch>
    </>
  );
}

const styles = StylesUtil.create({
  eye: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  icon: { width: 20, height: 20 },
});
