/*
 * Maps the modal configuration onto a bottom sheet, with both of its buttons going through
 * `answer`.
 */
import { BottomSheet } from 'kiv-app-basic-module/BottomSheet';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { answer } from './answer';
import { ModalContent } from './Dialog';
import type { ModalBodyProps } from './ModalConfig';

/** The sheet as a body of the modal layer. */
export function PopupModalBody(props: ModalBodyProps) {
  // Without `onSubmit` the sheet gets no `onConfirm` at all, whereas a missing `onCancel` still
  // yields a handler that closes. The arrow keeps press arguments away from `onSubmit`.
  const { title, cancelText, submitText, onCancel, onSubmit, content } = props.defaultConfig;
  return (
    <BottomSheet
      title={title}
      cancelText={cancelText}
      confirmText={submitText}
      onCancel={answer(props, onCancel)}
      onConfirm={onSubmit && answer(props, () => onSubmit())}
    >
      <ModalContent content={content} style={styles.text} />
    </BottomSheet>
  );
}

const styles = StylesUtil.create({ text: { padding: 20 } });
