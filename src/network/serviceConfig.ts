import { buildSettings } from '@/platform/buildSettings';
import { ApiTokenService } from './ApiTokenService';

type FileMode = 'view' | 'source' | 'min' | 'icon';

/** On the way to `address` anybody could read and change what on the way to `own` nobody can. */
export const isLessSafe = (address: string, own: string) => /^https:/i.test(own) && !/^https:/i.test(address);

/** The server addresses in force. They begin with the build's and may be replaced by the server's own. */
export const ApiUrlSettings = {
  APP_API: buildSettings.appApi,
  WEB_API: buildSettings.webApi,
  AUTO_UPDATE_URL: buildSettings.auto_update_url,
  EDITABLE: buildSettings.editable,

  /** Addresses entered by hand stay; an empty one changes nothing, nor does one over http:// in a build for https://. */
  setApiUrl(url: string) {
    if (buildSettings.is_custom) this.APP_API = buildSettings.appApi;
    else if (url && !isLessSafe(url, buildSettings.appApi)) {
      this.APP_API = url;
      resetServiceURL(url);
    }
  },

  setWebUrl(url: string) {
    if (buildSettings.is_custom) this.WEB_API = buildSettings.webApi;
    else if (url && !isLessSafe(url, buildSettings.webApi)) this.WEB_API = url;
  },
};

/** What the service layer reads. File addresses are built when they are used, so none outlives its login. */
export class ServiceProxyConfig {
  serviceURL = ApiUrlSettings.APP_API;
  readonly serviceWebURL = ApiUrlSettings.WEB_API;
  /** Milliseconds that a request may take, unless its address says otherwise. */
  readonly timeout = 8000;

  get fileUrlView() {
    return this.fileUrl('view');
  }
  get fileUrlSource() {
    return this.fileUrl('source');
  }
  get fileUrlMin() {
    return this.fileUrl('min');
  }
  get fileUrlIcon() {
    return this.fileUrl('icon');
  }

  /** A file's address; its id is appended. */
  setImageUrlPrefix(suffix: string) {
    const token = encodeURIComponent(ApiTokenService.getToken());
    return `${this.serviceURL}/api/services/Auth/File/GetFile?token=${token}&${suffix}`;
  }

  private fileUrl(mode: FileMode) {
    return this.setImageUrlPrefix(`Mode=${mode}&Id=`);
  }
}

export const serviceConfig = new ServiceProxyConfig();

export function resetServiceURL(url: string) {
  if (url) serviceConfig.serviceURL = url;
}

const serverOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** Whether an address lies on one of the platform's own servers. No other may be told the token. */
export function isOwnAddress(address: string): boolean {
  const server = serverOf(address);
  const own = [ApiUrlSettings.APP_API, ApiUrlSettings.WEB_API, buildSettings.appApi, buildSettings.webApi];
  return !!server && own.some((base) => serverOf(base) === server);
}
