import { TransportFeeTargetEnum, type TransportFeeFromEnum } from '@/config/enums/fees';
import { text } from '@/i18n/TranslateFactory';
import type { TransportFee } from '@/services/bill/transportFee';
import { BillReview } from '@/services/facades';
import { join, type Absent } from './cardFields';
import { DeliveryInfoCard } from './DeliveryInfoCard';

/** The fees that a carrier pays its driver on the way. */
export const getTransportFeeRelationList = (billId: string | undefined, from: TransportFeeFromEnum, feeId?: string) =>
  BillReview.getTransportFeeRelationService().getTransportFeeRelationList(
    billId,
    false,
    from,
    TransportFeeTargetEnum.CarrierToDriver,
    feeId,
  );

export const TransitFeeCard = ({ feeList }: { feeList: readonly TransportFee[] | Absent }) => (
  <DeliveryInfoCard
    title={text('components.int_28')}
    source={feeList?.map(({ name, fee }) => ({ title: join(name), value: join(fee) }))}
  />
);
