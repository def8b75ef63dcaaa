import { Image, type ImageSourcePropType } from 'react-native';
import { OnceTouch, type OnceTouchProps } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';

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

const styles = StylesUtil.create({
  button: { width: 32, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.3 },
  icon: { width: 18, height: 18 },
});
