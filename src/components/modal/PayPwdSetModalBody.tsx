/*
 * Shows a menu of two actions and reports the picked one to `onSubmit` as a `PasswordType`;
 * cancelling closes it and reports nothing.
 */
import { text } from '@/i18n/TranslateFactory';
import { ActionMenu } from './ActionMenu';
import { answer } from './answer';
import type { ModalBodyProps } from './ModalConfig';

/**
 * Callers receive these strings as the argument of `onSubmit`.
 */
export enum PasswordType {
  UpdatePwd = 'updatePwd',
  ResetPwd = 'resetPwd',
}

/** What to do with the pay password. */
export function PayPwdSetModalBody(props: ModalBodyProps) {
  // Returns a press handler; nothing is told while rendering.
  const choose = (kind: PasswordType) => answer(props, () => props.defaultConfig.onSubmit?.(kind));
  return (
    <ActionMenu
      title={text('components.pay_49')}
      actions={[
        { text: text('components.mod_75'), onPress: choose(PasswordType.UpdatePwd) },
        { text: text('components.pay_61'), onPress: choose(PasswordType.ResetPwd) },
      ]}
      onCancel={answer(props, null)}
    />
  );
}
