/*
 * Lays out a dialog's button row from a list in which an entry is either a button or a dividing
 * line, and falls back to cancel and submit when the caller gives none.
 */
import { Fragment } from 'react';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Dialog, DialogButton, DialogLine } from './Dialog';
import { ButtonEnum, type ModalBodyProps, type ModalButton } from './ModalConfig';

/**
 * A function, so that the texts are translated at each draw and not once on loading. These buttons
 * have no `onClick`; they do nothing unless `btnAutoHide` is set.
 */
const usualButtons = (): readonly ModalButton[] => [
  { text: text('components.ban_275'), textStyle: { color: Colors.dimText } },
  { type: ButtonEnum.Line },
  { text: text('components.ban_274') },
];

/** A dialog with the caller's own buttons. */
export function CommonModalBody({ defaultConfig, hideModal }: ModalBodyProps) {
  const { buttons = usualButtons(), btnAutoHide } = defaultConfig;
  const press = (button: ModalButton) => () => {
    // The handler runs before the modal is hidden, but a promise from it isn't awaited. It is
    // returned so that the button can follow it.
    const outcome = button.onClick?.();
    if (btnAutoHide) hideModal();
    return outcome;
  };
  return (
    <Dialog config={defaultConfig}>
      {buttons.map((button, index) => (
        <Fragment key={index}>
          {button.type === ButtonEnum.Line ? (
            <DialogLine />
          ) : (
            <DialogButton text={button.text} textStyle={button.textStyle} onPress={press(button)} />
          )}
        </Fragment>
      ))}
    </Dialog>
  );
}
