import { CardButton } from './CardButton';
import { FlexButton, type FlexButtonProps } from './FlexButton';
import { StateButton } from './StateButton';
import { SubmitButton, type SubmitButtonProps } from './SubmitButton';

export interface CommonButtonProps
  extends Omit<FlexButtonProps, 'onClick'>, Omit<SubmitButtonProps, keyof FlexButtonProps> {
  /** Any other text gives a button of a bottom row. */
  buttonType?: 'SureButton' | 'CardsButton' | 'SubmitButton' | 'StateButton' | (string & {});
  /** Takes the place of the request; receives `extra`. */
  onClick?: (extra?: unknown) => unknown;
  extra?: unknown;
}

/** The button that a form or a screen describes as data. */
export function CommonButton({
  buttonType,
  text,
  type,
  buttonStyle,
  buttonTextStyle,
  showLine,
  onClick,
  extra,
  ...rest
}: CommonButtonProps) {
  if (buttonType === 'SubmitButton') return <SubmitButton buttonText={text} {...rest} />;
  const press = onClick && (() => onClick(extra));
  if (buttonType === 'StateButton') return <StateButton buttonText={text} {...rest} onClick={press} />;

  const look = [buttonStyle, rest.style];
  const steps = {
    ...rest,
    requestPromise: press ?? rest.requestPromise,
    // The question is all that a handler waits for.
    isCanRequest: press && rest.confirmModalConfig ? undefined : rest.isCanRequest,
    disable: rest.disable ?? (press && type === 'disabled'),
  };
  if (buttonType === 'SureButton') {
    return (
      <SubmitButton
        onceTouchTime={press && 0}
        {...steps}
        buttonText={text || undefined}
        textStyle={buttonTextStyle}
        isUseStyle
        style={look}
      />
    );
  }
  if (buttonType === 'CardsButton') {
    return <CardButton {...steps} text={text ?? ''} type={type} buttonStyle={look} />;
  }
  return (
    <FlexButton
      {...steps}
      text={text}
      type={type}
      showLine={showLine}
      buttonTextStyle={buttonTextStyle}
      buttonStyle={look}
    />
  );
}
