import { client, post } from '@/network/operation';

export const ExcelServiceProxy = client('Auth/Excel', {
  exportExcel: post().body(),
});

export const LoadExcelServiceServiceProxy = client('Auth/LoadExcelService', {
  exportExcel: post().body(),
});
