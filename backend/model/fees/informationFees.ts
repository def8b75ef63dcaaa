import { InformationFeeOperateTypeEnum, InformationFeeTypeEnum } from '@/config/enums/fees';
import { ShipperAssignDriverTypeEnum } from '@/config/enums/plans';
import { toCents } from '@/config/money/decimal';
import type { InformationFeeEntry } from '@/services/auth/informationFee';

import type { Document, Documents } from '../../documents';
import { waybillsOf } from '../freight/documents';
import { placeOf } from '../freight/parties';
import { waybillLives } from '../freight/quantities';
import { feeTermsOf } from './terms';

/** Money that an enterprise has put by for information fees. */
interface TopUp extends Document {
  readonly enterpriseId: string;
  readonly amount: number;
  readonly time: string;
}

export const topUpsOf = (documents: Documents) => documents.collection<TopUp>('informationTopUps');

const { Recharge, Charging, Refund } = InformationFeeOperateTypeEnum;
const texts = { [Recharge]: '充值', [Charging]: '扣费', [Refund]: '退费' };

const entry = (type: keyof typeof texts, orderNo: string, amount: number, creationTime: string) => ({
  informationFeeOperateType: type,
  informationFeeOperateType_Text: texts[type],
  orderNo,
  amount,
  creationTime,
});

/** The newest first. Each waybill of a matched business costs its owner the fee, which one that dies gives back. */
export const informationEntriesOf = (documents: Documents, enterpriseId: string): InformationFeeEntry[] => {
  const { informationFeeType, informationFeeVal } = feeTermsOf(documents, enterpriseId).information;
  const charges = waybillsOf(documents)
    .list((waybill) => {
      const { ownerId, form } = placeOf(documents, waybill).plan;
      return ownerId === enterpriseId && form.shipperAssignType === ShipperAssignDriverTypeEnum.MatchBusiness;
    })
    .flatMap((waybill) => {
      const { billCode, qty, price, createdAt, statusTime } = waybill;
      const isFlat = informationFeeType === InformationFeeTypeEnum.One;
      const amount = isFlat ? informationFeeVal : toCents((qty * price * informationFeeVal) / 100);
      const charge = entry(Charging, billCode, amount, createdAt);
      return waybillLives(waybill) ? [charge] : [entry(Refund, billCode, amount, statusTime), charge];
    });
  const topUps = topUpsOf(documents)
    .list((topUp) => topUp.enterpriseId === enterpriseId)
    .map(({ id, amount, time }) => entry(Recharge, id, amount, time));
  return [...charges, ...topUps].sort((a, b) => b.creationTime.localeCompare(a.creationTime));
};
