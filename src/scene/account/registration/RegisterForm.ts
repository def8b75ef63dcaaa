import type { FormConfig } from '@/components/form/FormConfig';

export const RegisterForm: FormConfig = {
  valueChangedHandler: 'this.onChangeText',
  isShowRoundedCorners: true,
  array: [
    {
      rowType: 'input',
      name: 'phone',
      translation: { label: 'account.stor7', placeholder: 'account.stor9' },
      maxLength: 11,
      keyboardType: 'numeric',
      autoComplete: 'tel',
      initValue: 'this.typed.phone',
    },
    {
      rowType: 'inputCode',
      name: 'code',
      translation: { label: 'account.stor16', placeholder: 'account.stor18' },
      maxLength: 6,
      keyboardType: 'numeric',
      initValue: 'this.typed.code',
      shouldStartCountdown: 'this.shouldStartCountdown',
    },
    {
      rowType: 'pwdInput',
      name: 'pwd',
      translation: { label: 'account.stor26', placeholder: 'account.stor28' },
      maxLength: 20,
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
