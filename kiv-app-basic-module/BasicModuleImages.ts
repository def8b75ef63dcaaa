/*
 * Names the pictures of the package's components. Each entry is a function, so its `require` runs
 * only when called, and each path is written out because the bundler finds assets by literal
 * strings.
 */
import { pictures } from '@/platform/pictures';
import { pictureInTheme } from '@/platform/theme';

/** The pictures that the package's own components show. */
export const BasicModuleImages = pictures({
  default: {
    no_data: () => require('@/assets/default/no_data.png'),
    no_network: () => require('@/assets/default/no_network.png'),
  },
  icon_close: () => require('@/assets/common/close.png'),
  icon_clear_new: () => require('@/assets/cement/clear.png'),
  switch_icon: () => require('@/assets/common/switch_icon.png'),
  right_arrow: () => require('@/assets/common/right_arrow.png'),
  icon_clear: () => require('@/assets/cement/clear.png'),
  icon_search_new: () => require('@/assets/cement/search_new.png'),
  // Has a picture for each look of the app, unlike its unselected partner below.
  check_selected: () =>
    pictureInTheme(require('@/assets/common/reedselect.png'), require('@/assets/newui/reedselect.png')),
  check_normal: () => require('@/assets/common/reednormal.png'),
});
