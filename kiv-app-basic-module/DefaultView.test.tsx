import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NetWorkStore } from '@/network/NetWorkStore';
import { DefaultEnum, DefaultView } from './DefaultView';
import { withNetwork } from './withNetwork';

const Sign = withNetwork(({ isConnected }: { isConnected?: boolean }) => <Text>{isConnected ? 'on' : 'off'}</Text>);

it('says that there is no network for as long as there is none', () => {
  NetWorkStore.updateConnectStatus(false);
  render(
    <>
      <DefaultView defaultConfig={{ type: DefaultEnum.No_Data, buttonText: '刷新' }} />
      <Sign />
    </>,
  );
  screen.getByText('网络连接失败');
  screen.getByText('off');
  act(() => NetWorkStore.updateConnectStatus(true));
  screen.getByText('暂无数据');
  screen.getByText('on');
  expect(screen.queryByText('刷新')).toBeNull();
});
