import { text } from '@/i18n/TranslateFactory';
import { carrierHead } from './carrierHead';
import { DispatchScreen } from './DispatchScreen';
import { CarrierOrderDispatchStrategy, type DispatchSource } from './strategies';

export interface DispatchProps {
  orderId?: string;
  /** In place of the id: shown at once, and read anew. */
  order?: DispatchSource;
  /** Told when the screen closes after one truck or more. */
  dispatchCallBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    Dispatch: DispatchProps;
  }
}

/** A carrier sends a truck for its order. */
export const Dispatch = ({ orderId, order, dispatchCallBack }: DispatchProps) => (
  <DispatchScreen
    title={text('dispathData.disd270')}
    strategy={CarrierOrderDispatchStrategy(orderId || order?.id || '')}
    order={orderId ? undefined : order}
    head={carrierHead}
    presetsAdvance
    onDispatched={dispatchCallBack}
  />
);
