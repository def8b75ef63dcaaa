/*
 * Checks `askReason` from typing to outcome: what is sent, when sending is refused, and what the
 * promise resolves with. `open` asks first and renders the layer after, then hands back the
 * pending promise, which a test awaits once the dialog has been closed by a button.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Toast } from '@/platform/toast';
import { askReason, type ReasonQuestion } from './askReason';
import { ModalLayer } from './ModalLayer';

const revoke: ReasonQuestion = { placeholder: 'manage.car_89', missing: 'appLogisticsHint:toast.reasonforrevocation' };

/**
 * Time is faked, so without the advance two presses would fall at the same instant. The async
 * `act` lets the check and the request settle.
 */
async function press(name: string) {
  jest.advanceTimersByTime(2000);
  await act(async () => void fireEvent.press(screen.getByText(name)));
}
const type = (typed: string) => fireEvent.changeText(screen.getByPlaceholderText('撤销原因'), typed);

function open(question: ReasonQuestion, send: (reason: string) => Promise<unknown>) {
  const outcome = askReason(question, send);
  render(<ModalLayer />);
  return outcome;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => Toast.hide());

it('needs a reason, sends it without its blanks, and keeps it when the request fails', async () => {
  // The first request fails and the second succeeds, so two presses are needed before the dialog
  // closes.
  const send = jest.fn().mockRejectedValueOnce([]).mockResolvedValue(true);
  const outcome = open(revoke, send);
  // White space alone is stripped to an empty reason, so the toast appears and nothing is sent.
  type(' \n');
  await press('确定');
  expect(Toast.current?.text).toBe('请填写撤销原因');
  type('车 坏了');
  await press('确定');
  await press('确定');
  expect(send.mock.calls).toEqual([['车坏了'], ['车坏了']]);
  expect(await outcome).toBe(true);
});

it('takes no more words while they are sent', async () => {
  const request = Promise.withResolvers<unknown>();
  const outcome = open(revoke, () => request.promise);
  const typed = async (words: string) => {
    await userEvent.type(screen.getByPlaceholderText('撤销原因'), words);
    return screen.getByPlaceholderText('撤销原因').props.value;
  };
  expect(await typed('车坏')).toBe('车坏');
  await press('确定');
  // The request is pending, so the added character is dropped; after the rejection typing works
  // again.
  expect(await typed('了')).toBe('车坏');
  await act(async () => request.reject([]));
  expect(await typed('了')).toBe('车坏了');
  await press('取消');
  await outcome;
});

it('needs one of its choices, and puts them in their order before the remark', async () => {
  const outcome = open({ ...revoke, choices: ['manage.way_45', 'manage.way_46'] }, async (reason) => reason);
  type('见 磅单');
  // The first press is refused although a remark is typed, as nothing is ticked. The ticks are
  // then made in reverse, yet the result follows the order of `choices`.
  for (const name of ['确定', '照片模糊或有误', '数据有误', '确定']) await press(name);
  expect(await outcome).toBe('数据有误照片模糊或有误见 磅单');
});

it('sends a remark as it was typed, or none', async () => {
  // With `isRemark` the inner blank survives, unlike in the revocation above.
  const outcome = open({ placeholder: 'manage.car_89', isRemark: true }, async (reason) => reason);
  type('先到 先装');
  await press('确定');
  expect(await outcome).toBe('先到 先装');
});

it('sends nothing when the user gives up', async () => {
  const outcome = open(revoke, async () => true);
  await press('取消');
  // `send` never ran, so there is no result to resolve with.
  expect(await outcome).toBeUndefined();
});
