import type { ComponentType } from 'react';
import { AlertConfirmModalBody } from './AlertConfirmModalBody';
import { CommonModalBody } from './CommonModalBody';
import { CustomModalBody } from './CustomModalBody';
import { ModalEnum, type ModalBodyProps } from './ModalConfig';
import { PopupModalBody } from './BottomSheet';

/** Modal type to body. What has no row here is drawn as an alert. */
export const bodies: Partial<Record<ModalEnum, ComponentType<ModalBodyProps>>> = {
  [ModalEnum.Alert]: AlertConfirmModalBody,
  [ModalEnum.Confirm]: AlertConfirmModalBody,
  [ModalEnum.Common]: CommonModalBody,
  [ModalEnum.Custom]: CustomModalBody,
  [ModalEnum.Popup]: PopupModalBody,
};
