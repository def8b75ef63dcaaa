import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

export interface TabRoute {
  /** Tells the tab from its neighbours. */
  readonly key: string;
  readonly title?: string | null;
}

export interface TabBarProps {
  routes: readonly TabRoute[];
  index: number;
  onIndexChange: (index: number) => void;
}

/** The bar above the pages of a tab view, with a mark under the active tab. */
export const KivIndicator = ({ routes, index, onIndexChange }: TabBarProps) => (
  <View role="tablist" style={styles.bar}>
    {routes.map(({ key, title }, position) => {
      const isActive = position === index;
      return (
        <OnceTouch
          key={key}
          role="tab"
          aria-selected={isActive}
          onceTouchTime={0}
          style={styles.tab}
          onPress={() => onIndexChange(position)}
        >
          <Text numberOfLines={1} style={[styles.title, isActive && styles.activeTitle]}>
            {title}
          </Text>
          {isActive && <Image source={Images.bill.select_tab_seleted} resizeMode="contain" style={styles.mark} />}
        </OnceTouch>
      );
    })}
  </View>
);

const styles = StylesUtil.create({
  bar: { flexDirection: 'row', marginHorizontal: 16, borderRadius: 8, backgroundColor: Colors.card },
  tab: { flex: 1, height: 46, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 14, color: Colors.text },
  activeTitle: { fontWeight: 'bold' },
  mark: { position: 'absolute', bottom: 1, width: 60, height: 12 },
});
