/*
 * Draws the settings page from the table `menuData` and, for a logged-in user, a button to log
 * out. Each render turns the table's entries into rows for `MenuCard`: titles are translated,
 * values are read and entries that need a login are hidden from guests. Logging out runs only
 * after the user has confirmed it in a dialog. A new setting normally needs just another entry in
 * the table.
 */
import { observer } from 'mobx-react';
import { ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { NavBar } from '@/components/NavBar';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { GlobalData } from '@/config/settings/GlobalData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { buildSettings } from '@/platform/buildSettings';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { LoginStore } from '@/stores/account/LoginStore';
import { MenuCard } from '../../account/MenuCard';

interface Setting {
  readonly title: TextKey;
  readonly needsLogin?: boolean;
  /**
   * A function, so that the value is read at each render and not once when the module loads.
   */
  readonly value?: () => string;
  /**
   * Without it the row shows no arrow and a tap does nothing, as with the version row.
   */
  readonly open?: () => void;
}

/**
 * Returns the handler instead of opening at once, since the table is built while the module loads.
 */
const document = (TypeId: HelpCenterEnum) => () => Actions.open('ComAgreement', { TypeId });

/**
 * The order here is the order on screen. Titles are kept as keys and translated in `renderView`,
 * so they follow the language in use then.
 */
const menuData: readonly Setting[] = [
  { title: 'mine.acc_40', needsLogin: true, open: () => Actions.open('AccountSafety') },
  { title: 'mine.set_25', needsLogin: true, open: () => Actions.open('ModifyPwd') },
  { title: 'mine.set_27', open: document(HelpCenterEnum.ExitMechanism) },
  { title: 'mine.set_32', needsLogin: true, open: document(HelpCenterEnum.PricingRule) },
  { title: 'mine.ind_20', open: () => Actions.open('AboutScene') },
  { title: 'mine.set_38', open: () => Actions.open('JpushConfig') },
  { title: 'mine.set_73', open: document(HelpCenterEnum.LegalDeclaration) },
  { title: 'mine.set_79', open: document(HelpCenterEnum.PrivacyProtocol) },
  { title: 'mine.ind_24', value: () => GlobalData.getVersionCode() },
  {
    title: 'mine.set_97',
    value: () => GetAppInfoUtils.getRecordNumber(),
    open: () => Actions.open('CommonRNWebview', { title: text('mine.set_97'), url: buildSettings.filingLookupUrl }),
  },
];

/** The account's pages, the platform's documents, and the way out. */
@observer
export class setScreenss extends BaseScreen {
  /**
   * An arrow function keeps `this` when `OnceTouch` calls it.
   */
  private logOut = () =>
    this.showModal({ type: ModalEnum.Confirm, content: text('mine.set_119'), onSubmit: () => LoginStore.loginOut() });

  override renderView() {
    // The token alone decides who counts as logged in; the rows and the button below both follow
    // it.
    const isLogin = ApiTokenService.getToken() !== '';
    // Entries without `needsLogin` are shown to everybody.
    const rows = menuData.map(({ title, needsLogin, value, open }) => ({
      labelText: text(title),
      showRow: isLogin || !needsLogin,
      statusText: value?.(),
      showRightIcon: !!open,
      onPress: open,
    }));
    return (
      <View style={styles.screen}>
        <NavBar title={text('mine.set_143')} />
        <ScrollView showsVerticalScrollIndicator={false}>
          <MenuCard cellData={rows} />
          {isLogin && (
            <OnceTouch style={styles.logOut} onPress={this.logOut}>
              <Text style={styles.logOutText}>{text('mine.set_134')}</Text>
            </OnceTouch>
          )}
        </ScrollView>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  logOut: {
    margin: 16,
    height: 48,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.card,
  },
  logOutText: { fontSize: 16, color: Colors.warning },
});
