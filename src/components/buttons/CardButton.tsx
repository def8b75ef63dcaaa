import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ButtonStyles } from './ButtonStyles';
import type { RequestSteps } from './RequestRunner';
import { SubmitButton } from './SubmitButton';

export interface CardButtonProps extends RequestSteps {
  text: string;
  /** `disabled` is a grey look: the press may still tell why. */
  type?: 'main' | 'disabled' | (string & {});
  buttonStyle?: StyleProp<ViewStyle>;
  /** Takes the place of the request. */
  onClick?: () => unknown;
  disable?: boolean;
  onceTouchTime?: number;
  testID?: string;
}

const looks = {
  main: [ButtonStyles.cardButtonMain, ButtonStyles.minMainText],
  disabled: [ButtonStyles.cardButtonDisabled, ButtonStyles.minDisabledText],
  auxiliary: [ButtonStyles.cardButtonAuxiliary, ButtonStyles.minAuxiliaryBlackText],
} as const;

const isLook = (type: string | undefined): type is keyof typeof looks => type !== undefined && type in looks;

/** The small button of list cards. */
export function CardButton({ text, type, buttonStyle, onClick, requestPromise, ...steps }: CardButtonProps) {
  const [look, textStyle] = looks[isLook(type) ? type : 'auxiliary'];
  return (
    <SubmitButton
      {...steps}
      requestPromise={onClick ?? requestPromise}
      isUseStyle={false}
      style={styles.touch}
      faceStyle={[look, buttonStyle]}
      buttonText={text}
      textStyle={textStyle}
    />
  );
}

/** The buttons at the lower right of a card. */
export const CardButtonRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StylesUtil.create({
  /** The room around its buttons reaches into the card's padding. */
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 4,
    marginTop: 4,
    marginRight: -5,
    marginBottom: -4,
  },
  /** Fingers need more room than the button shows. */
  touch: { minHeight: 44, justifyContent: 'center', marginRight: 5 },
});
