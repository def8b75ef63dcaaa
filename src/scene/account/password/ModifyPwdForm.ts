import type { FormConfig } from '@/components/form/FormConfig';

export const ModifyPwdForm: FormConfig = {
  valueChangedHandler: 'this.onChangeText',
  formContainerType: 'ScrollView',
  containerStyle: { flex: 1 },
  isShowRoundedCorners: true,
  navigation: { translation: { title: 'ModifyPwdModal.pagm58' }, showGoBack: 'this.canGoBack' },
  array: [
    {
      rowType: 'input',
      name: 'oldpwd',
      serverName: 'oldPassword',
      translation: { label: 'ModifyPwdModal.stom9', placeholder: 'ModifyPwdModal.stom8' },
      labelWidth: 90,
      maxLength: 30,
      secureTextEntry: true,
      autoComplete: 'current-password',
    },
    {
      rowType: 'input',
      name: 'newpwd',
      serverName: 'newPassword',
      translation: { label: 'ModifyPwdModal.stom19', placeholder: 'ModifyPwdModal.stom18' },
      labelWidth: 90,
      maxLength: 30,
      secureTextEntry: true,
      autoComplete: 'new-password',
    },
    {
      rowType: 'input',
      name: 'againpwd',
      translation: { label: 'ModifyPwdModal.stom28_1', placeholder: 'ModifyPwdModal.stom28' },
      labelWidth: 90,
      maxLength: 30,
      secureTextEntry: true,
      autoComplete: 'new-password',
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
              translation: { buttonText: 'ModifyPwdModal.pagm38' },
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
