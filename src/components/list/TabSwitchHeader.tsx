import { useState } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

interface TabSwitchHeaderProps {
  tabs: readonly string[];
  onChangeTab: (index: number) => void;
}

/** Two tabs near the middle; the first one is chosen whenever it is shown anew. */
export function TabSwitchHeader({ tabs, onChangeTab }: TabSwitchHeaderProps) {
  const [chosen, setChosen] = useState(0);
  const choose = (index: number) => {
    if (index === chosen) return;
    setChosen(index);
    onChangeTab(index);
  };
  return (
    <View role="tablist" style={styles.row}>
      {tabs.map((title, index) => (
        <OnceTouch
          key={index}
          role="tab"
          aria-selected={index === chosen}
          activeOpacity={0.75}
          style={[styles.tab, index === 0 && styles.first, index === 1 && styles.second]}
          onPress={() => choose(index)}
        >
          <View style={styles.title}>
            <Text style={[styles.text, index === chosen && styles.chosen]}>{title}</Text>
            <View style={[styles.mark, index === chosen && styles.chosenMark]} />
          </View>
        </OnceTouch>
      ))}
    </View>
  );
}

const styles = StylesUtil.create({
  row: { flexDirection: 'row', backgroundColor: Colors.card },
  tab: { flex: 1, height: 44, paddingHorizontal: 32, alignItems: 'center', justifyContent: 'center' },
  first: { alignItems: 'flex-end' },
  second: { alignItems: 'flex-start' },
  title: { alignItems: 'center', gap: 5 },
  text: { fontSize: 15, color: Colors.faintText },
  chosen: { color: '#000' },
  mark: { width: 30, height: 3, borderRadius: 2 },
  chosenMark: { backgroundColor: Colors.theme },
});
