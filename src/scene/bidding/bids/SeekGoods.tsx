import type { Ref } from 'react';
import { CardActions } from '@/components/card/CardActions';
import { CarrierCard } from '@/components/card/CarrierCard';
import { isEnterprise } from '@/components/Gate';
import { pagedList, TabPagedList, type PagedListHandle } from '@/components/list/TabPagedList';
import { VehiclesType } from '@/config/enums/cars';
import { Loads } from '@/network/Loads';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import { BillReview } from '@/services/facades';
import { bidActions, type BiddingType } from './bidActions';

const listOf = (biddingType: BiddingType, operation: 'getWaitBiddingOrderList' | 'getViewBiddingOrderList') =>
  pagedList({
    timeViewType: TimeViewType.按天视图,
    dateType: DateType.货源,
    isShowSearch: false,
    refreshOn: ['foreground'],
    requestApi: async ({ startTime, endTime, paging }) => {
      if (!isEnterprise()) await Loads.need('account');
      return isEnterprise()
        ? BillReview.getSourceOrderBiddingService()[operation].byKey({
            'Condition.TimeStart': startTime,
            'Condition.TimeEnd': endTime,
            ...paging,
          })
        : { items: [] };
    },
    renderItem: (row, { onRefresh }) => (
      <CarrierCard
        item={row}
        showBiddingStatus={biddingType === 1}
        onClickHandler={() =>
          Actions.open('BiddingDetail', { orderDetail: row, biddingType, biddingCallBack: onRefresh })
        }
        buttons={() =>
          row.vehiclesType !== VehiclesType.Drone && (
            <CardActions actions={bidActions[biddingType]} item={row} onDone={onRefresh} />
          )
        }
      />
    ),
  });

const lists = { 0: listOf(0, 'getWaitBiddingOrderList'), 1: listOf(1, 'getViewBiddingOrderList') };

/** The biddings on which a carrier may bid, or has bid. */
export const SeekGoods = ({ filter = 0, ref }: { filter?: BiddingType; ref?: Ref<PagedListHandle> }) => (
  <TabPagedList key={filter} ref={ref} {...lists[filter]} />
);
