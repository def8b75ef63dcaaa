import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { HttpClient } from '@/network/HttpClient';
import { isQuiet } from '@/network/quietly';
import { ApiUrlSettings, isLessSafe } from '@/network/serviceConfig';
import { buildSettings } from '@/platform/buildSettings';
import { Toast } from '@/platform/toast';

export interface VersionRequest {
  readonly currentVersion: string;
  readonly role: string;
  readonly product: string;
  readonly clientKey: string;
}

/** The newest app that the operator has published. */
export interface VersionAnswer {
  /** 1 makes the answer void. */
  readonly Code?: number;
  /** 1 marks an answer that counts. */
  readonly code?: number;
  readonly forceUpdate?: boolean;
  readonly isCanUpdate?: boolean;
  readonly downloadUrl?: string;
  readonly updateInfo?: string;
  readonly md5Sum?: string;
  readonly appVersion?: string;
}

export type VersionOutcome = { readonly data?: VersionAnswer } | { readonly error: unknown };

function checkStatus(status: number, wasTold: boolean) {
  if (status < 200 || status >= 500) throw new Error(`status ${status}`);
  if (status === 401 && !wasTold) Toast.info(text('appLogisticsHint:toast.privilegegrantfailed'), 1);
}

/** The version service has an address and a form of answers of its own. */
export const VersionApi = {
  autoUpdate: (body: VersionRequest) =>
    VersionApi.apiPostBody(`${buildSettings.auto_update_url}/api/Apk/GetVersion`, body),

  /** Never rejects. */
  async apiPostBody(url: string, body: object): Promise<VersionOutcome> {
    const wasTold = isQuiet();
    const token = isLessSafe(url, ApiUrlSettings.APP_API) ? '' : ApiTokenService.getToken();
    const outcome = await new HttpClient().fetch(url, {
      method: 'POST',
      headers: {
        Authorization: `Bearer ${token}`,
        'Content-Type': 'application/json',
        isapp: 'true',
      },
      body: JSON.stringify(body),
    });
    if (outcome.kind !== 'answer') return { error: outcome };
    try {
      checkStatus(outcome.status, wasTold);
      const data = JSON.parse(outcome.body) as VersionAnswer;
      return data.Code === 1 ? {} : { data };
    } catch (error) {
      return { error };
    }
  },
};
