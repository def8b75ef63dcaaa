import type { ComponentType } from 'react';
import { AttachmentPicker } from '../picker/AttachmentPicker';
import { AvatarPicker } from '../picker/AvatarPicker';
import { AlertConfirmModalBody } from './AlertConfirmModalBody';
import { CommonModalBody } from './CommonModalBody';
import { CustomModalBody } from './CustomModalBody';
import { EnlargeImgModalBody } from './EnlargeImgModalBody';
import { ModalEnum, type ModalBodyProps } from './ModalConfig';
import { PayMethodModalBody } from './PayMethodModalBody';
import { PayPwdSetModalBody } from './PayPwdSetModalBody';
import { PopupModalBody } from './PopupModalBody';
import { TipsModalBody } from './TipsModalBody';

/** Modal type to body. What has no row here is drawn as an alert. */
export const bodies: Partial<Record<ModalEnum, ComponentType<ModalBodyProps>>> = {
  [ModalEnum.Alert]: AlertConfirmModalBody,
  [ModalEnum.Confirm]: AlertConfirmModalBody,
  [ModalEnum.Common]: CommonModalBody,
  [ModalEnum.Custom]: CustomModalBody,
  [ModalEnum.Popup]: PopupModalBody,
  [ModalEnum.Tips]: TipsModalBody,
  [ModalEnum.CameraAndAlbum]: AvatarPicker,
  [ModalEnum.Attachment]: AttachmentPicker,
  [ModalEnum.PayMethod]: PayMethodModalBody,
  [ModalEnum.PayPwdSet]: PayPwdSetModalBody,
  [ModalEnum.EnlargeImg]: EnlargeImgModalBody,
};
