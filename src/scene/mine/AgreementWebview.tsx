import { BaseScreen } from '@/components/BaseScreen';
import { CommonWebView } from '@/components/web/CommonWebView';

interface AgreementWebviewProps {
  /** The agreement, with its signs written as entities. */
  html?: string;
  title?: string;
  /** Runs when the user has left the document, whichever way. */
  callBack?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    AgreementWebview: AgreementWebviewProps;
  }
}

/** The ampersand comes first: agreements may have been escaped twice. */
const SIGNS = { '&amp;': '&', '&lt;': '<', '&gt;': '>', '&nbsp;': ' ', '&#39;': "'", '&quot;': '"' };

const escape2Html = (html: string | undefined) =>
  Object.entries(SIGNS).reduce((plain, [entity, sign]) => plain.replaceAll(entity, sign), html ?? '');

/** An agreement that its opener already has. */
export class AgreementWebview extends BaseScreen<AgreementWebviewProps> {
  override clearData() {
    this.props.callBack?.();
  }

  override renderView() {
    return <CommonWebView isInert html={escape2Html(this.props.html)} title={this.props.title} />;
  }
}
