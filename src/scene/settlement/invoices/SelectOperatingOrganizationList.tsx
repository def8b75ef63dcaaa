import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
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
      <OnceTouch style={styles.customer} onPress={() => Actions.open('SelectOrderList', { openObj, updateData })}>
        <Image source={Images.icon_my_defautp} style={styles.head} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {openObj.name}
          </Text>
          <Text style={styles.belong}>{openObj.belongName}</Text>
        </View>
      </OnceTouch>
    );
  }
}

const styles = StylesUtil.create({
  customer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    padding: 14,
    borderRadius: 12,
    backgroundColor: '#FFF',
  },
  head: { width: 44, height: 44, borderRadius: 22 },
  names: { flex: 1, gap: 4 },
  name: { fontSize: 15, fontWeight: '500', color: '#333' },
  belong: { fontSize: 13, color: '#888' },
});
