import { observer } from 'mobx-react';
import { BaseScreen } from '@/components/BaseScreen';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { LoginStore } from '@/stores/account/LoginStore';
import { MenuCard } from '../MenuCard';

declare module '@/platform/router' {
  interface SceneProps {
    AccountSafety: object;
  }
}

/** Whose account it is, and the way to its end. */
@observer
export class AccountSafety extends BaseScreen {
  override renderView() {
    const { orgName = '', accountName = '' } = LoginStore.userInfo;
    return (
      <MenuCard
        navigation={{ title: text('mine.acc_40') }}
        cellData={[
          { labelText: text('mine.acc_29'), statusText: orgName, showRightIcon: false },
          { labelText: text('mine.acc_30'), statusText: accountName, showRightIcon: false },
          { labelText: text('mine.acc_31'), onPress: () => Actions.open('SafetyCenter') },
        ]}
      />
    );
  }
}
