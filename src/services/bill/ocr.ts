import { client, post } from '@/network/operation';

export const OcrServiceServiceProxy = client('Bill/OcrService', {
  roadTransportLicenseOcrByUrl: post('baseImg').result(),
  drivinglicenseOcrByUrl: post('baseImg!').result(),
  reverseOfDrivingLicenseOcrByUrl: post('baseImg').result(),
  drivinglicenseBFuOcr: post('baseImg').result(),
  idCardOcrByUrl: post('baseImg', 'type').result(),
  driverOcrByUrl: post('baseImg').result(),
  reverseOfDriverLicenseOcrByUrl: post('baseImg').result(),
  bankCardOcrByUrl: post('baseImg').result(),
  vatInvoiceByUrl: post('baseImg').result(),
  businessLicenseOcrByUrl: post('baseImg').result(),
  enterPriseRoadTransportLicenseOcrByUrl: post('baseImg').result(),
  receiptOcrByUrl: post('baseImg').result(),
  qualificationOcrByUrl: post('baseImg').result(),
});
