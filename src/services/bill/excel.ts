/*
 * Declares an exportExcel call under three service paths; only the one under Bill/Excel types its
 * body and the file it answers.
 */
import { client, post } from '@/network/operation';
import type { ExcelExport, ExportedFile } from '../auth/excel';

export const BillBaseExcelServiceProxy = client('Bill/BillBaseExcel', {
  exportExcel: post().as('trifle').body(),
});

export const ExcelServiceProxy = client('Bill/Excel', {
  exportExcel: post().as('trifle').body<ExcelExport>().undeclaredResult<ExportedFile>(),
});

/**
 * The path begins with PayCenter, not with Bill like its neighbours, although the proxy is kept in
 * the bill folder.
 */
export const PayCenterExcelServiceProxy = client('PayCenter/PayCenterExcel', {
  exportExcel: post().as('trifle').body(),
});
