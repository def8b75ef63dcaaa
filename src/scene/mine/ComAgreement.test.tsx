import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { connectPlatform } from 'backend/inProcess';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Toast } from '@/platform/toast';
import { ComAgreement } from './ComAgreement';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

const { faults } = connectPlatform();
const page = () => screen.UNSAFE_getByType(WebView).props.source.uri;

beforeAll(() => BugsnagHelper.init(() => {}));

test('a document that could not be had is tried again, and tells when it is left', async () => {
  const callBack = jest.fn();
  faults.set({ on: 'GetHelpCenterToHtml', times: 1, answer: 'no connection' });
  render(<ComAgreement TypeId={HelpCenterEnum.PrivacyProtocol} callBack={callBack} />);
  expect(screen.getByText('隐私政策')).toBeVisible();
  fireEvent.press(await screen.findByText('重试'));
  await waitFor(() => expect(page()).toMatch(/type=privacyProtocol&Token=$/));
  expect(Toast.current?.kind).not.toBe('loading');

  expect(callBack).not.toHaveBeenCalled();
  screen.unmount();
  expect(callBack).toHaveBeenCalledTimes(1);
});
