/*
 * Joins a navigation bar to a bank page and keeps the two in step. The page's load events set
 * `state`, which picks the bar's title, and are then passed on to the owner. Back presses travel
 * the other way as a growing number: `BFWebView` goes back in the page's history or, if there is
 * none, reports so, and the scene closes.
 */
import { use, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { text } from '@/i18n/TranslateFactory';
import { BugsnagHelper } from '@/platform/crashReporter';
import { NavBar } from '../NavBar';
import { closeScene, OpeningContext } from '../opening';
import { BFWebView } from './BFWebView';

export interface CustomNativeWebviewProps {
  url?: string;
  html?: string;
  title?: string;
  rightTitle?: string;
  showTitleBar?: boolean;
  webStyle?: StyleProp<ViewStyle>;
  /**
   * Replaces the back key's own handling: neither the page's history nor the closing of the scene
   * is then seen to here.
   */
  onTitleBack?: () => void;
  onTitleRightBack?: () => void;
  onLoadStart?: () => void;
  onLoad?: () => void;
  onError?: () => void;
}

/** A page of the bank channel below the navigation bar, which tells how the page is doing. */
export function CustomNativeWebview({ title = '', showTitleBar = true, ...props }: CustomNativeWebviewProps) {
  const opening = use(OpeningContext);
  // Begins as shown, so the bar has its title even before a load starts.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('shown');
  // Only a change counts. `BFWebView` remembers the first number, so 1 does nothing and the first
  // press, making it 2, is the first request.
  const [backRequests, setBackRequests] = useState(1);
  const titles = {
    loading: text('components.cus_64'),
    shown: title,
    failed: title || text('components.cus_80'),
  };
  return (
    <View style={styles.view}>
      {showTitleBar && (
        <NavBar
          title={titles[state]}
          rightTitle={props.rightTitle}
          onBack={props.onTitleBack ?? (() => setBackRequests((count) => count + 1))}
          onRight={props.onTitleRightBack}
        />
      )}
      <BFWebView
        loadUrl={props.url}
        loadHtml={props.html}
        title={title}
        canGoBack={backRequests}
        style={props.webStyle}
        onStart={() => {
          setState('loading');
          props.onLoadStart?.();
        }}
        onFinish={() => {
          setState('shown');
          props.onLoad?.();
        }}
        onError={() => {
          setState('failed');
          props.onError?.();
        }}
        onCanGoBack={() => closeScene(opening)}
        onMessageError={({ nativeEvent }) =>
          BugsnagHelper.notify(new Error(`CustomNativeWebview:${nativeEvent.message}`))
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
