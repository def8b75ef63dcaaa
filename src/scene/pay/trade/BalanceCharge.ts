/*
 * Supplies `MoneyEntry` with what is special to a recharge: its texts, its check, its request and
 * the result scene. Unlike a withdrawal, it sets no upper limit on the amount. The result scene is
 * filled from the trade at hand.
 */
import { observer } from 'mobx-react';
import { ETransactionStatus, PayChannel } from '@/config/enums/payCenter';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { PayCenter } from '@/services/facades';
import { checkMoney, MoneyEntry, type MoneyEntryProps, type Trade, type Transfer } from './MoneyEntry';

declare module '@/platform/router' {
  interface SceneProps {
    BalanceCharge: MoneyEntryProps;
  }
}

/** A recharge of the wallet from a card. */
@observer
export class BalanceCharge extends MoneyEntry {
  protected readonly deed = 'recharge';
  protected readonly words = {
    title: 'pay.bal_144',
    amount: 'pay.bal_96',
    submit: 'pay.bal_160',
    done: 'appLogisticsHint:toast.rechargesuccessfully',
  } as const;

  protected get placeholder() {
    return text('pay.bal_91');
  }

  protected faultOf(amount: string) {
    // One message covers every kind of wrong amount.
    return checkMoney(amount) ? undefined : `${text('pay.bal_105')},${text('pay.pwd_29_1')}`;
  }

  protected send({ card, amount, password }: Transfer) {
    return PayCenter.getWalletService().recharge({
      payChannel: PayChannel.银行卡,
      bank: card.bankName,
      cardNo: card.cardNumber,
      money: amount,
      password,
      holderName: card.holderName,
    });
  }

  protected showResult({ card, amount }: Trade) {
    // The result scene needs plain strings, so missing card data becomes an empty one. The status
    // is fixed at pending: the request has been accepted, which doesn't yet mean that the money
    // has arrived.
    Actions.open('BalanceChargeResult', {
      chargeMoney: amount,
      bankName: card.bankName ?? '',
      bankNumber: card.cardNumber ?? '',
      chargeStatus: ETransactionStatus.待处理,
      isShowButton: true,
    });
  }
}
