import { runInAction } from 'mobx';
import { BillReview } from '@/services/facades';
import type { IdCard, Recognition } from '@/services/bill/ocr';
import { BankCardOcrStore } from './BankCardOcrStore';
import { OcrTyle } from './OcrTyle';

/** How a photo is read. */
export interface OcrConfig {
  ocrType?: OcrTyle;
  /** The side of an ID card: 0 for the portrait, 1 for the emblem. */
  ocrParameter?: number;
  /** The photo is being read. */
  isOcrRequest?: boolean;
}

/** Receives what was read; each kind has fields of its own, see `@/services/bill/ocr`. */
export type OcrCall = (ocrType: OcrTyle, fields: object) => void;

/** Reads a stored photo; resolves with nothing when there is nothing to fill a form with. */
type OcrRequest = (url: string, ocrConfig: OcrConfig) => Promise<object | null | undefined>;

const service = () => BillReview.getOcrService();

const ifRead = <Answer extends Recognition>(answer: Answer | undefined) => (answer?.ret === 0 ? answer : undefined);

const readIdCard: OcrRequest = (url, { ocrParameter }) =>
  service()
    .idCardOcrByUrl(url, ocrParameter)
    .then((answer?: IdCard) => ifRead(answer)?.data);

const requests: { readonly [Kind in OcrTyle]?: OcrRequest } = {
  [OcrTyle.DriverLicense]: (url) => service().driverOcrByUrl(url).then(ifRead),
  [OcrTyle.DriverLicenseBack]: (url) => service().reverseOfDriverLicenseOcrByUrl(url).then(ifRead),
  [OcrTyle.DrivingLicense]: (url) => service().drivinglicenseOcrByUrl(url).then(ifRead),
  [OcrTyle.DrivingLicenseDeputy]: (url) => service().reverseOfDrivingLicenseOcrByUrl(url).then(ifRead),
  [OcrTyle.DrivingLicenseDeputyBack]: (url) => service().drivinglicenseBFuOcr(url),
  [OcrTyle.RoadLicense]: (url) => service().roadTransportLicenseOcrByUrl(url).then(ifRead),
  [OcrTyle.RoadLicenseEnterprise]: (url) => service().enterPriseRoadTransportLicenseOcrByUrl(url).then(ifRead),
  [OcrTyle.BusinessLicense]: (url) => service().businessLicenseOcrByUrl(url).then(ifRead),
  [OcrTyle.Certificate]: (url) => service().qualificationOcrByUrl(url),
  [OcrTyle.IdcardFront]: readIdCard,
  [OcrTyle.IdcardBack]: readIdCard,
  [OcrTyle.Bank]: (url) => service().bankCardOcrByUrl(url),
};

/** Has the server read photographed documents. */
export const OcrDispatcher = {
  /** `finish` hears of every end, before `ocrCall` receives what was read. */
  async ocr(
    url: string,
    ocrConfig?: OcrConfig,
    ocrCall?: OcrCall,
    finish?: (ocrConfig: OcrConfig) => void,
  ): Promise<void> {
    if (!ocrConfig) return;
    const { ocrType } = ocrConfig;
    const request = ocrType && requests[ocrType];
    // The user has been told of a failure.
    const fields = await request?.(url, ocrConfig).catch(() => undefined);
    runInAction(() => {
      ocrConfig.isOcrRequest = false;
      finish?.(ocrConfig);
    });
    if (!fields) return;
    // The number of a bank card goes to its store, not to a form.
    if (ocrType === OcrTyle.Bank) BankCardOcrStore.receive(url, fields);
    else ocrCall?.(ocrType!, fields);
  },
};
