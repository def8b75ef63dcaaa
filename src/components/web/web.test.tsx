import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { Actions } from '@/platform/router';
import { OpeningContext } from '../opening';
import { takeTime } from '../scenes.testing';
import { BFWebView } from './BFWebView';
import { CommonWebView, type CommonWebViewProps } from './CommonWebView';
import { getSource, mayOpen } from './page';

const page = () => screen.UNSAFE_getByType(WebView).props;
const at = (url: string, more = {}) => ({ nativeEvent: { url, canGoBack: false, ...more } });

it.each([
  [{ url: 'www.a.com/x' }, { uri: 'http://www.a.com/x', method: 'GET' }],
  [{ url: 'HTTPS://a.com' }, { uri: 'HTTPS://a.com', method: 'GET' }],
  [{ url: 'javascript:fetch("http://a.com")' }, { uri: 'http://javascript:fetch("http://a.com")', method: 'GET' }],
  [
    { url: 'http://a.com', html: '<p>1</p>' },
    { html: '<p>1</p>', baseUrl: '' },
  ],
  [{}, { uri: '' }],
  [
    { url: 'http://a.com', method: 'POST', body: { name: 'a b', sum: 2 } },
    { uri: 'http://a.com', method: 'POST', body: 'name=a b&sum=2&' },
  ],
  [
    { url: 'http://a.com', method: 'POST', body: [1] },
    { uri: 'http://a.com', method: 'POST', body: '[1]' },
  ],
  [
    { url: 'http://a.com', method: 'PUT', body: [1] },
    { uri: 'http://a.com', method: 'POST' },
  ],
])('loads %j', (request, source) => {
  expect(getSource(request)).toEqual(source);
});

it('leaves the web for nothing', () => {
  const addresses = ['https://a.com', 'about:blank', 'file:///data', 'intent://pay', 'javascript:alert(1)', 'tel:110'];
  expect(addresses.filter(mayOpen)).toEqual(['https://a.com', 'about:blank']);
});

function open(props: CommonWebViewProps) {
  Actions.reset('MainScreen');
  Actions.open('CommonRNWebview', { url: 'https://a.com' });
  render(
    <OpeningContext value={Actions.stack.at(-1)}>
      <CommonWebView {...props} />
    </OpeningContext>,
  );
}

it('closes its own scene when the page asks for it, and passes the message on', () => {
  const onMessage = jest.fn();
  open({ url: 'http://a.com', onMessage });
  Actions.open('AboutScene');
  act(() => page().onMessage(at('http://a.com', { data: 'closeH5' })));
  expect(Actions.stack.map(({ key }) => key)).toEqual(['MainScreen', 'AboutScene']);
  expect(onMessage).toHaveBeenCalledTimes(1);
});

it('says that a page failed, and tries again', () => {
  open({ url: 'http://a.com' });
  act(() => page().onError(at('http://a.com')));
  expect(screen.getByText('出错了')).toBeVisible();
  fireEvent.press(screen.getByText('重试'));
  expect(screen.queryByText('出错了')).toBeNull();
});

it('steps back in a page of the bank channel before it closes', () => {
  takeTime();
  open({ isNativeWebView: true, url: 'http://bank.com', title: '支付' });
  act(() => page().onLoadStart(at('http://bank.com')));
  expect(screen.getByText('加载中...')).toBeVisible();
  act(() => page().onNavigationStateChange({ canGoBack: true }));
  fireEvent.press(screen.getByRole('button'));
  expect(Actions.currentScene).toBe('CommonRNWebview');
  act(() => page().onNavigationStateChange({ canGoBack: false }));
  fireEvent.press(screen.getByRole('button'));
  expect(Actions.currentScene).toBe('MainScreen');
});

it('understands the messages of the bank channel and reports all others', () => {
  const onRecvBF = jest.fn();
  const onMessageError = jest.fn();
  render(<BFWebView loadUrl="http://bank.com" onRecvBF={onRecvBF} onMessageError={onMessageError} />);
  const paid = { eventName: 'onPayComplete', data: 'success' };
  for (const data of [JSON.stringify(paid), '{"eventName":"steal"}', 'null', 'x']) {
    page().onMessage(at('http://bank.com', { data }));
  }
  expect(onRecvBF.mock.calls).toEqual([[{ nativeEvent: { jsonResult: paid } }]]);
  expect(onMessageError).toHaveBeenCalledTimes(3);
});
