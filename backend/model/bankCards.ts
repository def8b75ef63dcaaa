import type { PubCardTypeEnum } from '@/config/enums/bankCards';
import type { BankCard } from '@/services/payCenter/wallet';

import type { Documents } from '../documents';
import { newId } from '../secrets';

export interface OwnedBankCard extends BankCard {
  readonly ownerId: string;
  readonly holderName: string;
  /** "none" on a person's card. */
  readonly pubCardType: PubCardTypeEnum;
}

export const bankCardsOf = (documents: Documents) => documents.collection<OwnedBankCard>('bankCards');

/** The newest first. */
export const bankCardsOwnedBy = (documents: Documents, ownerId: string) =>
  bankCardsOf(documents)
    .list((card) => card.ownerId === ownerId)
    .reverse();

export const addBankCard = (documents: Documents, card: Omit<OwnedBankCard, 'id'>) =>
  bankCardsOf(documents).put({ ...card, id: `bank-card-${newId()}` });
