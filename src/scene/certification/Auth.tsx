import { observer } from 'mobx-react';
import { Image, ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { TestAuthType } from '@/components/TestIds';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { AuthStore } from '@/stores/certification/AuthStore';
import { openAuthForm, type AuthType } from '@/stores/certification/authTypes';

declare module '@/platform/router' {
  interface SceneProps {
    Auth: object;
  }
}

const testIDs: Readonly<Partial<Record<AuthType['offer'], string>>> = {
  shipper: TestAuthType.ownerSend,
  shipperAndCarrier: TestAuthType.ownerDispatch,
  carrier: TestAuthType.carriageDispatch,
};

const TypeCard = ({ offer, title, scope, img }: AuthType) => (
  <OnceTouch testID={testIDs[offer]} style={styles.card} onPress={() => openAuthForm(offer, { isFromAuth: true })}>
    <Image source={Images[img]} resizeMode="cover" style={styles.picture} />
    <View style={styles.words}>
      <Text style={styles.title}>{text(title)}</Text>
      <Text style={styles.scope}>{text(scope)}</Text>
      <Text style={styles.go}>{text('stores.aut_315')}</Text>
    </View>
  </OnceTouch>
);

/** The kinds of certification that the platform offers. */
@observer
export class Auth extends BaseScreen {
  renderView() {
    return (
      <View style={styles.page}>
        <NavBar title={text('mine.aut_70')} />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
          {AuthStore.authTypeData.map((type) => (
            <TypeCard key={type.offer} {...type} />
          ))}
        </ScrollView>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  page: { flex: 1 },
  cards: { gap: 16, padding: 16 },
  card: { minHeight: 128, justifyContent: 'center', borderRadius: 12, overflow: 'hidden' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  /** Beside the drawing in the left part of the picture. */
  words: { marginLeft: '44.06%', marginRight: '5.08%', gap: 6, paddingVertical: 12 },
  title: { fontSize: 17, fontWeight: '600', color: Colors.white },
  scope: { fontSize: 13, lineHeight: 18, color: Colors.white },
  go: { fontSize: 11, color: Colors.white },
});
