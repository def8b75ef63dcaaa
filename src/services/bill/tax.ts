/*
 * Uploads waybills, their traces and receipt images for tax purposes, fetches the data for such
 * uploads, and requests an Excel export. The export needs a second client because it lies under
 * another path prefix.
 */
import { client, get, post } from '@/network/operation';

export const TaxBusinessServiceProxy = client('Bill/TaxBusiness', {
  addDriverUploadRouteResult: post().body().result(),
  threeTaxUploadConsignment: post().body().result(),
  threeTaxUploadConsignmentTrace: post().body().result(),
  threeTaxUploadReceiptImage: post().body().result(),
  getThreeTaxUploadConsignmentData: get('ConsignmentId', 'Belong', 'IsHis').result(),
  getThreeTaxUploadReceiptImageData: get('ConsignmentId', 'Belong', 'IsHis').result(),
  sendAlctTaxMsg: get('ConsignmentId', 'MsgEnum', 'Msg').as('trifle').result(),
});

export const TaxExcelServiceProxy = client('TaxUpload/TaxExcel', {
  exportExcel: post().as('trifle').body(),
});
