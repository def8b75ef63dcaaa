import type { ImageSourcePropType } from 'react-native';
import { Overlays, type OverlayOptions } from '@/platform/overlays';
import { AlertConfirmModalBody } from './AlertConfirmModalBody';
import { bodies } from './bodies';
import { ModalEnum, PositionEnum, type ModalConfig } from './ModalConfig';

/** Hides its own modal and no other. */
export interface ModalHandle {
  readonly isShown: boolean;
  hide(): void;
  /** Shows this in its place; nothing of the earlier configuration stays. */
  update(config: ModalConfig): void;
}

const SHEETS: readonly (ModalEnum | undefined)[] = [ModalEnum.Popup, ModalEnum.PayMethod];

export const Modals = {
  /** The modal belongs to the scene on top, or to the given one; `'every'` keeps it over whatever scene is shown. */
  show(config: ModalConfig, opening?: OverlayOptions['opening']): ModalHandle {
    const hideModal = () => overlay.hide();
    const draw = ({ btnAutoHide = true, ...given }: ModalConfig) => {
      const { type = ModalEnum.Confirm, backdropPressToClose = true, blankBackPress = true } = given;
      const Body = bodies[type] ?? AlertConfirmModalBody;
      const options: OverlayOptions = {
        position: given.position ?? (SHEETS.includes(type) ? PositionEnum.Bottom : PositionEnum.Middle),
        onDismiss: (by) => {
          if (!(by === 'back' ? backdropPressToClose : blankBackPress)) return;
          hideModal();
          given.onCancel?.();
        },
      };
      return [<Body defaultConfig={{ ...given, type, btnAutoHide }} hideModal={hideModal} />, options] as const;
    };
    const [body, options] = draw(config);
    const overlay = Overlays.show(body, { ...options, opening });
    return {
      get isShown() {
        return overlay.isShown;
      },
      hide: hideModal,
      update: (next) => overlay.update(...draw(next)),
    };
  },
};

/** Shows a picture, or the one at an address, on the whole screen. */
export const enlarge = (picture: ImageSourcePropType | string) =>
  Modals.show({ type: ModalEnum.EnlargeImg, modalData: picture });
