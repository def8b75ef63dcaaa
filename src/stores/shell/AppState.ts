import { action, observable } from 'mobx';
import { text } from '@/i18n/TranslateFactory';

/** The product's own name and colour. Screens take their colours from `Colors`. */
class Theme {
  @observable accessor theme = '#FF17DD';
  /** In the built-in language, whichever the user reads. */
  @observable accessor appName = text('stores.app_6');

  @action changeTheme(theme: string) {
    this.theme = theme;
  }
}

export const AppState = new Theme();
