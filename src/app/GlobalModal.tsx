import { observer } from 'mobx-react';
import { Suspense, useEffect } from 'react';
import type { Screen } from '@/components/lazyScreen';
import { Overlays } from '@/platform/overlays';
import { GlobalModalStore, type GlobalModalName } from '@/stores/shell/GlobalModalStore';

/** What each of them draws. */
const modals: Readonly<Partial<Record<GlobalModalName, Screen>>> = {};

/**
 * Has the modal layer show the app's own modal of the moment over every scene. It fills the layer, and leaves by its
 * own controls alone.
 */
export const GlobalModal = observer(function GlobalModal() {
  const { current } = GlobalModalStore;
  const Modal = current && modals[current];
  useEffect(() => {
    if (!Modal) return;
    const content = (
      <Suspense fallback={null}>
        <Modal />
      </Suspense>
    );
    return Overlays.show(content, { opening: 'every' }).hide;
  }, [Modal]);
  return null;
});
