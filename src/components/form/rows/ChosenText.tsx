/*
 * Draws the tappable value part of a row that is filled by choosing instead of typing. The caller
 * works out the text and what a tap does; the look, the hint and the lock come from the row
 * itself. Nothing is kept here, so a new choice shows once the caller passes a new text.
 */
import type { ReactNode } from 'react';
import { Image, Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import type { RowDescriptor } from '../RowDescriptor';

interface ChosenTextProps {
  row: Readonly<RowDescriptor>;
  /**
   * Empty while nothing is chosen; the placeholder then stands in, both on the screen and in the
   * accessible name.
   */
  text: string;
  /** Lets the user choose. */
  onPress?: () => unknown;
  /** Stands before the text. */
  before?: ReactNode;
  /** Goes on in another colour. */
  after?: ReactNode;
}

/** What a row has chosen, or its hint. A tap on it, or on its arrow, chooses anew. */
export function ChosenText({ row, text, onPress, before, after }: ChosenTextProps) {
  // A row without `editable` counts as editable; only a false value stops the tap, dims the text
  // and removes the arrow. In the style list below later entries win, so the hint colour beats the
  // locked one, and `isEnd` gives it to a chosen text too.
  const { label, placeholder = '', placeholderTextColor, isEnd, numberOfLines, editable = true, testID } = row;
  return (
    <OnceTouch
      aria-label={[label, text || placeholder].filter(Boolean).join(' ')}
      disable={!editable}
      onceTouchTime={500}
      testID={testID}
      style={styles.touch}
      onPress={onPress}
    >
      {before}
      <Text
        numberOfLines={numberOfLines}
        style={[
          styles.text,
          !editable && styles.locked,
          !text && [styles.hint, placeholderTextColor && { color: placeholderTextColor }],
          isEnd && styles.hint,
        ]}
      >
        {text || placeholder}
        {after}
      </Text>
      {editable && <Image source={Images.common.icon_right_arrow} style={styles.arrow} />}
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  touch: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: 8 },
  text: { flexShrink: 1, fontSize: 15, lineHeight: 21, color: Colors.text },
  arrow: { width: 16, height: 16, marginLeft: 'auto' },
  locked: { color: Colors.dimText },
  hint: { color: Colors.faintText },
});
