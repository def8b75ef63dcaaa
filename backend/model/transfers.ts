import { accountWithPhone, certifiedEnterpriseOf } from './accounts';
import type { Platform } from './platform';
import { book, openFuelCard, openWallet } from './purses';

export interface Transfer {
  /** An account's phone number. */
  readonly to: string;
  /** Yuan. */
  readonly amount: number;
  /** To the fuel card, which is made if need be. */
  readonly fuel?: boolean;
}

/** Money that comes from outside. */
export const transfer = (platform: Platform, { to, amount, fuel }: Transfer) => {
  const { documents } = platform;
  const { id, info } = certifiedEnterpriseOf(documents, accountWithPhone(documents, to));
  documents.transaction(() => {
    const purse = (fuel ? openFuelCard : openWallet)(documents, { id, name: info.name });
    book(platform, { from: '银行转账', to: purse, amount, source: '充值' });
  });
};
