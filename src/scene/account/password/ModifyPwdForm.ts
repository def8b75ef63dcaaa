import type { FormConfig } from '@/components/form/FormConfig';
import { submitRow } from '../accountRows';

export const ModifyPwdForm: FormConfig = {
  valueChangedHandler: 'this.onChangeText',
  formContainerType: 'ScrollView',
  containerStyle: { flex: 1 },
  isShowRoundedCorners: true,
  navigation: { translation: { title: 'ModifyPwdModal.pagm58' }, showGoBack: 'this.canGoBack', onBack: 'this.onBack' },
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
    submitRow('ModifyPwdModal.pagm38'),
  ],
};
