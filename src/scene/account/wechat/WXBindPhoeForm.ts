import type { FormConfig } from '@/components/form/FormConfig';
import { GlobalConstants } from '@/config/GlobalConstants';

export const WXBindPhoeForm: FormConfig = {
  valueChangedHandler: 'this.onChangeText',
  formContainerType: 'ScrollView',
  containerStyle: { flex: 1 },
  formContainerStyle: { marginBottom: GlobalConstants.BottomButtonContainer },
  isShowRoundedCorners: true,
  navigation: { translation: { title: 'account.stow63' } },
  array: [
    { rowType: 'custom', render: 'this.tips' },
    {
      rowType: 'input',
      name: 'phone',
      serverName: 'accountName',
      translation: { label: 'account.stor7', placeholder: 'account.stor9' },
      maxLength: 11,
      keyboardType: 'numeric',
      autoComplete: 'tel',
      initValue: 'this.typed.phone',
    },
    {
      rowType: 'inputCode',
      name: 'code',
      serverName: 'code',
      translation: { label: 'account.stor16', placeholder: 'account.stor18' },
      maxLength: 6,
      keyboardType: 'numeric',
      initValue: 'this.typed.code',
      shouldStartCountdown: 'this.shouldStartCountdown',
    },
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
