import { text } from '@/i18n/TranslateFactory';
import { carrierHead } from './carrierHead';
import { DispatchScreen } from './DispatchScreen';
import { ExceptionDispatchStrategy } from './strategies';

interface ExceptionDispatchProps {
  /** The id of the exception. */
  orderId: string;
  /** From the list of exceptions: the note tells only what is left. */
  isExcept?: boolean;
  dispatchCallBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    ExceptionDispatch: ExceptionDispatchProps;
  }
}

/** Sends another truck in place of one whose driver has reported trouble. */
export const ExceptionDispatch = ({ orderId, isExcept, dispatchCallBack }: ExceptionDispatchProps) => (
  <DispatchScreen
    title={text('dispathData.stod148')}
    strategy={ExceptionDispatchStrategy(orderId)}
    head={(store) => carrierHead(store, isExcept)}
    onDispatched={dispatchCallBack}
  />
);
