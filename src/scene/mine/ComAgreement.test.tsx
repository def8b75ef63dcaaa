/*
 * Renders the agreement screens against an in-process platform whose faults can be set for each
 * call. The tests follow an address from the help-centre service into the source of the WebView,
 * and handed-over html through its unescaping. The web address set beforehand is what the token
 * check compares pages with.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { connectPlatform } from 'backend/inProcess';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { ApiUrlSettings } from '@/network/serviceConfig';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Toast } from '@/platform/toast';
import { AgreementWebview } from './AgreementWebview';
import { ComAgreement } from './ComAgreement';

const { faults } = connectPlatform();
const page = () => screen.UNSAFE_getByType(WebView).props.source.uri;

beforeAll(() => {
  BugsnagHelper.init(() => {});
  ApiUrlSettings.setWebUrl('http://platform');
});

test('a document that could not be had is tried again, and tells when it is left', async () => {
  const callBack = jest.fn();
  // Only the first call fails, so the retry that is pressed below gets its page.
  faults.set({ on: 'GetHelpCenterToHtml', times: 1, answer: 'no connection' });
  render(<ComAgreement TypeId={HelpCenterEnum.PrivacyProtocol} callBack={callBack} />);
  expect(screen.getByText('隐私政策')).toBeVisible();
  fireEvent.press(await screen.findByText('重试'));
  // Nobody has logged in here, so the address ends with an empty token.
  await waitFor(() => expect(page()).toMatch(/type=privacyProtocol&Token=$/));
  expect(Toast.current?.kind).not.toBe('loading');

  expect(callBack).not.toHaveBeenCalled();
  // Leaving is what runs the callback; loading, failing and retrying must not.
  screen.unmount();
  expect(callBack).toHaveBeenCalledTimes(1);
});

// Both addresses begin with the same characters as the platform's own, once as part of a longer
// host name and once as the user name before the @. Comparing prefixes alone would let the token
// through.
test.each([
  [HelpCenterEnum.LegalDeclaration, 'http://platform.example.com/page?id=1'],
  [HelpCenterEnum.PricingRule, 'http://platform@example.com/page?id=1'],
])('the token is not told to another server: %s at %s', async (TypeId, result) => {
  faults.answerNext('GetHelpCenterToHtml', result);
  render(<ComAgreement TypeId={TypeId} />);
  await waitFor(() => expect(page()).toBe(result));
});

test('an agreement that was handed over is unescaped, twice if need be', () => {
  const html = '&lt;p&gt;&amp;lt;b&amp;gt;甲方&nbsp;&quot;乙方&quot;';
  render(<AgreementWebview html={html} />);
  expect(screen.UNSAFE_getByType(WebView).props.source.html).toContain('<p><b>甲方 "乙方"');
});
