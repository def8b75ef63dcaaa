import { StyleSheet } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { AuditState } from '@/config/enums/certification';
import type { TextKey } from '@/i18n/builtInTexts';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { BottomArea } from '../BottomArea';
import { leaveAccount } from './leaveAccount';
import { Warning } from './Warning';

declare module '@/platform/router' {
  interface SceneProps {
    DeleteAccount: object;
  }
}

const text = (key: TextKey) => TranslateFactory.getI18nTextByStr(key);

/** Disables the account of a certified enterprise. */
export class DeleteAccount extends BaseScreen {
  private submit = () => {
    const { shipperState, carrierState } = LoginStore.userInfo;
    if (shipperState !== AuditState.Audited && carrierState !== AuditState.Audited) {
      Toast.plain(text('appLogisticsHint:toast.cantdisable'));
      return undefined;
    }
    return {
      requestPromise: () => AuthApi.getAccountService().cancellAccountStatus(),
      dealResponse: () => leaveAccount('appLogisticsHint:toast.disablesuccessful'),
    };
  };

  override renderView() {
    return (
      <Warning
        title={text('mine.del_55')}
        caption={text('mine.del_62')}
        text={`1.${text('mine.del_64')}\n\n2.${text('mine.del_65')}`}
      >
        <BottomArea>
          <SubmitButton
            buttonText={text('mine.can_117')}
            style={styles.button}
            requestPromise={this.requestPromise(this.submit)}
            dealResponse={this.dealResponse(this.submit)}
          />
        </BottomArea>
      </Warning>
    );
  }
}

const styles = StyleSheet.create({ button: { marginHorizontal: 0 } });
