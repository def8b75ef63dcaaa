import { Regular } from '@/config/rules/Regular';
import type { BankBranch } from '@/services/payCenter/wallet';
import type { BankForm } from './BankForm';
import { checks } from './openingInputs';
import { OpenWallet, type OpenWalletProps } from './OpenWallet';

declare module '@/platform/router' {
  interface SceneProps {
    OpenWalletJS: OpenWalletProps;
  }
}

const nameAndNumber = ({ branchName, branchNo }: BankBranch) => ({
  bankName: branchName ?? '',
  pufaHouseBankCode: branchNo ?? '',
});

const bank: BankForm = {
  words: {
    title: 'app.bindCard',
    submit: 'app.bindCard',
    done: 'appLogisticsHint:toast.successfulaccountopening',
    tip: 'app.openTipsJS',
  },

  prefill: ({ enterprise, card }) =>
    card
      ? { customerName: card.holderName || enterprise.legalpersonName, certificateNo: card.certificateNo }
      : { customerName: enterprise.legalpersonName, certificateNo: enterprise.legalpersonIDNo },

  rows: ({ input, fixed, scanned, fromBranch, passwords }) => [
    input('customerName', { ...fixed, ...checks.name }),
    input('certificateNo', checks.id),
    input('bankAccount', { ...scanned, ...checks.card, submitReg: Regular.checkInt }),
    input('bankName', { ...fromBranch(nameAndNumber), label: 'stores.ope_97', placeholder: 'stores.ope_99' }),
    input('pufaHouseBankCode', fromBranch(nameAndNumber)),
    ...passwords,
  ],

  // This bank takes the password as it was typed.
  opening: ({ customerName, certificateNo, payPassword, confirmPayPassword }) => ({
    customerName,
    certificateNo,
    payPassword,
    confirmPayPassword,
    enterprise_ChinaPay: { legalPerson: customerName },
  }),
};

/** 建设银行 */
export const OpenWalletJS = (props: OpenWalletProps) => <OpenWallet {...props} bank={bank} />;
