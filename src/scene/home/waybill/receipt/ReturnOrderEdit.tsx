import type { DealData } from '@/components/buttons/DealData';
import { FormPage } from '@/components/form/FormPage';
import { row } from '@/components/form/row';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { RecordScreen } from '@/components/RecordScreen';
import type { OrderIdentityEnum } from '@/config/enums/documents';
import { ReceiptStatusEnum } from '@/config/enums/receipts';
import { text } from '@/i18n/TranslateFactory';
import { BillReview } from '@/services/facades';
import { loadNodeSource } from '../nodes/NodeDraft';
import { receiptRows } from './receiptRows';
import { receiptSideOf } from './receiptSides';
import { ReturnOrderEditStore } from './ReturnOrderEditStore';

interface ReturnOrderEditProps {
  consignmentId: string;
  /** The side that confirms. */
  role: OrderIdentityEnum;
  receiptStatus?: ReceiptStatusEnum;
  /** Told when the receipt has been confirmed. */
  refreshData?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    ReturnOrderEdit: ReturnOrderEditProps;
  }
}

/** Corrects a receipt and confirms it in one step. */
export class ReturnOrderEdit extends RecordScreen<ReturnOrderEditProps, readonly RowDescriptor[]> {
  protected override async load() {
    const { consignmentId, receiptStatus } = this.props;
    const source = await loadNodeSource(consignmentId, (id) => BillReview.getReceiptService().getDetail(id));
    if (!source) return undefined;
    const store = new ReturnOrderEditStore(source);
    return [
      ...receiptRows(store, receiptStatus === ReceiptStatusEnum.ShipperRefused),
      row('bottomButtonGroup', {
        buttons: [
          {
            text: 'manage.ret_355',
            type: 'main',
            questions: store.questions,
            confirmModalConfig: () => ({ content: text('manage.ret_309') }),
            submit: () => this.submit(store),
            deletesImages: true,
          },
        ],
      }),
    ];
  }

  private submit(store: ReturnOrderEditStore): DealData | undefined {
    const side = receiptSideOf(this.props.role);
    if (!side.mayConfirm() || !store.checkParam() || store.questions.holdsBack()) return undefined;
    return {
      requestPromise: () => side.confirm(store.getConfirmation()),
      dealResponse: (isDone) => {
        if (!isDone) return;
        this.close();
        this.props.refreshData?.();
      },
    };
  }

  protected override navigation() {
    return { title: text('manage.ret_315') };
  }

  protected override renderRecord(rows: readonly RowDescriptor[]) {
    return <FormPage rows={rows} />;
  }
}
