import { TransportFeeTypeEnum } from '@/config/enums/fees';
import { OfflinePayType } from '@/config/money/payWays';

import type { Documents } from '../../documents';
import { membersOf } from '../accounts';
import { settingsOf } from '../settings';

/** The rates and rules by which an enterprise settles. */
export const feeTermsOf = (documents: Documents, enterpriseId: string) =>
  settingsOf(documents, membersOf(documents, enterpriseId)[0]).fees;

export type FeeTermsOfEnterprise = ReturnType<typeof feeTermsOf>;

/** The kinds of offline payment. */
export const payTypes = [
  { label: '现金', value: 'cash' },
  { label: OfflinePayType.BankTransfer, value: 'transfer' },
  { label: '承兑汇票', value: 'draft' },
  { label: OfflinePayType.WriteOff, value: 'writeOff' },
] as const;

const add = { type: TransportFeeTypeEnum.Add, type_Text: '增加' };
const reduce = { type: TransportFeeTypeEnum.Reduce, type_Text: '扣减' };

/** What a freight can be raised or lowered for. */
export const feeKinds = [
  { id: 'fee-kind-1', name: '装卸费', ...add },
  { id: 'fee-kind-2', name: '压车费', ...add },
  { id: 'fee-kind-3', name: '过路费', ...add },
  { id: 'fee-kind-4', name: '迟到扣款', ...reduce },
  { id: 'fee-kind-5', name: '其他扣款', ...reduce },
];
