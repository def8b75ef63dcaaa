/*
 * Shows the receipts card of the first look: a tab for each status, a few receipts of the chosen
 * one, and a last row that leads to the full list. The chosen tile steers everything, as its
 * status selects the rows, its counter the total and its `open` the list. A new `round` from the
 * parent loads the rows again, and `refreshData` is handed on to whatever is opened so that it can
 * ask for that.
 */
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { isEnterprise } from '@/components/Gate';
import { OrderIdentityEnum } from '@/config/enums/documents';
import type { ReceiptFilterStatus } from '@/config/enums/receipts';
import { Images } from '@/config/pictures/images';
import { TimeUtil } from '@/config/time/TimeUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { Receipt } from '@/services/bill/receipt';
import { countedDays } from '@/stores/home/HomeStatisticsStore';
import { fetchReceipts, openReceipt } from '../waybill/receipt/receipts';
import { blockStyles } from './blockStyles';
import { countOf, receiptTiles, type BlockProps } from './tiles';

/**
 * Asks for one page of at most three rows from the beginning, over the days that the statistics
 * store gives.
 */
const firstReceipts = (status: ReceiptFilterStatus) =>
  fetchReceipts(
    { ...countedDays(), queryKey: '', paging: { SkipCount: 0, MaxResultCount: 3 } },
    status,
    OrderIdentityEnum.None,
  );

/** Each status keeps its own rows, so that none stands under another's tab while the network is slow. */
function useReceipts(status: ReceiptFilterStatus, round: number): readonly Receipt[] {
  // A status without an entry has not been loaded yet. Rows already loaded stay, so going back to
  // a tab shows them at once while they are fetched again.
  const [rows, setRows] = useState<Partial<Record<ReceiptFilterStatus, readonly Receipt[]>>>({});
  const hasReceipts = isEnterprise();
  useEffect(() => {
    // Without an enterprise no request goes out. The effect runs again once `hasReceipts` turns
    // true.
    if (!hasReceipts) return;
    // Belongs to this one run of the effect. When status or round changes, or the card goes away,
    // the cleanup clears it and a late answer is dropped instead of overwriting newer rows.
    let isLatest = true;
    // The update builds on the rows known at that moment, so the other statuses are kept. A failed
    // request changes nothing: the old rows stay, and the rejection ends here.
    firstReceipts(status).then(
      (page) => isLatest && setRows((known) => ({ ...known, [status]: page?.items })),
      () => {},
    );
    return () => void (isLatest = false);
  }, [status, round, hasReceipts]);
  // Tests `hasReceipts` again, because rows loaded earlier are still in the state when the user no
  // longer counts as an enterprise.
  return (hasReceipts && rows[status]) || [];
}

/**
 * Plate and driver are joined by a comma only if both are there: `川A10001` and `陈师傅` give
 * `川A10001，陈师傅`, and the plate alone stands without a comma. A receipt without a sending time has
 * an empty age.
 */
function ReceiptRow({ receipt, refreshData }: BlockProps & { receipt: Receipt }) {
  const { receiptSendTime } = receipt;
  return (
    <OnceTouch style={styles.row} onPress={() => openReceipt(receipt, refreshData)}>
      <Text numberOfLines={1} style={styles.rowText}>
        {[receipt.plateNumberAll, receipt.carrierContacts].filter(Boolean).join('，')}
        {text('manage.ret_124')}
      </Text>
      <Text style={styles.age}>{receiptSendTime ? TimeUtil.formatTimeDifference(receiptSendTime) : ''}</Text>
    </OnceTouch>
  );
}

/** The first receipts of a status, and the way to all of them. They are loaded anew with every `round` of counting. */
export const ReturnOrderManager = observer(({ refreshData, round }: BlockProps & { round: number }) => {
  // Holds the tile itself, not its status. The tabs compare by identity, which works because
  // `receiptTiles` is built once for the module.
  const [chosen, choose] = useState(receiptTiles[0]);
  const rows = useReceipts(chosen.status, round);
  // The count, its unit and the title of the chosen status, for the last row. `countOf` reads the
  // store during this render, so the observer follows the counter.
  const total = `${countOf(chosen.counter)}${text('manage.ord_132')}${text(chosen.title)}`;
  return (
    <View style={blockStyles.card}>
      <Image source={Images.manageer_return_bg} resizeMode="stretch" style={styles.picture} />
      <View style={blockStyles.head}>
        <Image source={Images.home.vehicle_management} resizeMode="contain" style={blockStyles.icon} />
        <Text role="heading" style={blockStyles.title}>
          {text('manage.ind_340')}
        </Text>
        <View role="tablist" style={styles.tabs}>
          {receiptTiles.map((tile) => (
            <OnceTouch
              key={tile.status}
              role="tab"
              aria-selected={tile === chosen}
              onceTouchTime={0}
              style={styles.tab}
              onPress={() => choose(tile)}
            >
              <Text style={[styles.tabText, tile === chosen && styles.chosen]}>{text(tile.title)}</Text>
              {tile === chosen && (
                <Image source={Images.bill.select_tab_seleted} resizeMode="stretch" style={styles.mark} />
              )}
            </OnceTouch>
          ))}
        </View>
      </View>
      {rows.map((receipt) => (
        <ReceiptRow key={receipt.consignmentId} receipt={receipt} refreshData={refreshData} />
      ))}
      <OnceTouch style={[styles.row, styles.total]} onPress={() => chosen.open(refreshData)}>
        <Text style={styles.totalText}>{`${text('manage.ord_604_1')}${total} >>`}</Text>
      </OnceTouch>
    </View>
  );
});

/**
 * `picture` fills the card out of the flow. It comes first among the children, so the head and the
 * rows are drawn over it.
 */
const styles = StylesUtil.create({
  picture: { position: 'absolute', width: '100%', height: '100%' },
  tabs: { flexDirection: 'row', paddingRight: 4 },
  tab: { height: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: 13, color: Colors.dimText },
  chosen: { fontSize: 14, fontWeight: 'bold', color: Colors.text },
  mark: { position: 'absolute', bottom: 1, width: 48, height: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 12 },
  rowText: { flex: 1, fontSize: 13, color: Colors.text },
  age: { fontSize: 12, color: Colors.faintText },
  total: { justifyContent: 'flex-end' },
  totalText: { fontSize: 13, color: Colors.theme },
});
