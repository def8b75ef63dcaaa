import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { lazyScreen } from './lazyScreen';

test('a screen that could not be loaded is tried again, and from then on drawn at once', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const read = jest
    .fn(async () => ({ Waybills: () => <Text>运单</Text> }))
    .mockRejectedValueOnce(new Error('offline'))
    .mockRejectedValueOnce(new Error('offline'));
  const Waybills = lazyScreen(read, 'Waybills');
  render(<Waybills />);
  await screen.findByRole('button');

  render(<Waybills />);
  fireEvent.press(await screen.findByRole('button'));
  await screen.findByText('运单');

  render(<Waybills />);
  expect(screen.getByText('运单')).toBeTruthy();
  expect(read).toHaveBeenCalledTimes(3);
});
