import { useImperativeHandle, useRef, useState, type ComponentRef, type Ref } from 'react';
import { Image, Platform, TextInput, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { BasicModuleImages } from 'kiv-app-basic-module/BasicModuleImages';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { plainPhone } from '@/config/rules/plainPhone';
import { text as translate } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { RowInput } from './RowDescriptor';

export interface TextFieldProps {
  /** What the owner holds. It is shown once the field is left. Without it the text is the field's own. */
  value?: unknown;
  onChangeText?: (text: string) => void;
  label?: string;
  placeholder?: string;
  keyboardType?: TextInputProps['keyboardType'];
  /** A configuration may give it as text. */
  maxLength?: number | string;
  /** Grows with a text that is longer than a line. */
  multiline?: boolean;
  /** Takes line breaks. Anywhere else they would be sent along, and nobody would see them. */
  hasLines?: boolean;
  numberOfLines?: number;
  editable?: boolean;
  autoComplete?: TextInputProps['autoComplete'];
  secureTextEntry?: boolean;
  /** What may be typed. What is refused leaves the text as it was. */
  regular?: (text: string) => unknown;
  /** A second limit, which tells the user of itself. */
  limitFactor?: (text: string) => unknown;
  /** Told when `regular` refuses. */
  regTip?: string;
  /** Chinese is composed from Latin letters: the rules wait until they have become words. */
  isChineseInput?: boolean;
  /** A button that empties the field; called after it has. */
  onClear?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** The keyboard's own key for having finished. */
  onSubmitEditing?: () => void;
  testID?: string;
  style?: StyleProp<TextStyle>;
  ref?: Ref<RowInput>;
}

/** What a phone's input does by itself: as high as its text. */
const GROWING = Platform.OS === 'web' && ({ fieldSizing: 'content' } as TextStyle);

/** Ends in letters that the keyboard may still turn into Chinese. */
const COMPOSING = /[a-z][a-z' ]*$/i;

const textOf = (value: unknown): string =>
  typeof value === 'string' ? value : typeof value === 'number' && !Number.isNaN(value) ? String(value) : '';

/** As contacts and pages write them: +86…, 138-0013-8000, 010-12345678. */
const COPIED_PHONE = /^(\+86|1\d{2,3}-\d{3,4}-\d{4}$|0\d{2,3}-\d{7,8}$)/;
/** No field for a phone takes more. The number of a payment may look like one, and needs its hyphens. */
const LONGEST_PHONE = 20;
/** The keyboards for numbers: those of persons may end in X. */
const NUMBER_KEYS: readonly TextFieldProps['keyboardType'][] = ['numeric', 'ascii-capable'];

/** An iPhone puts marks that nobody sees around a phone number that it copies. */
const UNSEEN = /[\s\u200B-\u200F\u202A-\u202E]/g;

/** What a Chinese keyboard and a copied phone number bring into a number. */
function asNumber(
  text: string,
  { autoComplete, maxLength }: Pick<TextFieldProps, 'autoComplete' | 'maxLength'>,
): string {
  const number = text.normalize('NFKC').replaceAll('。', '.').replace(UNSEEN, '');
  const isPhone = autoComplete === 'tel' || (Number(maxLength) <= LONGEST_PHONE && COPIED_PHONE.test(number));
  return isPhone ? plainPhone(number) : number;
}

/** How much of the end of `old` an edit has left as it was. */
function keptEnd(old: string, typed: string): number {
  let start = 0;
  while (start < old.length && old[start] === typed[start]) start++;
  const most = Math.min(old.length, typed.length) - start;
  let end = 0;
  while (end < most && old.at(-1 - end) === typed.at(-1 - end)) end++;
  return end;
}

/** Drops what is too much from what was put in, not from what stood there, and never half a character. */
function fit(old: string, typed: string, maxLength: number): string {
  const room = Math.max(maxLength, old.length);
  if (typed.length <= room) return typed;
  const end = keptEnd(old, typed);
  return typed.slice(0, room - end).replace(/[\uD800-\uDBFF]$/, '') + typed.slice(typed.length - end);
}

/** The text input that every other input is made of. It keeps its own text while the user types. */
export function TextField({
  value,
  onChangeText,
  label,
  placeholder,
  keyboardType,
  maxLength,
  multiline = false,
  hasLines = false,
  numberOfLines,
  editable = true,
  autoComplete = 'off',
  secureTextEntry = false,
  regular,
  limitFactor,
  regTip,
  isChineseInput = false,
  onClear,
  onFocus,
  onBlur,
  onSubmitEditing,
  testID,
  style,
  ref,
}: TextFieldProps) {
  const owners = textOf(value);
  const [text, setText] = useState(owners);
  const [seen, setSeen] = useState(owners);
  /** From the first keystroke until the user leaves. */
  const [isTyping, setTyping] = useState(false);
  /** The next change of the owner's is its answer to a keystroke. */
  const [isAwaiting, setAwaiting] = useState(false);
  /** The last text that passed the rules, which the owner was told of. */
  const accepted = useRef(owners);
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const isFocused = useRef(false);

  if (owners !== seen) {
    setSeen(owners);
    setAwaiting(false);
    // An answer, such as "1" to "1.", waits until the user has done.
    if (!isAwaiting) setText(owners);
  }

  const accept = (next: string) => {
    accepted.current = next;
    setAwaiting(true);
    onChangeText?.(next);
  };

  const change = (entered: string) => {
    const typed = hasLines ? entered : entered.replace(/\s*[\r\n]+\s*/g, '');
    setTyping(true);
    if (!isTyping || text === owners) accepted.current = text;
    const old = accepted.current;
    const next = fit(
      old,
      NUMBER_KEYS.includes(keyboardType) ? asNumber(typed, { autoComplete, maxLength }) : typed,
      Number(maxLength) || Infinity,
    );
    const isComposing = isChineseInput && COMPOSING.test(typed);
    // A value that came from a photo or from the server may break the rule: it can be deleted down to one that fits.
    const isMending = next.length < old.length && !!regular && !regular(old);
    const passes = next === '' || isMending || !regular || Boolean(regular(next));
    if (!passes && !isComposing && regTip) Toast.info(regTip);
    const isAllowed = passes && (next === '' || !limitFactor || Boolean(limitFactor(next)));
    if (isAllowed || isComposing) setText(isComposing ? typed : next);
    if (isAllowed && next !== old) accept(next);
  };

  const enter = () => {
    isFocused.current = true;
    onFocus?.();
  };

  const leave = () => {
    if (!isFocused.current) return;
    isFocused.current = false;
    if (isTyping) {
      setText(value === undefined ? accepted.current : owners);
      setTyping(false);
      setAwaiting(false);
    }
    onBlur?.();
  };

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur() {
      // The phone tells of it too late for a check that follows.
      leave();
      input.current?.blur();
    },
  }));

  const clear = () => {
    setText('');
    accept('');
    setAwaiting(false);
    onClear?.();
  };

  return (
    <>
      <TextInput
        ref={input}
        aria-label={label ?? placeholder}
        value={text}
        placeholder={placeholder}
        placeholderTextColor={Colors.faintText}
        keyboardType={keyboardType}
        // Else a 95 that is typed before a 0 becomes 950.
        selectTextOnFocus={!isTyping && text !== '' && Number(text) === 0}
        multiline={multiline}
        blurOnSubmit={!hasLines}
        numberOfLines={numberOfLines}
        readOnly={!editable}
        secureTextEntry={secureTextEntry}
        autoComplete={autoComplete}
        autoCapitalize="none"
        autoCorrect={false}
        underlineColorAndroid="transparent"
        testID={testID}
        onChangeText={change}
        onFocus={enter}
        onSubmitEditing={onSubmitEditing}
        onBlur={leave}
        style={[styles.input, multiline && [styles.multiline, GROWING], !editable && styles.locked, style]}
      />
      {onClear && editable && text !== '' && (
        <OnceTouch aria-label={translate('manage.car_354')} onceTouchTime={0} style={styles.clear} onPress={clear}>
          <Image source={BasicModuleImages.icon_clear} style={styles.clearIcon} />
        </OnceTouch>
      )}
    </>
  );
}

const styles = StylesUtil.create({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingHorizontal: 0,
    paddingVertical: 8,
    fontSize: 15,
    color: Colors.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  multiline: { paddingVertical: 12, lineHeight: 20, textAlignVertical: 'center' },
  locked: { color: Colors.dimText },
  clear: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  clearIcon: { width: 16, height: 16 },
});
