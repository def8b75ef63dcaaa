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
import { refusalOf } from '@/network/refusals';
import { forAWhile } from '@/network/take';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { WaybillProgress } from '@/services/bill/consignment';
import type { ReceiptDetail } from '@/services/bill/receipt';
import { BillReview } from '@/services/facades';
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
  /** What the screen shows by now: it may have changed behind the question of a press. */
  getReading: () => ReceiptReading;
  readAgain: () => unknown;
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

/** The receipt as it is stored. The timeline doesn't wait for it; a press does. */
export class StoredReceipt {
  /** Absent until it has been read, and null where the server has none. */
  detail?: ReceiptDetail | null;
  nodes?: TransportNodeInfo;
  isComing = true;
  readonly reading: Promise<void>;

  constructor(consignmentId: string) {
    this.reading = this.read(consignmentId);
  }

  private async read(consignmentId: string) {
    const detail = BillReview.getReceiptService().getDetail(consignmentId);
    [this.detail, this.nodes] = await Promise.all([
      detail.catch((reason) => (refusalOf(reason) ? null : undefined)),
      TransportNodeUtil.getTransportInfo(consignmentId).catch(() => undefined),
    ]);
    this.isComing = false;
  }
}

/** What one reading finds: a confirmation sends the nodes that were read with the progress on the screen. */
export interface ReceiptReading {
  progress: WaybillProgress;
  stored: StoredReceipt;
}

/** Refuse, edit, confirm. */
export function ReceiptButtons(props: ReceiptButtonsProps) {
  const { consignmentId, receiptStatus, isAllowFinish, blockReason, role, getReading, readAgain, onDone } = props;
  const side = receiptSideOf(role);

  const mayFinish = () => {
    if (!isAllowFinish) Toast.plain(blockReason || text('appLogisticsHint:toast.cannotbereturned'));
    return isAllowFinish;
  };
  const waitForReceipt = async () => {
    await forAWhile(getReading().stored.reading);
    return true;
  };
  const demandRead = (isRead: boolean) => {
    if (!isRead && !getReading().stored.isComing) readAgain();
    return demand(isRead, 'appLogisticsHint:toast.cannotbereturnednull');
  };
  const goodsAllow = (action: ReceiptSide['neverForDinas'], refusal: TextKey) => {
    if (side.neverForDinas !== action) return true;
    const { detail } = getReading().stored;
    return (
      demandRead(detail !== undefined) && Gate.permission(detail?.orderPattern !== SourceOrderPattern.Dinas, refusal)
    );
  };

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
    const { progress, stored } = getReading();
    const { detail, nodes } = stored;
    if (!mayFinish() || !side.mayConfirm()) return false;
    if (!nodes) return demandRead(false);
    const transportList = TransportNodeUtil.getStoredList(nodes, nodes.unitType || detail?.unitType);
    const { driverDeliveryTime = '' } = progress;
    return side.confirm({ consignmentId, acceptanceCode: nodes.signCode, transportList, driverDeliveryTime });
  };

  return (
    <ButtonBar>
      <FlexButton
        showLine
        text={text('manage.car_383')}
        checkParam={() => side.neverForDinas !== 'refuse' || waitForReceipt()}
        confirmModalConfig={{ content: text('manage.way_446') }}
        requestPromise={refuse}
        dealSuccess={onDone}
      />
      <FlexButton
        text={text('manage.ret_315')}
        checkParam={() => side.neverForDinas !== 'edit' || waitForReceipt()}
        onClick={edit}
      />
      <FlexButton
        type="main"
        text={text('manage.ret_355')}
        checkParam={waitForReceipt}
        confirmModalConfig={{ content: text('manage.ret_309') }}
        requestPromise={confirm}
        dealSuccess={onDone}
      />
    </ButtonBar>
  );
}
