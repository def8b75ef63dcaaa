import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { Countdown, type CountdownProps } from '../../Countdown';
import { PasswordField } from '../PasswordField';
import type { RowProps } from '../RowDescriptor';
import { TextField, type TextFieldProps } from '../TextField';

type Typing = Omit<TextFieldProps, 'value' | 'onChangeText' | 'onClear' | 'onFocus' | 'onBlur' | 'style' | 'ref'>;

declare module '../RowDescriptor' {
  /** What rows with a text input read besides. */
  interface RowDescriptor extends Typing, Pick<CountdownProps, 'shouldStartCountdown'> {
    /** A text can be emptied, and says so; a list of containers hands over what empties it. */
    onClear?: (clear?: () => void) => void;
    onFocusText?: () => void;
    onBlurText?: () => void;
  }
}

const fieldOf = ({ row, commit, inputRef }: RowProps): TextFieldProps => ({
  ...row,
  ref: inputRef,
  value: row.initValue,
  onChangeText: commit,
  onClear: row.onClear && (() => row.onClear?.()),
  onFocus: row.onFocusText,
  onBlur: row.onBlurText,
});

/** "input": a text. */
export const TextRow = (props: RowProps) => <TextField {...fieldOf(props)} />;

/** "pwdInput": a text that is hidden until the user looks at it. */
export const PasswordRow = (props: RowProps) => <PasswordField {...fieldOf(props)} />;

/** "inputCode": a text, and the button that has it sent to the user. */
export const CodeRow = (props: RowProps) => (
  <>
    <TextField autoComplete="one-time-code" {...fieldOf(props)} />
    {props.row.editable !== false && (
      <>
        <View style={styles.line} />
        <Countdown shouldStartCountdown={props.row.shouldStartCountdown} />
      </>
    )}
  </>
);

const styles = StylesUtil.create({ line: { width: 1, height: 20, marginHorizontal: 8, backgroundColor: Colors.line } });
