/*
 * Draws a checkbox with an optional label and keeps no state of its own: the caller passes
 * isTicked and must change it in onPress.
 */
import { Image, Text } from 'react-native';
import { OnceTouch, type OnceTouchProps } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';

/**
 * These touch props go straight to OnceTouch, except style, which is merged last and so wins over
 * the box's own and the dimming of a disabled one.
 */
interface TickProps extends Pick<OnceTouchProps, 'onPress' | 'disable' | 'onceTouchTime' | 'aria-label' | 'style'> {
  isTicked: boolean;
  label?: string;
}

/** A box to tick, with a finger's room around it. */
export const Tick = ({ isTicked, label, style, ...touch }: TickProps) => (
  <OnceTouch
    {...touch}
    role="checkbox"
    aria-checked={isTicked}
    style={[styles.tick, touch.disable && styles.off, style]}
  >
    <Image source={isTicked ? Images.home.selected : Images.home.un_selected} style={styles.mark} />
    {!!label && <Text style={styles.label}>{label}</Text>}
  </OnceTouch>
);

const styles = StylesUtil.create({
  tick: { flexDirection: 'row', alignItems: 'center', gap: 6, minWidth: 44, minHeight: 44 },
  off: { opacity: 0.4 },
  mark: { width: 20, height: 20 },
  label: { fontSize: 14, color: '#333' },
});
