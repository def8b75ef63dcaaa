import type { FormConfig } from '@/components/form/FormConfig';

export const ForgetPasswordForm: FormConfig = {
  valueChangedHandler: 'this.onChangeText',
  formContainerType: 'ScrollView',
  containerStyle: { flex: 1 },
  isShowRoundedCorners: true,
  navigation: { translation: { title: 'ModifyPwdModal.pagr69' } },
  array: [
    {
      rowType: 'input',
      name: 'phone',
      serverName: 'accountName',
      translation: { label: 'ModifyPwdModal.pagr9', placeholder: 'ModifyPwdModal.pagr8' },
      maxLength: 11,
      keyboardType: 'numeric',
      autoComplete: 'tel',
      initValue: 'this.typed.phone',
    },
    {
      rowType: 'inputCode',
      name: 'code',
      serverName: 'smsCode',
      translation: { label: 'ModifyPwdModal.pagr17_1', placeholder: 'ModifyPwdModal.pagr17' },
      maxLength: 6,
      keyboardType: 'numeric',
      initValue: 'this.typed.code',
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
    {
      rowType: 'buttonGroup',
      buttonGroup: [
        {
          style: { marginTop: 32 },
          buttons: [
            {
              buttonType: 'SubmitButton',
              style: { marginHorizontal: 0 },
              translation: { buttonText: 'ModifyPwdModal.pagr49' },
              isCanRequest: 'this.isCanRequest',
              requestPromise: 'this.requestPromise(submit)',
              dealResponse: 'this.dealResponse(submit)',
            },
          ],
        },
      ],
    },
  ],
};
