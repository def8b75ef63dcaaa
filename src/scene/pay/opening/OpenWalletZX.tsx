import { hex_md5 } from 'kiv-app-basic-module/hex_md5';
import { Regular } from '@/config/rules/Regular';
import { buildSettings } from '@/platform/buildSettings';
import type { BankForm } from './BankForm';
import { checks, digits } from './openingInputs';
import { OpenWallet, type OpenWalletProps } from './OpenWallet';

declare module '@/platform/router' {
  interface SceneProps {
    OpenWalletZX: OpenWalletProps;
  }
}

/** A suggestion that the user can change; none where the build names no domain. */
const emailOf = (account = '') =>
  account && buildSettings.walletMailDomain && `${account}@${buildSettings.walletMailDomain}`;

const bank: BankForm = {
  words: {
    title: 'app.bindCard',
    submit: 'app.bindCard',
    done: 'appLogisticsHint:toast.successfulaccountopening',
    tip: 'app.openTipsZX',
  },

  prefill: ({ enterprise, card }) => ({
    // Name and number are one person's: where the certification lacks the number, both are the card's.
    customerName: (!enterprise.legalpersonIDNo && card?.holderName) || enterprise.legalpersonName,
    certificateNo: enterprise.legalpersonIDNo || card?.certificateNo,
    lostPhone: card ? card.bankPhone : enterprise.contactPhone,
    cardHolderAddress: enterprise.address || enterprise.legalpersonName,
    contactName: enterprise.contact,
    email: emailOf(enterprise.loginAccountName),
  }),

  rows: ({ input, fixed, scanned, passwords }) => [
    input('customerName', { ...fixed, ...checks.name }),
    input('certificateNo', { ...fixed, ...checks.id }),
    input('bankAccount', { ...scanned, ...checks.card }),
    input('bankName', { maxLength: 30, submitTip: 'stores.ope_105_1' }),
    input('pufaHouseBankCode', {
      ...digits,
      label: 'stores.ope_109',
      placeholder: 'stores.ope_111_1',
      maxLength: 20,
      submitTip: 'stores.ope_118',
    }),
    input('lostPhone', { maxLength: 20, submitReg: Regular.phoneNoTip, submitTip: 'stores.ope_133' }),
    input('cardHolderAddress', fixed),
    input('contactName', { ...fixed, ...checks.name, submitTip: 'stores.ope_158' }),
    input('email', { ...fixed, submitReg: Regular.emailNoTip, submitTip: 'stores.ope_173' }),
    ...passwords,
  ],

  opening: ({ customerName: legalPerson, cardHolderAddress, contactName, ...form }) => ({
    certificateNo: form.certificateNo,
    lostPhone: form.lostPhone,
    contactName,
    email: form.email,
    payPassword: hex_md5(form.payPassword),
    enterprise_ChinaPay: { legalPerson, cardHolderAddress, contactName },
  }),

  change: ({ lostPhone }) => ({ phoneNumber: lostPhone }),
};

/** 中信银行 */
export const OpenWalletZX = (props: OpenWalletProps) => <OpenWallet {...props} bank={bank} />;
