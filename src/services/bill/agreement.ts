import { client, get, post, put } from '@/network/operation';
import type { Page } from '../page';

export interface AgreementPreview {
  /** No agreement is filled in yet: the template is to be shown. */
  isFake?: boolean;
  /** A PDF document in Base64. */
  fileBase64Str?: string;
}

export const AgreementServiceProxy = client('Bill/Agreement', {
  getAgreementUrl: get('type', 'isFundCollectionTreaty').result<{ url?: string }>(),
  getAgreementTemps: get('AgreementTemplateName', 'AgreementTemplateType', 'isOpen').result<Page<unknown>>(),
  getExitDriverStatementAgreement: get().result(),
  getDriverTeamAgreementConfig: get().result(),
  getDriverTeamListAgreementConfig: get().result(),
  getFundCollectionAgreementConfig: get().result(),
  getMorvDriverSignUrl: get('ConsignmentId').result(),
  checkMorvDriverSign: get('ConsignmentId').result(),
  signAgreementAgainByDriver: post().body().result(),
  diverBeginSignAgreementAgain: post().body().result(),
  getAgreementConfigForCarrier2Driver: get().result(),
  getAgreementIsFake: get().result(),
  previewAgreementBySysCode: get('AgreementTypeEnum', 'SysCode', 'isFundCollectionTreaty').result<AgreementPreview>(),
});

export const AgreementInfoServiceServiceProxy = client('Bill/AgreementInfoService', {
  fileShowBySysCode: get('SysCode', 'Mobile', 'AccountNumber').result<{ urls?: string[] }>(),
  hasAgreement: post('billcode!').as('read').result<{ hasAgreement?: boolean }>(),
  hasDriverAgreement: get('plateNumber', 'driverName', 'driverMobile').result(),
  hasAgreementByDriverCar: put('driverId', 'carId').as('read').result(),
});
