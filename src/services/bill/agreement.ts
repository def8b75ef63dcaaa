import { client, get, post, put } from '@/network/operation';

export const AgreementServiceProxy = client('Bill/Agreement', {
  getAgreementUrl: get('type', 'isFundCollectionTreaty').result(),
  getAgreementTemps: get('AgreementTemplateName', 'AgreementTemplateType', 'isOpen').result(),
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
  previewAgreementBySysCode: get('AgreementTypeEnum', 'SysCode', 'isFundCollectionTreaty').result(),
});

export const AgreementInfoServiceServiceProxy = client('Bill/AgreementInfoService', {
  fileShowBySysCode: get('SysCode', 'Mobile', 'AccountNumber').result(),
  hasAgreement: post('billcode!').result(),
  hasDriverAgreement: get('plateNumber', 'driverName', 'driverMobile').result(),
  hasAgreementByDriverCar: put('driverId', 'carId').result(),
});
