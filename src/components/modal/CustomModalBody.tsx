import { Touch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { ModalContent } from './Dialog';
import type { ModalBodyProps } from './ModalConfig';

/** A plain panel around the caller's content; a tap on its empty area closes it like a tap beside it. */
export function CustomModalBody({ defaultConfig, hideModal }: ModalBodyProps) {
  const { content, modalStyle, blankBackPress = true } = defaultConfig;
  return (
    <Touch
      accessible={false}
      tabIndex={-1}
      style={[styles.panel, modalStyle]}
      onPress={blankBackPress ? hideModal : undefined}
    >
      <ModalContent content={content} style={styles.text} />
    </Touch>
  );
}

const styles = StylesUtil.create({
  panel: { width: 320, maxHeight: '90%', borderRadius: 12, backgroundColor: Colors.card, overflow: 'hidden' },
  text: { padding: 20 },
});
