import type { DealData } from '@/components/buttons/DealData';
import type { CardTypeEnum } from '@/config/enums/bankCards';
import type { SceneKey } from '@/platform/router';
import type { NewBankCard } from '@/services/payCenter/wallet';
import { BankCardManager } from '@/stores/pay/BankCardManager';

/** What is known of a person's card before its bank and its phone are asked for. */
export interface PersonalCard {
  accountType: CardTypeEnum;
  cardNum: string;
  /** The holder's. */
  name: string;
}

export const fieldsOfCard = ({ accountType, cardNum, name }: PersonalCard) => ({
  cardType: accountType,
  cardNumber: cardNum,
  holderName: name,
});

/** What the button of a binding form sends. */
export const binding = (card: NewBankCard, screen?: SceneKey): DealData => ({
  requestPromise: () => BankCardManager.addBankCard(card, screen),
  dealResponse() {},
});
