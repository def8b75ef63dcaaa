import type { FormConfig } from '@/components/form/FormConfig';
import { GlobalConstants } from '@/config/GlobalConstants';
import { codeRow, phoneRow, submitSteps } from '../accountRows';

export const WXBindPhoeForm: FormConfig = {
  valueChangedHandler: 'this.onChangeText',
  formContainerType: 'ScrollView',
  containerStyle: { flex: 1 },
  formContainerStyle: { marginBottom: GlobalConstants.BottomButtonContainer },
  isShowRoundedCorners: true,
  navigation: { translation: { title: 'account.stow63' } },
  array: [
    { rowType: 'custom', render: 'this.tips' },
    { ...phoneRow, serverName: 'accountName', translation: { label: 'account.stor7', placeholder: 'account.stor9' } },
    { ...codeRow, serverName: 'code', translation: { label: 'account.stor16', placeholder: 'account.stor18' } },
    { rowType: 'custom', render: 'this.registerAgreeComponment' },
    {
      rowType: 'bottomButtonGroup',
      buttonGroup: [
        {
          buttons: [
            {
              translation: { text: 'account.stow44' },
              type: 'main',
              onceTouchTime: 0,
              ...submitSteps,
            },
          ],
        },
      ],
    },
  ],
};
