import type { PayWay } from '@/config/money/payWays';
import type { ReceivingAccount } from '@/services/bill/settlement';

import type { Documents } from '../../documents';
import { bankCardsOwnedBy } from '../bankCards';
import { fuelCardOf, walletOf } from '../purses';
import { unitsOf } from '../units';

type Accounts = (documents: Documents, driverId: string) => ReceivingAccount[];

const accounts: Readonly<Record<PayWay, Accounts>> = {
  balance: (documents, driverId) => {
    const wallet = walletOf(documents, driverId);
    return wallet ? [{ bankId: wallet.id, cardNumber: wallet.walletNo, cardType_Text: '钱包' }] : [];
  },
  oilcard: (documents, driverId) => {
    const card = fuelCardOf(documents, driverId);
    return card ? [{ bankId: card.id, cardNumber: card.cardNum, cardType_Text: '电子油卡' }] : [];
  },
  bankcard: (documents, driverId) =>
    bankCardsOwnedBy(documents, driverId).map(({ id, cardNumber, bankName }) => ({
      bankId: id,
      cardNumber,
      cardType_Text: '银行卡',
      openedBankNodeName: bankName,
    })),
  offonline: () => [],
};

/** Where a driver can be paid in this way. The first is his default. */
export const receivingAccountsOf = (documents: Documents, driverId: string, payWay: PayWay): ReceivingAccount[] => {
  const driver = unitsOf(documents, 'driver').get(driverId);
  if (!driver) return [];
  return accounts[payWay](documents, driverId).map((account, index) => ({
    ...account,
    receiverId: driverId,
    holderName: driver.name,
    companyName: driver.name,
    phone: driver.loginAccountName,
    isBelongtoDriver: true,
    isDefaultReceiver: index === 0,
  }));
};
