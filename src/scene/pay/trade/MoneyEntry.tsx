import { action, observable, observableRef, runInAction } from 'mobx';
import type { ReactNode } from 'react';
import { Keyboard, ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonStyles } from '@/components/buttons/ButtonStyles';
import { type Look, sendOnce, watchForNew } from '@/components/buttons/sendOnce';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { Editable } from '@/components/Editable';
import { TextField } from '@/components/form/TextField';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { NavBar } from '@/components/NavBar';
import { BalanceTradeTypeEnum, ETransactionStatus } from '@/config/enums/payCenter';
import { figure, sum } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { UNANSWERED } from '@/network/take';
import { loseAnswer } from '@/network/transformResult';
import { AppEvent } from '@/platform/AppEventBus';
import { now } from '@/platform/chinaTime';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { BankCard, WithdrawalAnswer } from '@/services/payCenter/wallet';
import { PayCenter } from '@/services/facades';
import { whileWaiting } from '@/stores/change';
import { BankCardManager } from '@/stores/pay/BankCardManager';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { showPwdModal } from '../password/PayPwdModal';
import { BankItem } from './BankItem';
import { BankModal } from './BankModal';

export interface MoneyEntryProps {
  /** The first of the bound cards. */
  bankData: readonly BankCard[];
}

/** What the user has confirmed. */
export interface Transfer {
  readonly card: BankCard;
  /** Yuan, as typed. */
  readonly amount: string;
  readonly password: string;
}

/** What has been moved: by this press, or by an earlier one with another amount. */
export interface Trade extends Omit<Transfer, 'password'> {
  /** Where the bank gives one. */
  readonly id?: string;
}

/** More than nothing, in digits without a leading zero and with two decimals at most. */
export const checkMoney = (amount: string) => /^(0|[1-9]\d*)(\.\d{1,2})?$/.test(amount) && Number(amount) > 0;

/** Moves money between the wallet and a bound card: card, amount, password, one request. Derive an observer. */
export abstract class MoneyEntry extends BaseScreen<MoneyEntryProps> {
  protected abstract readonly deed: 'withdraw' | 'recharge';
  protected abstract readonly words: Readonly<Record<'title' | 'amount' | 'submit' | 'done', TextKey>>;
  protected abstract get placeholder(): string;
  /** Why this amount can't be sent. */
  protected abstract faultOf(amount: string): string | undefined;
  protected abstract send(transfer: Transfer): Promise<WithdrawalAnswer | null>;
  protected abstract showResult(trade: Trade): void;

  /** Stands in place of the fault while nothing is entered. */
  protected get hint(): string | undefined {
    return undefined;
  }
  /** What a link fills in. */
  protected get all(): number | undefined {
    return undefined;
  }
  /** Below the amount. */
  protected get remark(): string | undefined {
    return undefined;
  }

  @observable private accessor amount = '';
  /** No fault is found with the untouched field, nor with the 0 of an empty wallet. */
  @observable private accessor isJudged = false;
  @observableRef private accessor chosen: BankCard | undefined;
  private known = this.props.bankData;
  private addsCard = false;

  private get card(): BankCard | undefined {
    return this.chosen ?? this.props.bankData[0];
  }

  override initData() {
    for (const event of [AppEvent.bankList, AppEvent.unseenChange]) this.listen(event, () => void this.takeNewCard());
  }

  override fetchData() {
    return PayStore.getBalance();
  }

  /** Wherever the server lists it: money must go neither to an old card, nor to one that a colleague has bound. */
  private async takeNewCard() {
    const cards = (await BankCardManager.getBankCardList().catch(() => undefined))?.items ?? [];
    const added = cards.find((card) => !this.known.some(({ id }) => id === card.id));
    this.known = [...this.known, ...cards];
    if (added && this.addsCard) runInAction(() => (this.chosen = added));
  }

  private enter = action((amount: string, isJudged: boolean) => {
    this.amount = amount;
    this.isJudged = isJudged;
  });

  private clickAllCash = () => {
    Keyboard.dismiss();
    this.enter(String(this.all), !!this.all);
  };

  private addCard = () => {
    this.hideModal();
    this.addsCard = true;
    return PayNodeStore.jump2BindBank(this.opening?.key);
  };

  private choose = action((card: BankCard) => {
    this.hideModal();
    this.chosen = card;
  });

  private showBankModal(card: BankCard) {
    Keyboard.dismiss();
    this.showModal({
      type: ModalEnum.Popup,
      title: text('pay.ban_103'),
      content: <BankModal curItem={card} onClickBank={this.choose} onAdd={this.addCard} />,
    });
  }

  private async submit(card: BankCard) {
    const { amount, words, deed } = this;
    const isStillHere = Actions.noteScene();
    let password = '';
    const question = `${text(words.amount)}${amount}${text('pay.ban_52_1')}`;
    const trade = await sendOnce<Trade>({
      subject: deed,
      deed,
      authorise: async () => (password = (await showPwdModal(question)) ?? ''),
      watch: () => this.watch({ card, amount }),
      send: async () => {
        const answer = await whileWaiting(this.send({ card, amount, password }));
        if (!answer) throw loseAnswer();
        if (answer.isOK) Toast.info(answer.message || text(words.done));
        else Toast.fail(answer.message || text('appLogisticsHint:toast.bankingsystemisbusy'));
        return answer.isOK ? { card, amount, id: answer.belongId } : undefined;
      },
      doneText: words.done,
    });
    void PayStore.getBalance();
    if (trade && isStillHere()) this.showResult(trade);
  }

  private async watch(transfer: Trade): Promise<Look<Trade>> {
    // Who looks after midnight may be in the next month.
    const month = now().format('YYYY-M');
    const look = await watchForNew(() => this.entriesLike(transfer.amount, month))();
    return async () => {
      const id = await look();
      return id ? { ...transfer, id } : undefined;
    };
  }

  /** The movements of the month that look like this one. They have the bank's fee in them: without it none can be told. */
  private async entriesLike(amount: string, month: string): Promise<string[]> {
    if (PayStore.persion_Commission === undefined && !(await PayStore.getBalance())) return Promise.reject(UNANSWERED);
    const page = await PayCenter.getWalletService().getPaymentList.byKey({
      'Condition.Date': month,
      'Condition.TradeType': this.deed === 'withdraw' ? BalanceTradeTypeEnum.Withdraw : BalanceTradeTypeEnum.Recharge,
      SkipCount: 0,
      MaxResultCount: 20,
    });
    const sums = [amount, sum(amount, PayStore.persion_Commission)].map(figure);
    return (page?.items ?? [])
      .filter((entry) => entry.transactionStatus !== ETransactionStatus.失败)
      .filter(({ tradeMoney }) => sums.includes(Math.abs(figure(tradeMoney))))
      .map(({ id }) => id);
  }

  private renderTip(fault: string | undefined): ReactNode {
    const hint = this.amount ? undefined : this.hint;
    return (
      <View style={styles.tipLine}>
        <Text aria-live="polite" style={[styles.tip, !hint && styles.fault]}>
          {hint ?? (this.isJudged && fault)}
        </Text>
        {this.all !== undefined && (
          <OnceTouch onceTouchTime={0} style={styles.link} onPress={this.clickAllCash}>
            <Text style={styles.linkText}>{text('pay.bal_254')}</Text>
          </OnceTouch>
        )}
      </View>
    );
  }

  override renderView() {
    const { card, words, amount, remark } = this;
    const fault = this.faultOf(amount);
    return (
      <>
        <NavBar title={text(words.title)} />
        <ScrollView
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={styles.content}
        >
          <Editable style={styles.entries}>
            {card && (
              <View style={styles.card}>
                <BankItem item={card} iconType="right" onClickBank={() => this.showBankModal(card)} />
              </View>
            )}
            <View style={styles.card}>
              <Text style={styles.label}>{`${text(words.amount)}（${text('pay.ban_52_1')}）`}</Text>
              <View style={styles.field}>
                <Text style={styles.figure}>¥</Text>
                <TextField
                  label={text(words.amount)}
                  placeholder={this.placeholder}
                  keyboardType="numeric"
                  maxLength={20}
                  regular={FormatDecimal.moneyNumber}
                  value={amount}
                  onChangeText={(typed) => this.enter(typed, true)}
                  style={[styles.input, !!amount && styles.figure]}
                />
              </View>
              {this.renderTip(fault)}
            </View>
          </Editable>
          {!!remark && <Text style={styles.remark}>{remark}</Text>}
          {card ? (
            <SubmitButton
              buttonText={text(words.submit)}
              disable={!!fault}
              style={[!!fault && ButtonStyles.oneCircularAuxiliary, styles.button]}
              textStyle={!!fault && styles.grey}
              requestPromise={() => this.submit(card)}
            />
          ) : (
            <SubmitButton buttonText={text('pay.ban_44')} style={styles.button} requestPromise={this.addCard} />
          )}
        </ScrollView>
      </>
    );
  }
}

const styles = StylesUtil.create({
  content: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  entries: { gap: 12 },
  card: { paddingHorizontal: 16, borderRadius: 12, backgroundColor: Colors.card },
  label: { marginTop: 16, fontSize: 14, color: Colors.text },
  field: { flexDirection: 'row', alignItems: 'center', gap: 8, borderBottomWidth: 1, borderColor: Colors.line },
  input: { height: 64, fontSize: 17, textAlign: 'left' },
  figure: { fontSize: 30, fontWeight: '600', color: Colors.text },
  tipLine: { flexDirection: 'row', alignItems: 'center', minHeight: 46 },
  tip: { flex: 1, fontSize: 13, color: Colors.faintText },
  fault: { color: Colors.warning },
  link: { height: 46, justifyContent: 'center', paddingLeft: 12 },
  linkText: { fontSize: 14, color: Colors.theme },
  remark: { paddingHorizontal: 16, fontSize: 13, color: Colors.faintText },
  button: { marginTop: 12, marginHorizontal: 0 },
  grey: { color: Colors.faintText },
});
