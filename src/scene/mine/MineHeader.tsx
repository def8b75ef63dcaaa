import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AuditState } from '@/config/enums/certification';
import { Images } from '@/config/images';
import { TranslateFactory, text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { useInsets } from '@/platform/insets';
import { Actions } from '@/platform/router';
import { gradientColors } from '@/platform/theme';
import { LoginStore } from '@/stores/account/LoginStore';
import { MessageStore } from '@/stores/message/MessageStore';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';

/** The lines beside the picture: the company and who is logged in, or the way to the login. */
function headerData() {
  const { carrierState, shipperState, orgName, personName, accountName } = LoginStore.userInfo;
  const text = TranslateFactory.getI18nTextByStr.bind(TranslateFactory);
  if (!ApiTokenService.getToken()) return { companyName: text('mine.use_63'), name: text('mine.use_66') };
  const isCertified = carrierState === AuditState.Audited || shipperState === AuditState.Audited;
  return {
    // Until the account is in, nothing is known of it.
    companyName: isCertified ? orgName : accountName && text('mine.use_56'),
    name: [isCertified && personName, accountName].filter(Boolean).join(' | '),
  };
}

const openMessages = () => {
  if (ApiTokenService.getToken()) UITemplateFactory.getUITemplate().gotoMessage();
  else Actions.open('LoginScreen', { showBack: true });
};

/** Who is logged in, and the way to the messages. */
export const MineHeader = observer(function MineHeader() {
  const { top } = useInsets();
  const { companyName, name } = headerData();
  return (
    <LinearGradient colors={gradientColors} style={[styles.header, { paddingTop: top + 12 }]}>
      <OnceTouch aria-label={text('message.mes_108')} style={styles.message} onPress={openMessages}>
        <Image source={Images.icon_message} resizeMode="contain" style={styles.icon} />
        {MessageStore.isShowBadge && <View style={styles.point} />}
      </OnceTouch>
      <OnceTouch
        style={styles.card}
        disable={ApiTokenService.getToken() !== ''}
        onPress={() => Actions.reset('LoginScreen')}
      >
        <Image source={LoginStore.getHeadUrl} style={styles.head} />
        <View style={styles.lines}>
          <Text numberOfLines={1} style={styles.company}>
            {companyName}
          </Text>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
      </OnceTouch>
    </LinearGradient>
  );
});

const styles = StylesUtil.create({
  header: { paddingHorizontal: 16, paddingBottom: 16 },
  message: { alignSelf: 'flex-end', width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 22, height: 22 },
  point: { position: 'absolute', top: 9, right: 9, width: 8, height: 8, borderRadius: 4, backgroundColor: '#FF1F37' },
  card: { flexDirection: 'row', alignItems: 'center', padding: 16, borderRadius: 12, backgroundColor: '#FFF' },
  head: { width: 56, height: 56, borderRadius: 28 },
  lines: { flex: 1, marginLeft: 12, gap: 4 },
  company: { fontSize: 17, fontWeight: '600', color: '#333' },
  name: { fontSize: 13, color: '#666' },
});
