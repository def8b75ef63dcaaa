/*
 * Turns the pool of one offer into an Excel file by naming the server's list method, its
 * parameters and the columns to fill, once the user has agreed.
 */
import { Platform } from 'react-native';
import { ask, titled } from '@/components/buttons/ask';
import { text } from '@/i18n/TranslateFactory';
import { now } from '@/platform/chinaTime';
import { exportExcel } from '@/services/files';
import { wholePool } from './wholePool';

/**
 * Pairs of a row's field and the key of its heading, in the order in which they are handed over.
 * The keys are translated at each export, so the headings follow the language then in use.
 */
const columns = [
  ['driverName', 'source.sub_180'],
  ['driverMobileNo', 'source.sub_183'],
  ['plateNumber', 'source.sub_186'],
  ['trailerPlateNumber', 'source.sub_189'],
  ['carType', 'source.sub_192'],
  ['carLength', 'source.sub_195'],
  ['carryCapacity', 'source.sub_198'],
  ['qty_Text', 'source.sub_201'],
  ['publishPrice_Text', 'source.sub_204'],
  ['creationTime', 'source.sub_207'],
  ['agentCarrierName', 'source.sub_210'],
  ['driverScrambleStatus_Str', 'source.sub_213'],
  ['actionReason', 'source.rea_9'],
  ['actionMemo', 'source.sub_219'],
  ['actionAccount', 'source.sub_222'],
  ['actionTime', 'source.sub_225'],
] as const;

/** Asks, and opens the grabs on an offer as a spreadsheet. */
export async function exportPool(scrambleInfoId: string): Promise<void> {
  const isWanted = await ask({
    ...titled('source.sub_156', text('source.sub_158')),
    submitText: text('source.sub_159'),
  });
  if (!isWanted) return;
  const time = now().format(Platform.OS === 'ios' ? 'YYYY/MM/DD HH/mm/ss' : 'YYYY-MM-DD HH-mm-ss');
  // wholePool asks for up to 5000 rows from the start, whatever the screen has loaded, and without
  // the sort chosen there.
  await exportExcel({
    fileName: `${text('source.sub_168')}-${time}.xls`,
    exportType: 'bill',
    downFileName: text('source.sub_170'),
    serviceName: 'Scramble',
    method: 'getDriverScrambleListByBillId',
    params: JSON.stringify(wholePool(scrambleInfoId)),
    orderColumn: { filed: '', sort: 0 },
    columns: columns.map(([field, title]) => ({ field, title: text(title) })),
    ReturnFileUrl: true,
  });
}
