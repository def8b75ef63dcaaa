import { Image, Text } from 'react-native';
import { OnceTouch, type OnceTouchProps } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

/** The box alone, for a row that takes the tap itself. */
export const TickMark = ({ isTicked }: { isTicked: boolean }) => (
  <Image source={isTicked ? Images.home.selected : Images.home.un_selected} style={styles.mark} />
);

interface TickProps extends Pick<OnceTouchProps, 'onPress' | 'disable' | 'aria-label' | 'style'> {
  isTicked: boolean;
  label?: string;
}

/** A box to tick, with a finger's room around it. A slip can be taken back at once. */
export const Tick = ({ isTicked, label, style, ...touch }: TickProps) => (
  <OnceTouch
    {...touch}
    role="checkbox"
    aria-checked={isTicked}
    onceTouchTime={0}
    style={[styles.tick, touch.disable && styles.off, style]}
  >
    <TickMark isTicked={isTicked} />
    {!!label && <Text style={styles.label}>{label}</Text>}
  </OnceTouch>
);

const styles = StylesUtil.create({
  tick: { flexDirection: 'row', alignItems: 'center', gap: 8, minWidth: 44, minHeight: 44 },
  off: { opacity: 0.4 },
  mark: { width: 20, height: 20 },
  label: { flexShrink: 1, fontSize: 15, color: Colors.text },
});
