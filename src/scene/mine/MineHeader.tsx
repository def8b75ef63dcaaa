/*
 * Draws the top of the account page: the message bell, the portrait and up to two lines about the
 * user. Login token, account data and certification decide together which words appear. The token
 * also decides what a press on the card does: with one it offers a new portrait, without one it
 * leads to the login. The data is read while the observer component renders, so changes in
 * observable stores draw it again.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { MessageBell } from '@/components/MessageBell';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import type { AvatarPicture } from '@/components/picker/AvatarPicker';
import { AuditState } from '@/config/enums/certification';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { NetWorkStore } from '@/network/NetWorkStore';
import { useInsets } from '@/platform/insets';
import { Actions } from '@/platform/router';
import { LoginStore } from '@/stores/account/LoginStore';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';

/** The lines beside the picture: the company and who is logged in, or the way to the login. */
function headerData() {
  const { carrierState, shipperState, orgName, personName, accountName } = LoginStore.userInfo;
  // Tested before the account data: without a token the invitation to log in wins, whatever
  // userInfo still holds.
  if (!ApiTokenService.getToken()) return { companyName: text('mine.use_63'), name: text('mine.use_66') };
  // The phone has a login, and its account has not come yet.
  if (!accountName) return { companyName: text(NetWorkStore.isConnected ? 'components.ini_53' : 'components.ini_51') };
  // One audited role, carrier or shipper, is enough.
  const isCertified = carrierState === AuditState.Audited || shipperState === AuditState.Audited;
  // Before certification a fixed text replaces the company's name and the person's name is left
  // out. The filter drops missing parts together with their separator: certified gives "person |
  // account", otherwise just "account".
  return {
    companyName: isCertified ? orgName : text('mine.use_56'),
    name: [isCertified && personName, accountName].filter(Boolean).join(' | '),
  };
}

const changeHead = () =>
  Modals.show({
    type: ModalEnum.CameraAndAlbum,
    // The chosen picture is set from its local path first, so the portrait need not wait for the
    // upload, which runs on without being awaited.
    onSubmit: ({ path, filename }: AvatarPicture) => {
      LoginStore.setHeadUrl(path);
      void LoginStore.uploadHead(path, filename);
    },
  });

const logIn = () => Actions.reset('LoginScreen');

/** Who is logged in, and the way to the messages. */
export const MineHeader = observer(function MineHeader() {
  const { top } = useInsets();
  const { companyName, name } = headerData();
  // Only the template's first gradient colour is used; the header fades from it into light grey.
  const [tint] = UITemplateFactory.getUITemplate().getGradientColors();
  // The press handler is chosen by the same token test as the words in headerData, so the
  // invitation to log in and the way there go together. While the account is still loading there
  // is no name, and the second line is left out.
  return (
    <LinearGradient colors={[tint, '#F7F7F7']} style={[styles.header, { paddingTop: top + 12 }]}>
      <MessageBell style={styles.bell} />
      <OnceTouch style={styles.card} onPress={ApiTokenService.getToken() ? changeHead : logIn}>
        <Image source={LoginStore.getHeadUrl} style={styles.head} />
        <View style={styles.lines}>
          <Text numberOfLines={1} style={styles.company}>
            {companyName}
          </Text>
          {!!name && (
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          )}
        </View>
      </OnceTouch>
    </LinearGradient>
  );
});

const styles = StylesUtil.create({
  header: { paddingHorizontal: 16, paddingBottom: 16 },
  bell: { alignSelf: 'flex-end' },
  card: { flexDirection: 'row', alignItems: 'center', padding: 16, borderRadius: 12, backgroundColor: '#FFF' },
  head: { width: 56, height: 56, borderRadius: 28 },
  lines: { flex: 1, marginLeft: 12, gap: 4 },
  company: { fontSize: 17, fontWeight: '600', color: '#333' },
  name: { fontSize: 13, color: '#666' },
});
