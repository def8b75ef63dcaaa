import { useImperativeHandle, useRef, type Ref } from 'react';
import { enlarge, type ModalHandle } from '../modal/Modals';

export interface EnlargeImageHandle {
  setEnlargeImgUrl(url: string): void;
  setImageModalVisible(isVisible: boolean): void;
}

/** Shows one picture at a time, for owners that hold their viewer. The app's screens call `enlarge`. */
export function EnlargeImageModal({ ref }: { ref: Ref<EnlargeImageHandle> }) {
  const modal = useRef<ModalHandle>(undefined);
  const url = useRef('');
  useImperativeHandle(ref, () => {
    const setImageModalVisible = (isVisible: boolean) => {
      modal.current?.hide();
      if (isVisible) modal.current = enlarge(url.current);
    };
    return {
      setImageModalVisible,
      setEnlargeImgUrl(next) {
        url.current = next;
        setImageModalVisible(true);
      },
    };
  }, []);
  return null;
}
