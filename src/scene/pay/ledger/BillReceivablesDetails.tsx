/*
 * Shows one entry of the ledger at the top and a paged list of receipts below it. The head is
 * drawn from the entry that was passed in, without a request of its own; only the receipts are
 * fetched, narrowed by the entry's settlement id.
 */
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { handleOrderinfo } from '@/components/card/billCards';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { TabPagedList } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import type { ReceivedMoney } from '@/services/bill/settlement';
import { BillReview } from '@/services/facades';
import type { BalanceEntry } from '@/services/payCenter/wallet';
import { BillCard } from './BillCard';

interface BillReceivablesDetailsProps {
  /**
   * Already translated, unlike the title of MonthlyList, which is a key.
   */
  title: string;
  item: BalanceEntry;
}

declare module '@/platform/router' {
  interface SceneProps {
    BillReceivablesDetails: BillReceivablesDetailsProps;
  }
}

/** A payment of the ledger, with the receipts that it settled; or, where it names none, what is still to come. */
export function BillReceivablesDetails({ title, item }: BillReceivablesDetailsProps) {
  // With || an empty id counts as none, just like null. The query and isSettled both rest on this
  // one value, so the way the cards are drawn always matches what was asked for.
  const settlementId = item.dataSourceId || undefined;
  return (
    <>
      <NavBar title={title} />
      <View style={styles.head}>
        <DeliveryInfoCard isHideHeader source={handleOrderinfo(item)} />
      </View>
      <TabPagedList<ReceivedMoney>
        isShowSearch={false}
        requestApi={({ paging }) =>
          BillReview.getSettleAccountService().getAppReceiveMoneyList.byKey({
            'Condition.JsId': settlementId,
            ...paging,
          })
        }
        renderItem={(bill) => <BillCard bill={bill} isSettled={!!settlementId} />}
      />
    </>
  );
}

const styles = StylesUtil.create({ head: { paddingHorizontal: 16, paddingVertical: 12 } });
