/*
 * A second layout for the same person and money data: the portrait stands to the left of the
 * company name and two chips, with the money items in a blue panel underneath. It shares
 * headerData, creditScore, blockItem and headerImgEvent with the other header, so a change to
 * those shows in both. Stores are read during the render, which lets the observer redraw it.
 */
import { observer } from 'mobx-react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Gate } from '@/components/Gate';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { LoginStore } from '@/stores/account/LoginStore';
import { MoneyFigure } from './MoneyFigure';
import { blockItem } from './moneyItems';
import { creditScore, headerData, headerImgEvent } from './profile';

/**
 * Without words it yields false, which React skips, so neither the icon nor a gap in the row of
 * chips is left behind.
 */
const Chip = ({ icon, words }: { icon: ImageSourcePropType; words?: string }) =>
  !!words && (
    <View style={styles.chip}>
      <Image source={icon} resizeMode="contain" style={styles.chipIcon} />
      <Text style={styles.chipText}>{words}</Text>
    </View>
  );

/** Who is logged in and what they have, in the second look. */
export const MineScreenHeader = observer(function MineScreenHeader() {
  // Both texts may be missing, and each then drops its own chip without touching the other.
  const { certificationRole, accountName } = LoginStore.userInfo;
  // The score is drawn inside the portrait's touch area here, so a tap on it runs headerImgEvent
  // as well.
  const score = creditScore();
  // The items share the panel's width equally through flex, whatever their number; with none, the
  // blue panel isn't drawn.
  const items = blockItem();
  return (
    <View style={styles.header}>
      <View style={styles.person}>
        <OnceTouch aria-label={text('mine.headPicture')} style={styles.portrait} onPress={headerImgEvent}>
          <Image source={LoginStore.getHeadUrl} style={styles.head} />
          {!!score && <Text style={styles.score}>{score}</Text>}
        </OnceTouch>
        <OnceTouch activeOpacity={1} style={styles.lines} onPress={() => Gate.login()}>
          <Text numberOfLines={2} style={styles.company}>
            {headerData().companyName}
          </Text>
          <View style={styles.chips}>
            <Chip icon={Images.newui.icon_star} words={certificationRole} />
            <Chip icon={Images.newui.icon_phone} words={accountName} />
          </View>
        </OnceTouch>
      </View>
      {items.length > 0 && (
        <View style={styles.panel}>
          {items.map((item) => (
            <OnceTouch key={item.title} style={styles.item} onPress={item.onPress}>
              <Text style={styles.title}>{`${item.title}  >`}</Text>
              <MoneyFigure item={item} style={styles.white} />
            </OnceTouch>
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * The score's margin of -10 lifts it onto the lower edge of the portrait, and it is drawn after
 * the picture, so it lies on top. The lines are at least 60 high like the head, which centres a
 * short name against it. white goes to MoneyFigure so that the amount can be read on the blue
 * panel.
 */
const styles = StylesUtil.create({
  header: { marginHorizontal: 16, gap: 16 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  portrait: { alignItems: 'center' },
  head: { width: 60, height: 60, borderRadius: 99 },
  score: {
    marginTop: -10,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 10,
    color: Colors.white,
    backgroundColor: '#005EFF',
  },
  lines: { flex: 1, minHeight: 60, justifyContent: 'center', gap: 6 },
  company: { fontSize: 17, fontWeight: '600', color: Colors.text },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    paddingVertical: 3,
    gap: 4,
    borderRadius: 12,
    backgroundColor: Colors.card,
  },
  chipIcon: { width: 12, height: 12 },
  chipText: { fontSize: 12, color: Colors.dimText },
  panel: { flexDirection: 'row', borderRadius: 12, backgroundColor: '#005EFF' },
  item: { flex: 1, padding: 16, gap: 6 },
  title: { fontSize: 13, color: Colors.white },
  white: { color: Colors.white },
});
