import { when } from 'mobx';
import type { ReactNode } from 'react';
import { RequestRunner, type RequestSteps } from '../buttons/RequestRunner';
import { ModalEnum } from './ModalConfig';
import { Modals } from './Modals';

interface SendingDialog<Result> {
  readonly title?: string;
  readonly width?: number;
  readonly content: ReactNode;
  /** Whether the content is complete; it has told the user what is missing. */
  readonly checkParam?: RequestSteps['checkParam'];
  readonly send: () => Promise<Result>;
}

/**
 * A dialog that keeps what was entered until the server has taken it. Resolves with its answer, or with nothing when
 * the user gives up: so it can stand as the request of any button.
 */
export async function sendFromDialog<Result>(dialog: SendingDialog<Result>): Promise<Result | undefined> {
  const { title, width, content, checkParam, send } = dialog;
  const runner = new RequestRunner();
  let result: Result | undefined;
  const requestPromise = async () => {
    result = await send();
    if (result !== false) modal.hide();
  };
  const modal = Modals.show({
    type: ModalEnum.Confirm,
    title,
    width,
    content,
    btnAutoHide: false,
    blankBackPress: false,
    // Who has left the dialog while it was checked has given up.
    onSubmit: () =>
      runner.run({ checkParam: async () => (await checkParam?.()) !== false && modal.isShown, requestPromise }),
  });
  await when(() => !modal.isShown && !runner.isBusy);
  return result;
}
