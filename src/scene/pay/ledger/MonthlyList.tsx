/*
 * Shows records for a chosen month and kind, with the month's totals above them. MonthlyList holds
 * the choice; Month loads the pages through the caller's load and keeps the totals; KindFilter
 * lies over the list while it is open. Every choice raises a serial number that serves as Month's
 * key, so React discards the old list and its totals and mounts new ones.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { useBackKey } from '@/components/hooks';
import { MonthStrip } from '@/components/list/MonthStrip';
import { TabPagedList, type ListQuery } from '@/components/list/TabPagedList';
import { TabSelector } from '@/components/modal/TabSelector';
import { NavBar } from '@/components/NavBar';
import type { Amount } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { now, type ChinaTime } from '@/platform/chinaTime';
import { Colors } from '@/platform/colors';

export interface RecordKind<Kind> {
  readonly title: TextKey;
  readonly kind: Kind;
}

/** A page of records, and what the whole month comes to. */
export interface MonthPage<Row> {
  readonly items: Row[];
  /**
   * Shown in this order. The names are translation keys.
   */
  readonly totals: readonly (readonly [name: TextKey, amount: Amount])[];
}

interface Source<Row, Kind> {
  pageSize: number;
  /**
   * Runs once for each page. The totals have to cover the whole month every time, since those of
   * the newest page replace the earlier ones.
   */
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
  // The initial function runs at the first render only, so neither the clock nor a later change of
  // kinds moves the choice.
  const [choice, setChoice] = useState(() => ({ month: now(), kind: kinds[0].kind, serial: 0 }));
  const [isFiltering, setFiltering] = useState(false);
  // Closes the filter and changes only what it is given: from serial 0, a new month keeps the kind
  // and makes the serial 1. Choosing the same value again also raises it, and so loads anew.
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
  // The query asked last, compared by identity. A ref, because changing it must not cause a
  // render.
  const latest = useRef<ListQuery>(undefined);

  // Only the answer to the newest query may set the totals. If a second query starts while the
  // first is under way, the first one's late answer still goes back to the list but leaves the
  // totals alone. When load fails, the totals stay as they were and the list receives the error.
  const requestApi = async (query: ListQuery) => {
    latest.current = query;
    const page = await load(month, kind, query.paging);
    if (latest.current === query) setTotals(page.totals);
    return page;
  };

  return (
    <>
      <MonthStrip
        month={month}
        words={{ year: 'pay.bal_45', month: 'pay.bal_45_1', title: 'pay.bal_221' }}
        totals={totals.map(([name, amount]) => `${text(name)}¥${FormatDecimal.formatMoneyNumber(amount)}`)}
        onMonth={onMonth}
      />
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

/**
 * Mounted only while the filter is open, so the hook for the back key runs only then, without a
 * condition around it.
 */
function KindFilter<Kind>({ kinds, chosen, onChoose, onClose }: KindFilterProps<Kind>) {
  useBackKey(onClose);
  // Fills the body but not the bar above, whose button can still close the filter. The shade takes
  // the room that the panel leaves and closes it on a press; it is kept out of the reach of screen
  // readers and of keyboard focus.
  return (
    <View style={StyleSheet.absoluteFill}>
      <TabSelector
        items={kinds.map(({ title, kind }) => ({ label: text(title), kind }))}
        selectIndex={kinds.findIndex(({ kind }) => kind === chosen)}
        changeTab={({ kind }) => onChoose(kind)}
        paymentStyle={styles.panel}
      />
      <Touch accessible={false} tabIndex={-1} style={styles.shade} onPress={onClose} />
    </View>
  );
}

const styles = StylesUtil.create({
  body: { flex: 1, backgroundColor: Colors.card },
  panel: { padding: 16, backgroundColor: Colors.card },
  shade: { flex: 1, backgroundColor: Colors.shade },
});
