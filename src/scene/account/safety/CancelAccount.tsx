import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { StyleSheet } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { Gate } from '@/components/Gate';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { UserType } from '@/config/enums/account';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { text } from '@/i18n/TranslateFactory';
import { tellRefusal } from '@/network/tellRefusal';
import { Toast } from '@/platform/toast';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { BottomArea } from '../BottomArea';
import { ConsentBox, DocumentLink } from '../ConsentBox';
import { demand } from '@/components/form/demand';
import { isOperator, leaveAccount } from './leaveAccount';
import { Warning } from './Warning';

declare module '@/platform/router' {
  interface SceneProps {
    CancelAccount: object;
  }
}

/** The codes of natural persons have a "P". */
function userTypeOf(orgCode: string | undefined): UserType {
  if (!orgCode) return UserType.Tourist;
  return orgCode.includes('P') ? UserType.Person : UserType.Enterprise;
}

/** Ends the account for good. */
@observer
export class CancelAccount extends BaseScreen {
  @observable private accessor isCheckAgree = false;

  private setCheckAgree = action((isCheckAgree: boolean) => {
    this.isCheckAgree = isCheckAgree;
  });

  /** The safe answer is the highlighted one, so the other goes on; nothing but the buttons closes the question. */
  private confirm = (next: () => void) =>
    this.showModal({
      type: ModalEnum.Confirm,
      title: text('mine.can_45'),
      content: text('mine.can_46'),
      submitText: text('mine.can_47'),
      cancelText: text('mine.can_48'),
      onCancel: next,
      backdropPressToClose: false,
      blankBackPress: false,
    });

  private end = (isCancelled: unknown) => {
    if (isCancelled === true) leaveAccount('appLogisticsHint:toast.accountcancellationsuccessful');
    else Toast.fail(text('appLogisticsHint:toast.montagefail', { text: text('mine.can_101') }));
  };

  override renderView() {
    return (
      <Warning
        title={text('mine.can_101')}
        caption={`${text('mine.can_107')}，${text('mine.can_107_1')}`}
        text={text('mine.can_110_1') + text('mine.can_111_1') + text('mine.can_112')}
      >
        <BottomArea>
          <ConsentBox isAgreed={this.isCheckAgree} title={text('mine.can_82')} onChange={this.setCheckAgree}>
            <DocumentLink TypeId={HelpCenterEnum.CancellationAccount}>{`《${text('mine.can_92')}》`}</DocumentLink>
          </ConsentBox>
          <SubmitButton
            onceTouchTime={0}
            buttonText={text('mine.can_117')}
            style={styles.button}
            checkParam={() =>
              Gate.permission(!isOperator()) &&
              demand(this.isCheckAgree, 'appLogisticsHint:toast.pleaseagreecancellation')
            }
            isCanRequest={this.confirm}
            requestPromise={() =>
              AuthApi.getAccountService().cancellationAccount(userTypeOf(LoginStore.userInfo.orgCode))
            }
            dealResponse={this.end}
            dealCatch={tellRefusal}
          />
        </BottomArea>
      </Warning>
    );
  }
}

const styles = StyleSheet.create({ button: { marginHorizontal: 0 } });
