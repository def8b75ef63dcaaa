import { ApiTokenService } from '@/network/ApiTokenService';
import { launchScreen } from '@/platform/launchScreen';
import { Actions } from '@/platform/router';
import type { Advertisement } from '@/services/auth/advertisement';
import { connectedStores } from './connectedStores';

/**
 * The time between the app's launch and the main tab screen. The advertising, the account's start tab and the clock of
 * the start race to end it: the first that may does, and who comes later moves nobody.
 */
class StartPageRace {
  isLeft = false;
  private isAdvertisingOver = false;
  private isTabKnown = false;

  /** The app starts. */
  begin() {
    this.isLeft = this.isAdvertisingOver = this.isTabKnown = false;
  }

  showAdvertising(images: readonly Advertisement[]) {
    if (this.isLeft) return;
    Actions.reset('AD', { ADArrays: images });
    launchScreen.hide();
  }

  /** There is no advertising, or it has been seen. */
  endAdvertising() {
    this.isAdvertisingOver = true;
    this.leaveWhenReady();
  }

  /** The tab on which this account begins has been worked out. */
  endTabChoice() {
    this.isTabKnown = true;
    this.leaveWhenReady();
  }

  private leaveWhenReady() {
    const isWaitingForAccount = ApiTokenService.getToken() !== '' && !this.isTabKnown;
    if (this.isAdvertisingOver && !isWaitingForAccount) this.leave();
  }

  /** Opens the main tab screen with what is known by now. */
  leave() {
    if (this.isLeft) return;
    this.isLeft = true;
    Actions.reset('MainScreen', { selectedTab: connectedStores.LoginStore?.selectIndex ?? 0 });
    launchScreen.hide();
    connectedStores.AgreementStore?.getHelpCenterListByOrgType();
  }
}

export const StartPage = new StartPageRace();
