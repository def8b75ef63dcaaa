import { hex_md5 } from 'kiv-app-basic-module/hex_md5';
import { demand } from '@/components/form/demand';
import { row } from '@/components/form/row';
import { BankType } from '@/config/enums/bankCards';
import { Regular } from '@/config/rules/Regular';
import type { BankForm } from './BankForm';
import { digits } from './openingInputs';
import { OpenWallet, type OpenWalletProps } from './OpenWallet';

declare module '@/platform/router' {
  interface SceneProps {
    OpenWalletPF: OpenWalletProps;
  }
}

const bank: BankForm = {
  words: {
    title: 'pay.ope_45',
    submit: 'pay.ope_45',
    done: 'appLogisticsHint:toast.successfulaccountopening',
    tip: 'pay.ope_52',
  },

  rows: ({ input, scanned, entries, write }) => [
    input('customerName'),
    input('certificateNo'),
    input('lostPhone'),
    input('email'),
    input('payPassword', { secureTextEntry: true }),
    input('confirmPayPassword', { secureTextEntry: true }),
    input('bankAccount', { ...scanned, label: 'stores.ope_148', placeholder: 'stores.ope_150', maxLength: 20 }),
    row('picker', {
      label: 'stores.ope_160',
      placeholder: 'stores.ope_162',
      entries: Object.values(BankType),
      value: () => entries().bankTypes,
      onChange: (bankTypes) =>
        bankTypes !== entries().bankTypes &&
        write({ bankTypes, bankName: bankTypes === BankType.浦发 ? bankTypes : '' }),
    }),
    input('bankName', { maxLength: 20, isChineseInput: true }),
    input('pufaHouseBankCode', { ...digits, label: 'stores.ope_183', placeholder: 'stores.ope_185', maxLength: 20 }),
  ],

  check: (form) =>
    demand(Regular.name(form.customerName), 'appLogisticsHint:toast.corporatenameerror') &&
    demand(Regular.IDNoTip(form.certificateNo), 'appLogisticsHint:toast.corporateiderror') &&
    Regular.phone(form.lostPhone) &&
    Regular.email(form.email) &&
    Regular.payPassword(form.payPassword) &&
    demand(!!form.confirmPayPassword, 'appLogisticsHint:toast.confirmpayment') &&
    demand(form.confirmPayPassword === form.payPassword, 'appLogisticsHint:toast.twopasswordsdonotmatch') &&
    Regular.bankCardNumber(form.bankAccount) &&
    demand(!!form.bankTypes, 'appLogisticsHint:toast.pleaseselectbanktype') &&
    demand(!!form.bankName, 'appLogisticsHint:toast.pleaseselectbankname') &&
    demand(form.bankTypes !== BankType.浦发 || !!form.pufaHouseBankCode, 'appLogisticsHint:toast.bankpedestriannumber'),

  opening: (form) => ({
    customerName: form.customerName,
    certificateNo: form.certificateNo,
    lostPhone: form.lostPhone,
    email: form.email,
    payPassword: hex_md5(form.payPassword),
    bankTypes: form.bankTypes,
  }),
};

/** 浦发银行 */
export const OpenWalletPF = (props: OpenWalletProps) => <OpenWallet {...props} bank={bank} />;
