/*
 * Draws the bar from one set of props, which is handed on whole to the parts for back, title and
 * right items. The right group reports its measured width, and the title keeps that much clear on
 * both sides so that it stays in the middle of the screen. A press on the arrow goes to the
 * nearest handler there is, or closes the scene that the bar stands in. The arrows of all bars
 * share one guard, so a quick second tap is dropped even if it lands on the next scene's bar.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, use, useState } from 'react';
import {
  Image,
  Text,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { OnceTouch, Touch } from 'kiv-app-basic-module/OnceTouch';
import { PressGuard } from 'kiv-app-basic-module/PressGuard';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { px2dp } from '@/platform/screen';
import { Toast } from '@/platform/toast';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { closeScene, OpeningContext } from './opening';

export interface NavBarProps {
  /**
   * Without a title the middle stays empty, even if `titleFlag` is set.
   */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** The product's name with its logo in place of the title. */
  titleFlag?: boolean;
  /**
   * Has no effect together with `titleFlag`.
   */
  middleStyle?: StyleProp<ViewStyle>;
  showGoBack?: boolean;
  /**
   * Takes the place of the arrow, but is tinted like it unless `leftImageStyle` sets another
   * `tintColor`.
   */
  leftIcon?: ImageSourcePropType;
  leftItemStyle?: StyleProp<ViewStyle>;
  leftImageStyle?: StyleProp<ImageStyle>;
  /** Without it the arrow does what the back key does. */
  onBack?: () => void;
  /**
   * Text and picture may stand side by side; both then call `onRight`.
   */
  rightTitle?: string;
  rightTitleStyle?: StyleProp<ViewStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
  rightTitleRedPoint?: boolean;
  rightIcon?: ImageSourcePropType;
  rightImageStyle?: StyleProp<ImageStyle>;
  /**
   * Stands beside the right picture, so it needs `rightIcon` to be seen. It is also what is read
   * out when `rightLabel` is missing.
   */
  IconTitle?: string;
  IconTitleStyle?: StyleProp<TextStyle>;
  /** What the right picture does, for those who hear the screen. */
  rightLabel?: string;
  /**
   * The dot on the right picture; `rightTitleRedPoint` is the one on the right text.
   */
  badge?: boolean;
  /** Either right item. */
  onRight?: () => unknown;
  isShowTitleLine?: boolean;
  /**
   * Lays the bar on the template's colours and leaves out its white background, which would cover
   * them.
   */
  isShowGradient?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One control, wherever it stands: who taps it again wants to go back twice. */
const backArrow = new PressGuard();
/** Milliseconds in which the finger has only slipped, and would close the form under a picker with all that was typed. */
const SLIP = 400;

/** Room that the title leaves at both sides, for the back item if nothing else. */
const SIDE = px2dp(64);

/** The bar at the top of a screen: back, title, and what the screen offers at the right. */
export const NavBar = memo(function NavBar(props: NavBarProps) {
  const { showGoBack = true, isShowTitleLine = true, isShowGradient = false, style } = props;
  const { top } = useInsets();
  // Space kept free on each side of the title. If SIDE came to 64, a right group 90 wide would
  // make it 90 on both sides, and one 50 wide would leave it at 64. The title is positioned
  // absolutely, so a new value does not change the width that was measured, and the layout
  // settles.
  const [side, setSide] = useState(SIDE);
  // The inset is added as padding above the row, so the row keeps its height of 44 below a notch
  // or status bar. `style` comes last and can overrule everything before it.
  const bar = (
    <View
      style={[styles.bar, { paddingTop: top }, !isShowGradient && styles.white, isShowTitleLine && styles.lined, style]}
    >
      <View style={styles.row}>
        {showGoBack && <BackItem {...props} />}
        {!!props.title && <Middle {...props} side={side} />}
        <View style={styles.right} onLayout={({ nativeEvent }) => setSide(Math.max(SIDE, nativeEvent.layout.width))}>
          {!!props.rightTitle && <RightText {...props} />}
          {!!props.rightIcon && <RightIcon {...props} />}
        </View>
      </View>
    </View>
  );
  if (!isShowGradient) return bar;
  return <LinearGradient colors={UITemplateFactory.getUITemplate().getGradientColors()}>{bar}</LinearGradient>;
});

function BackItem({ leftIcon, leftItemStyle, leftImageStyle, onBack }: NavBarProps) {
  // The opening that this bar was drawn in, which need not be the one on top of the stack when the
  // press arrives.
  const opening = use(OpeningContext);
  const press = () => {
    Toast.clear();
    // The prop goes before the scene's own handler. Where either exists, nothing is closed here:
    // the handler has to leave the scene itself, or may keep it open, for instance to ask first.
    const back = onBack ?? opening?.onBack;
    if (back) back();
    else closeScene(opening);
  };
  return (
    <Touch
      guard={backArrow}
      onceTouchTime={SLIP}
      role="button"
      aria-label={text('components.tip_19')}
      style={({ pressed }) => [styles.back, leftItemStyle, pressed && styles.pressed]}
      onPress={press}
    >
      <Image
        source={leftIcon ?? Images.common.icon_back_arrow}
        resizeMode="contain"
        style={[styles.backIcon, leftImageStyle]}
      />
    </Touch>
  );
}

/**
 * Equal distances left and right centre the title in the whole bar, not in what the other items
 * leave over.
 */
function Middle({ title, titleFlag, titleStyle, middleStyle, side }: NavBarProps & { side: number }) {
  const place = { left: side, right: side };
  // A long title is cut to one line between the two sides.
  if (!titleFlag) {
    return (
      <View style={[styles.middle, place, middleStyle]}>
        <Text role="heading" numberOfLines={1} style={[styles.title, titleStyle]}>
          {title}
        </Text>
      </View>
    );
  }
  // Here `title` only decides that something is shown; the words come from the translations.
  return (
    <View style={[styles.middle, place, styles.home]}>
      <Image source={Images.icon_home_homeLogo} resizeMode="contain" style={styles.logo} />
      <Text style={[styles.title, titleStyle]}>
        {text('components.cus_31')} · {text('components.cus_33')}
      </Text>
    </View>
  );
}

const RightText = ({ rightTitle, rightTitleStyle, rightTextStyle, rightTitleRedPoint, onRight }: NavBarProps) => (
  <OnceTouch activeOpacity={0.75} style={[styles.rightItem, rightTitleStyle]} onPress={onRight}>
    <Text style={[styles.rightText, rightTextStyle]}>{rightTitle}</Text>
    {rightTitleRedPoint && <View style={styles.point} />}
  </OnceTouch>
);

/**
 * A picture has no words for a screen reader, so the label has to be given, or is taken from the
 * text beside it.
 */
const RightIcon = ({
  rightIcon,
  rightImageStyle,
  rightLabel,
  IconTitle,
  IconTitleStyle,
  badge,
  onRight,
}: NavBarProps) => (
  <OnceTouch activeOpacity={0.75} aria-label={rightLabel ?? IconTitle} style={styles.rightItem} onPress={onRight}>
    <Image source={rightIcon} resizeMode="contain" style={[styles.rightIcon, rightImageStyle]} />
    {!!IconTitle && <Text style={[styles.iconTitle, IconTitleStyle]}>{IconTitle}</Text>}
    {badge && <View style={styles.point} />}
  </OnceTouch>
);

/**
 * `back` has a zIndex because the title's box is drawn after it and would take its touches where
 * the two overlap. `right` needs its auto margin when there is no back item: `space-between` puts
 * a single child at the left. The dots are absolute, so they shift nothing when they appear.
 */
const styles = StylesUtil.create({
  bar: { width: '100%' },
  white: { backgroundColor: Colors.card },
  lined: { borderBottomWidth: 1, borderColor: Colors.line },
  row: { height: 44, flexDirection: 'row', justifyContent: 'space-between' },
  back: { width: 60, height: 44, paddingLeft: 16, justifyContent: 'center', zIndex: 1 },
  backIcon: { width: 14, height: 20, tintColor: Colors.dimText },
  pressed: { opacity: 0.5 },
  middle: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { fontSize: 17, fontWeight: '600', color: Colors.text, textAlign: 'center' },
  home: { flexDirection: 'row', gap: 6 },
  logo: { width: 24, height: 23, tintColor: Colors.theme },
  right: { flexDirection: 'row', marginLeft: 'auto' },
  rightItem: {
    minWidth: 44,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
  },
  rightText: { fontSize: 14, color: Colors.theme },
  rightIcon: { width: 20, height: 20 },
  iconTitle: { marginLeft: 4, fontSize: 12, color: Colors.theme },
  point: {
    position: 'absolute',
    top: 9,
    right: 6,
    width: 8,
    height: 8,
    borderRadius: 8,
    backgroundColor: Colors.warning,
  },
});
