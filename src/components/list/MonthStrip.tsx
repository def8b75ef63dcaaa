import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { RowType } from 'kiv-app-basic-module/RowType';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { pickTime, type TimeChoice } from 'kiv-app-basic-module/time/pickTime';
import { useSheet } from 'kiv-app-basic-module/useSheet';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { readTime, type ChinaTime } from '@/platform/chinaTime';
import { Colors } from '@/platform/colors';

/** The years on the wheel are those of any time, unless told. */
interface MonthStripProps extends Pick<TimeChoice, 'startTime' | 'length'> {
  month: ChinaTime;
  /** What follows the numbers of year and month, and what stands over the wheels. */
  words: { readonly year: TextKey; readonly month: TextKey; readonly title: TextKey };
  /** What the month comes to, a line each. */
  totals: readonly string[];
  onMonth: (month: ChinaTime) => void;
}

/** Above the money records of one month. A tap chooses another. */
export function MonthStrip({ month, words, totals, onMonth, startTime, length }: MonthStripProps) {
  const sheet = useSheet();
  const pickMonth = () =>
    pickTime({
      rowType: RowType.ComTimesPicker,
      timeType: 'm',
      startTime,
      length,
      label: text(words.title),
      format: 'YY-MM',
      select: month.format('YYYY-MM'),
      onChange: (picked) => onMonth(readTime(String(picked))),
    });

  return (
    <OnceTouch activeOpacity={1} onceTouchTime={0} style={styles.strip} onPress={() => sheet.open(pickMonth)}>
      <Text style={styles.month}>{`${month.year()}${text(words.year)}${month.month() + 1}${text(words.month)}`}</Text>
      <Image source={Images.icon_iconfont_up} resizeMode="contain" style={styles.arrow} />
      <View style={styles.totals}>
        {totals.map((total, index) => (
          <Text key={index} style={styles.total}>
            {total}
          </Text>
        ))}
      </View>
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 56,
    paddingHorizontal: 16,
    backgroundColor: Colors.page,
  },
  month: { fontSize: 16, fontWeight: '600', color: Colors.text },
  arrow: { width: 12, height: 12 },
  totals: { flex: 1, alignItems: 'flex-end', gap: 2 },
  total: { fontSize: 13, color: Colors.dimText, fontVariant: ['tabular-nums'] },
});
