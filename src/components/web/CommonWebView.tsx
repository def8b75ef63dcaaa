import { CustomNativeWebview, type CustomNativeWebviewProps } from './CustomNativeWebview';
import { GeneralWebView, type GeneralWebViewProps } from './GeneralWebView';

export type CommonWebViewProps =
  | ({ isNativeWebView?: false } & GeneralWebViewProps)
  /** The page belongs to the bank payment channel. */
  | ({ isNativeWebView: true } & CustomNativeWebviewProps);

/** The way for screens to show a page. */
export const CommonWebView = (props: CommonWebViewProps) =>
  props.isNativeWebView ? <CustomNativeWebview {...props} /> : <GeneralWebView {...props} />;
