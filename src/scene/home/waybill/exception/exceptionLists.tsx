import type { ReactNode } from 'react';
import { CardActions } from '@/components/card/CardActions';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { CarrierCard, type CarrierCardItem } from '@/components/card/CarrierCard';
import { StatusColorUtil } from '@/components/card/StatusColorUtil';
import { listConditions, pagedList } from '@/components/list/TabPagedList';
import { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { ExceptionReplyerStatus, ExceptionShipperStatus } from '@/config/enums/exceptions';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { Actions } from '@/platform/router';
import { BillReview } from '@/services/facades';
import { AuthStore } from '@/stores/certification/AuthStore';
import { reportActions, revokeOrder } from './exceptionActions';

interface ExceptionCardProps {
  row: CarrierCardItem & { status?: string; consignmentStatus?: string; receiptStatus?: string };
  status: string | undefined;
  onPress: () => void;
  children?: ReactNode;
}

function ExceptionCard({ row, status, onPress, children }: ExceptionCardProps) {
  const isRevoked = [row.status, row.consignmentStatus, row.receiptStatus].includes(TransportStatusEnum.Backout);
  return (
    <CarrierCard
      item={{
        ...CardDataUtil.exceptToCarrier(row),
        runStatus_Text: status,
        statusColor: StatusColorUtil.handleStatusColor(status),
      }}
      onClickHandler={onPress}
      buttons={() => !isRevoked && children}
    />
  );
}

type Filter = readonly [ExceptionReplyerStatus, ExceptionShipperStatus];

const all: Filter = [ExceptionReplyerStatus.None, ExceptionShipperStatus.None];
const unanswered: Filter = [ExceptionReplyerStatus.Undisposed, ExceptionShipperStatus.None];
const unconfirmed: Filter = [ExceptionReplyerStatus.NoGoods, ExceptionShipperStatus.Confirmable];

/** Who carries answers what drivers report; who ships confirms that there were no goods. Others see all. */
const waitingFor: Partial<Record<EnterpriseAuthTypeEnum, readonly Filter[]>> = {
  [EnterpriseAuthTypeEnum.Carrier]: [unanswered],
  [EnterpriseAuthTypeEnum.Shipper]: [unconfirmed],
  [EnterpriseAuthTypeEnum.ShipperAndCarrier]: [unanswered, unconfirmed],
};

export const reportList = pagedList({
  async requestApi(query) {
    const pages = await Promise.all(
      (waitingFor[AuthStore.enterpriseAuthType] ?? [all]).map(([answer, confirmation]) =>
        BillReview.getAbnormalService().getDriverExceptionList.byKey({
          ...listConditions(query),
          'Condition.ExceptionType': 'none',
          'Condition.ReplyerStatus': answer,
          'Condition.ShipperStatus': confirmation,
        }),
      ),
    );
    return pages.every(Boolean) ? { items: pages.flatMap((page) => page?.items ?? []) } : undefined;
  },
  renderItem: (row, { onRefresh }) => (
    <ExceptionCard
      row={row}
      status={row.consignmentStatus_Text}
      onPress={() =>
        Actions.open('DriverExceptionDetail', { id: row.consignmentId, source: row, dispatchCallBack: onRefresh })
      }
    >
      <CardActions
        isSpread
        actions={reportActions({ dispatchCallBack: onRefresh, isExcept: true })}
        item={row}
        onDone={onRefresh}
      />
    </ExceptionCard>
  ),
});

export const orderList = pagedList({
  requestApi: (query) => BillReview.getAbnormalService().carrierOrderAbnormalList.byKey(listConditions(query)),
  renderItem(row, { onRefresh }) {
    const id = row.carrierOrderId ?? row.id;
    return (
      <ExceptionCard
        row={row}
        status={row.status_Text}
        onPress={() => Actions.open('CarrierExceptionDetail', { id, source: row, dispatchCallBack: onRefresh })}
      >
        <CardActions actions={[revokeOrder(id)]} item={row} onDone={onRefresh} />
      </ExceptionCard>
    );
  },
});

export const waybillList = pagedList({
  requestApi: (query) =>
    BillReview.getAbnormalService().consignmentAbnormalList.byKey({
      ...listConditions(query),
      'Condition.Status': 'none',
      'Condition.LoadAditStatus': 'none',
    }),
  renderItem: (row, { onRefresh }) => (
    <ExceptionCard
      row={row}
      status={row.status_Text}
      onPress={() =>
        Actions.open('ConsignmentExceptionDetail', { id: row.consignmentId, source: row, dispatchCallBack: onRefresh })
      }
    />
  ),
});
