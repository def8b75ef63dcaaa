/*
 * Shows two entries, for the winners of today and of recent days, over a picture that fades into
 * the page colour. Each entry names its days and opens ScramPublicList with its publicType. The
 * dates here are only for reading: the list takes its period from publicLists, so the two have to
 * be kept in step.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { countBack, now } from '@/platform/chinaTime';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { publicLists, PublicType } from './PublicType';

declare module '@/platform/router' {
  interface SceneProps {
    /**
     * The scene takes no props of its own, hence the bare object.
     */
    ScramPublic: object;
  }
}

/**
 * Has to be a colour of the form #RRGGBB, as the gradient appends two more digits for the opacity:
 * 00 makes it fully transparent.
 */
const GROUND = Colors.page;

/**
 * Counts back from today: 0 gives today and 2 the day before yesterday, so the History entry spans
 * three days, in line with its recentDays of 3.
 */
const dayBefore = (days: number) => countBack(now(), { days }).format('YYYY-MM-DD');

const Entry = ({ publicType, days }: { publicType: PublicType; days: string }) => (
  <OnceTouch activeOpacity={0.9} style={styles.entry} onPress={() => Actions.open('ScramPublicList', { publicType })}>
    <Text style={styles.title}>{text(publicLists[publicType].title)}</Text>
    <View style={styles.line}>
      <Text style={styles.days}>{days}</Text>
      <Text style={styles.link}>{text('components.scr_45')} &gt;</Text>
    </View>
  </OnceTouch>
);

/** The board on which everybody sees who has won grabs and biddings. A banner leads to it. */
export class ScramPublic extends BaseScreen {
  override renderView() {
    // The picture and its fade come first and are positioned absolutely, so the bar and the board
    // are drawn over them.
    return (
      <View style={styles.screen}>
        <View style={StyleSheet.absoluteFill}>
          <Image source={Images.scram_public_bg} resizeMode="stretch" style={styles.background} />
          <LinearGradient colors={[`${GROUND}00`, GROUND]} style={styles.fade} />
        </View>
        <NavBar isShowTitleLine={false} style={styles.bar} />
        <View style={styles.board}>
          <Text role="heading" style={styles.heading}>
            {text('components.scr_35')}
          </Text>
          <View style={styles.divider} />
          <Entry publicType={PublicType.Today} days={dayBefore(0)} />
          <Entry publicType={PublicType.History} days={`${dayBefore(2)}-${dayBefore(0)}`} />
        </View>
      </View>
    );
  }
}

/**
 * fade is pulled up by its own height: with a picture 560 high it covers the strip from 500 to 560
 * and so hides the picture's lower edge.
 */
const styles = StylesUtil.create({
  screen: { flex: 1, backgroundColor: GROUND },
  background: { width: '100%', height: 560 },
  fade: { height: 60, marginTop: -60 },
  bar: { backgroundColor: 'transparent' },
  board: { gap: 14, paddingHorizontal: 16, paddingTop: 40 },
  heading: { fontSize: 30, fontWeight: 'bold', color: Colors.text },
  divider: { width: 48, height: 4, marginBottom: 36, borderRadius: 2, backgroundColor: Colors.card },
  entry: {
    gap: 14,
    padding: 18,
    borderRadius: 12,
    borderLeftWidth: 5,
    borderColor: Colors.tint,
    backgroundColor: Colors.card,
  },
  title: { fontSize: 17, fontWeight: 'bold', color: Colors.text },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  days: { fontSize: 13, color: Colors.faintText },
  link: { fontSize: 13, color: Colors.theme },
});
