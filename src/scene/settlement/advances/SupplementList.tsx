import { TabListComponent, type TabListProps } from '@/components/list/TabListComponent';
import { pagedList } from '@/components/list/TabPagedList';
import { CommonUtil } from '@/config/CommonUtil';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { AdvanceCard } from './AdvanceCard';
import { getAddPrePayList } from './SupplementDetailsStore';

declare module '@/platform/router' {
  interface SceneProps {
    SupplementList: TabListProps;
  }
}

/** The waybills on which an advance can still be paid. */
export class SupplementList extends TabListComponent {
  protected override getTabData() {
    return {
      tabTitle: text('mine.sup_102'),
      right: { rightTitle: text('mine.sup_89'), onRight: () => Actions.open('PrePaymentRecord') },
      routes: [],
      singleRoute: pagedList({
        pageSize: CommonUtil.PAGE_SIZE_TWENTY,
        placeholder: text('manage.inv_36'),
        requestApi: ({ queryKey, paging }) => getAddPrePayList(queryKey, paging),
        renderItem: (row, { onRefresh }) => (
          <AdvanceCard
            row={row}
            title={text('mine.sup_95')}
            amount={row.receivableFee}
            onPress={() => Actions.open('SupplementDetails', { currentSelect: row, updateData: onRefresh })}
          />
        ),
      }),
    };
  }
}
