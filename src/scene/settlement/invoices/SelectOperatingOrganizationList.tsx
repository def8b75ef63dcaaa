import { Image, Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { TabListComponent } from '@/components/list/TabListComponent';
import { pagedList } from '@/components/list/TabPagedList';
import { CommonUtil } from '@/config/CommonUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { InvoiceCustomer } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';

interface Props {
  /** Told when a request has been made, and when it has been submitted. */
  updateData?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectOperatingOrganizationList: Props;
  }
}

/** The first step of a new request: whom the invoice is for. */
export class SelectOperatingOrganizationList extends TabListComponent<Props> {
  protected override getTabData() {
    return {
      tabTitle: text('manage.sel_65'),
      routes: [],
      singleRoute: pagedList({
        pageSize: CommonUtil.PAGE_SIZE_TWENTY,
        placeholder: text('manage.inv_36'),
        requestApi: ({ queryKey, paging }) =>
          BillReview.getInvoiceService().getAccount.byKey({ 'Condition.FieldValue': queryKey, ...paging }),
        renderItem: (customer) => this.renderCustomer(customer),
      }),
    };
  }

  private renderCustomer(openObj: InvoiceCustomer) {
    const { updateData } = this.props;
    return (
      <RowCard
        start={<Image source={Images.icon_my_defautp} style={styles.head} />}
        onPress={() => Actions.open('SelectOrderList', { openObj, updateData })}
      >
        <Text numberOfLines={1} style={rowTexts.name}>
          {openObj.name}
        </Text>
        <Text style={rowTexts.note}>{openObj.belongName}</Text>
      </RowCard>
    );
  }
}

const styles = StylesUtil.create({
  head: { width: 44, height: 44, borderRadius: 22 },
});
