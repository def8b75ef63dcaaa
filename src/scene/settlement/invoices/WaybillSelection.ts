import { action, actionBound, computed, observable, observableRef } from 'mobx';
import { sendOnce, watchForNew } from '@/components/buttons/sendOnce';
import type { ListQuery } from '@/components/list/TabPagedList';
import { sum } from '@/config/money/decimal';
import { loseAnswer } from '@/network/transformResult';
import type { InvoiceableWaybill, InvoiceCustomer } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';
import { draftsLike } from './invoiceRequests';

/** The waybills that go into a request. What is ticked stays so through searches and other days. */
export class WaybillSelection {
  /** In the order in which they were ticked. */
  @observableRef accessor currentSelectList: readonly InvoiceableWaybill[] = [];
  @observable accessor isSelectAll = false;

  constructor(
    private readonly customer: InvoiceCustomer,
    /** The rows that the list shows. */
    private readonly getRows: () => readonly InvoiceableWaybill[],
  ) {}

  requestApi = ({ queryKey, startTime, endTime, paging }: ListQuery) => {
    const { customer } = this;
    return BillReview.getInvoiceService().getConsignmentList.byKey({
      'Condition.Id': customer.id,
      'Condition.Name': customer.name ?? undefined,
      'Condition.OrgCode': customer.orgCode ?? undefined,
      'Condition.BelongOrgCode': customer.belongOrgCode ?? undefined,
      'Condition.BelongName': customer.belongName ?? undefined,
      'Condition.StatementStartTime': startTime,
      'Condition.StatementEndTime': endTime,
      'Condition.FieldValue': queryKey,
      ...paging,
    });
  };

  @computed get total(): number {
    return sum(...this.currentSelectList.map(({ realFee }) => realFee));
  }

  has = ({ consignmentId }: InvoiceableWaybill): boolean =>
    this.currentSelectList.some((row) => row.consignmentId === consignmentId);

  @actionBound toggle(row: InvoiceableWaybill) {
    const others = this.currentSelectList.filter(({ consignmentId }) => consignmentId !== row.consignmentId);
    this.currentSelectList = this.has(row) ? others : [...others, row];
    this.isSelectAll = this.getRows().every(this.has);
  }

  @action selectAll(isWanted: boolean) {
    this.currentSelectList = isWanted ? this.getRows() : [];
    this.isSelectAll = this.currentSelectList.length > 0;
  }

  /** Answers with the id of the new request; with false while nobody knows whether there is one. */
  async apply(): Promise<string | false> {
    const { total } = this;
    const list = this.currentSelectList.map(({ statementId, feeId }) => ({ statementId, feeId }));
    const madeId = await sendOnce({
      subject: `invoice for ${this.customer.id}`,
      watch: watchForNew(() => draftsLike(list.length, total)),
      send: async () => {
        const answer = await BillReview.getInvoiceService().saveRequestInvoice({ list });
        if (!answer?.requestInvoiceId) throw loseAnswer();
        return answer.requestInvoiceId;
      },
    });
    if (madeId) this.selectAll(false);
    return madeId;
  }
}
