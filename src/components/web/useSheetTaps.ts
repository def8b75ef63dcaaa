import { reaction } from 'mobx';
import { useEffect, useState } from 'react';
import { DOUBLE_TAP } from 'kiv-app-basic-module/PressGuard';
import { Overlays } from '@/platform/overlays';

/**
 * Whether a tap may be the second half of one that has closed a sheet. No `PressGuard` stands before what is inside a
 * web page, so the page takes none meanwhile.
 */
export function useSheetTaps(): boolean {
  const [isAwaited, setAwaited] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = reaction(
      () => Overlays.top?.id,
      () => {
        clearTimeout(timer);
        setAwaited(true);
        timer = setTimeout(() => setAwaited(false), DOUBLE_TAP);
      },
    );
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);
  return isAwaited;
}
