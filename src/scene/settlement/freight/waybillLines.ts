import { infoRows } from '@/components/card/cardFields';
import { text } from '@/i18n/TranslateFactory';
import type { SettlementRow } from '@/services/bill/settlement';

/** Whose freight it is. */
export const waybillLines = (row: SettlementRow) =>
  infoRows([
    ['pay.adj_76', row.sysCode],
    ['pay.adj_80', row.goodsName],
    ['pay.adj_84', [row.driverName, row.driverPhone].filter(Boolean).join(' ')],
    ['pay.adj_88', [row.plateNumber, row.trailerPlateNumber].filter(Boolean).join(' - ')],
  ]);

export const serviceFeeText = (isIncluded: boolean) => text(isIncluded ? 'pay.adj_62' : 'pay.adj_62_1');
