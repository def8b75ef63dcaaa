import { observer } from 'mobx-react';
import { ScrollView, Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ModalEnum } from '@/components/modal/ModalConfig';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Actions, type SceneKey } from '@/platform/router';
import { LoginStore } from '@/stores/account/LoginStore';
import { MenuCard } from '../account/MenuCard';
import { dataList } from './menu';
import { MineHeader } from './MineHeader';
import { ReAuthChoiceModal } from './ReAuthChoiceModal';

const menu: readonly { label: TextKey; scene: SceneKey; needsLogin?: boolean }[] = [
  { label: 'mine.acc_40', scene: 'AccountSafety', needsLogin: true },
  { label: 'mine.set_25', scene: 'ModifyPwd', needsLogin: true },
  { label: 'mine.ind_15', scene: 'JpushConfig' },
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
    const rows = menu.map(({ label, scene, needsLogin }) => ({
      labelText: text(label),
      showRow: isLogin || !needsLogin,
      onPress: () => Actions.open(scene),
    }));
    return (
      <ScrollView showsVerticalScrollIndicator={false}>
        <MineHeader />
        <MenuCard cellData={dataList()} />
        <MenuCard cellData={rows} />
        {isLogin && (
          <OnceTouch style={styles.logOut} onPress={this.logOut}>
            <Text style={styles.logOutText}>{text('mine.set_134')}</Text>
          </OnceTouch>
        )}
        <ReAuthChoiceModal />
      </ScrollView>
    );
  }
}

const styles = StylesUtil.create({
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
