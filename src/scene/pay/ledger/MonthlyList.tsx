import { useRef, useState, type ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { RowType } from 'kiv-app-basic-module/RowType';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { pickTime, type PickedTime } from 'kiv-app-basic-module/time/pickTime';
import { useSheet } from 'kiv-app-basic-module/useSheet';
import { useBackKey } from '@/components/hooks';
import { TabPagedList, type ListQuery } from '@/components/list/TabPagedList';
import { TabSelector } from '@/components/modal/TabSelector';
import { NavBar } from '@/components/NavBar';
import type { Amount } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { now, readTime, type ChinaTime } from '@/platform/chinaTime';

export interface RecordKind<Kind> {
  readonly title: TextKey;
  readonly kind: Kind;
}

/** A page of records, and what the whole month comes to. */
export interface MonthPage<Row> {
  readonly items: Row[];
  readonly totals: readonly (readonly [name: TextKey, amount: Amount])[];
}

interface Source<Row, Kind> {
  pageSize: number;
  load: (month: ChinaTime, kind: Kind, paging: ListQuery['paging']) => Promise<MonthPage<Row>>;
  renderItem: (row: Row) => ReactNode;
}

interface MonthlyListProps<Row, Kind> extends Source<Row, Kind> {
  title: TextKey;
  /** What the records can be narrowed to. The list begins with the first. */
  kinds: readonly [RecordKind<Kind>, ...RecordKind<Kind>[]];
}

/** A screen of money records, one month and one kind at a time. */
export function MonthlyList<Row extends object, Kind>({ title, kinds, ...source }: MonthlyListProps<Row, Kind>) {
  const [choice, setChoice] = useState(() => ({ month: now(), kind: kinds[0].kind, serial: 0 }));
  const [isFiltering, setFiltering] = useState(false);
  const choose = (change: Partial<typeof choice>) => {
    setFiltering(false);
    setChoice((before) => ({ ...before, ...change, serial: before.serial + 1 }));
  };
  return (
    <>
      <NavBar title={text(title)} rightTitle={text('pay.bal_251')} onRight={() => setFiltering(!isFiltering)} />
      <View style={styles.body}>
        {/* Each choice begins anew: no row or total of another month stays, or arrives, under this one's name. */}
        <Month key={choice.serial} {...source} {...choice} onMonth={(month) => choose({ month })} />
        {isFiltering && (
          <KindFilter
            kinds={kinds}
            chosen={choice.kind}
            onChoose={(kind) => choose({ kind })}
            onClose={() => setFiltering(false)}
          />
        )}
      </View>
    </>
  );
}

interface MonthProps<Row, Kind> extends Source<Row, Kind> {
  month: ChinaTime;
  kind: Kind;
  onMonth: (month: ChinaTime) => void;
}

function Month<Row extends object, Kind>(props: MonthProps<Row, Kind>) {
  const { month, kind, onMonth, load, pageSize, renderItem } = props;
  const [totals, setTotals] = useState<MonthPage<Row>['totals']>([]);
  const latest = useRef<ListQuery>(undefined);
  const sheet = useSheet();

  const requestApi = async (query: ListQuery) => {
    latest.current = query;
    const page = await load(month, kind, query.paging);
    if (latest.current === query) setTotals(page.totals);
    return page;
  };
  const pickMonth = () =>
    pickTime({
      rowType: RowType.ComTimesPicker,
      timeType: 'm',
      label: text('pay.bal_221'),
      format: 'YY-MM',
      select: month.format('YYYY-MM'),
      onChange: (picked: PickedTime) => onMonth(readTime(String(picked))),
    });

  return (
    <>
      <OnceTouch activeOpacity={1} onceTouchTime={0} style={styles.strip} onPress={() => sheet.open(pickMonth)}>
        <Text style={styles.month}>
          {`${month.year()}${text('pay.bal_45')}${month.month() + 1}${text('pay.bal_45_1')}`}
        </Text>
        <Image source={Images.icon_iconfont_up} resizeMode="contain" style={styles.arrow} />
        <View style={styles.totals}>
          {totals.map(([name, amount]) => (
            <Text key={name} style={styles.total}>{`${text(name)}¥${FormatDecimal.formatMoneyNumber(amount)}`}</Text>
          ))}
        </View>
      </OnceTouch>
      <TabPagedList<Row> isShowSearch={false} pageSize={pageSize} requestApi={requestApi} renderItem={renderItem} />
    </>
  );
}

interface KindFilterProps<Kind> {
  kinds: readonly RecordKind<Kind>[];
  chosen: Kind;
  onChoose: (kind: Kind) => void;
  onClose: () => void;
}

function KindFilter<Kind>({ kinds, chosen, onChoose, onClose }: KindFilterProps<Kind>) {
  useBackKey(onClose);
  return (
    <View style={StyleSheet.absoluteFill}>
      <TabSelector
        items={kinds.map(({ title, kind }) => ({ label: text(title), kind }))}
        selectIndex={kinds.findIndex(({ kind }) => kind === chosen)}
        changeTab={({ kind }) => onChoose(kind)}
        paymentStyle={styles.panel}
      />
      <Pressable accessible={false} tabIndex={-1} style={styles.shade} onPress={onClose} />
    </View>
  );
}

const styles = StylesUtil.create({
  body: { flex: 1, backgroundColor: '#FFF' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 56,
    paddingHorizontal: 16,
    backgroundColor: '#F7F7F7',
  },
  month: { fontSize: 16, fontWeight: '600', color: '#333' },
  arrow: { width: 12, height: 12 },
  totals: { flex: 1, alignItems: 'flex-end', gap: 2 },
  total: { fontSize: 13, color: '#666', fontVariant: ['tabular-nums'] },
  panel: { padding: 16, backgroundColor: '#FFF' },
  shade: { flex: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
});
