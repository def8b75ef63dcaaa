import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import { openInBrowser } from '@/platform/browser';
import { mayOpen, type PageViewProps } from './page';
import { useSheetTaps } from './useSheetTaps';

const EVERY_ORIGIN = ['*'];
const always = () => true;
const nothing = () => <></>;
const UNTOUCHED = { pointerEvents: 'none' } as const;

/** A page of the web inside the app. It reaches the app by messages alone. */
export function PageView({ ref, title, isInert, onMessage, ...props }: PageViewProps) {
  const view = useRef<WebView<object>>(null);
  const awaitsSheetTap = useSheetTaps();
  useImperativeHandle(ref, () => view.current!, []);
  return (
    <WebView
      ref={view}
      aria-label={title}
      containerStyle={awaitsSheetTap && UNTOUCHED}
      // Android takes a touch away from the page, which then can't scroll, when something around it reacts to touches.
      onStartShouldSetResponder={always}
      // What leaves the web is refused here; a stricter list would hand it to other apps.
      originWhitelist={EVERY_ORIGIN}
      onShouldStartLoadWithRequest={({ url }) => mayOpen(url)}
      // Left to itself, Android hands the address of a new window to any app that takes it.
      onOpenWindow={({ nativeEvent }) => void openInBrowser(nativeEvent.targetUrl).catch(() => {})}
      mixedContentMode="always"
      automaticallyAdjustContentInsets={false}
      renderError={nothing}
      javaScriptEnabled={!isInert}
      onMessage={isInert ? undefined : onMessage}
      {...props}
    />
  );
}
