import { actionBound, observable } from 'mobx';
import { type ContainerEntry, containersToSend } from '@/components/form/rows/ContainerListView';
import { CommonUtil } from '@/config/CommonUtil';
import type { ReceiptConfirmation, ReceiptDetail } from '@/services/bill/receipt';
import { nodeChecks, passesChecks } from '../nodes/nodeChecks';
import { NodeDraft } from '../nodes/NodeDraft';

const checks = [
  nodeChecks.times,
  nodeChecks.signCodeForm,
  nodeChecks.signCodeGiven,
  nodeChecks.addImages,
  nodeChecks.removeImages,
  nodeChecks.loadedLimit,
  nodeChecks.signedLimit,
  nodeChecks.loadedForm,
  nodeChecks.deliveryTime,
  nodeChecks.signedForm,
  nodeChecks.arriveGoodsImages,
  nodeChecks.arriveStationImages,
];

/** One receipt while it is corrected. It lives as long as its screen. */
export class ReturnOrderEditStore extends NodeDraft<ReceiptDetail> {
  /** Without its white space. */
  @observable accessor remark = '';
  /** As it was typed. */
  @observable accessor remarkLength = 0;
  /** Empty as long as the user has touched none. */
  containerList: readonly ContainerEntry[] = [];

  @actionBound setText(typed: string) {
    const remark = CommonUtil.getString(typed);
    if (remark === this.remark) return;
    this.remark = remark;
    this.remarkLength = typed.length;
  }

  checkParam = () => passesChecks(this, checks);

  getConfirmation(): ReceiptConfirmation {
    const containerList = containersToSend(this.containerList);
    return { ...this.getAcceptance({ hasRemarks: true }), containerList, remark: this.remark };
  }
}
