import { observer } from 'mobx-react';
import { useState, type ReactNode } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { OnceTouch, type OnceTouchProps } from 'kiv-app-basic-module/OnceTouch';
import { text } from '@/i18n/TranslateFactory';
import { ButtonStyles } from './ButtonStyles';
import { RequestRunner, type RequestSteps } from './RequestRunner';

export interface SubmitButtonProps extends RequestSteps, Omit<OnceTouchProps, 'onPress' | 'busy' | 'children'> {
  buttonText?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Drawn in place of the text. */
  children?: ReactNode;
  /** False for a button whose whole look is the given style. */
  isUseStyle?: boolean;
}

/** A button that sends a request: one at a time, busy until its answer has been dealt with. */
export const SubmitButton = observer(function SubmitButton({
  checkParam,
  confirmModalConfig,
  isCanRequest,
  requestPromise,
  dealResponse,
  dealCatch,
  buttonText = text('components.ban_274'),
  textStyle,
  children,
  isUseStyle = true,
  style,
  ...rest
}: SubmitButtonProps) {
  const [runner] = useState(() => new RequestRunner());
  const press = () => {
    Keyboard.dismiss();
    return runner.run({ checkParam, confirmModalConfig, isCanRequest, requestPromise, dealResponse, dealCatch });
  };
  return (
    <OnceTouch
      activeOpacity={0.7}
      {...rest}
      busy={runner.isBusy}
      style={[isUseStyle && ButtonStyles.oneCircularButtonMain, style]}
      onPress={press}
    >
      {children ?? <Text style={[ButtonStyles.maxMainText, textStyle]}>{buttonText}</Text>}
      {runner.isBusy && (
        <View style={styles.busy}>
          <ActivityIndicator color="#666" />
        </View>
      )}
    </OnceTouch>
  );
});

const styles = StyleSheet.create({
  busy: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
});
