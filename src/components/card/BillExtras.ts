import { action, observableRef } from 'mobx';
import { settled } from 'kiv-app-basic-module/settled';
import type { TransportFeeFromEnum } from '@/config/enums/fees';
import { inSameTone } from '@/network/quietly';
import type { TransportFee } from '@/services/bill/transportFee';
import { BillReview } from '@/services/facades';
import type { Absent } from './cardFields';
import { getTransportFeeRelationList } from './TransitFeeCard';

async function findContract(billCode: string | Absent): Promise<string | undefined> {
  const service = BillReview.getAgreementInfoService();
  const goOn = inSameTone();
  if (!billCode || !(await service.hasAgreement(billCode))?.hasAgreement) return undefined;
  return (await goOn(() => service.fileShowBySysCode(billCode)))?.urls?.[0];
}

/** The contract and the fees of an order or a waybill. They come after its record, and are kept apart from it. */
export class BillExtras {
  @observableRef accessor contractUrl: string | undefined;
  @observableRef accessor feeList: readonly TransportFee[] | undefined;

  load(billCode: string | Absent, feesOf: string | Absent, from: TransportFeeFromEnum): void {
    void settled(findContract(billCode).then(action((url) => (this.contractUrl = url))));
    void settled(getTransportFeeRelationList(feesOf ?? undefined, from).then(action((fees) => (this.feeList = fees))));
  }
}
