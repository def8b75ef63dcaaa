/*
 * Shows the shipper's plans as a paged list, narrowed by way and by progress, under the head of
 * the current look. Both filters live here: the heads report them, `requestApi` sends them, and
 * the list receives them joined as its `filter`. Accounts that aren't an enterprise get a notice
 * in place of the list, though the head stays.
 */
import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { DefaultEnum, DefaultView } from 'kiv-app-basic-module/DefaultView';
import { LoadingSpinner } from 'kiv-app-basic-module/LoadingSpinner';
import { CardActions } from '@/components/card/CardActions';
import { Gate, isEnterprise } from '@/components/Gate';
import { useAppEvent } from '@/components/hooks';
import { TabPagedList, type ListQuery, type PagedListHandle, type RowPlace } from '@/components/list/TabPagedList';
import { SourceOrderImplementWay, SourceOrderStatusEnum, SourceOrderTabs } from '@/config/enums/plans';
import { Images } from '@/config/pictures/images';
import { GlobalData } from '@/config/settings/GlobalData';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { AppEvent } from '@/platform/AppEventBus';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { isTemplateTwo } from '@/platform/theme';
import type { SourceOrder } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { DropDownTabFilter } from '../heads/DropDownTabFilter';
import { SearchTitleBar } from '../heads/SearchTitleBar';
import { HomePage } from '../HomePage';
import { dealButton, detailCallBack } from './planActions';
import { PlanMenu } from './PlanMenu';
import { SourceOrderCard } from './SourceOrderCard';

/**
 * The detail page and the buttons both get the list's `onRefresh`, so that a change made to the
 * plan can show up in its row.
 */
const renderPlan = (plan: SourceOrder, { onRefresh }: RowPlace) => (
  <SourceOrderCard
    source={plan}
    onClick={() => detailCallBack(plan, onRefresh)}
    buttons={() => <CardActions actions={dealButton(plan)} item={plan} onDone={onRefresh} />}
  />
);

/** Why this account has no plans, and what would change that. */
const NoEnterprise = observer(() => {
  // Without the account's data the checks below could name a wrong reason, so a spinner stands in
  // until it is known.
  if (!Loads.knows('account')) return <LoadingSpinner />;
  // The order matters: login comes first, as the other two reasons concern an account that is
  // logged in. A driver's notice has no button, while everyone else is led to certification.
  const notice = !ApiTokenService.getToken()
    ? { title: text('manage.ind_93'), buttonText: text('account.log372'), onClick: () => Gate.login('back') }
    : GlobalData.getIsDriver()
      ? { title: text('appLogisticsHint:toast.driveraccountcannotview') }
      : { title: text('commons.aut_17'), buttonText: text('commons.aut_18'), onClick: () => AuthStore.pushToAuth() };
  return <DefaultView defaultConfig={{ type: DefaultEnum.CUSTROM, image: Images.default.no_order, ...notice }} />;
});

const progress = [
  { label: '进行中', value: SourceOrderTabs.Underway },
  { label: '已结束', value: SourceOrderTabs.Ended },
];

/**
 * Kept outside the component so the list gets the same array at each render.
 */
const refreshOn = [AppEvent.foreground];

/** The shipper's plans, narrowed by the way in which they are carried out and by their progress. */
export const OrderSourceList = observer(function OrderSourceList() {
  const list = useRef<PagedListHandle>(null);
  const [chosenWay, setWay] = useState<SourceOrderImplementWay>(SourceOrderImplementWay.None);
  const [orderTabs, setOrderTabs] = useState<SourceOrderTabs>(SourceOrderTabs.Underway);
  const [{ data: ways }] = LoginStore.selectItem;
  // The stored way may be missing from the menu, which comes from the store and can change. Then
  // None applies, without overwriting `chosenWay`, so the way counts again once it is back.
  const curWay = ways.find(({ value }) => value === chosenWay)?.value ?? SourceOrderImplementWay.None;
  const isDriver = GlobalData.getIsDriver();

  // Runs after the first render and again if the account turns into a driver's, not at every
  // render.
  useEffect(() => {
    if (isDriver) Gate.noDriver();
  }, [isDriver]);
  // What concerns every way the list hears by itself.
  useAppEvent(AppEvent.updateList, (way) => {
    // An update of one way matters to the list of that way and to the list of all ways. With
    // Bidding chosen, say, an update for another way is passed over.
    if (way === curWay || curWay === SourceOrderImplementWay.None) list.current?.lookAgain();
  });

  const narrow = (way: SourceOrderImplementWay, tab: SourceOrderTabs) => {
    // Choosing the same pair again leaves `filter` unchanged, so the list must be refreshed by
    // hand. Otherwise the two setters below change `filter` in one go. In the second look a new
    // way arrives with progress Underway, its first chip; in the first look the current progress
    // is kept.
    if (way === curWay && tab === orderTabs) list.current?.onRefresh();
    setWay(way);
    setOrderTabs(tab);
  };
  // Takes way and progress from the render it was made in. Any further condition kept in state
  // here has to be added to the list's `filter` too, or the list gets no sign of its change. The
  // status is the constant None, as progress goes out separately as `TabStatus`.
  const requestApi = ({ queryKey, startTime, endTime, paging }: ListQuery) =>
    BillReview.getSourceOrderService().getSourceOrderList.byKey({
      'Condition.QueryKey': queryKey,
      'Condition.ImplementWay': curWay,
      'Condition.Status': SourceOrderStatusEnum.None,
      'Condition.BillDateStart': startTime,
      'Condition.BillDateEnd': endTime,
      'Condition.TabStatus': orderTabs,
      ...paging,
    });

  return (
    <HomePage>
      {isTemplateTwo ? (
        <>
          <SearchTitleBar title="计划列表" searchCallBack={(words) => list.current?.search(words)} />
          <DropDownTabFilter
            tabs={ways.map(({ title, value }) => ({ key: value, label: title, filter: progress }))}
            choice={{ tab: curWay, filter: orderTabs }}
            onChage={({ tab, filter = SourceOrderTabs.Underway }) => narrow(tab, filter)}
          />
        </>
      ) : (
        <PlanMenu
          ways={ways}
          curWay={curWay}
          onSelectMenu={(way) => narrow(way, orderTabs)}
          onCheckTab={setOrderTabs}
        />
      )}
      {isEnterprise() ? (
        <TabPagedList
          ref={list}
          requestApi={requestApi}
          renderItem={renderPlan}
          filter={[curWay, orderTabs].join()}
          refreshOn={refreshOn}
          timeViewType={TimeViewType.按天视图}
          dateType={DateType.货源}
          isShowSearch={UITemplateFactory.getUITemplate().isShowSearch()}
          placeholder={text('manage.inv_36')}
        />
      ) : (
        <NoEnterprise />
      )}
    </HomePage>
  );
});
