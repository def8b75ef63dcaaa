/*
 * Exports the grabs on an offer as a spreadsheet and hands the file out again. exportExcel builds
 * the table, stores its bytes as hexadecimal text under the caller's account and answers with the
 * file's id as path. The download address then takes that id as url, together with a token, and
 * turns the text back into bytes for the owner.
 */
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

import { KIVScope } from '@/config/enums/account';
import { ExcelServiceProxy } from '@/services/bill/excel';

import { refuse } from '../answers';
import { loginInAddress } from '../model/accounts';
import { filesOf } from '../model/files';
import { exportedGrab } from '../model/freight/grabRows';
import { poolOf } from '../model/freight/grabs';
import type { Platform } from '../model/platform';
import { escaped } from '../pages/page';
import { serve, serveAddress } from '../routes';
import { newId } from '../secrets';

const line = (cells: readonly unknown[]) => `<tr>${cells.map((cell) => `<td>${escaped(cell)}</td>`).join('')}</tr>`;

/** Spreadsheet programs open a table of HTML. All its cells are texts, so that a name is never taken for a formula. */
const sheetOf = (lines: readonly (readonly unknown[])[]) =>
  `<meta charset="utf-8"><style>td { mso-number-format: "\\@" }</style><table>${lines.map(line).join('\n')}</table>`;

/**
 * Broken JSON and a missing condition both end in the refusal. A condition without scrambleInfoId
 * passes as undefined, so the result stays unknown and poolOf has to cope with it.
 */
const offerIdIn = (params: string): unknown => {
  try {
    return (JSON.parse(params) as { condition: { scrambleInfoId: unknown } }).condition.scrambleInfoId;
  } catch {
    return refuse('导出条件不正确');
  }
};

/** The one list that the app exports: the grabs on an offer. */
export const spreadsheets = (platform: Platform) => {
  const { documents } = platform;
  const files = filesOf(documents);
  return [
    ...serve(ExcelServiceProxy, {
      exportExcel: ({ account, body: { serviceName, method, params, columns, fileName } }) => {
        // This relies on refuse throwing: its result is not returned, so the export would
        // otherwise go on.
        if (serviceName !== 'Scramble' || method !== 'getDriverScrambleListByBillId') refuse('该列表不支持导出');
        const rows = poolOf(documents, account.enterpriseId, offerIdIn(params)).map((grab) => {
          const row: Readonly<Record<string, unknown>> = exportedGrab(platform, grab);
          // The request's columns decide which cells appear and in what order, matching the titles
          // in the heading row. An unknown field leaves its cell undefined.
          return columns.map(({ field }) => row[field]);
        });
        const { id: path } = files.put({
          id: newId(),
          name: fileName,
          type: 'application/vnd.ms-excel',
          scope: KIVScope.Enclosure,
          data: bytesToHex(utf8ToBytes(sheetOf([columns.map(({ title }) => title), ...rows]))),
          owner: account.id,
        });
        return { path };
      },
    }),
    serveAddress('GET', '/api/services/Bill/KIVUrlFileService/DownLoadFile', ({ query }) => {
      const { account } = loginInAddress(documents, query.token);
      const file = files.get(query.url ?? '');
      // A missing file and somebody else's file get the same refusal.
      if (file?.owner !== account.id) return refuse('文件不存在');
      // Header values cannot carry Chinese characters directly, so the name is percent-encoded:
      // 表.xls becomes %E8%A1%A8.xls. An empty filename falls back to the stored one.
      const name = encodeURIComponent(query.filename || file.name);
      return new Response(hexToBytes(file.data), {
        headers: { 'Content-Type': file.type, 'Content-Disposition': `attachment; filename*=UTF-8''${name}` },
      });
    }),
  ];
};
