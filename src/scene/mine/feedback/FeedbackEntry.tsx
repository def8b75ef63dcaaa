/*
 * Draws a single message as a chat bubble, with its time above it and a portrait beside it. Who
 * sent it decides portrait, side and colour together, while text and pictures are treated alike
 * for both.
 */
import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Thumbnails } from '@/components/photo/Thumbnails';
import { decodeHtml } from '@/components/textUtils';
import { FeedBackFrom } from '@/config/enums/feedback';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { FeedBackMessage } from '@/services/auth/feedBack';

/** One message of a thread: the staff's at the left, the user's at the right. */
export function FeedbackEntry({ entry }: { entry: FeedBackMessage }) {
  // Any sender other than FromPlate counts as the user.
  const isStaff = entry.feedBackFrom === FeedBackFrom.FromPlate;
  // The list may be missing or hold empty ids, and neither may reach the thumbnails: ['a', '']
  // becomes ['a'].
  const pictures = entry.picID?.filter(Boolean) ?? [];
  // The portrait comes first for both sides; ownRow only reverses the direction of the row. The
  // text was encoded before it was sent, so "&lt;" must be decoded to be read as "<".
  return (
    <View style={styles.entry}>
      {!!entry.datetime_str && <Text style={styles.time}>{entry.datetime_str}</Text>}
      <View style={[styles.row, !isStaff && styles.ownRow]}>
        <Image source={isStaff ? Images.icon_my_kefu_header : Images.icon_my_defautp} style={styles.head} />
        <View style={[styles.bubble, !isStaff && styles.ownBubble]}>
          <Text selectable style={styles.words}>
            {decodeHtml(entry.contetns)}
          </Text>
          <Thumbnails ids={pictures} name={text('mine.fee_81')} size="view" />
        </View>
      </View>
    </View>
  );
}

const styles = StylesUtil.create({
  entry: { paddingTop: 16, gap: 10 },
  time: {
    alignSelf: 'center',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 11,
    color: Colors.faintText,
    backgroundColor: '#EBEBEB',
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  ownRow: { flexDirection: 'row-reverse' },
  head: { width: 40, height: 40, borderRadius: 99 },
  bubble: {
    maxWidth: '72%',
    paddingHorizontal: 12,
    paddingVertical: 9,
    gap: 8,
    borderRadius: 10,
    backgroundColor: Colors.card,
  },
  ownBubble: { backgroundColor: Colors.tint },
  words: { fontSize: 15, lineHeight: 22, color: Colors.text },
});
