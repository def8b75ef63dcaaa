import { row } from '@/components/form/row';
import { AssignMode } from '@/config/enums/plans';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import type { DispatchProps } from './Dispatch';
import { DispatchScreen } from './DispatchScreen';
import type { DispathStore } from './DispathStore';
import { SourceOrderDispatchStrategy } from './strategies';

type ShiperDispatchProps = Omit<DispatchProps, 'dispatchCallBack'>;

declare module '@/platform/router' {
  interface SceneProps {
    ShiperDispatch: ShiperDispatchProps;
  }
}

function progressOf({ dataSource: { planQty, dispatchQty }, weightUnit }: DispathStore) {
  const planned = planQty ? `${text('source.shi_124')}${planQty}${weightUnit},` : '';
  return `${planned}${text('source.cho_139')}${dispatchQty ?? 0}${weightUnit}`;
}

const planHead = (store: DispathStore) => [
  row('refuseText', {
    isShown: () => store.dataSource.unitType_Text && store.dataSource.assignMode === AssignMode.Driver,
    yellowBackgroundText: () => progressOf(store),
  }),
  row('createGoodsHeader', { isGroup: true, label: 'source.ord_543' }),
];

function tellPlans() {
  AppEventBus.emit(AppEvent.updateList);
  AppEventBus.emit(AppEvent.updateSourceDetail);
}

/** A shipper sends a truck of its own choice for a plan. Lists and detail hear of it by their events. */
export const ShiperDispatch = ({ orderId, order }: ShiperDispatchProps) => (
  <DispatchScreen
    title={text('source.sen_34')}
    strategy={SourceOrderDispatchStrategy(orderId || order?.id || '')}
    order={orderId ? undefined : order}
    head={planHead}
    presetsAdvance={!orderId}
    onDispatched={tellPlans}
  />
);
