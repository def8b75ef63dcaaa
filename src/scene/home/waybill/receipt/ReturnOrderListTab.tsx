import { CardDataUtil } from '@/components/card/CardDataUtil';
import { TabListComponent, type TabListProps } from '@/components/list/TabListComponent';
import { pagedList } from '@/components/list/TabPagedList';
import type { ReceiptFilterStatus } from '@/config/enums/receipts';
import { NewWayBillCard } from '../cards/NewWayBillCard';
import { hiddenPrice, sideTabs, type Sides } from '../sideTabs';
import { fetchReceipts, openReceipt } from './receipts';

interface ReturnOrderListTabProps extends Sides, TabListProps {
  status: ReceiptFilterStatus;
  /** The name of that state, which every card shows. */
  title?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    ReturnOrderListTab: ReturnOrderListTabProps;
  }
}

/** The receipts of one state. */
export class ReturnOrderListTab extends TabListComponent<ReturnOrderListTabProps> {
  protected override getTabData() {
    const { status, title = '' } = this.props;
    return sideTabs('manage.ret_43', this.props, (side) =>
      pagedList({
        requestApi: (query) => fetchReceipts(query, status, side),
        renderItem: (row, { onRefresh }) => {
          const card = CardDataUtil.handleRuturnOrderCardData(
            { ...row, orderIdentity: row.orderIdentity ?? side },
            title,
          );
          return (
            <NewWayBillCard
              item={{ ...card, ...hiddenPrice(this.props) }}
              callBack={() => openReceipt(row, onRefresh)}
            />
          );
        },
      }),
    );
  }
}
