/*
 * Shows who is driving a waybill: one mapper call yields the values, which go as label and value
 * rows to a shared card, with the phone row built by its own helper between them. Being an
 * observer, it draws again when an observable setting read during rendering changes.
 */
import { observer } from 'mobx-react';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { infoRows, phoneRow } from '@/components/card/cardFields';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { text } from '@/i18n/TranslateFactory';
import type { WaybillDetail } from '@/services/bill/consignment';
import { JurisdictionNode } from '@/stores/pay/channels';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';

export const DriverInfoCard = observer(({ waybill }: { waybill: WaybillDetail }) => {
  const { name, plateNum, phone, orderNum, caption } = CardDataUtil.handleDriverInfoCardData(waybill);
  // Both the pay node and the server setting must be on. Otherwise `hasCaptains && caption` hands
  // `infoRows` a falsy value in place of the captain's text.
  const hasCaptains =
    PayNodeStore.getNodeJurisdiction(JurisdictionNode.CarCaptain) && ServerConfigStore.isOpenAuthTruckTeamWay;
  return (
    <DeliveryInfoCard
      title={text('components.dri_32')}
      source={[
        ...infoRows([
          ['components.dri_34', name],
          ['components.scr_53', plateNum],
        ]),
        phoneRow(phone),
        ...infoRows([
          ['components.dri_52', orderNum],
          ['components.dri_57', hasCaptains && caption],
        ]),
      ]}
    />
  );
});
