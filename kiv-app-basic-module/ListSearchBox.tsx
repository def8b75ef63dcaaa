import { useState } from 'react';
import { Image, Platform, TextInput, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { AppBasicModule } from './AppBasicModule';
import { BasicModuleImages } from './BasicModuleImages';
import { OnceTouch } from './OnceTouch';
import { StylesUtil } from './StylesUtil';

export interface ListSearchBoxProps {
  containerStyle?: StyleProp<ViewStyle>;
  placeholder?: string;
  /** 20 characters, unless it says otherwise; null for any length. */
  maxLength?: number | null;
  /** Told of every change of the text. */
  changeText?: (text: string) => void;
  /** Told of the search key, and of the empty text when the box is cleared. */
  search?: (text: string) => void;
  /** Told when the box is cleared, in place of the two above. With it the cross is always there. */
  clearText?: () => void;
}

/** A browser would cut a long hint through a character. */
const ELLIPSIS = Platform.OS === 'web' && ({ textOverflow: 'ellipsis' } as TextStyle);

/** The keyword box above a list. */
export function ListSearchBox({
  containerStyle,
  placeholder = AppBasicModule.appData.keywordSearch,
  maxLength = 20,
  changeText,
  search,
  clearText,
}: ListSearchBoxProps) {
  const [searchText, setSearchText] = useState('');
  const change = (text: string) => {
    setSearchText(text);
    changeText?.(text);
  };
  const clear = () => {
    if (clearText) {
      setSearchText('');
      clearText();
    } else {
      change('');
      search?.('');
    }
  };
  return (
    <View style={[styles.box, containerStyle]}>
      <Image source={BasicModuleImages.icon_search_new} style={styles.icon} />
      <TextInput
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={Colors.faintText}
        value={searchText}
        maxLength={maxLength ?? undefined}
        onChangeText={change}
        onSubmitEditing={() => search?.(searchText)}
        enterKeyHint={search ? 'search' : 'done'}
        numberOfLines={1}
        underlineColorAndroid="transparent"
        style={[styles.input, ELLIPSIS]}
      />
      {(searchText !== '' || !!clearText) && (
        <OnceTouch aria-label={text('manage.car_354')} onceTouchTime={0} style={styles.clear} onPress={clear}>
          <Image source={BasicModuleImages.icon_clear} style={styles.icon} />
        </OnceTouch>
      )}
    </View>
  );
}

const styles = StylesUtil.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingLeft: 10,
    borderRadius: 22,
    backgroundColor: Colors.card,
  },
  icon: { width: 16, height: 16 },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingLeft: 6,
    paddingRight: 8,
    paddingVertical: 0,
    fontSize: 12,
    color: Colors.text,
  },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
