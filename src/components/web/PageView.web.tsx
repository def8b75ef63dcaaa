import { useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import type { PageViewProps } from './page';
import { useSheetTaps } from './useSheetTaps';

/** A double click beside the frame, as one on a page that takes no touch, would mark the page as a text. */
const VIEW = { flex: 1, userSelect: 'none' } as const;
const FRAME = { width: '100%', height: '100%', border: 0 };

/** A page that shares the app's origin would reach the app: it gets an origin of its own. */
const isForeign = (address: string) => URL.parse(address)?.origin !== window.location.origin;

/** The page in a frame that is shut off from the app. A frame tells neither its history nor its failures. */
export function PageView({ ref, source, title, style, isInert, ...handlers }: PageViewProps) {
  const { onMessage, onLoadStart, onLoad, onLoadEnd } = handlers;
  const frame = useRef<HTMLIFrameElement>(null);
  const name = useId();
  const [loads, setLoads] = useState(0);
  const awaitsSheetTap = useSheetTaps();
  const address = 'uri' in source ? source.uri : '';
  const posted = 'uri' in source && source.method === 'POST' ? (source.body ?? '') : undefined;
  const nativeEvent = { url: address || 'about:blank', canGoBack: false };

  useImperativeHandle(ref, () => ({
    goBack: () => {},
    reload: () => setLoads((count) => count + 1),
    postMessage: (message) => frame.current?.contentWindow?.postMessage(message, '*'),
  }));

  useEffect(() => {
    const hear = ({ source: sender, data }: MessageEvent) => {
      if (sender === frame.current?.contentWindow && typeof data === 'string') {
        onMessage?.({ nativeEvent: { ...nativeEvent, data } });
      }
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  });

  useEffect(() => {
    if (posted === undefined) return;
    const form = Object.assign(document.createElement('form'), { method: 'POST', action: address, target: name });
    new URLSearchParams(posted).forEach((value, field) =>
      form.append(Object.assign(document.createElement('input'), { type: 'hidden', name: field, value })),
    );
    document.body.append(form);
    form.submit();
    form.remove();
  }, [address, posted, name, loads]);

  const loaded = () => {
    onLoadStart?.({ nativeEvent });
    onLoad?.({ nativeEvent });
    onLoadEnd?.({ nativeEvent });
  };
  return (
    <View style={[VIEW, style]} pointerEvents={awaitsSheetTap ? 'none' : 'auto'}>
      <iframe
        key={loads}
        ref={frame}
        name={name}
        title={title}
        sandbox={isInert ? '' : `allow-scripts allow-forms${address && isForeign(address) ? ' allow-same-origin' : ''}`}
        referrerPolicy="no-referrer"
        onLoad={loaded}
        style={FRAME}
        {...('html' in source ? { srcDoc: source.html } : posted === undefined && address && { src: address })}
      />
    </View>
  );
}
