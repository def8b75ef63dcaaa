/*
 * Draws the bottom bar from the tabs list and lays a publish button over it. The bar keeps no
 * state: the parent hands in the selected index, and a press reports an index back for the parent
 * to act on. Pictures and the selected colour come from the current template.
 */
import { Image, Text, View } from 'react-native';
import { OnceTouch, Touch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { tabs } from './tabs';

interface TabBarProps {
  /**
   * A position in tabs with the empty slot counted: of the indices 0 to 4, 2 is the gap and 4 the
   * last tab.
   */
  selectedTab: number;
  onPress: (index: number) => void;
  onPublish: () => void;
}

/** The tabs of the app, with the publish button over the middle one. */
export function TabBar({ selectedTab, onPress, onPublish }: TabBarProps) {
  const template = UITemplateFactory.getUITemplate();
  return (
    <View style={styles.bar}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab, index) => {
          // The empty slot still takes its flex share, so the other four tabs keep their places
          // and the middle stays free.
          if (!tab) return <View key={index} style={styles.tab} />;
          const isSelected = index === selectedTab;
          return (
            <Touch
              key={index}
              role="tab"
              aria-selected={isSelected}
              style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
              onPress={() => onPress(index)}
            >
              <Image source={template.pictures[isSelected ? tab.iconSelect : tab.icon]} style={styles.icon} />
              <Text style={[styles.title, isSelected && { color: template.getTabbarSelectedColor() }]}>
                {text(tab.title)}
              </Text>
            </Touch>
          );
        })}
      </View>
      <View pointerEvents="box-none" style={styles.publishPlace}>
        <OnceTouch aria-label={text('commons.tim_144')} style={styles.publish} onPress={onPublish}>
          <Image source={template.pictures.icon_publish} resizeMode="contain" style={styles.publish} />
        </OnceTouch>
      </View>
    </View>
  );
}

/**
 * publish is 50 high and starts 10 above the bottom, so it ends at 60 and rises over the 49 of the
 * tabs row. Its place spans the whole width, and box-none lets presses beside the button reach the
 * tabs.
 */
const styles = StylesUtil.create({
  bar: { backgroundColor: Colors.card, borderTopWidth: 1, borderColor: Colors.line },
  tabs: { height: 49, flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  pressed: { opacity: 0.5 },
  icon: { width: 24, height: 24 },
  title: { fontSize: 11, color: Colors.dimText },
  publishPlace: { position: 'absolute', left: 0, right: 0, bottom: 10, alignItems: 'center' },
  publish: { width: 50, height: 50 },
});
