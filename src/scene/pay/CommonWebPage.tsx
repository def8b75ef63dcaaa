import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { PageFailed } from '@/components/PageFailed';
import { BFWebView, type BankMessage } from '@/components/web/BFWebView';
import type { PageHandle } from '@/components/web/page';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { isRecord } from '@/platform/isRecord';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { PayStore } from '@/stores/pay/PayStore';

interface CommonWebPageProps {
  url?: string;
  /** Shown in place of an address. */
  html?: string;
  title?: string;
  showRightBtn?: boolean;
  /** What the right item does in place of closing the page. */
  rightCall?: () => void;
  /** The payment is made. The page then closes itself, and nothing else. */
  callBack?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    CommonWebPage: CommonWebPageProps;
  }
}

interface State {
  page: 'loading' | 'shown' | 'failed';
  /** Counts the presses of back, which the page answers from its own history. */
  canGoBack: number;
}

/** Some banks send a record, some its text. */
function recordOf(data: unknown): Readonly<Record<string, unknown>> {
  try {
    const value: unknown = typeof data === 'string' ? JSON.parse(data) : data;
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}

/** A bank's own page, and what the app does when it reports. */
export class CommonWebPage extends BaseScreen<CommonWebPageProps, State> {
  override state: State = { page: 'shown', canGoBack: 1 };
  protected override readonly takesBackKey = true;

  private readonly web = createRef<Pick<PageHandle, 'reload'>>();

  /** A page may report a payment twice. */
  private isPaid = false;

  private readonly messages: Readonly<Record<BankMessage['eventName'], (data: unknown) => void>> = {
    onPayComplete: (status) => {
      if (this.isPaid || (status !== 'success' && status !== true)) return;
      this.isPaid = true;
      this.props.callBack?.();
      this.leave();
    },
    onTakeResult: (data) => {
      const { result, errorMsg } = recordOf(data);
      if (result === true) this.leave(() => Actions.popTo('MainScreen'));
      else Toast.info(typeof errorMsg === 'string' && errorMsg ? errorMsg : text('pay.com_195'));
    },
    onWithdrawSuccess: () => this.closeSaying('appLogisticsHint:toast.withdrawalhasbeenapplied'),
    onRechargeSuccess: () => this.closeSaying('appLogisticsHint:toast.rechargesuccessfully'),
    onCloseH5: () => this.leave(),
  };

  private closeSaying(words: TextKey) {
    Toast.info(text(words));
    this.leave();
  }

  /** Money may have moved while the page was open. */
  private leave = (how = this.close) => {
    void PayStore.getBalance();
    how();
  };

  override onBack = () => this.setState(({ canGoBack }) => ({ canGoBack: canGoBack + 1 }));

  private retry = () => {
    this.setState({ page: 'loading' });
    this.web.current?.reload();
  };

  /** A phone reports the end of a failed load, too. */
  private onFinish = () => this.setState(({ page }) => ({ page: page === 'failed' ? page : 'shown' }));

  override renderView() {
    const { url, html, title, showRightBtn = true, rightCall } = this.props;
    const { page, canGoBack } = this.state;
    const titles = { loading: text('pay.com_183'), shown: title, failed: title || text('pay.com_195') };
    return (
      <View style={styles.screen}>
        <NavBar
          title={titles[page]}
          onBack={this.onBack}
          // A blank one shows nothing, and closes the page all the same.
          rightTitle={showRightBtn ? text('pay.com_124') : ' '}
          onRight={() => this.leave(rightCall)}
        />
        <View style={styles.screen}>
          <BFWebView
            ref={this.web}
            loadUrl={url}
            loadHtml={html}
            title={title}
            canGoBack={canGoBack}
            onStart={() => this.setState({ page: 'loading' })}
            onFinish={this.onFinish}
            onError={() => this.setState({ page: 'failed' })}
            onCanGoBack={() => this.leave()}
            onRecvBF={({ nativeEvent: { jsonResult } }) => this.messages[jsonResult.eventName](jsonResult.data)}
          />
          {/* Above the page, which keeps its history: back leads to what was there before the failure. */}
          {page === 'failed' && (
            <View style={styles.cover}>
              <PageFailed onRetry={this.retry} />
            </View>
          )}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.card },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: Colors.card },
});
