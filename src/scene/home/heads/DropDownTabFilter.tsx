/*
 * Draws a row of drop-down selectors, the first for the tab and up to two more for the chosen
 * tab's own filters. It keeps no choice itself: `choice` comes in through the props and a press
 * goes out through `onChage`. Choices cascade from left to right, so a new tab starts from its
 * first chips, a new `filter` puts `filter2` back to its first chip, and a new `filter2` leaves
 * the rest alone. The row measures itself so that each selector's panel can open just beneath it.
 */
import { useState } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { useSheet } from 'kiv-app-basic-module/useSheet';
import { Chips, type Chip } from '@/components/Chips';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { Overlays } from '@/platform/overlays';
import { firstChoice, type TabHeadProps } from './tabChoice';

/** The head of a list in the second look: selectors of the tab and of its filters, each with a panel of chips. */
export function DropDownTabFilter<Key, Value>({ tabs, choice, onChage }: TabHeadProps<Key, Value>) {
  const { top } = useInsets();
  // Starts at `top`, so `panelTop` is 0 until the first layout is reported. Layout coordinates are
  // relative to the parent: with `top` 24 and a row at y 60 of height 44, the edge is 104 and the
  // panel hangs 80 down.
  const [lowerEdge, setLowerEdge] = useState(top);
  // This must be the very object out of `tabs`, because the main selector's chips carry those
  // objects as values and Selector compares them with `===`.
  const tab = tabs.find(({ key }) => key === choice.tab);
  // A choice whose key is in none of the tabs draws nothing. The return stands after the hooks,
  // which have to run in every render.
  if (!tab) return null;
  const panelTop = lowerEdge - top;
  return (
    <View style={styles.row} onLayout={({ nativeEvent: { layout } }) => setLowerEdge(layout.y + layout.height)}>
      <Selector
        isMain
        panelTop={panelTop}
        chips={tabs.map((value) => ({ label: value.label, value }))}
        chosen={tab}
        onChoose={(chosen) => onChage(firstChoice(chosen))}
      />
      {tab.filter && (
        <Selector
          panelTop={panelTop}
          chips={tab.filter}
          chosen={choice.filter}
          onChoose={(filter) => onChage({ ...firstChoice(tab), filter })}
        />
      )}
      {tab.filter2 && (
        <Selector
          panelTop={panelTop}
          chips={tab.filter2}
          chosen={choice.filter2}
          onChoose={(filter2) => onChage({ ...choice, filter2 })}
        />
      )}
    </View>
  );
}

interface SelectorProps<Value> {
  chips: readonly Chip<Value>[];
  /**
   * Matched by identity against the chips' values; when none matches, the selector's label stays
   * blank.
   */
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  /** So far below the status bar its panel hangs. */
  panelTop: number;
  /**
   * Changes the colours and the font weight only, not the behaviour.
   */
  isMain?: boolean;
}

function Selector<Value>({ chips, chosen, onChoose, panelTop, isMain }: SelectorProps<Value>) {
  const sheet = useSheet();
  // The panel is told to close before the choice goes up, so the parent changes its state with the
  // sheet already on its way out.
  const choose = (value: Value) => {
    sheet.close();
    onChoose(value);
  };
  const panel = (
    // Between the chips a tap goes through to what lies beneath, and closes the panel.
    <View role="radiogroup" pointerEvents="box-none" style={[styles.panel, { marginTop: panelTop }]}>
      <Chips chips={chips} chosen={chosen} onChoose={choose} />
    </View>
  );
  return (
    <OnceTouch
      onceTouchTime={0}
      hitSlop={4}
      style={[styles.selector, isMain && styles.main]}
      onPress={() => sheet.open(() => Overlays.show(panel, { position: 'top', onDismiss: sheet.close }))}
    >
      <Text numberOfLines={1} style={[styles.text, isMain && styles.mainText]}>
        {chips.find(({ value }) => value === chosen)?.label}
      </Text>
      <Image
        source={Images.icon_iconfont_up}
        tintColor={isMain ? Colors.white : Colors.dimText}
        resizeMode="contain"
        style={styles.arrow}
      />
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 4 },
  selector: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: Colors.card,
  },
  main: { backgroundColor: Colors.theme },
  text: { flexShrink: 1, fontSize: 14, color: Colors.text },
  mainText: { fontWeight: 'bold', color: Colors.white },
  arrow: { width: 12, height: 12 },
  panel: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 10,
    padding: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: Colors.card,
  },
});
