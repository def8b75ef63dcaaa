import { BottomSheet } from 'kiv-app-basic-module/BottomSheet';
import { answer } from './answer';
import type { ModalBodyProps } from './ModalConfig';

/** The sheet as a body of the modal layer. */
export function PopupModalBody(props: ModalBodyProps) {
  const { title, cancelText, submitText, onCancel, onSubmit, content } = props.defaultConfig;
  return (
    <BottomSheet
      title={title}
      cancelText={cancelText}
      confirmText={submitText}
      onCancel={answer(props, onCancel)}
      onConfirm={onSubmit && answer(props, () => onSubmit())}
    >
      {content}
    </BottomSheet>
  );
}
