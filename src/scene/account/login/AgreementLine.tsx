import { Image, Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { AccountImages } from '@/config/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';

interface AgreementLineProps {
  isAgreed: boolean;
  onChange: (isAgreed: boolean) => void;
  testID?: string;
}

const text = (key: TextKey) => TranslateFactory.getI18nTextByStr(key);

const link = (key: TextKey, TypeId: HelpCenterEnum) => (
  <Text role="link" style={styles.link} onPress={() => Actions.open('ComAgreement', { TypeId })}>
    {text(key)}
  </Text>
);

/** The box that accepts the registration and privacy agreements, with the way to read them. */
export function AgreementLine({ isAgreed, onChange, testID }: AgreementLineProps) {
  return (
    <OnceTouch
      accessibilityRole="checkbox"
      aria-label={text('account.log293')}
      aria-checked={isAgreed}
      onceTouchTime={0}
      testID={testID}
      style={styles.line}
      onPress={() => onChange(!isAgreed)}
    >
      <Image source={isAgreed ? AccountImages.check_selected : AccountImages.check_normal} style={styles.box} />
      <Text style={styles.text}>
        {text('account.log293')}
        {link('account.log302', HelpCenterEnum.RegistrationAgreement)}
        {text('account.log304')}
        {link('account.log313', HelpCenterEnum.PrivacyProtocol)}
        {text('account.log315')}
      </Text>
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 6, marginRight: -12 },
  box: { width: 16, height: 16 },
  text: { flex: 1, fontSize: 12, lineHeight: 18, color: '#666' },
  link: { color: '#FFA632' },
});
