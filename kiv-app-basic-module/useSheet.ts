import { useEffect, useRef } from 'react';
import type { OverlayHandle } from '@/platform/overlays';

/** Keeps the sheet that a control has opened: one at a time, and none once the control is gone. */
export function useSheet() {
  const sheet = useRef<OverlayHandle>(undefined);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      sheet.current?.hide();
    };
  }, []);
  return {
    open(show: () => OverlayHandle | undefined) {
      // Its entries may have been slow to come.
      if (isGone.current) return;
      sheet.current?.hide();
      sheet.current = show();
    },
    close: () => sheet.current?.hide(),
  };
}
