import { client, post } from '@/network/operation';

/** What a spreadsheet is made of. */
export interface ExcelExport {
  fileName: string;
  downFileName: string;
  /** The service that is asked for the rows, "bill" when it isn't said. */
  exportType?: 'bill' | 'auth';
  serviceName: string;
  method: string;
  /** The arguments of the method as JSON text. */
  params: string;
  orderColumn: { filed: string; sort: number };
  columns: { field: string; title: string }[];
  ReturnFileUrl: boolean;
}

export interface ExportedFile {
  /** Where the file lies on the server. */
  path?: string;
}

export const ExcelServiceProxy = client('Auth/Excel', {
  exportExcel: post().as('trifle').body<ExcelExport>().undeclaredResult<ExportedFile>(),
});

export const LoadExcelServiceServiceProxy = client('Auth/LoadExcelService', {
  exportExcel: post().as('trifle').body(),
});
