import { ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ButtonStyles } from '@/components/buttons/ButtonStyles';
import { TestModal } from '@/components/TestModal';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { GlobalConstants } from '@/config/GlobalConstants';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { exitApp } from '@/platform/exitApp';
import { Actions } from '@/platform/router';
import { AgreementStore } from '@/stores/shell/AgreementStore';

/** What the app asks the phone for, and why. */
const permissions: readonly TextKey[] = [
  'components.agr_140',
  'components.agr_143',
  'components.agr_146',
  'components.agr_149',
  'components.agr_152',
  'components.agr_155',
  'components.agr_158',
];

const link = (key: TextKey, TypeId: HelpCenterEnum) => (
  <Text role="link" style={styles.link} onPress={() => Actions.open('ComAgreement', { TypeId })}>
    {text(key)}
  </Text>
);

/** Asks for the user's consent before anything reads the phone. */
export function AgreementModal() {
  const { isIOS } = GlobalConstants;
  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        {text('components.agr_133')}
      </Text>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.scroll} contentContainerStyle={styles.body}>
        <Text style={styles.text}>{text('components.agr_137')}</Text>
        {permissions.map((key) => (
          <Permission key={key} text={text(key)} />
        ))}
        <Text style={styles.text}>{text('components.agr_161')}</Text>
      </ScrollView>
      <Text style={[styles.text, styles.documents]}>
        {text('components.agr_59')}
        {link('components.agr_43', HelpCenterEnum.PrivacyProtocol)} {text('components.agr_67')}{' '}
        {link('components.agr_43_1', HelpCenterEnum.RegistrationAgreement)}
      </Text>
      <View style={styles.buttons}>
        {!isIOS && (
          <OnceTouch style={[ButtonStyles.oneFlexAuxiliary, styles.button, styles.refuse]} onPress={exitApp}>
            <Text style={styles.refuseText}>{text('components.agr_109')}</Text>
          </OnceTouch>
        )}
        <OnceTouch
          testID={TestModal.privacyButton}
          style={[ButtonStyles.oneFlexMain, styles.button]}
          onPress={() => AgreementStore.handleClickKnow()}
        >
          <Text style={ButtonStyles.maxMainText}>{text(isIOS ? 'components.rec_66' : 'components.agr_120')}</Text>
        </OnceTouch>
      </View>
    </View>
  );
}

/** "1.麦克风：…": what is asked for stands out from the reason. */
function Permission({ text: line }: { text: string }) {
  const end = line.search(/[:：]/) + 1;
  return (
    <Text style={styles.text}>
      <Text style={styles.name}>{line.slice(0, end)}</Text>
      {line.slice(end)}
    </Text>
  );
}

const styles = StylesUtil.create({
  card: { width: 320, maxHeight: '80%', borderRadius: 16, backgroundColor: Colors.card, overflow: 'hidden' },
  title: { marginTop: 24, marginBottom: 12, fontSize: 18, fontWeight: '600', color: Colors.text, textAlign: 'center' },
  scroll: { flexGrow: 0, flexShrink: 1, height: 400 },
  body: { paddingHorizontal: 24, paddingBottom: 16, gap: 10 },
  text: { fontSize: 14, lineHeight: 22, color: Colors.dimText },
  name: { fontWeight: '500', color: Colors.text },
  link: { color: Colors.theme },
  documents: { paddingHorizontal: 24, lineHeight: 44, borderTopWidth: 1, borderColor: Colors.line },
  buttons: { flexDirection: 'row', gap: 12, padding: 16, paddingTop: 4 },
  button: { borderRadius: 24 },
  refuse: { backgroundColor: Colors.page },
  refuseText: { fontSize: 15, color: Colors.dimText },
});
