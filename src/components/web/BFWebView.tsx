import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getSource, type PageHandle } from './page';
import { PageView } from './PageView';

/** What a page of the bank channel tells the app. */
const EVENTS = ['onPayComplete', 'onTakeResult', 'onWithdrawSuccess', 'onRechargeSuccess', 'onCloseH5'] as const;

export interface BankMessage {
  readonly eventName: (typeof EVENTS)[number];
  readonly data?: unknown;
}

export interface BFWebViewProps {
  ref?: Ref<Pick<PageHandle, 'reload'>>;
  loadUrl?: string;
  loadHtml?: string;
  title?: string;
  /** Each new number is a press of the back key: the page goes back, or `onCanGoBack` says that it can't. */
  canGoBack?: number;
  style?: StyleProp<ViewStyle>;
  onStart?: () => void;
  onFinish?: () => void;
  onError?: () => void;
  onCanGoBack?: (event: { nativeEvent: { canGoBack: boolean } }) => void;
  /** Every message of the page, each once: that a payment is complete, too. */
  onRecvBF?: (event: { nativeEvent: { jsonResult: BankMessage } }) => void;
  /** The page sent what nobody understands. */
  onMessageError?: (event: { nativeEvent: { message: string } }) => void;
}

function read(text: string): BankMessage | undefined {
  try {
    const message = JSON.parse(text) as BankMessage | null;
    return EVENTS.find((name) => name === message?.eventName) && message!;
  } catch {
    return undefined;
  }
}

/** The pages of the bank payment channel. */
export function BFWebView({ ref, loadUrl, loadHtml, title, canGoBack, style, ...handlers }: BFWebViewProps) {
  const { onStart, onFinish, onError, onCanGoBack, onRecvBF, onMessageError } = handlers;
  const page = useRef<PageHandle>(null);
  const hasHistory = useRef(false);
  const lastRequest = useRef(canGoBack);
  useImperativeHandle(ref, () => ({ reload: () => page.current?.reload() }));

  useEffect(() => {
    if (lastRequest.current === canGoBack) return;
    lastRequest.current = canGoBack;
    if (hasHistory.current) page.current?.goBack();
    else onCanGoBack?.({ nativeEvent: { canGoBack: false } });
  }, [canGoBack, onCanGoBack]);

  const source = getSource({ url: loadUrl, html: loadHtml });
  if ('uri' in source && !source.uri) return null;
  return (
    <PageView
      ref={page}
      source={source}
      title={title}
      style={style}
      onLoadStart={onStart}
      onLoad={onFinish}
      onError={onError}
      onNavigationStateChange={(state) => {
        hasHistory.current = state.canGoBack;
      }}
      onMessage={({ nativeEvent: { data } }) => {
        const jsonResult = read(data);
        if (jsonResult) onRecvBF?.({ nativeEvent: { jsonResult } });
        else onMessageError?.({ nativeEvent: { message: data.slice(0, 200) } });
      }}
    />
  );
}
