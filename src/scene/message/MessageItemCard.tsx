/*
 * Draws one row of the message list in two manners, chosen by the tab. A business message shows
 * its content as expandable text and may carry an unread dot; an announcement is cut to one line
 * of plain text. A pinned item gets a tinted background and a corner picture. The whole card is
 * one touch target that hands its row back to the list.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ExpandableText } from '@/components/ExpandableText';
import { decodeHtml } from '@/components/textUtils';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { MessageTab, type MessageRow } from '@/stores/message/MessageStore';

interface MessageItemCardProps {
  readonly item: MessageRow;
  readonly tabIndex: number;
  /**
   * Should keep its identity between renders, since memo compares props by reference. For the same
   * reason a changed row has to be a new object: one altered in place would leave the card as it
   * was.
   */
  readonly itemClick: (item: MessageRow) => void;
}

/** The beginning of an announcement, which is HTML, on one line. */
const inOneLine = (html?: string | null) => decodeHtml(html?.replace(/<[^>]*>/g, '')).replace(/\s/g, '');

/**
 * A null pushTime falls back to creationTime as well as a missing one. With neither, the time
 * stays blank.
 */
const timeOf = ({ pushTime, creationTime }: { pushTime?: string; creationTime?: string }) => pushTime ?? creationTime;

/** One message, or one announcement, of the list. */
export const MessageItemCard = memo(function MessageItemCard({ item, tabIndex, itemClick }: MessageItemCardProps) {
  const isBusiness = tabIndex === MessageTab.Business;
  // Only an explicit false counts, so a row without the field shows no dot. An announcement shows
  // none even if its isRead is false.
  const isUnread = isBusiness && 'isRead' in item && item.isRead === false;
  const time = timeOf(item);
  return (
    <LinearGradient
      colors={[Colors.card, item.topUp ? '#FFFAEF' : Colors.card]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.card}
    >
      <OnceTouch role="link" activeOpacity={0.7} style={styles.touch} onPress={() => itemClick(item)}>
        <View style={[styles.header, item.topUp && styles.pinned]}>
          <View>
            <Image source={Images.icon_msg} style={styles.icon} />
            {isUnread && <View testID="unread" style={styles.point} />}
          </View>
          <Text numberOfLines={1} style={styles.title}>
            {item.title}
          </Text>
          <Text style={styles.time}>{time}</Text>
        </View>
        {isBusiness ? (
          <ExpandableText isLabelled>{item.content}</ExpandableText>
        ) : (
          <Text numberOfLines={1} style={styles.content}>
            {inOneLine(item.content)}
          </Text>
        )}
      </OnceTouch>
      {item.topUp && <Image source={Images.icon_top_up} style={styles.pin} />}
    </LinearGradient>
  );
});

/**
 * The card clips its content, so the pin in the corner follows the rounded edge.
 */
const styles = StylesUtil.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  touch: { padding: 16 },
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  pinned: { paddingRight: 12 },
  icon: { width: 20, height: 20 },
  point: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: Colors.warning,
  },
  title: { flex: 1, marginHorizontal: 8, fontSize: 15, fontWeight: '600', color: Colors.text },
  time: { fontSize: 12, color: Colors.faintText },
  content: { fontSize: 14, lineHeight: 20, color: Colors.dimText },
  pin: { position: 'absolute', top: 0, right: 0, width: 32, height: 32 },
});
