import { useRef, type ReactNode } from 'react';
import {
  Image,
  Text,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { useRecordKey, useRecordState } from 'kiv-app-basic-module/recordState';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

interface ExpandableTextProps {
  readonly children?: string | null;
  /** Stands before the text, in its first line. */
  readonly lead?: ReactNode;
  /** So many are shown until the user asks for all. */
  readonly numberOfLines?: number;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly expandTextStyle?: StyleProp<TextStyle>;
  /** The arrow stands below the text and says what it does. */
  readonly isLabelled?: boolean;
}

/** How high a text is with all its lines, and with the first ones. */
interface Heights {
  readonly of?: string | null;
  readonly whole?: number;
  readonly cut?: number;
}

/** A text that begins with its first lines. One that fits into them has no arrow. */
export function ExpandableText({
  children,
  lead,
  numberOfLines = 2,
  containerStyle,
  expandTextStyle,
  isLabelled = false,
}: ExpandableTextProps) {
  const recordKey = useRecordKey();
  const [isExpanded, setExpanded] = useRecordState(false, `expanded ${children}`);
  const [{ of, whole = 0, cut = Infinity }, setHeights] = useRecordState<Heights>({}, `heights ${children}`);
  const isMeasured = of === children;
  /** The shown text reports nothing when the row's next record makes it as high as it was. */
  const lastCut = useRef<number>(undefined);

  const measureCut = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (isExpanded) return;
    lastCut.current = layout.height;
    if (layout.height !== cut) setHeights((heights) => ({ ...heights, cut: layout.height }));
  };
  const measureWhole = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setHeights({ of: children, whole: layout.height, cut: lastCut.current });

  const label = text(isExpanded ? 'source.bid_300' : 'source.bid_300_1');
  return (
    <View style={[!isLabelled && styles.row, containerStyle]}>
      <View style={!isLabelled && styles.text}>
        <Text
          numberOfLines={isExpanded ? undefined : numberOfLines}
          style={[styles.content, expandTextStyle]}
          onLayout={measureCut}
        >
          {lead}
          {children}
        </Text>
        {!isMeasured && (
          <Text
            key={`${recordKey} ${children}`}
            aria-hidden
            style={[styles.content, expandTextStyle, styles.whole]}
            onLayout={measureWhole}
          >
            {lead}
            {children}
          </Text>
        )}
      </View>
      {isMeasured && whole > cut + 1 && (
        <OnceTouch
          onceTouchTime={300}
          aria-label={label}
          aria-expanded={isExpanded}
          style={styles.toggle}
          onPress={() => setExpanded(!isExpanded)}
        >
          {isLabelled && <Text style={styles.label}>{label}</Text>}
          <Image
            source={isExpanded ? Images.icon_iconfont_down : Images.icon_iconfont_up}
            resizeMode="contain"
            style={styles.arrow}
          />
        </OnceTouch>
      )}
    </View>
  );
}

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  text: { flex: 1 },
  content: { fontSize: 14, lineHeight: 20, color: Colors.dimText },
  whole: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  // A finger's room, which takes no more of the card than a line of text does.
  toggle: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minWidth: 44,
    height: 44,
    marginVertical: -12,
    paddingHorizontal: 12,
    marginRight: -12,
  },
  label: { fontSize: 13, color: Colors.theme },
  arrow: { width: 12, height: 12, tintColor: Colors.theme },
});
