import type { FormConfig } from '@/components/form/FormConfig';
import { codeRow, phoneRow } from '../accountRows';

export const RegisterForm: FormConfig = {
  valueChangedHandler: 'this.onChangeText',
  isShowRoundedCorners: true,
  array: [
    { ...phoneRow, translation: { label: 'account.stor7', placeholder: 'account.stor9' } },
    { ...codeRow, translation: { label: 'account.stor16', placeholder: 'account.stor18' } },
    {
      rowType: 'pwdInput',
      name: 'pwd',
      translation: { label: 'account.stor26', placeholder: 'account.stor28' },
      // As everywhere: what was cut off here, behind dots, would be missing at the next login.
      maxLength: 30,
      autoComplete: 'new-password',
      initValue: 'this.typed.pwd',
    },
    {
      rowType: 'input',
      name: 'recommendCode',
      translation: { label: 'account.stor34', placeholder: 'account.stor36' },
      maxLength: 4,
      hideRow: 'this.hideRecommendCode',
      initValue: 'this.typed.recommendCode',
    },
  ],
};
