import type { RowDescriptor } from '@/components/form/RowDescriptor';
import type { BankType } from '@/config/enums/bankCards';
import type { TextKey } from '@/i18n/builtInTexts';
import type { EnterpriseInfo } from '@/services/auth/enterprise';
import type { BankCard, BankCardChange, WalletOpening } from '@/services/payCenter/wallet';
import type { OpeningInputs } from './openingInputs';

/** All that any bank asks for, by the names of the opening request. */
export const emptyEntries = {
  customerName: '',
  certificateNo: '',
  bankAccount: '',
  bankName: '',
  /** The interbank number of the branch, at every bank. */
  pufaHouseBankCode: '',
  lostPhone: '',
  email: '',
  contactName: '',
  cardHolderAddress: '',
  provName: '',
  provCode: '',
  payPassword: '',
  confirmPayPassword: '',
};

export type TypedField = keyof typeof emptyEntries;
export type Entries = Readonly<Record<TypedField, string> & { bankTypes?: BankType }>;

/** What is known before the user types: the card only where it is being changed. */
export interface Known {
  readonly enterprise: Partial<EnterpriseInfo>;
  readonly card?: BankCard;
}

/** One bank's version of the form that opens a wallet. */
export interface BankForm {
  readonly words: Readonly<Record<'title' | 'submit' | 'done' | 'tip', TextKey>>;
  /** What the server has left out may be null here. */
  prefill?(known: Known): Partial<Record<TypedField, string | null>>;
  rows(inputs: OpeningInputs): readonly RowDescriptor[];
  /** For a bank whose rows don't check themselves. It tells the user what is wrong. */
  check?(entries: Entries): boolean;
  /** What an opening needs besides the card. */
  opening(entries: Entries): Partial<WalletOpening>;
  /** What a change needs besides the card and its holder. */
  change?(entries: Entries): Partial<BankCardChange>;
}
