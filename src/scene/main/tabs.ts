/*
 * Lists what the tab bar shows and which screen belongs to each place. Titles and icons are only
 * keys, looked up when the bar is drawn, so a change of language or template needs no change here.
 * Each screen's module sits behind an import function and isn't loaded with this list.
 */
import { lazyScreen, type Screen } from '@/components/lazyScreen';
import type { TextKey } from '@/i18n/builtInTexts';
import { isTemplateTwo } from '@/platform/theme';
import type { UITemplate } from '@/stores/shell/UITemplateFactory';

/**
 * A name that the template's pictures lack fails to compile.
 */
type Picture = keyof UITemplate['pictures'];

export interface TabbarItem {
  readonly title: TextKey;
  readonly icon: Picture;
  readonly iconSelect: Picture;
  readonly component: Screen;
  /**
   * Left out on the first and the last tab, which therefore ask for no login.
   */
  readonly needsLogin?: boolean;
}

/** The bar of the main tab screen, from left to right; one slot lies under the publish button. */
export const tabs: readonly (TabbarItem | undefined)[] = [
  {
    title: 'app.tab_59',
    icon: 'icon_release',
    iconSelect: 'icon_release_active',
    component: lazyScreen(() => import('@/scene/home/plans/OrderSourceList'), 'OrderSourceList'),
  },
  {
    title: 'app.tab_68',
    icon: 'icon_seek',
    iconSelect: 'icon_seek_active',
    component: lazyScreen(() => import('@/scene/home/orders/OrderHome'), 'OrderHome'),
    needsLogin: true,
  },
  undefined,
  {
    title: 'app.tab_83',
    icon: 'icon_order',
    iconSelect: 'icon_order_active',
    component: lazyScreen(() => import('@/scene/home/dashboard/HomeScene'), 'HomeScene'),
    needsLogin: true,
  },
  {
    title: 'app.tab_91',
    icon: 'icon_mine',
    iconSelect: 'icon_mine_active',
    component: isTemplateTwo
      ? lazyScreen(() => import('@/scene/mine/MineScreen'), 'MineScreen')
      : lazyScreen(() => import('@/scene/mine/MineScene'), 'MineScene'),
  },
];
