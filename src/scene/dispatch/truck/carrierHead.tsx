import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { handleCarrierDetailYellowBackgroundText, handleDeliveryCarInfo } from '@/components/card/orderCards';
import { alike, row } from '@/components/form/row';
import { text } from '@/i18n/TranslateFactory';
import type { DispathStore } from './DispathStore';

/** Which carrier order this is, and what is left of it. */
export const carrierHead = (store: DispathStore, isShort = false) =>
  alike({ isShown: () => store.dataSource.unitType_Text }, [
    row('custom', {
      render: () => (
        <DeliveryInfoCard title={text('manage.dis_159')} source={handleDeliveryCarInfo(store.dataSource)} />
      ),
    }),
    row('refuseText', {
      isGroup: true,
      yellowBackgroundText: () => handleCarrierDetailYellowBackgroundText(store.dataSource, isShort),
    }),
  ]);
