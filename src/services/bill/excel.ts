import { client, post } from '@/network/operation';

export const BillBaseExcelServiceProxy = client('Bill/BillBaseExcel', {
  exportExcel: post().body(),
});

export const ExcelServiceProxy = client('Bill/Excel', {
  exportExcel: post().body(),
});

export const PayCenterExcelServiceProxy = client('PayCenter/PayCenterExcel', {
  exportExcel: post().body(),
});
