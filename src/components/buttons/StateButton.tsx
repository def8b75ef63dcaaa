import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/platform/colors';
import { ButtonStyles } from './ButtonStyles';
import { SubmitButton, type SubmitButtonProps } from './SubmitButton';

export interface StateButtonHandle {
  /** `true` disables the button. */
  setClickAbleStatus(disabled: boolean): void;
}

export interface StateButtonProps extends Omit<SubmitButtonProps, 'requestPromise' | 'disable' | 'isUseStyle' | 'ref'> {
  ref?: Ref<StateButtonHandle>;
  onClick?: () => unknown;
}

/** A main button that stays grey until its owner finds the input complete. */
export function StateButton({ ref, onClick, style, textStyle, ...props }: StateButtonProps) {
  const [isDisabled, setClickAbleStatus] = useState(true);
  useImperativeHandle(ref, () => ({ setClickAbleStatus }), []);
  return (
    <SubmitButton
      {...props}
      requestPromise={onClick}
      disable={isDisabled}
      isUseStyle={false}
      style={[isDisabled ? ButtonStyles.oneCircularAuxiliary : ButtonStyles.oneCircularButtonMain, style]}
      textStyle={[textStyle, isDisabled && styles.grey]}
    />
  );
}

const styles = StyleSheet.create({ grey: { color: Colors.faintText } });
