import type { ReactNode } from 'react';
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import { OnceTouch, type OnceTouchProps } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

interface RowCardProps extends Pick<OnceTouchProps, 'onPress' | 'onceTouchTime' | 'role' | 'aria-checked' | 'testID'> {
  /** Stands before the lines: a picture. */
  start?: ReactNode;
  /** Its lines, one under the other. */
  children: ReactNode;
  /** Stands behind them: a button, an amount, a tick. */
  end?: ReactNode;
  /** A tap leads to another screen. */
  hasArrow?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The white row of a plain list: a contact, an account, a carrier. */
export function RowCard({ start, children, end, hasArrow, style, ...touch }: RowCardProps) {
  const content = (
    <>
      {start}
      <View style={styles.lines}>{children}</View>
      {end}
      {hasArrow && <Image source={Images.common.icon_right_arrow} style={styles.arrow} />}
    </>
  );
  if (!touch.onPress) return <View style={[styles.card, style]}>{content}</View>;
  return (
    <OnceTouch activeOpacity={0.7} {...touch} style={[styles.card, style]}>
      {content}
    </OnceTouch>
  );
}

/** What such a row says first, and what it says besides. */
export const rowTexts = StylesUtil.create({
  name: { fontSize: 15, lineHeight: 22, color: Colors.text },
  note: { fontSize: 13, lineHeight: 18, color: Colors.dimText },
});

const styles = StylesUtil.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    marginTop: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: Colors.card,
  },
  lines: { flex: 1, gap: 4 },
  arrow: { width: 16, height: 16, marginLeft: -8 },
});
