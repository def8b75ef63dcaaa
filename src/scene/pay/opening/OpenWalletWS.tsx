import { BankType } from '@/config/enums/bankCards';
import { Encrypt } from '@/network/aes';
import type { BankForm } from './BankForm';
import { checks, digits } from './openingInputs';
import { OpenWallet, type OpenWalletProps } from './OpenWallet';

declare module '@/platform/router' {
  interface SceneProps {
    OpenWalletWS: OpenWalletProps;
  }
}

const bank: BankForm = {
  words: {
    title: 'stores.ope_36',
    submit: 'stores.ope_152',
    done: 'appLogisticsHint:toast.successfulcardbinding',
    tip: 'pay.ope_30',
  },

  prefill: ({ enterprise }) => ({ customerName: enterprise.name }),

  rows: ({ input, passwords }) => [
    input('customerName', { label: 'stores.ope_39', placeholder: 'stores.ope_41', maxLength: undefined }),
    input('bankAccount', {
      ...digits,
      ...checks.card,
      label: 'stores.ope_59',
      placeholder: 'stores.ope_61',
      submitTip: 'stores.ope_70',
    }),
    input('bankName', { label: 'stores.ope_74', placeholder: 'stores.ope_76', isChineseInput: true }),
    input('pufaHouseBankCode', { ...digits, maxLength: 30 }),
    input('lostPhone', { label: 'stores.ope_99_1', placeholder: 'stores.ope_101' }),
    ...passwords,
  ],

  opening: (form) => ({
    customerName: form.customerName,
    lostPhone: form.lostPhone,
    payPassword: Encrypt(form.payPassword),
    bankTypes: BankType.其他银行,
  }),
};

/** 浙江网商银行 */
export const OpenWalletWS = (props: OpenWalletProps) => <OpenWallet {...props} bank={bank} />;
