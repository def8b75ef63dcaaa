import { action, actionBound, computed, observable, observableRef, runInAction } from 'mobx';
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

  requestApi = async ({ queryKey, startTime, endTime, paging }: ListQuery) => {
    const { customer } = this;
    const page = await BillReview.getInvoiceService().getConsignmentList.byKey({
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
    // Rows that aren't ticked take back the mark of all: a press on it would untick every one. A next page leaves it.
    const rows = page?.items ?? [];
    if (paging.SkipCount === 0 && !(rows.length > 0 && rows.every(this.has)))
      runInAction(() => (this.isSelectAll = false));
    return page;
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

  /** Ticks also what shows, or unticks all, even what no longer shows. */
  @action selectAll(isWanted: boolean) {
    const rows = this.getRows();
    this.currentSelectList = isWanted ? [...this.currentSelectList, ...rows.filter((row) => !this.has(row))] : [];
    this.isSelectAll = isWanted && rows.length > 0;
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
