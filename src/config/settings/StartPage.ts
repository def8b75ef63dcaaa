import { TranslateFactory } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { launchScreen } from '@/platform/launchScreen';
import { Actions, type SceneKey } from '@/platform/router';
import type { Advertisement } from '@/services/auth/advertisement';
import { connectedStores } from '../connectedStores';

const START_SCENES: readonly (SceneKey | undefined)[] = ['SplashScene', 'AD'];

/** Milliseconds that the server has for a first word. */
const PATIENCE = 3000;
/** After this the main tab screen opens with what there is. */
const DEADLINE = 8000;

/**
 * The time between the app's launch and the main tab screen. The advertising, the account's start tab and the clock of
 * the start race to end it: the first that may does, and who comes later moves nobody.
 */
class StartPageRace {
  isSkiped = false;
  private isAdvertisingOver = false;
  private isTabKnown = false;
  private isWaitingForTexts = false;
  private clocks: ReturnType<typeof setTimeout>[] = [];

  /** The app starts. */
  begin() {
    this.isSkiped = this.isAdvertisingOver = this.isTabKnown = this.isWaitingForTexts = false;
  }

  /** The app doesn't stay on the start page, whatever the server does. */
  startClocks() {
    this.clocks = [setTimeout(() => this.losePatience(), PATIENCE), setTimeout(() => this.leave(), DEADLINE)];
  }

  /** Screens look their texts up when they are drawn, so the server's come first. */
  async waitForTexts<Outcome>(texts: Promise<Outcome>): Promise<Outcome> {
    this.isWaitingForTexts = true;
    const outcome = await texts;
    this.isWaitingForTexts = false;
    this.leaveWhenReady();
    return outcome;
  }

  showAdvertising(images: readonly Advertisement[]) {
    // A login that has run out has led to the login screen by now.
    const isTooLate = this.isSkiped || Actions.currentScene !== 'SplashScene';
    if (isTooLate || images.length === 0) return this.endAdvertising();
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

  /** The built-in texts serve those who read their language; the others wait for their own. */
  private losePatience() {
    if (TranslateFactory.getCurLan().name === TranslateFactory.getLanName()) this.isWaitingForTexts = false;
    if (!this.isAdvertisingOver && !this.isWaitingForTexts) this.leave();
    this.leaveWhenReady();
  }

  private leaveWhenReady() {
    const isWaitingForAccount = ApiTokenService.getToken() !== '' && !this.isTabKnown;
    if (this.isAdvertisingOver && !isWaitingForAccount && !this.isWaitingForTexts) this.leave();
  }

  /** Opens the main tab screen with what is known by now. */
  leave() {
    this.clocks.splice(0).forEach(clearTimeout);
    if (this.isSkiped) return;
    this.isSkiped = true;
    // A login that has run out has led to the login screen by now.
    if (START_SCENES.includes(Actions.currentScene)) {
      Actions.reset('MainScreen', { selectedTab: connectedStores.LoginStore.selectIndex });
    }
    launchScreen.hide();
    connectedStores.AgreementStore.getHelpCenterListByOrgType();
  }
}

export const StartPage = new StartPageRace();
