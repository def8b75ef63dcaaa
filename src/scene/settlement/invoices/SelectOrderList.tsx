import { Observer } from 'mobx-react';
import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { Editable } from '@/components/Editable';
import { demand } from '@/components/form/demand';
import { type PagedListHandle, TabPagedList } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { Tick } from '@/components/Tick';
import { CommonUtil } from '@/config/CommonUtil';
import { money } from '@/config/money/amounts';
import { text } from '@/i18n/TranslateFactory';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import type { InvoiceableWaybill, InvoiceCustomer } from '@/services/bill/invoice';
import { PayTotalBar } from '../PayTotalBar';
import { InvoiceWaybillCard } from './InvoiceWaybillCard';
import { WaybillSelection } from './WaybillSelection';

interface SelectOrderListProps {
  openObj: InvoiceCustomer;
  updateData?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectOrderList: SelectOrderListProps;
  }
}

/** The second step of a new request: which waybills it covers. */
export class SelectOrderList extends BaseScreen<SelectOrderListProps> {
  private readonly list = createRef<PagedListHandle<InvoiceableWaybill>>();
  private readonly selection = new WaybillSelection(this.props.openObj, () => this.list.current?.getRows() ?? []);

  private apply = async () => {
    const { updateData } = this.props;
    const requestInvoiceId = await this.selection.apply();
    this.list.current?.onRefresh();
    updateData?.();
    if (requestInvoiceId && !this.isUnmount) Actions.open('ApplyOpenTicket', { requestInvoiceId, updateData });
  };

  private renderWaybill = (item: InvoiceableWaybill) => (
    <Editable>
      <InvoiceWaybillCard item={item} isSelect={this.selection.has(item)} callBack={this.selection.toggle} />
    </Editable>
  );

  private renderBar = () => {
    const { total, isSelectAll, currentSelectList } = this.selection;
    return (
      <PayTotalBar
        title={text('manage.sel_231')}
        price={money(total)}
        text={text('manage.sel_237')}
        checkParam={() => demand(currentSelectList.length > 0, 'appLogisticsHint:toast.pleaseselectwaybill', 'plain')}
        requestPromise={this.apply}
      >
        <Editable>
          <Tick
            label={text('manage.sel_227')}
            isTicked={isSelectAll}
            onPress={() => this.selection.selectAll(!isSelectAll)}
          />
        </Editable>
      </PayTotalBar>
    );
  };

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('manage.sel_201')} />
        <TabPagedList
          ref={this.list}
          timeViewType={TimeViewType.按天视图}
          dateType={DateType.一年}
          pageSize={CommonUtil.PAGE_SIZE_TWENTY}
          placeholder={text('manage.inv_36')}
          requestApi={this.selection.requestApi}
          renderItem={this.renderWaybill}
        />
        <Observer>{this.renderBar}</Observer>
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
