import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { ButtonStyles } from './ButtonStyles';
import type { RequestSteps } from './RequestRunner';
import { SubmitButton } from './SubmitButton';

export interface FlexButtonProps extends RequestSteps {
  text?: string;
  /** `disabled` looks grey, and takes no press when the button has a handler of its own. */
  type?: 'main' | 'disabled' | (string & {});
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  /** Draws a line between this button and the next. */
  showLine?: boolean;
  /** Takes the place of the request. */
  onClick?: () => unknown;
  disable?: boolean;
  testID?: string;
}

/** One of the buttons that share the lower edge of a screen. */
export function FlexButton({
  text,
  type,
  buttonStyle,
  buttonTextStyle,
  showLine = false,
  onClick,
  requestPromise,
  disable = false,
  ...steps
}: FlexButtonProps) {
  const isMain = type === 'main';
  const isGrey = type === 'disabled';
  return (
    <>
      <SubmitButton
        {...steps}
        requestPromise={onClick ?? requestPromise}
        disable={disable || (isGrey && onClick !== undefined)}
        isUseStyle={false}
        style={[isMain ? ButtonStyles.oneFlexMain : ButtonStyles.oneFlexAuxiliary, buttonStyle, isGrey && styles.grey]}
        buttonText={text ?? ''}
        textStyle={[!isMain && ButtonStyles.maxAuxiliaryText, buttonTextStyle, isGrey && styles.greyText]}
      />
      {showLine && <View style={styles.line} />}
    </>
  );
}

const styles = StylesUtil.create({
  grey: { backgroundColor: Colors.edge, borderColor: Colors.edge },
  greyText: { color: Colors.faintText },
  line: { alignSelf: 'center', width: 1, height: 20, backgroundColor: Colors.theme },
});
