import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { TextField } from './TextField';

interface CountedTextProps {
  value: string;
  onChangeText: (typed: string) => void;
  placeholder: string;
  maxLength: number;
  /** The length of the value, if not told. */
  count?: number;
  style?: StyleProp<TextStyle>;
}

/** A box for some lines of text, and under it how much of its room is used. */
export const CountedText = ({ count, style, ...field }: CountedTextProps) => (
  <>
    <View style={styles.line}>
      <TextField multiline hasLines {...field} style={[styles.input, style]} />
    </View>
    <Text style={styles.counter}>{`${count ?? field.value.length}/${field.maxLength}`}</Text>
  </>
);

const styles = StylesUtil.create({
  line: { flexDirection: 'row' },
  input: { minHeight: 88, textAlignVertical: 'top' },
  counter: { fontSize: 12, textAlign: 'right', color: Colors.faintText },
});
