import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { demand } from '@/components/form/demand';
import { Gate } from '@/components/Gate';
import { askReason, type ReasonQuestion } from '@/components/modal/askReason';
import type { OrderIdentityEnum } from '@/config/enums/documents';
import { SourceOrderPattern } from '@/config/enums/plans';
import type { ReceiptStatusEnum } from '@/config/enums/receipts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { WaybillProgress } from '@/services/bill/consignment';
import type { ReceiptDetail } from '@/services/bill/receipt';
import { BillReview } from '@/services/facades';
import { Questions } from '@/stores/Questions';
import { TransportNodeUtil, type TransportNodeInfo } from '../nodes/TransportNodeUtil';
import { receiptSideOf, type ReceiptSide } from '../receipt/receiptSides';

/** What the list knows of a receipt. */
export interface ListedReceipt {
  consignmentId: string;
  receiptStatus?: ReceiptStatusEnum;
  /** It may be edited or confirmed now. */
  isAllowFinish?: boolean;
  blockReason?: string;
}

interface ReceiptButtonsProps extends ListedReceipt {
  role: OrderIdentityEnum;
  /** What the screen shows. */
  progress: WaybillProgress;
  /** The receipt has been confirmed or refused. */
  onDone: () => void;
}

const whyRefused: ReasonQuestion = {
  title: 'manage.way_570',
  choices: ['manage.way_45', 'manage.way_46'],
  placeholder: 'manage.way_581',
  missing: 'appLogisticsHint:toast.reasonfortheexception',
  maxLength: 500,
};

/** The receipt as it is stored, read anew for each progress. */
function useStoredReceipt(consignmentId: string, progress: WaybillProgress) {
  const [questions] = useState(() => new Questions());
  const stored = useRef<{ progress: WaybillProgress; detail?: ReceiptDetail | null; nodes?: TransportNodeInfo }>({
    progress,
  });
  const load = useEffectEvent(() => {
    const current = (stored.current = { progress, detail: stored.current.detail });
    if (!current.detail) {
      const request = () => BillReview.getReceiptService().getDetail(consignmentId);
      void questions.ask('detail', request, (detail) => (current.detail = detail));
    }
    void questions.ask(
      'nodes',
      () => TransportNodeUtil.getTransportInfo(consignmentId),
      (nodes) => Object.assign(current, { nodes }),
    );
  });
  useEffect(() => load(), [progress]);
  return { stored, questions };
}

/** Refuse, edit, confirm. */
export function ReceiptButtons(props: ReceiptButtonsProps) {
  const { consignmentId, receiptStatus, isAllowFinish, blockReason, role, progress, onDone } = props;
  const { stored, questions } = useStoredReceipt(consignmentId, progress);
  const side = receiptSideOf(role);

  const mayFinish = () => {
    if (!isAllowFinish) Toast.plain(blockReason || text('appLogisticsHint:toast.cannotbereturned'));
    return isAllowFinish;
  };
  const goodsAllow = (action: ReceiptSide['neverForDinas'], refusal: TextKey) =>
    side.neverForDinas !== action ||
    (questions.demand('detail') &&
      Gate.permission(stored.current.detail?.orderPattern !== SourceOrderPattern.Dinas, refusal));

  const refuse = () =>
    side.mayRefuse() &&
    goodsAllow('refuse', 'manage.way_436') &&
    askReason(whyRefused, (refusedReason) => side.refuse({ consignmentId, refusedReason }));

  const edit = () =>
    mayFinish() &&
    goodsAllow('edit', 'manage.way_501') &&
    side.mayConfirm() &&
    Actions.open('ReturnOrderEdit', { consignmentId, role, receiptStatus, refreshData: onDone });

  const confirm = async () => {
    const { detail, nodes, progress: shown } = stored.current;
    if (!mayFinish() || !side.mayConfirm()) return false;
    if (!nodes) {
      void questions.awaiting('nodes');
      return demand(false, 'appLogisticsHint:toast.cannotbereturnednull');
    }
    const transportList = TransportNodeUtil.getStoredList(nodes, nodes.unitType || detail?.unitType);
    const { driverDeliveryTime = '' } = shown;
    return side.confirm({ consignmentId, acceptanceCode: nodes.signCode, transportList, driverDeliveryTime });
  };

  return (
    <ButtonBar>
      <FlexButton
        showLine
        text={text('manage.car_383')}
        confirmModalConfig={{ content: text('manage.way_446') }}
        requestPromise={refuse}
        dealSuccess={onDone}
      />
      <FlexButton text={text('manage.ret_315')} onClick={edit} />
      <FlexButton
        type="main"
        text={text('manage.ret_355')}
        confirmModalConfig={{ content: text('manage.ret_309') }}
        requestPromise={confirm}
        dealSuccess={onDone}
      />
    </ButtonBar>
  );
}
