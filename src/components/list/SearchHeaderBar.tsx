import { useRef } from 'react';
import { Keyboard, Text, View } from 'react-native';
import { ListSearchBox } from 'kiv-app-basic-module/ListSearchBox';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

interface SearchHeaderBarProps {
  placeholder?: string;
  buttonText?: string;
  maxLength?: number;
  changeText?: (text: string) => void;
  /** The box was cleared; it tells of no change besides. Without it the owner is asked to search for nothing. */
  clearText?: () => void;
  /** Told of the button; the return key searches nothing. */
  search?: (text: string) => void;
}

/** A search box with a button. */
export function SearchHeaderBar({
  placeholder,
  buttonText,
  maxLength,
  changeText,
  clearText,
  search,
}: SearchHeaderBarProps) {
  const typed = useRef('');
  const change = (words: string) => {
    typed.current = words;
    changeText?.(words);
  };
  const clear = () => {
    typed.current = '';
    if (clearText) clearText();
    else search?.('');
  };
  const submit = () => {
    Keyboard.dismiss();
    search?.(typed.current);
  };

  return (
    <View style={styles.bar}>
      <ListSearchBox
        placeholder={placeholder ?? text('components.sea_20')}
        maxLength={maxLength ?? null}
        changeText={change}
        clearText={clear}
        containerStyle={styles.box}
      />
      <OnceTouch onceTouchTime={0} style={styles.button} onPress={submit}>
        <Text style={styles.text}>{buttonText ?? text('components.sea_45')}</Text>
      </OnceTouch>
    </View>
  );
}

const styles = StylesUtil.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingVertical: 8,
    backgroundColor: Colors.card,
  },
  box: { flex: 1, backgroundColor: Colors.page },
  button: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
  text: { fontSize: 15, color: Colors.theme },
});
