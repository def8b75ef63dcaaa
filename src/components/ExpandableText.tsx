import type { ReactNode } from 'react';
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

interface ExpandableTextProps {
  readonly children?: ReactNode;
  /** So many are shown until the user asks for all. */
  readonly numberOfLines?: number;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly expandTextStyle?: StyleProp<TextStyle>;
  /** The arrow stands below the text and says what it does. */
  readonly isLabelled?: boolean;
}

/** A text that begins with its first lines. One that fits into them has no arrow. */
export function ExpandableText({
  children,
  numberOfLines = 2,
  containerStyle,
  expandTextStyle,
  isLabelled = false,
}: ExpandableTextProps) {
  const name = typeof children === 'string' ? children : undefined;
  const recordKey = useRecordKey();
  const [isExpanded, setExpanded] = useRecordState(false, name && `expanded ${name}`);
  /** Measured once, before the user can expand anything. */
  const [{ whole, cut }, setHeights] = useRecordState<{ whole?: number; cut?: number }>({}, name && `heights ${name}`);
  const isMeasured = whole !== undefined && cut !== undefined;

  const measure = (part: 'whole' | 'cut') => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    if (!isMeasured) setHeights((heights) => ({ ...heights, [part]: height }));
  };

  const label = text(isExpanded ? 'source.bid_300' : 'source.bid_300_1');
  return (
    <View style={[!isLabelled && styles.row, containerStyle]}>
      {/* A text that is as high as the one before it would not report its height. */}
      <View key={`${recordKey} ${name}`} style={!isLabelled && styles.text}>
        <Text
          numberOfLines={isExpanded ? undefined : numberOfLines}
          style={[styles.content, expandTextStyle]}
          onLayout={measure('cut')}
        >
          {children}
        </Text>
        {!isMeasured && (
          <Text aria-hidden style={[styles.content, expandTextStyle, styles.whole]} onLayout={measure('whole')}>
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
  content: { fontSize: 14, lineHeight: 20, color: '#666' },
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
  label: { fontSize: 13, color: '#FFA632' },
  arrow: { width: 12, height: 12, tintColor: '#FFA632' },
});
