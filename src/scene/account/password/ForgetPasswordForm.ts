import type { FormConfig } from '@/components/form/FormConfig';
import { codeRow, phoneRow, submitRow } from '../accountRows';

export const ForgetPasswordForm: FormConfig = {
  valueChangedHandler: 'this.onChangeText',
  formContainerType: 'ScrollView',
  containerStyle: { flex: 1 },
  isShowRoundedCorners: true,
  navigation: { translation: { title: 'ModifyPwdModal.pagr69' } },
  array: [
    {
      ...phoneRow,
      serverName: 'accountName',
      translation: { label: 'ModifyPwdModal.pagr9', placeholder: 'ModifyPwdModal.pagr8' },
    },
    {
      ...codeRow,
      serverName: 'smsCode',
      translation: { label: 'ModifyPwdModal.pagr17_1', placeholder: 'ModifyPwdModal.pagr17' },
      shouldStartCountdown: 'this.sendSms',
    },
    {
      rowType: 'pwdInput',
      name: 'passwrod',
      serverName: 'newPassword',
      translation: { label: 'ModifyPwdModal.pagr27_1', placeholder: 'ModifyPwdModal.pagr27' },
      maxLength: 30,
      autoComplete: 'new-password',
      initValue: 'this.typed.passwrod',
    },
    {
      rowType: 'pwdInput',
      name: 'checkpasswrod',
      translation: { label: 'ModifyPwdModal.pagr36', placeholder: 'ModifyPwdModal.pagr35' },
      maxLength: 30,
      autoComplete: 'new-password',
      initValue: 'this.typed.checkpasswrod',
    },
    submitRow('ModifyPwdModal.pagr49'),
  ],
};
