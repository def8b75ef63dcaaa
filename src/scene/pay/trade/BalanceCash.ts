/*
 * Supplies `MoneyEntry` with what is special to a withdrawal: its texts, its limit, its request
 * and the scene that follows. The limit and the fee are read from `PayStore`, and both show as
 * '--' while they aren't known. An accepted withdrawal leads to its detail scene.
 */
import { observer } from 'mobx-react';
import { decimal } from '@/config/money/decimal';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { PayCenter } from '@/services/facades';
import { PayStore } from '@/stores/pay/PayStore';
import { checkMoney, MoneyEntry, type MoneyEntryProps, type Trade, type Transfer } from './MoneyEntry';

declare module '@/platform/router' {
  interface SceneProps {
    BalanceCash: MoneyEntryProps;
  }
}

/** A withdrawal from the wallet to a card. */
@observer
export class BalanceCash extends MoneyEntry {
  protected readonly deed = 'withdraw';
  protected readonly words = {
    title: 'pay.bal_337',
    amount: 'pay.bal_235',
    submit: 'pay.bal_270',
    done: 'pay.oil_174',
  } as const;

  protected get placeholder() {
    // `??` replaces only a missing value, so a balance of 0 is shown as 0.
    return `${text('pay.bal_113')}${PayStore.drowMoney ?? '--'}${text('pay.ban_52_1')}`;
  }

  protected override get hint() {
    return this.placeholder;
  }

  protected override get all() {
    return PayStore.drowMoney;
  }

  protected override get remark() {
    return `${text('pay.bal_352')}：${PayStore.persion_Commission ?? '--'}${text('pay.ban_52_1')}`;
  }

  /**
   * Goes from form to limit, and the first fault wins. With 100 available, '100' passes and
   * '100.01' is refused.
   */
  protected faultOf(amount: string) {
    if (!checkMoney(amount)) return text('pay.bal_98');
    if (!Regular.numTwo(amount)) return text('pay.bal_101');
    // While the balance isn't known, the server judges.
    return decimal(amount).greaterThan(PayStore.drowMoney ?? Infinity) ? text('pay.bal_107') : undefined;
  }

  protected send({ card, amount, password }: Transfer) {
    const { bankName: bank, holderName: payee, cardNumber: cardNo } = card;
    // The request takes a number, while the entry is kept as text.
    const money = Number(amount);
    return PayCenter.getWalletService().withdraw({ bank, payee, cardNo, money, password });
  }

  protected showResult({ id }: Trade) {
    // The detail scene loads by id, so without one there is nothing to show and the entry just
    // closes.
    if (id) Actions.open('BalanceCashDetail', { orderNumber: id, fromCash: true });
    else this.close();
  }
}
