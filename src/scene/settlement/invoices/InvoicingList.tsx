import { TabListComponent, type TabListProps } from '@/components/list/TabListComponent';
import { pagedList } from '@/components/list/TabPagedList';
import { InvoicePayStatusEnum, InvoiceStatusEnum, RequestInvoiceAuditStatusEnum } from '@/config/enums/invoices';
import { text } from '@/i18n/TranslateFactory';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import { InvoiceRequestCard } from './InvoiceRequestCard';
import { getRequestInvoiceList, type Statuses } from './invoiceRequests';

declare module '@/platform/router' {
  interface SceneProps {
    InvoicingList: TabListProps;
  }
}

const requestsIn = (statuses: Statuses) =>
  pagedList({
    timeViewType: TimeViewType.按天视图,
    dateType: DateType.三个月,
    placeholder: text('manage.inv_36'),
    requestApi: (query) => getRequestInvoiceList(statuses, query),
    keyOf: (row) => row.requestInvoiceId,
    renderItem: (row, { onRefresh }) => <InvoiceRequestCard row={row} onRefresh={onRefresh} />,
  });

/** The invoices that an enterprise has asked the platform for. */
export class InvoicingList extends TabListComponent {
  protected override getTabData() {
    const onRight = () => Actions.open('SelectOperatingOrganizationList', { updateData: this.onRefresh });
    return {
      tabTitle: text('manage.inv_25'),
      right: { rightTitle: text('manage.inv_26'), onRight },
      routes: [
        { key: 'All', title: text('manage.his_43'), ...requestsIn({}) },
        {
          key: 'Reviewed',
          title: text('manage.inv_47'),
          ...requestsIn({ auditStatus: RequestInvoiceAuditStatusEnum.WaitAudit }),
        },
        { key: 'Paid', title: text('manage.inv_58'), ...requestsIn({ payStatus: InvoicePayStatusEnum.NonPay }) },
        { key: 'Invoiced', title: text('manage.inv_69'), ...requestsIn({ invoiceStatus: InvoiceStatusEnum.Opened }) },
      ],
    };
  }
}
