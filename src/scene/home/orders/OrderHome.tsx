/*
 * Holds the choice of tab and chips for the order page and hands it to the head of the current
 * look and to the list below. The rows of `orderTabs` are translated into head tabs on each
 * render, while the chosen row itself renders the list. Filters reach the list as props;
 * refreshing and searching go through the `body` ref.
 */
import { observer } from 'mobx-react';
import { useRef, useState } from 'react';
import type { PagedListHandle } from '@/components/list/TabPagedList';
import { text } from '@/i18n/TranslateFactory';
import { isTemplateTwo } from '@/platform/theme';
import { DropDownTabFilter } from '../heads/DropDownTabFilter';
import { OrderTab } from '../heads/OrderTab';
import { SearchTitleBar } from '../heads/SearchTitleBar';
import { firstChoice, type HeadTab, type TabChoice } from '../heads/tabChoice';
import { HomePage } from '../HomePage';
import { orderTabs, type ChipValue, type OrderBodyProps, type OrderTabRow } from './orderTabs';

type Choice = TabChoice<OrderTabRow, ChipValue>;

const chipsOf = (row: OrderTabRow['filter']) => row?.map(([label, value]) => ({ label: text(label), value }));

/**
 * The row itself is the key, so a reported choice leads straight back to `renderBody` and
 * `hasSearch`. Rows are module constants and keep their identity between renders, though these
 * head objects are made anew.
 */
const headOf = (row: OrderTabRow): HeadTab<OrderTabRow, ChipValue> => ({
  key: row,
  label: text(row.label),
  filter: chipsOf(row.filter),
  filter2: chipsOf(row.filter2),
});

const Body = ({ tab, ...props }: OrderBodyProps & { tab: OrderTabRow }) => tab.renderBody(props);

/** Carrier orders, biddings and grab orders under one head. Only the list of the chosen tab exists. */
export const OrderHome = observer(function OrderHome() {
  const body = useRef<PagedListHandle>(null);
  const [chosen, setChosen] = useState<Choice>();
  // A row without `isShown` counts as shown.
  const shown = orderTabs.filter(({ isShown }) => isShown?.() ?? true);
  // A permission may be withdrawn while its tab is open.
  const choice = chosen && shown.includes(chosen.tab) ? chosen : firstChoice(headOf(orderTabs[0]));
  const { tab, filter, filter2 } = choice;

  const onChage = (next: Choice) => {
    // Choosing the same tab and chips again changes no prop, so the list has to be told to
    // refresh. After any real change the new filters, or the new key of another tab, do that work.
    if (next.tab === tab && next.filter === filter && next.filter2 === filter2) body.current?.onRefresh();
    setChosen(next);
  };
  const searchData = (words: string) => body.current?.search(words);
  const Head = isTemplateTwo ? DropDownTabFilter : OrderTab;

  return (
    <HomePage>
      {isTemplateTwo && (
        <SearchTitleBar
          key={`search ${tab.label}`}
          title="订单列表"
          searchCallBack={tab.hasSearch === false ? undefined : searchData}
        />
      )}
      <Head tabs={shown.map(headOf)} choice={choice} onChage={onChage} />
      <Body key={tab.label} ref={body} {...choice} />
    </HomePage>
  );
});
