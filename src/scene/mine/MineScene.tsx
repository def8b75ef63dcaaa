import { observer } from 'mobx-react';
import { ScrollView, Text, type ImageSourcePropType } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { CommonCell } from '@/components/CommonCell';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { GlobalData } from '@/config/GlobalData';
import { Images } from '@/config/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Actions, type SceneKey } from '@/platform/router';
import { LoginStore } from '@/stores/account/LoginStore';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';
import { MineHeader } from './MineHeader';

interface MenuRow {
  readonly labelText: TextKey;
  readonly scene: SceneKey;
  readonly leftIcon: ImageSourcePropType;
  readonly needsLogin?: boolean;
}

const menu: readonly MenuRow[] = [
  { labelText: 'stores.aut_374', scene: 'InformationFee', leftIcon: Images.icon_my_dataident, needsLogin: true },
  { labelText: 'mine.acc_40', scene: 'AccountSafety', leftIcon: Images.icon_my_set, needsLogin: true },
  { labelText: 'mine.set_25', scene: 'ModifyPwd', leftIcon: Images.icon_my_set, needsLogin: true },
  { labelText: 'mine.ind_15', scene: 'JpushConfig', leftIcon: Images.icon_my_set },
  { labelText: 'stores.aut_376', scene: 'FeedbackCenter', leftIcon: Images.icon_contact },
];

/** The account, and what belongs to it. */
@observer
export class MineScene extends BaseScreen {
  private logOut = () =>
    this.showModal({
      type: ModalEnum.Confirm,
      content: text('mine.set_119'),
      onSubmit: () => LoginStore.loginOut(),
    });

  override renderView() {
    const isLogin = ApiTokenService.getToken() !== '';
    const rows = menu
      .filter(({ scene, needsLogin }) => Actions.isKnown(scene) && (isLogin || !needsLogin))
      .map(({ labelText, scene, leftIcon }) => ({
        labelText: text(labelText),
        leftIcon,
        onPress: () => Actions.open(scene),
      }));
    const version = {
      labelText: text('stores.aut_378_1'),
      leftIcon: Images.common.check_update,
      statusText: GlobalData.getVersionCode(),
      showBadge: HotUpdateStore.isAppUpdate,
      onPress: () => HotUpdateStore.checkUpdate(true),
    };
    return (
      <ScrollView showsVerticalScrollIndicator={false}>
        <MineHeader />
        <CommonCell containerStyle={styles.menu} cellData={[...rows, version]} />
        {isLogin && (
          <OnceTouch style={styles.logOut} onPress={this.logOut}>
            <Text style={styles.logOutText}>{text('mine.set_134')}</Text>
          </OnceTouch>
        )}
      </ScrollView>
    );
  }
}

const styles = StylesUtil.create({
  menu: { marginTop: 12, marginHorizontal: 16, borderRadius: 12, overflow: 'hidden' },
  logOut: {
    margin: 16,
    height: 48,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFF',
  },
  logOutText: { fontSize: 16, color: '#FF4341' },
});
