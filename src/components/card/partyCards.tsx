import { ShipperAssignDriverTypeEnum } from '@/config/enums/plans';
import { text } from '@/i18n/TranslateFactory';
import type { Parties } from '@/services/bill/order';
import { infoRows, phoneRow } from './cardFields';
import { DeliveryInfoCard } from './DeliveryInfoCard';
import type { handleShipperInfo } from './waybillCards';

type ShipperInfo = ReturnType<typeof handleShipperInfo> & { showPhone?: boolean };

export const ShipperInfoCard = ({ data }: { data: ShipperInfo }) => (
  <DeliveryInfoCard
    title={text('components.shi_24')}
    source={[
      ...infoRows([
        ['components.shi_27', data.shipperName],
        ['components.car_54_3', data.name],
      ]),
      phoneRow(data.showPhone !== false && data.phone),
      ...infoRows([['components.shi_47', data.orderNum]]),
    ]}
  />
);

interface CarrierInfo extends Parties {
  title?: string;
  billCode?: string;
  shipperAssignType?: ShipperAssignDriverTypeEnum;
}

/** Where the platform only brings the two sides together, the shipper stands in the carrier's place. */
export function CarrierInfoCard({ carrierInfo: order }: { carrierInfo: CarrierInfo }) {
  const [name, contact, phone] =
    order.shipperAssignType === ShipperAssignDriverTypeEnum.MatchBusiness
      ? [order.shipperName, order.shipperContacts, order.shipperTel]
      : [order.carrierName, order.carrierContacts, order.carrierTel];
  return (
    <DeliveryInfoCard
      title={order.title || text('components.car_52')}
      source={[
        ...infoRows([['components.car_54_3', [name, contact].filter(Boolean).join('  |  ')]]),
        phoneRow(phone),
        ...infoRows([['components.scr_44', order.billCode]]),
      ]}
    />
  );
}
