import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Overlays } from '@/platform/overlays';
import { CommonButton, type CommonButtonProps } from './CommonButton';
import { StateButton, type StateButtonHandle } from './StateButton';

const press = () => act(async () => void fireEvent.press(screen.getByRole('button')));

const kinds = ['DefaultButton', 'CardsButton', 'SureButton'] as const;

it.each(kinds)('%s: a handler gets `extra`, and takes no press while the button is disabled', async (buttonType) => {
  const onClick = jest.fn();
  const { rerender } = render(<CommonButton text="接单" buttonType={buttonType} onClick={onClick} extra={7} />);
  await press();
  rerender(<CommonButton text="接单" buttonType={buttonType} type="disabled" onClick={onClick} extra={8} />);
  expect(screen.getByRole('button')).toBeDisabled();
  expect(onClick.mock.calls).toEqual([[7]]);
});

it.each([...kinds, 'SubmitButton'])('%s: without a handler it sends its request, grey or not', async (buttonType) => {
  const requestPromise = jest.fn(() => Promise.resolve('saved'));
  const dealResponse = jest.fn();
  const isCanRequest = (next: () => void) => next();
  const request: CommonButtonProps = { requestPromise, dealResponse, isCanRequest };
  render(<CommonButton text="提交" buttonType={buttonType} type="disabled" {...request} />);
  screen.getByText('提交');
  await press();
  expect(requestPromise).toHaveBeenCalledTimes(1);
  expect(dealResponse).toHaveBeenCalledWith('saved', undefined);
});

it('runs a handler as soon as its question has been answered', async () => {
  const onClick = jest.fn();
  const isCanRequest = jest.fn();
  render(
    <CommonButton
      text="撤销"
      onClick={onClick}
      confirmModalConfig={{ content: '撤销？' }}
      isCanRequest={isCanRequest}
    />,
  );
  await press();
  expect(onClick).not.toHaveBeenCalled();
  const question = Overlays.top!.content as { props: { defaultConfig: { onSubmit(): void } } };
  await act(async () => question.props.defaultConfig.onSubmit());
  expect(onClick).toHaveBeenCalledTimes(1);
  expect(isCanRequest).not.toHaveBeenCalled();
});

it('stays grey until its owner enables it', async () => {
  const onClick = jest.fn();
  const handle: { current: StateButtonHandle | null } = { current: null };
  render(<StateButton ref={handle} buttonText="立即提现" onClick={onClick} />);
  await press();
  act(() => handle.current!.setClickAbleStatus(false));
  await press();
  expect(onClick).toHaveBeenCalledTimes(1);
});
