/*
 * Draws a fixed picture, a message and a single button, which goes through `answer` to close the
 * modal and call `onSubmit` without arguments.
 */
import { Image, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { answer } from './answer';
import { DialogButton, ModalContent } from './Dialog';
import type { ModalBodyProps } from './ModalConfig';

/** A picture, what went wrong, and the way back. */
export function TipsModalBody(props: ModalBodyProps) {
  // The built-in message appears only when `content` is undefined; an empty string counts as
  // given.
  const { content = text('components.tip_42'), onSubmit } = props.defaultConfig;
  // The button hands `answer` a function even when `onSubmit` is missing, so closing depends on
  // `btnAutoHide` alone, which `Modals.show` sets to true by default.
  return (
    <View style={styles.panel}>
      <Image source={Images.icon_tips_bg} resizeMode="cover" style={styles.picture} />
      <View style={styles.content}>
        <ModalContent content={content} style={styles.text} />
      </View>
      <View style={styles.button}>
        <DialogButton text={text('components.tip_19')} onPress={answer(props, () => onSubmit?.())} />
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the picture to the panel's rounded corners.
 */
const styles = StylesUtil.create({
  panel: { width: 300, borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.card },
  picture: { width: '100%', height: 131 },
  content: { minHeight: 88, alignItems: 'center', justifyContent: 'center', padding: 20 },
  text: { fontSize: 17, lineHeight: 24, color: Colors.text },
  button: { flexDirection: 'row', borderTopWidth: 1, borderColor: Colors.line },
});
