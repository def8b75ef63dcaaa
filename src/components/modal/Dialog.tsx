/*
 * Provides the common frame of the dialogs: a title row, scrolling content and a row of buttons,
 * along with the button and the divider that go into that row. The bodies choose the buttons and
 * the config supplies texts and sizes. A button whose handler returns a promise registers it with
 * the work context around the dialog, so the pending state is shared and not kept in the button.
 */
import { use, type ReactNode } from 'react';
import { Keyboard, ScrollView, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import { WorkContext } from '../buttons/Work';
import { Editable } from '../Editable';
import type { ModalConfig } from './ModalConfig';

interface DialogProps {
  config: ModalConfig;
  /** Stands at the right end of the title row. */
  titleEnd?: ReactNode;
  /** The buttons, side by side. */
  children: ReactNode;
}

/** The white panel of questions and notices: title, content, a row of buttons. */
export function Dialog({ config, titleEnd, children }: DialogProps) {
  // The defaults replace only undefined. A height of 0 thus lifts the minimum of 150, while a
  // width of 0 is skipped and leaves the 300 of the style sheet. `modalStyle` comes last and
  // overrides both.
  const { title = text('components.com_62'), hideTitle, height = 150, width, content } = config;
  return (
    <View style={[styles.panel, { minHeight: px2dp(height) }, !!width && { width: px2dp(width) }, config.modalStyle]}>
      {!hideTitle && (
        <View style={styles.titleRow}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {titleEnd}
        </View>
      )}
      <ScrollView style={styles.scroll} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <Editable style={styles.content}>
          <ModalContent content={content} />
        </Editable>
      </ScrollView>
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

/** A caller's text in the modal's own type; anything else as it is. */
export const ModalContent = ({ content, style }: { content: ReactNode; style?: StyleProp<TextStyle> }) =>
  typeof content === 'string' ? <Text style={[styles.text, style]}>{content}</Text> : content;

interface DialogButtonProps {
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  isCancel?: boolean;
  onPress: () => unknown;
}

/**
 * Turns the result of a press into pending work: a plain value ends the matter at once, a promise
 * is followed until it settles.
 */
export function DialogButton({ text, textStyle, isCancel, onPress }: DialogButtonProps) {
  // Undefined or null where no work context surrounds the button, which is why it is called with
  // `?.` below.
  const dialog = use(WorkContext);
  const press = () => {
    const outcome = onPress();
    // Only a real `Promise` counts as pending; other results are dropped, so a handler may return
    // anything.
    if (!(outcome instanceof Promise)) return undefined;
    Keyboard.dismiss();
    // The handler has already started, so `during` is handed its open promise and doesn't run it
    // again. Without a context the promise itself goes back to the touch.
    return dialog?.during(() => outcome) ?? outcome;
  };
  return (
    <OnceTouch style={styles.button} onPress={press}>
      <Text style={[styles.buttonText, isCancel && styles.cancel, textStyle]}>{text}</Text>
    </OnceTouch>
  );
}

/**
 * Has a width but no height: the button row stretches its children, which makes the line as high
 * as the buttons.
 */
export const DialogLine = () => <View style={styles.line} />;

/**
 * The scroll area takes up spare height, which keeps the buttons at the lower edge of a short
 * dialog. It also gives way when the panel reaches 80%, so long content scrolls between title and
 * buttons.
 */
const styles = StylesUtil.create({
  panel: { width: 300, maxHeight: '80%', borderRadius: 12, backgroundColor: Colors.card, overflow: 'hidden' },
  titleRow: { minHeight: 24, marginTop: 20, paddingHorizontal: 44, justifyContent: 'center' },
  title: { fontSize: 17, fontWeight: '600', color: Colors.text, textAlign: 'center' },
  scroll: { flexGrow: 1, flexShrink: 1 },
  page: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 16 },
  content: { alignItems: 'center' },
  // One line stands in the middle; more begin at the left, where they are easier to read.
  text: { fontSize: 15, lineHeight: 22, color: Colors.dimText },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderColor: Colors.line },
  button: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  buttonText: { fontSize: 16, fontWeight: '500', color: Colors.theme },
  cancel: { color: Colors.dimText, fontWeight: '400' },
  line: { width: 1, backgroundColor: Colors.line },
});
