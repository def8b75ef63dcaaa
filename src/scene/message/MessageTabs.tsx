/*
 * Draws the two tabs above the message list, each with a picture for its selected or unselected
 * state. The parent owns the selection and supplies the pictures, so both looks of the screen
 * share this code. The count on the announcements tab is read from the message store during
 * render, which lets the observer redraw it when the count changes.
 */
import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { MessageStore, MessageTab } from '@/stores/message/MessageStore';

/**
 * Any picture set with these four names will do, so each look can pass its own.
 */
export type TabPictures = Pick<
  typeof Images.mine,
  'business_select' | 'business_unselect' | 'real_time_select' | 'real_time_unselect'
>;

/**
 * The literal types kept by "as const" let the compiler check the picture names that are put
 * together below, such as real_time_unselect.
 */
const tabs = [
  { index: MessageTab.Business, title: 'message.mes_93', picture: 'business' },
  { index: MessageTab.Announcements, title: 'message.mes_97', picture: 'real_time' },
] as const;

interface MessageTabsProps {
  readonly selected: number;
  readonly pictures: TabPictures;
  readonly isPlain: boolean;
  /**
   * Runs for the tab that is already open too; the message screen uses that to reload it.
   */
  readonly onSelect: (tabIndex: number) => void;
}

/** The choice between the account's messages and the platform's announcements. */
export const MessageTabs = observer(function MessageTabs({ selected, pictures, isPlain, onSelect }: MessageTabsProps) {
  return (
    <View role="tablist" style={[styles.bar, !isPlain && styles.card]}>
      {tabs.map(({ index, title, picture }) => {
        const isSelected = index === selected;
        // Business messages never show a number here. A count of 0 draws no bubble, 99 is shown as
        // it is, and 100 becomes 99+.
        const news = index === MessageTab.Announcements ? MessageStore.newsCount : 0;
        return (
          <OnceTouch
            key={index}
            role="tab"
            aria-selected={isSelected}
            style={styles.tab}
            onPress={() => onSelect(index)}
          >
            <View>
              <Image source={pictures[`${picture}_${isSelected ? 'select' : 'unselect'}`]} style={styles.picture} />
              {news > 0 && (
                <View style={styles.bubble}>
                  <Text style={styles.count}>{news > 99 ? '99+' : news}</Text>
                </View>
              )}
            </View>
            <Text style={[styles.title, isSelected && styles.selected]}>{text(title)}</Text>
          </OnceTouch>
        );
      })}
    </View>
  );
});

/**
 * The bubble is a circle of 18 for a single digit and grows sideways for longer counts. With left
 * at 26 on a picture 36 wide, it hangs over the right edge.
 */
const styles = StylesUtil.create({
  bar: { flexDirection: 'row', marginHorizontal: 16, marginVertical: 12 },
  card: { borderRadius: 12, backgroundColor: Colors.card },
  tab: { flex: 1, alignItems: 'center', paddingVertical: 12, gap: 6 },
  picture: { width: 36, height: 36 },
  bubble: {
    position: 'absolute',
    top: -4,
    left: 26,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.warning,
  },
  count: { fontSize: 11, fontWeight: '600', color: Colors.white },
  title: { fontSize: 14, color: Colors.dimText },
  selected: { fontWeight: '600', color: Colors.text },
});
