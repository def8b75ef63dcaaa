import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

interface SelectTabProps<Value> {
  tabs: readonly { readonly label: string; readonly value: Value }[];
  chosen: Value;
  onChoose: (value: Value) => void;
}

/** Tabs at the left of a page without a white head; the chosen one is larger, and underlined. */
export const SelectTab = <Value extends string>({ tabs, chosen, onChoose }: SelectTabProps<Value>) => (
  <View role="tablist" style={styles.row}>
    {tabs.map(({ label, value }) => (
      <OnceTouch
        key={value}
        role="tab"
        aria-selected={value === chosen}
        onceTouchTime={0}
        style={styles.tab}
        onPress={() => onChoose(value)}
      >
        {value === chosen && <Image source={Images.bill.select_tab_seleted} resizeMode="stretch" style={styles.mark} />}
        <Text style={[styles.name, value === chosen && styles.chosen]}>{label}</Text>
      </OnceTouch>
    ))}
  </View>
);

const styles = StylesUtil.create({
  row: { flexDirection: 'row', paddingHorizontal: 4 },
  tab: { height: 44, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 15, color: Colors.dimText },
  chosen: { fontSize: 17, fontWeight: 'bold', color: Colors.text },
  mark: { position: 'absolute', bottom: 0, width: 60, height: 12 },
});
