/*
 * Draws one record of money as a row: picture, lines of text, and the amount with its status at
 * the right. It formats nothing itself, so signs, wording and tones are up to the caller.
 */
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

/**
 * The names double as keys of styles below, so a new tone needs a style of the same name.
 */
export type Tone = 'stressed' | 'failed';

export interface MoneyRecordProps {
  /**
   * Without one its box of 36 by 36 stays empty, and the titles of all rows remain aligned.
   */
  picture?: ImageSourcePropType;
  title: string | undefined;
  /** Between the title and the time. */
  extra?: string;
  time: string | undefined;
  amount: string;
  amountTone?: Tone;
  status?: string;
  statusTone?: Tone;
  onPress?: () => void;
}

/** One line of a monthly list. */
export function MoneyRecord(props: MoneyRecordProps) {
  const { picture, title, extra, time, amount, amountTone, status, statusTone, onPress } = props;
  // The !! turns an empty text into false, as React Native does not take a bare string inside a
  // View. A tone comes last in its style array, so its colour replaces the ordinary one.
  const face = (
    <View style={styles.record}>
      <View style={styles.picture}>{picture && <Image source={picture} style={styles.picture} />}</View>
      <View style={styles.lines}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {!!extra && <Text style={styles.small}>{extra}</Text>}
        <Text style={styles.small}>{time}</Text>
      </View>
      <View style={styles.end}>
        <Text style={[styles.amount, amountTone && styles[amountTone]]}>{amount}</Text>
        {!!status && <Text style={[styles.small, statusTone && styles[statusTone]]}>{status}</Text>}
      </View>
    </View>
  );
  // A row without a handler is a plain View and doesn't respond to touch.
  return onPress ? <OnceTouch onPress={onPress}>{face}</OnceTouch> : face;
}

const styles = StylesUtil.create({
  record: { flexDirection: 'row', gap: 12, paddingVertical: 14 },
  picture: { width: 36, height: 36 },
  lines: { flex: 1, gap: 3 },
  end: { alignItems: 'flex-end', gap: 3 },
  title: { fontSize: 15, lineHeight: 21, color: Colors.text },
  amount: { fontSize: 17, lineHeight: 21, fontWeight: '600', color: Colors.text, fontVariant: ['tabular-nums'] },
  small: { fontSize: 12, color: Colors.faintText },
  stressed: { color: Colors.theme },
  failed: { color: Colors.warning },
});
