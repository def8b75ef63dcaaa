import { htmlText } from '../pages/page';
import { tokenOf } from './accounts';

export const bankPath = '/api/bank';

/** The bank's own page for whoever sent this request. Like a file's address, it carries the token. */
export const bankPageUrl = (request: Request) =>
  `${new URL(request.url).origin}${bankPath}/page?token=${encodeURIComponent(tokenOf(request))}`;

/** What a recharge or a withdrawal on the page moves, in yuan. */
export const bankPageAmount = 100;

/** Each tells the app one thing. One with a `trade` first has the bank carry that out. */
const buttons = [
  { label: '支付成功', eventName: 'onPayComplete', data: 'success' },
  { label: `充值 ${bankPageAmount} 元`, eventName: 'onRechargeSuccess', trade: 'recharge' },
  { label: `提现 ${bankPageAmount} 元`, eventName: 'onWithdrawSuccess', trade: 'withdraw' },
  { label: '办理成功', eventName: 'onTakeResult', data: { result: true } },
  { label: '办理失败', eventName: 'onTakeResult', data: { result: false, errorMsg: '银行系统繁忙，请稍后再试' } },
  { label: '关闭', eventName: 'onCloseH5' },
];

const style = `
  body { font-size: 16px; margin: 0 auto; max-width: 30em; padding: 16px; text-align: center }
  h1 { font-size: 20px }
  p { color: #999; font-size: 14px }
  button { display: block; width: 100%; height: 48px; margin: 12px 0; font: inherit; color: #1F5FBF; background: #fff; border: 1px solid; border-radius: 6px }`;

const bodyOf = (request: Request, token: string) => `<h1>银行收银台</h1>
<p>本页由本地平台提供，仅供开发与演示使用。</p>
${buttons.map(({ label }, index) => `<button onclick="press(${index})">${label}</button>`).join('\n')}
<script>
  const tell = (message) =>
    window.ReactNativeWebView
      ? window.ReactNativeWebView.postMessage(JSON.stringify(message))
      : parent.postMessage(JSON.stringify(message), '*');

  async function press(index) {
    const { trade, eventName, data } = ${JSON.stringify(buttons)}[index];
    const { error } = !trade
      ? {}
      : await fetch('${new URL(request.url).origin}${bankPath}/' + trade, {
          method: 'POST',
          headers: { Authorization: 'Bearer ' + decodeURIComponent("${encodeURIComponent(token)}") },
        }).then((answer) => answer.json(), () => ({ error: { message: '网络连接失败' } }));
    tell(error ? { eventName: 'onTakeResult', data: { result: false, errorMsg: error.message } } : { eventName, data });
  }
</script>`;

export const bankPageOf = (request: Request, token: string) => htmlText('银行', style, bodyOf(request, token));
