import { RecordScreen } from '@/components/RecordScreen';
import { CommonWebView } from '@/components/web/CommonWebView';
import { getBaiduMapConfigInfo } from '@/config/settings/mapKey';
import { ApiTokenService } from '@/network/ApiTokenService';
import { BillReview } from '@/services/facades';

interface WaybillTrackProps {
  title: string;
  consignmentId?: string;
  /** Shown when no waybill is named. */
  url?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    WaybillTrack: WaybillTrackProps;
  }
}

/** The server's page of a waybill's track. Its address holds the token: it goes into no log. */
export class WaybillTrack extends RecordScreen<WaybillTrackProps, string> {
  protected override async load() {
    const { consignmentId, url } = this.props;
    if (!consignmentId) return url;
    const page = await BillReview.getConsignmentService().getTrackAddress();
    if (!page) return undefined;
    const key = await getBaiduMapConfigInfo();
    return `${page}?consignmentId=${consignmentId}&token=${ApiTokenService.getToken()}&isApp=true&ak=${key}`;
  }

  protected override navigation() {
    return { title: this.props.title };
  }

  protected override renderRecord(url: string) {
    return <CommonWebView url={url} title={this.props.title} showTitleBar={false} />;
  }
}
