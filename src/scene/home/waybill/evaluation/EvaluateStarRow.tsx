/*
 * Draws one row of five stars, either to be pressed or just to be read, depending on whether
 * `onClick` is given. The row keeps no state: a press reports its count, and the parent has to
 * pass the new `star` back for the picture to change. The pressable stars are announced as radio
 * buttons, the others together as one image.
 */
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

/**
 * The single source for the `Stars` type, both rows and the "/5" in the spoken label.
 */
const STARS = [1, 2, 3, 4, 5] as const;
export type Stars = (typeof STARS)[number];

interface EvaluateStarRowProps {
  /**
   * Also begins the spoken label of each pressable star, as in "Title 2". Without a title,
   * trimming leaves "2".
   */
  title?: string;
  /** A part of a star fills it. */
  star: number;
  /** Without it the stars are only shown. */
  onClick?: (count: Stars) => void;
}

/** Five stars after their label. */
export function EvaluateStarRow({ title, star, onClick }: EvaluateStarRowProps) {
  // A star is filled when the one before it doesn't yet cover the value. For 2.5, stars 1 to 3 are
  // filled, since 2 < 2.5, and star 4 isn't, since 3 > 2.5. `Math.ceil` in the label gives the
  // same 3. At 0 none is filled.
  const picture = (count: Stars) => (count - 1 < star ? Images.icon_evaluate_sel : Images.icon_evaluate);
  return (
    <View style={styles.row}>
      {!!title && <Text style={[styles.title, onClick && styles.asked]}>{title}</Text>}
      {onClick ? (
        STARS.map((count) => (
          <OnceTouch
            key={count}
            role="radio"
            aria-label={`${title ?? ''} ${count}`.trim()}
            aria-checked={count === star}
            onceTouchTime={0}
            style={styles.touch}
            onPress={() => onClick(count)}
          >
            <Image source={picture(count)} style={styles.large} />
          </OnceTouch>
        ))
      ) : (
        <View accessible role="img" aria-label={`${Math.ceil(star)}/${STARS.length}`} style={styles.score}>
          {STARS.map((count) => (
            <Image key={count} source={picture(count)} style={styles.small} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * `touch` is larger than the picture in it, so a star can be hit beside its drawing.
 */
const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { width: 96, fontSize: 13, color: Colors.dimText },
  asked: { flex: 1, fontSize: 15, color: Colors.text },
  touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  large: { width: 28, height: 28 },
  score: { flexDirection: 'row', gap: 6 },
  small: { width: 18, height: 18 },
});
