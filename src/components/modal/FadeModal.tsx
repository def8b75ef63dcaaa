import { useEffect, useRef, type ReactNode } from 'react';
import { Overlays, type OverlayHandle } from '@/platform/overlays';

interface FadeModalProps {
  visible?: boolean;
  /** The back key; without it the key does nothing. */
  onRequestClose?: () => void;
  children?: ReactNode;
}

/** Shows its children over everything, in the one modal layer, as long as `visible` says so. */
export function FadeModal({ visible = false, onRequestClose, children }: FadeModalProps) {
  const overlay = useRef<OverlayHandle>(undefined);
  useEffect(() => {
    const options = { onDismiss: (by: 'back' | 'beside') => by === 'back' && onRequestClose?.() };
    if (!visible) overlay.current?.hide();
    else if (overlay.current?.isShown) overlay.current.update(children, options);
    else overlay.current = Overlays.show(children, options);
  });
  useEffect(() => () => overlay.current?.hide(), []);
  return null;
}
