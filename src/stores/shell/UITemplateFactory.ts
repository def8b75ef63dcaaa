import type { ImageSourcePropType } from 'react-native';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { px2dp } from '@/platform/screen';
import { isTemplateTwo } from '@/platform/theme';

/** An entry of the publish menu. */
export interface PublishItem {
  readonly title: string;
  readonly remark: string;
  readonly img: ImageSourcePropType;
  readonly color: string;
  readonly onPress: () => unknown;
}

/** The answers of one of the app's two looks. */
export interface UITemplate {
  /** The pictures of the tabs and of the publish button. */
  readonly pictures: typeof Images.tab;
  getTabbarSelectedColor(): string;
  /** How the entry is drawn in this look. */
  getPublichItem(item: PublishItem): PublishItem & { readonly arrow: ImageSourcePropType };
  getPublichModalBg(): string;
  /** Of header gradients, from the first to the second. */
  getGradientColors(): readonly [string, string];
  getBannerHeight(): number;
  /** Lists of plans, orders and grabs have a search box. */
  isShowSearch(): boolean;
  /** Of highlighted figures on cards and in lists. */
  getThemeColor(): string;
  /** Opens the message centre. */
  gotoMessage(props?: { refreshData?: () => void }): void;
}

export const TemplateOne: UITemplate = {
  pictures: Images.tab,
  getTabbarSelectedColor: () => Colors.theme,
  getPublichItem: (item) => ({ ...item, arrow: Images.common.icon_right_arrow }),
  getPublichModalBg: () => Colors.card,
  getGradientColors: () => ['#F9DFC4', '#F7F3EB'],
  getBannerHeight: () => px2dp(70),
  isShowSearch: () => true,
  getThemeColor: () => Colors.theme,
  gotoMessage: (props) => Actions.open('MessageScene', props),
};

/** The second look has short remarks and pictures of its own. */
function publishLook(title: string): Pick<PublishItem, 'img' | 'remark'> {
  switch (title) {
    case text('components.pub_76'):
      return { img: Images.newui.icon_fbjh, remark: '针对长期货源的场景' };
    case text('components.pub_77'):
      return { img: Images.newui.icon_fbdd, remark: '针对零散货源的场景' };
    default:
      return { img: Images.home.icon_plan, remark: '' };
  }
}

export const TemplateTwo: UITemplate = {
  pictures: Images.newui,
  getTabbarSelectedColor: () => '#005EFF',
  getPublichItem: (item) => ({
    ...item,
    ...publishLook(item.title),
    color: Colors.white,
    arrow: Images.newui.icon_fb_right,
  }),
  getPublichModalBg: () => 'transparent',
  getGradientColors: () => ['#DBEAFF', Colors.white],
  getBannerHeight: () => px2dp(120),
  isShowSearch: () => false,
  getThemeColor: () => '#005DFC',
  gotoMessage: (props) => Actions.open('MessageScene2', props),
};

export const UITemplateFactory = {
  /** The look that the build has chosen. */
  getUITemplate: (): UITemplate => (isTemplateTwo ? TemplateTwo : TemplateOne),
};
