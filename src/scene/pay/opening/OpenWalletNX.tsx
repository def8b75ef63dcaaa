import { row } from '@/components/form/row';
import { Actions } from '@/platform/router';
import { LoginStore } from '@/stores/account/LoginStore';
import type { BankForm } from './BankForm';
import { checks, digits } from './openingInputs';
import { OpenWallet, type OpenWalletProps } from './OpenWallet';

declare module '@/platform/router' {
  interface SceneProps {
    OpenWalletNX: OpenWalletProps;
  }
}

const bank: BankForm = {
  words: {
    title: 'app.bindCard',
    submit: 'app.bindCard',
    done: 'appLogisticsHint:toast.successfulaccountopening',
    tip: 'app.openTipsNX',
  },

  prefill: ({ enterprise, card }) => ({
    certificateNo: card?.certificateNo || enterprise.legalpersonIDNo,
    customerName: card?.holderName || LoginStore.userInfo.orgName,
    provName: card?.provName,
    provCode: card?.provCode,
  }),

  rows: ({ input, scanned, fromBranch, entries, write }) => [
    input('certificateNo', {
      ...checks.id,
      label: 'stores.ope_23',
      placeholder: 'stores.ope_25',
      submitTip: 'stores.ope_34',
    }),
    input('customerName', {
      ...checks.name,
      label: 'stores.ope_39',
      placeholder: 'stores.ope_41',
      submitTip: 'stores.ope_49',
    }),
    input('bankAccount', { ...scanned, ...digits, ...checks.card }),
    row('comPicker', {
      label: 'stores.ope_71',
      placeholder: 'stores.ope_73',
      value: () => entries().provName,
      onPress: () =>
        Actions.open('ChooseBankAddress', { chooseBack: ({ provName, provCode }) => write({ provName, provCode }) }),
    }),
    input(
      'bankName',
      fromBranch(({ branchName }) => ({ bankName: branchName ?? '' })),
    ),
    input('pufaHouseBankCode', { maxLength: 50, multiline: true }),
  ],

  opening: ({ certificateNo, customerName, provCode }) => ({
    certificateNo,
    customerName,
    bankNameProvCode: provCode,
  }),

  change: ({ provCode }) => ({ provinceCode: provCode }),
};

/** 农业银行, whose wallets have no pay password. */
export const OpenWalletNX = (props: OpenWalletProps) => <OpenWallet {...props} bank={bank} />;
