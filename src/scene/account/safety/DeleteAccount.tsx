import { StyleSheet } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { AuditState } from '@/config/enums/certification';
import { text } from '@/i18n/TranslateFactory';
import { tellRefusal } from '@/network/tellRefusal';
import { AuthApi } from '@/services/facades';
import { AuthStore } from '@/stores/certification/AuthStore';
import { BottomArea } from '../BottomArea';
import { demand } from '@/components/form/demand';
import { leaveAccount } from './leaveAccount';
import { Warning } from './Warning';

declare module '@/platform/router' {
  interface SceneProps {
    DeleteAccount: object;
  }
}

/** Disables the account of a certified enterprise. */
export class DeleteAccount extends BaseScreen {
  private isCertified = () =>
    demand(AuthStore.status === AuditState.Audited, 'appLogisticsHint:toast.cantdisable', 'plain');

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
            onceTouchTime={0}
            checkParam={this.isCertified}
            requestPromise={() => AuthApi.getAccountService().cancellAccountStatus()}
            dealResponse={() => leaveAccount('appLogisticsHint:toast.disablesuccessful')}
            dealCatch={tellRefusal}
          />
        </BottomArea>
      </Warning>
    );
  }
}

const styles = StyleSheet.create({ button: { marginHorizontal: 0 } });
