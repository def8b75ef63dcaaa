import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import type { OverlayHandle } from '@/platform/overlays';

/** Keeps the sheet that a control has opened: one at a time, and none once the control is gone. */
export function useSheet() {
  const sheet = useRef<OverlayHandle>(undefined);
  useEffect(() => () => sheet.current?.hide(), []);
  return {
    open(show: () => OverlayHandle | undefined) {
      sheet.current?.hide();
      // It would cover the sheet.
      Keyboard.dismiss();
      sheet.current = show();
    },
    close: () => sheet.current?.hide(),
  };
}
