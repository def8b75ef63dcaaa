import type { ModalBodyProps } from './ModalConfig';

/**
 * The press of a modal's own button: the modal closes, if its buttons close it, and the caller is told. Where nobody
 * wants to be told, nobody else would close it.
 */
export const answer =
  ({ defaultConfig, hideModal }: ModalBodyProps, tell: (() => unknown) | null | undefined) =>
  (): unknown => {
    if (defaultConfig.btnAutoHide || !tell) hideModal();
    return tell?.();
  };
