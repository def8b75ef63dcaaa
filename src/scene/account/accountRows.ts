import type { TextKey } from '@/i18n/builtInTexts';

// What the configurations of the account screens have in common. Each form adds its own texts.

export const phoneRow = {
  rowType: 'input',
  name: 'phone',
  maxLength: 11,
  keyboardType: 'numeric',
  autoComplete: 'tel',
  initValue: 'this.typed.phone',
} as const;

export const codeRow = {
  rowType: 'inputCode',
  name: 'code',
  maxLength: 6,
  keyboardType: 'numeric',
  initValue: 'this.typed.code',
  shouldStartCountdown: 'this.shouldStartCountdown',
} as const;

/** The button's request is the screen's `submit`. */
export const submitSteps = {
  isCanRequest: 'this.isCanRequest',
  requestPromise: 'this.requestPromise(submit)',
  dealResponse: 'this.dealResponse(submit)',
};

/** A button right under the fields. */
export const submitRow = (buttonText: TextKey) =>
  ({
    rowType: 'buttonGroup',
    buttonGroup: [
      {
        style: { marginTop: 32 },
        buttons: [
          { buttonType: 'SubmitButton', style: { marginHorizontal: 0 }, translation: { buttonText }, ...submitSteps },
        ],
      },
    ],
  }) as const;
