import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { Text } from 'react-native';
import { Actions } from '@/platform/router';
import { BaseScreen } from './BaseScreen';
import { ModalLayer } from './modal/ModalLayer';
import { OpeningContext } from './opening';

const bill = observable({ code: 'YD1', isBroken: false });
const answers: ((code: string) => void)[] = [];
const seen: string[] = [];

@observer
class BillScreen extends BaseScreen<{ title: string }> {
  protected override readonly takesBackKey = true;
  override onBack = () => this.showModal({ content: '确认不保存？', onSubmit: this.close });

  override initData() {
    seen.push('init');
  }

  override async fetchData() {
    seen.push('fetch');
    seen.push(await this.fetchSignal(() => new Promise<string>((resolve) => answers.push(resolve))));
  }

  override clearData() {
    seen.push('clear');
  }

  renderView() {
    if (bill.isBroken) throw new Error('no such field');
    return (
      <Text onPress={this.reload}>
        {this.props.title} {bill.code}
      </Text>
    );
  }
}

/** Opens the screen as the router does. */
function open() {
  act(() => Actions.reset('MainScreen'));
  act(() => Actions.open('WayBillDetail'));
  const opening = Actions.stack.at(-1);
  return render(
    <ModalLayer>
      <OpeningContext value={opening}>
        <BillScreen title="运单" />
      </OpeningContext>
    </ModalLayer>,
  );
}

beforeEach(() => {
  seen.length = answers.length = 0;
});

it('prepares, fetches, follows what it shows, and drops what comes after it closed', async () => {
  const { unmount } = open();
  const { reload } = screen.UNSAFE_getByType(BillScreen).instance as BillScreen;
  screen.getByText('运单 YD1');
  act(() => runInAction(() => (bill.code = 'YD2')));
  screen.getByText('运单 YD2');
  unmount();
  void reload();
  await act(async () => answers[0]!('late'));
  expect(seen).toEqual(['init', 'fetch', 'clear']);
});

it('takes only the answer to the latest fetch', async () => {
  open();
  fireEvent.press(screen.getByText('运单 YD2'));
  await act(async () => answers[1]!('second'));
  await act(async () => answers[0]!('first'));
  expect(seen).toEqual(['init', 'fetch', 'fetch', 'second']);
});

it('asks before the back key closes it', () => {
  open();
  act(() => Actions.stack.at(-1)?.onBack?.());
  fireEvent.press(screen.getByRole('button', { name: '确定' }));
  expect(Actions.currentScene).toBe('MainScreen');
});

it('offers the way home when drawing fails', () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  open();
  act(() => runInAction(() => (bill.isBroken = true)));
  const home = screen.getByRole('button', { name: '回到首页' });
  fireEvent.press(home);
  fireEvent.press(home);
  expect(Actions.stack.map(({ key }) => key)).toEqual(['MainScreen']);
});
