import { action, observableRef } from 'mobx';
import { BaseScreen } from '@/components/BaseScreen';
import type { DealData } from '@/components/buttons/DealData';
import { FormPage } from '@/components/form/FormPage';
import { alike, row } from '@/components/form/row';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { BankCard } from '@/services/payCenter/wallet';
import { AuthStore } from '@/stores/certification/AuthStore';
import { PayNodeStore, type CardChange } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { wideButton } from '../formParts';
import { ServiceTip } from '../wallet/ServiceTip';
import { emptyEntries, type BankForm, type Entries } from './BankForm';
import { openingInputs } from './openingInputs';

export interface OpenWalletProps extends Partial<CardChange> {
  /** Which wallet, where the bank keeps several. */
  belong?: string;
  /** The wallet has been opened. */
  onRefresh?: () => void;
}

const ofCard = (card: BankCard | undefined) => ({
  bankAccount: card?.cardNumber,
  bankName: card?.bankName,
  pufaHouseBankCode: card?.openedBankNodeCode,
});

function firstEntries(bank: BankForm, card: BankCard | undefined): Entries {
  const known = {
    ...ofCard(card),
    ...bank.prefill?.({ enterprise: AuthStore.authData?.enterpriseDetail ?? {}, card }),
  };
  return { ...emptyEntries, ...Object.fromEntries(Object.entries(known).filter(([, value]) => value)) };
}

/** Opens the wallet at a bank, or changes its card. What is typed, the password too, goes with the screen. */
export class OpenWallet extends BaseScreen<OpenWalletProps & { bank: BankForm }> {
  private readonly card = this.props.editBank && this.props.bankData;
  private readonly words = this.card
    ? ({ ...this.props.bank.words, title: 'app.editText', submit: 'app.editText' } as const)
    : this.props.bank.words;

  @observableRef private accessor typed: Partial<Entries> = {};

  /** What is known of the enterprise and its card holds until the user changes it. */
  private get entries(): Entries {
    return { ...firstEntries(this.props.bank, this.card), ...this.typed };
  }

  /** Who leaves without opening still has the wallet, and the bank, of before. */
  override clearData() {
    if (AuthStore.isInBusiness) void PayNodeStore.catView();
  }

  private write = action((changes: Partial<Entries>) => {
    this.typed = { ...this.typed, ...changes };
  });

  private open(): DealData<boolean> {
    const { bank, belong, onRefresh } = this.props;
    const { bankAccount, bankName, pufaHouseBankCode } = this.entries;
    const opening = { bankAccount, bankName, pufaHouseBankCode, belong, ...bank.opening(this.entries) };
    return {
      requestPromise: () => PayStore.openWallet(opening),
      dealResponse: (isOpen) => {
        if (!isOpen) return;
        Toast.success(text(this.words.done));
        onRefresh?.();
        this.close();
      },
    };
  }

  private edit({ id }: BankCard): DealData<boolean> {
    const { bank, updateBank } = this.props;
    const { bankName, bankAccount, pufaHouseBankCode, customerName, certificateNo } = this.entries;
    const change = {
      bankCardId: id,
      bankName,
      cardNumber: bankAccount,
      openedBankNodeCode: pufaHouseBankCode,
      holderName: customerName,
      certificateNo,
      ...bank.change?.(this.entries),
    };
    return {
      requestPromise: () => PayStore.updateBankCard(change),
      dealResponse: (isChanged) => {
        if (!isChanged) return;
        Toast.success(text('appLogisticsHint:toast.modifiedsuccessfully'));
        updateBank?.();
      },
    };
  }

  private submitData = () => {
    if (this.props.bank.check?.(this.entries) === false) return undefined;
    return this.card ? this.edit(this.card) : this.open();
  };

  private readonly rows = [
    ...alike(
      { labelWidth: 108, isStar: true, isRequired: !this.props.bank.check },
      this.props.bank.rows(openingInputs(() => this.entries, this.write, !!this.card)),
    ),
    row('buttonGroup', { buttons: [{ ...wideButton, text: this.words.submit, submit: this.submitData }] }),
    row('custom', { render: () => <ServiceTip words={text(this.words.tip)} /> }),
  ];

  override renderView() {
    return <FormPage title={text(this.words.title)} rows={this.rows} />;
  }
}
