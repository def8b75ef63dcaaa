import { CommonWebView } from '@/components/web/CommonWebView';

interface WebPageProps {
  url: string;
  title?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    CommonRNWebview: WebPageProps;
    ADWebview: WebPageProps;
  }
}

/** Any page of the web. It gets nothing of the login. */
export const CommonRNWebview = ({ url, title }: WebPageProps) => <CommonWebView url={url} title={title} />;

/** The page to which an advertisement leads. */
export const ADWebview = CommonRNWebview;
