import { observer } from 'mobx-react';
import type { Ref } from 'react';
import { CardActions } from '@/components/card/CardActions';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { CarrierCard } from '@/components/card/CarrierCard';
import { TabListComponent, type TabListProps } from '@/components/list/TabListComponent';
import {
  listConditions,
  pagedList,
  TabPagedList,
  type PagedListHandle,
  type RowPlace,
} from '@/components/list/TabPagedList';
import { CarrierOrderMode, CarrierOrderSearchStatus } from '@/config/enums/carrierOrders';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { text } from '@/i18n/TranslateFactory';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { BillReview } from '@/services/facades';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { dealButton } from './listActions';

declare module '@/platform/router' {
  interface SceneProps {
    CarrierTabs: TabListProps;
  }
}

function renderItem(order: CarrierOrder, { onRefresh }: RowPlace) {
  const { id: orderId, orderIdentity, agreementStatus } = order;
  return (
    <CarrierCard
      item={CardDataUtil.dispathToCarrier(order)}
      onClickHandler={(data) =>
        Actions.open('CarrierDetail', { orderId, orderIdentity, agreementStatus, data, dispatchCallBack: onRefresh })
      }
      buttons={() => <CardActions actions={dealButton(order)} item={order} onDone={onRefresh} />}
    />
  );
}

const ordersIn = (status: CarrierOrderSearchStatus = CarrierOrderSearchStatus.None) =>
  pagedList({
    requestApi: (query) =>
      BillReview.getCarrierOrderService().getListForApp.byKey({
        ...listConditions(query),
        'Condition.OrderIdentity': OrderIdentityEnum.None,
        'Condition.Status': status,
        'Condition.CarrierOrderMode': CarrierOrderMode.Assign,
        'Condition.InsuredStatus': 'none',
      }),
    renderItem,
    filter: status,
    timeViewType: TimeViewType.按天视图,
    dateType: DateType.货源,
    placeholder: text('manage.inv_36'),
  });

interface CarrierOrderListProps {
  status?: CarrierOrderSearchStatus;
  ref?: Ref<PagedListHandle>;
}

/** The orders that the enterprise has given or been given, under the head of the order tab. */
export const CarrierOrderList = observer(({ status, ref }: CarrierOrderListProps) => (
  <TabPagedList {...ordersIn(status)} ref={ref} isShowSearch={UITemplateFactory.getUITemplate().isShowSearch()} />
));

/** The same list as a screen of its own. */
export class CarrierTabs extends TabListComponent {
  protected override getTabData() {
    return { tabTitle: text('manage.ord_102'), routes: [], singleRoute: ordersIn() };
  }
}
