import type { RowProps } from '../RowDescriptor';
import { TextField, type TextFieldProps } from '../TextField';

type Typing = Omit<TextFieldProps, 'value' | 'onChangeText' | 'onFocus' | 'onBlur' | 'style' | 'ref'>;

declare module '../RowDescriptor' {
  /** What rows with a text input read besides. */
  interface RowDescriptor extends Typing {
    onFocusText?: () => void;
    onBlurText?: () => void;
  }
}

/** "input": a text. */
export function TextRow({ row, commit, inputRef }: RowProps) {
  return (
    <TextField
      {...row}
      ref={inputRef}
      value={row.initValue}
      onChangeText={commit}
      onFocus={row.onFocusText}
      onBlur={row.onBlurText}
    />
  );
}
