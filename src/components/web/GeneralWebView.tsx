import { use, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { LoadingSpinner } from 'kiv-app-basic-module/LoadingSpinner';
import { Colors } from '@/platform/colors';
import { NavBar } from '../NavBar';
import { closeScene, OpeningContext } from '../opening';
import { PageFailed } from '../PageFailed';
import { getSource, type PageHandle, type PageRequest, type PageViewProps } from './page';
import { PageView } from './PageView';

export interface GeneralWebViewProps
  extends
    PageRequest,
    Pick<PageViewProps, 'isInert' | 'onLoadStart' | 'onLoad' | 'onLoadEnd' | 'onError' | 'onMessage'> {
  ref?: Ref<PageHandle>;
  title?: string;
  rightTitle?: string;
  showTitleBar?: boolean;
  onTitleBack?: () => void;
  onTitleRightBack?: () => void;
  webStyle?: StyleProp<ViewStyle>;
  scalesPageToFit?: boolean;
  /** Covers the page with a spinner until it has arrived. */
  startInLoadingState?: boolean;
  backButtonCallBack?: PageViewProps['onNavigationStateChange'];
}

/** A page of the web, or a text in its language, below the navigation bar. */
export function GeneralWebView(props: GeneralWebViewProps) {
  const { ref, title, showTitleBar = true, webStyle, scalesPageToFit = true, startInLoadingState = true } = props;
  const page = useRef<PageHandle>(null);
  const opening = use(OpeningContext);
  const [progress, setProgress] = useState(0);
  const [state, setState] = useState<'waiting' | 'shown' | 'failed'>('waiting');
  const source = getSource(props);
  const isEmpty = 'uri' in source && !source.uri;

  useImperativeHandle(ref, () => ({
    goBack: () => page.current?.goBack(),
    reload: () => page.current?.reload(),
    postMessage: (message) => page.current?.postMessage(message),
  }));

  const retry = () => {
    setState('waiting');
    page.current?.reload();
  };
  return (
    <View style={[styles.view, webStyle]}>
      {showTitleBar && (
        <NavBar
          title={title}
          rightTitle={props.rightTitle}
          onBack={props.onTitleBack}
          onRight={props.onTitleRightBack}
        />
      )}
      {progress < 1 && !isEmpty && <View style={[styles.progress, { width: `${progress * 100}%` }]} />}
      <View style={styles.view}>
        {!isEmpty && (
          <PageView
            ref={page}
            source={source}
            title={title}
            isInert={props.isInert}
            scalesPageToFit={scalesPageToFit}
            style={webStyle}
            onLoadStart={props.onLoadStart}
            onLoadProgress={({ nativeEvent }) => setProgress(nativeEvent.progress)}
            onLoad={(event) => {
              setState('shown');
              props.onLoad?.(event);
            }}
            onError={(event) => {
              setState('failed');
              props.onError?.(event);
            }}
            onLoadEnd={(event) => {
              setProgress(1);
              props.onLoadEnd?.(event);
            }}
            onMessage={(event) => {
              if (event.nativeEvent.data === 'closeH5') closeScene(opening);
              props.onMessage?.(event);
            }}
            onNavigationStateChange={props.backButtonCallBack}
          />
        )}
        {state === 'waiting' && startInLoadingState && !isEmpty && (
          <View style={styles.cover}>
            <LoadingSpinner />
          </View>
        )}
        {state === 'failed' && (
          <View style={styles.cover}>
            <PageFailed onRetry={retry} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  progress: { height: 2, backgroundColor: Colors.theme },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: Colors.card },
});
