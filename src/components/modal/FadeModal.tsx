import { useEffect, useRef, type ReactNode } from 'react';
import { Overlays, type OverlayHandle, type OverlayOptions } from '@/platform/overlays';

interface FadeModalProps {
  visible?: boolean;
  /** The back key; without it the key does nothing. */
  onRequestClose?: () => void;
  /** A tap beside it does what the back key does. */
  closesOnBackdrop?: boolean;
  position?: OverlayOptions['position'];
  children?: ReactNode;
}

/** Shows its children over everything, in the one modal layer, as long as `visible` says so. */
export function FadeModal({ visible = false, onRequestClose, closesOnBackdrop, position, children }: FadeModalProps) {
  const overlay = useRef<OverlayHandle>(undefined);
  useEffect(() => {
    const options: OverlayOptions = {
      position,
      onDismiss: (by) => (by === 'back' || closesOnBackdrop) && onRequestClose?.(),
    };
    if (!visible) overlay.current?.hide();
    else if (overlay.current?.isShown) overlay.current.update(children, options);
    else overlay.current = Overlays.show(children, options);
  });
  useEffect(() => () => overlay.current?.hide(), []);
  return null;
}
