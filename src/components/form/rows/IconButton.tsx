import { Image, type ImageSourcePropType } from 'react-native';
import { OnceTouch, type OnceTouchProps } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';

interface IconButtonProps extends Pick<OnceTouchProps, 'onPress' | 'disable' | 'testID'> {
  /** What a screen reader calls it. */
  label: string;
  icon: ImageSourcePropType;
}

/** A small button inside a row or at its end: add, remove, clear. */
export const IconButton = ({ label, icon, ...touch }: IconButtonProps) => (
  <OnceTouch {...touch} aria-label={label} onceTouchTime={500} style={[styles.button, touch.disable && styles.off]}>
    <Image source={icon} style={styles.icon} />
  </OnceTouch>
);

/** The end view that empties a row. */
export const clearButton = (what: TextKey, onPress: () => unknown) => (
  <IconButton label={text('manage.car_354') + text(what)} icon={Images.common.icon_clear} onPress={() => onPress()} />
);

const styles = StylesUtil.create({
  /** It reaches into the gaps beside it. */
  button: { width: 44, minHeight: 44, marginHorizontal: -6, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.3 },
  icon: { width: 18, height: 18 },
});
