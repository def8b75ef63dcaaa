import { when } from 'mobx';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ModalEnum, type ModalConfig } from '../modal/ModalConfig';
import { Modals } from '../modal/Modals';

/** A question in the words of its `content`; how it is answered is the asker's. */
export interface Question extends Omit<ModalConfig, 'onSubmit' | 'onCancel' | 'onClose'> {
  /** Whether what the content asks for is complete; it has told the user what is missing, and the question stays. */
  readonly checkParam?: () => boolean;
}

/** A question under a title other than the usual one. */
export const titled = (title: TextKey, content: Question['content']): Question => ({ title: text(title), content });

/** Asks the user. However the question goes away, the answer is no, unless it was confirmed. */
export function ask({ checkParam, ...question }: Question): Promise<boolean> {
  return new Promise((resolve) => {
    const modal = Modals.show({
      type: ModalEnum.Confirm,
      btnAutoHide: !checkParam,
      ...question,
      onSubmit: () => {
        if (checkParam && !checkParam()) return;
        resolve(true);
        modal.hide();
      },
    });
    void when(() => !modal.isShown).then(() => resolve(false));
  });
}
