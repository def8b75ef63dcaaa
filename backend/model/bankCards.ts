import type { PubCardTypeEnum } from '@/config/enums/bankCards';
import type { BankCard } from '@/services/payCenter/wallet';

import { check, refuse } from '../answers';
import type { Documents } from '../documents';
import { newId } from '../secrets';

export interface OwnedBankCard extends BankCard {
  readonly ownerId: string;
  readonly holderName: string;
  readonly bankName: string;
  readonly cardNumber: string;
  /** "none" on a person's card. */
  readonly pubCardType: PubCardTypeEnum;
}

export const bankCardsOf = (documents: Documents) => documents.collection<OwnedBankCard>('bankCards');

/** The newest first. */
export const bankCardsOwnedBy = (documents: Documents, ownerId: string) =>
  bankCardsOf(documents)
    .list((card) => card.ownerId === ownerId)
    .reverse();

/** Name to the code of which its icon's address is made. */
export const banks = {
  中国工商银行: 'ICBC',
  中国农业银行: 'ABC',
  中国银行: 'BOC',
  中国建设银行: 'CCB',
  招商银行: 'CMB',
  中信银行: 'CITIC',
  浦发银行: 'SPDB',
};

export const iconOf = (bankName: string) => Object.entries(banks).find(([name]) => bankName.includes(name))?.[1];

export const isCardNumber = (text: string) => /^\d{1,30}$/.test(text);

/** Refuses a card that is incomplete, or that its owner has bound already under another id. */
export const checkBankCard = (
  documents: Documents,
  ownerId: string,
  { id, cardNumber, bankName }: Pick<OwnedBankCard, 'cardNumber' | 'bankName'> & { readonly id?: string },
) => {
  check({ cardNumber: isCardNumber(cardNumber) || '银行卡号错误', bankName: Boolean(bankName) || '请输入银行名称' });
  if (bankCardsOwnedBy(documents, ownerId).some((other) => other.id !== id && other.cardNumber === cardNumber))
    refuse('该银行卡已绑定');
};

export const addBankCard = (documents: Documents, card: Omit<OwnedBankCard, 'id'>) =>
  bankCardsOf(documents).put({ ...card, id: `bank-card-${newId()}`, bankIcon: card.bankIcon || iconOf(card.bankName) });
