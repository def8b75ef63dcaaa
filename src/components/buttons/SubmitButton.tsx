import { observer } from 'mobx-react';
import { use, type ReactNode } from 'react';
import {
  ActivityIndicator,
  Keyboard,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { OnceTouch, type OnceTouchProps } from 'kiv-app-basic-module/OnceTouch';
import { useRecordValue } from 'kiv-app-basic-module/recordState';
import { text } from '@/i18n/TranslateFactory';
import { ButtonStyles } from './ButtonStyles';
import { RequestRunner, type RequestSteps } from './RequestRunner';
import { WorkContext } from './Work';

export interface SubmitButtonProps extends RequestSteps, Omit<OnceTouchProps, 'onPress' | 'busy' | 'children'> {
  buttonText?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Drawn in place of the text. */
  children?: ReactNode;
  /** The look of a button that is smaller than the room in which it takes a press. */
  faceStyle?: StyleProp<ViewStyle>;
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
  dealSuccess,
  dealCatch,
  buttonText = text('components.ban_274'),
  textStyle,
  children,
  faceStyle,
  isUseStyle = true,
  style,
  ...rest
}: SubmitButtonProps) {
  const screen = use(WorkContext);
  const runner = useRecordValue(() => new RequestRunner(screen), children ? undefined : `button ${buttonText}`);
  const label: StyleProp<TextStyle> = [ButtonStyles.maxMainText, textStyle];
  const press = () => {
    Keyboard.dismiss();
    return runner.run({
      checkParam,
      confirmModalConfig,
      isCanRequest,
      requestPromise,
      dealResponse,
      dealSuccess,
      dealCatch,
    });
  };
  return (
    <OnceTouch
      activeOpacity={0.7}
      {...rest}
      busy={runner.isBusy}
      style={[isUseStyle && ButtonStyles.oneCircularButtonMain, style]}
      onPress={press}
    >
      <View style={faceStyle}>
        {children ?? <Text style={[label, runner.isBusy && styles.hidden]}>{buttonText}</Text>}
      </View>
      {runner.isBusy && (
        // It takes the second tap, which the card under a button would take for its own.
        <View style={styles.busy} onStartShouldSetResponder={() => true}>
          <ActivityIndicator color={StyleSheet.flatten(label)?.color} />
        </View>
      )}
    </OnceTouch>
  );
});

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  busy: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
