import { when } from 'mobx';
import { ModalEnum, type ModalConfig } from '../modal/ModalConfig';
import { Modals } from '../modal/Modals';

/** A question in the words of its `content`; how it is answered is the asker's. */
export type Question = Omit<ModalConfig, 'onSubmit' | 'onCancel' | 'onClose'>;

/** Asks the user. However the question goes away, the answer is no, unless it was confirmed. */
export function ask(question: Question): Promise<boolean> {
  return new Promise((resolve) => {
    const modal = Modals.show({
      type: ModalEnum.Confirm,
      hideTitle: true,
      ...question,
      onSubmit: () => {
        resolve(true);
        modal.hide();
      },
    });
    void when(() => !modal.isShown).then(() => resolve(false));
  });
}
