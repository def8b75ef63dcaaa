/*
 * Draws the tabs on a gradient, and beneath them the chip rows of the selected tab while they are
 * unfolded. The selection belongs to the parent and travels through `choice` and `onChage`; only
 * the folding is kept here. Tapping another tab reports that tab with its first chips, while
 * tapping the selected one just folds its rows. A chip reports the current choice with its own row
 * replaced.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Chips } from '@/components/Chips';
import { MessageBell } from '@/components/MessageBell';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { firstChoice, type HeadTab, type TabHeadProps } from './tabChoice';

/** The head of the order tab in the first look: tabs, whose chips fold open at a second tap, and the bell. */
export function OrderTab<Key, Value>({ tabs, choice, onChage }: TabHeadProps<Key, Value>) {
  const { top } = useInsets();
  // One flag serves both rows and all tabs, so `press` has to clear it when the tab changes.
  const [isOpen, setOpen] = useState(false);
  const selected = tabs.find(({ key }) => key === choice.tab);

  const press = (tab: HeadTab<Key, Value>) => {
    // With the rows closed, a tap on the selected tab opens them and the next one closes them. A
    // tap on any other tab gives false whatever the state was, so a new tab starts folded.
    setOpen(tab === selected && !isOpen);
    // Tapping the selected tab must report nothing, or folding its rows would reset its chips to
    // the first ones.
    if (tab !== selected) onChage(firstChoice(tab));
  };
  // Gives false or undefined, which React draws as nothing, when folded or when the tab lacks that
  // row. The computed key replaces one row and keeps the other: choosing 'b' in `filter` of {
  // filter: 'a', filter2: 'x' } reports { filter: 'b', filter2: 'x' }. The rows stay open after a
  // choice, so both can be set in turn.
  const renderChips = (row: 'filter' | 'filter2') =>
    isOpen &&
    selected?.[row] && (
      <ScrollView
        keyboardShouldPersistTaps="handled"
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        <Chips chips={selected[row]} chosen={choice[row]} onChoose={(value) => onChage({ ...choice, [row]: value })} />
      </ScrollView>
    );

  // The inset is padding inside the gradient, so the colours also fill the space behind the status
  // bar.
  return (
    <LinearGradient colors={UITemplateFactory.getUITemplate().getGradientColors()} style={{ paddingTop: top }}>
      <View style={styles.row}>
        <View role="tablist" style={styles.tabs}>
          {tabs.map((tab) => (
            <OnceTouch
              key={tab.label}
              role="tab"
              aria-selected={tab === selected}
              onceTouchTime={0}
              style={styles.tab}
              onPress={() => press(tab)}
            >
              <Text style={[styles.label, tab === selected && styles.selected]}>{tab.label}</Text>
              {tab === selected && <View style={styles.mark} />}
              {tab === selected && tab.filter && (
                <Image
                  source={isOpen ? Images.icon_iconfont_down : Images.icon_iconfont_up}
                  resizeMode="contain"
                  style={styles.arrow}
                />
              )}
            </OnceTouch>
          ))}
        </View>
        <MessageBell />
      </View>
      {renderChips('filter')}
      {renderChips('filter2')}
    </LinearGradient>
  );
}

/**
 * The mark and the arrow are positioned absolutely, so selecting a tab doesn't push its label
 * aside.
 */
const styles = StylesUtil.create({
  row: { flexDirection: 'row', paddingLeft: 48, paddingRight: 4 },
  tabs: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  tab: { flex: 1, maxWidth: 80, height: 44, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 16, color: Colors.dimText },
  selected: { fontSize: 17, fontWeight: 'bold', color: Colors.text },
  mark: { position: 'absolute', bottom: 3, width: 20, height: 3, borderRadius: 2, backgroundColor: Colors.theme },
  arrow: { position: 'absolute', left: '50%', marginLeft: 21, width: 12, height: 12 },
  chips: { gap: 8, paddingHorizontal: 16, paddingVertical: 5 },
});
