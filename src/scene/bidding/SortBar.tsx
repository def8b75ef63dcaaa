import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ClickToSort } from '@/components/list/ClickToSort';
import { NoticeOrderTypeEnum } from '@/config/enums/bidding';
import { text } from '@/i18n/TranslateFactory';

/** The newest come first, until the user chooses. */
export const FIRST_ORDER: NoticeOrderTypeEnum = NoticeOrderTypeEnum.TimeDesc;

/** Sorts bids or grabs by time or by price. */
export const SortBar = ({ onClickSort }: { onClickSort: (order: NoticeOrderTypeEnum) => void }) => (
  <ClickToSort<NoticeOrderTypeEnum>
    sortTypeList={[
      { name: text('manage.his_222'), asc: NoticeOrderTypeEnum.TimeAsc, des: NoticeOrderTypeEnum.TimeDesc },
      { name: text('manage.his_222_1'), asc: NoticeOrderTypeEnum.PriceAsc, des: NoticeOrderTypeEnum.PriceDesc },
    ]}
    defaultSortType={FIRST_ORDER}
    onClickSort={onClickSort}
    style={styles.bar}
  />
);

const styles = StylesUtil.create({ bar: { marginTop: 8 } });
