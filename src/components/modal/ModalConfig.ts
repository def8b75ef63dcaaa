import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export enum ModalEnum {
  /** One button. */
  Alert = 'alert',
  /** Cancel and submit. */
  Confirm = 'confirm',
  /** A row of buttons of the caller's own. */
  Common = 'common',
  /** The caller's content and nothing else. */
  Custom = 'custom',
  /** A sheet at the lower edge, with cancel and submit in its title row. */
  Popup = 'popup',
  /** A picture with a message, and one button that leads back. */
  Tips = 'tips',
  CameraAndAlbum = 'CameraAndAlbum',
  PayMethod = 'PayMethod',
  PayPwdSet = 'PayPwdSet',
  EnlargeImg = 'EnlargeImg',
  Attachment = 'Attachment',
}

export enum PositionEnum {
  Middle = 'middle',
  Bottom = 'bottom',
  Top = 'top',
}

export enum ButtonEnum {
  Button = 'button',
  Line = 'line',
}

export interface ModalButton {
  readonly text?: string;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly type?: ButtonEnum;
  readonly onClick?: () => unknown;
}

/** What a modal shows and whom it tells. */
export interface ModalConfig {
  readonly type?: ModalEnum;
  readonly position?: PositionEnum;
  /** The button row of `Common`. */
  readonly buttons?: readonly ModalButton[];
  readonly title?: string;
  readonly hideTitle?: boolean;
  /** The least height and the width of a dialog, in design units; 0 leaves them to the content and the design. */
  readonly height?: number;
  readonly width?: number;
  readonly content?: ReactNode;
  readonly cancelText?: string;
  readonly submitText?: string;
  /** The cancel button, a tap beside the modal, or the back key. */
  readonly onCancel?: (() => unknown) | null;
  /** The close icon of a dialog. */
  readonly onClose?: (() => unknown) | null;
  /** What the modal is for: called with what was chosen. Buttons stay busy while a promise that it returns is open. */
  onSubmit?(choice?: unknown, index?: number): unknown;
  /** The back key closes it. */
  readonly backdropPressToClose?: boolean;
  /** A tap beside it closes it. */
  readonly blankBackPress?: boolean;
  /** Its buttons close it. When they don't, the caller does, once the content has passed its checks. */
  readonly btnAutoHide?: boolean;
  readonly modalStyle?: StyleProp<ViewStyle>;
  readonly isShowClose?: boolean;
  /** The entries of `PayMethod`; the picture of `EnlargeImg`, or its address. */
  readonly modalData?: unknown;
  /** The entry of `PayMethod` that is marked; -1 for none. */
  readonly selectIndex?: number;
}

/** What a body of the modal layer is drawn with. */
export interface ModalBodyProps {
  readonly defaultConfig: ModalConfig & { readonly type: ModalEnum; readonly btnAutoHide: boolean };
  readonly hideModal: () => void;
}
