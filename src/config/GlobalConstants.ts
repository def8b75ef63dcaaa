import { initialWindowMetrics } from 'react-native-safe-area-context';
import { Dimensions, Platform, StatusBar } from 'react-native';
import { Actions } from '@/platform/router';
import { px2dp, screenWidth } from '@/platform/screen';
import { CommonRequest } from './CommonRequest';
import { Images } from './pictures/images';

const isIOS = Platform.OS === 'ios';

/** Phones without a home button keep room for the home indicator. */
const isIPhoneX = isIOS && (initialWindowMetrics?.insets.bottom ?? 0) > 0;

/** What screens everywhere read. Sizes of the window are those of the moment. */
export const GlobalConstants = {
  Actions,
  Images,
  CommonRequest,
  // Screens take their colours from `Colors`.
  BUTTON_COLOR: '#1D75EA',
  THEME_COLOR: '#2F94EE',
  BORDER_COLOR: '#f5f5f5',
  isIOS,
  isIPhoneX,
  /** Page size of the oil-card list. */
  PAGESIZE: 30,
  MaxResultCount: 20,
  /** Room for the home indicator below everything else. */
  SafetyHeight: isIPhoneX ? 34 : 0,
  TabbarHeight: isIOS && !isIPhoneX ? 49 : 83,
  get SCREEN_WIDTH() {
    return screenWidth();
  },
  get SCREEN_HEIGHT() {
    return Dimensions.get('window').height;
  },
  /** With the system's bars. */
  get SCREEN_FULL_HEIGHT() {
    return Dimensions.get('screen').height;
  },
  get StatusBarHeight() {
    if (isIOS) return isIPhoneX ? 44 : 20;
    return StatusBar.currentHeight ?? 0;
  },
  get BottomButtonContainer() {
    return px2dp(isIPhoneX ? 82 : 48);
  },
} as const;
