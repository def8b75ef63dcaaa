/*
 * Tells the app which screen, form or address to show for a payment centre view, opens and lists
 * the caller's wallets, and serves the bank's own page. The channel found for the account steers
 * both the view and the wallet list. The bank page is reached by address: it takes its login from
 * the token in the query, and its recharge and withdraw posts act on the caller's own wallet and
 * first bank card. Wallets, cards and logins are looked up in the platform's documents at each
 * call, so nothing is kept between calls here.
 */
import { PayArouseServiceProxy } from '@/services/bill/pay';
import { WalletServiceProxy } from '@/services/payCenter/wallet';
import { type WalletView, WalletViewServiceProxy } from '@/services/payCenter/walletView';

import { endedLogin, page, refuse } from '../answers';
import { loginInAddress } from '../model/accounts';
import { bankCardsOwnedBy } from '../model/bankCards';
import { bankPageAmount, bankPageOf, bankPageUrl, bankPath } from '../model/bankPage';
import { channelOf, keepersAt, openAtBank } from '../model/channels';
import type { Platform } from '../model/platform';
import { balanceOf, ownWallet, walletOf } from '../model/purses';
import { recharge, withdraw } from '../model/withdrawals';
import { htmlAnswer } from '../pages/page';
import { serve, serveAddress } from '../routes';

/** The way into the payment centre, which is always a screen of the app. */
const entrance: readonly string[] = ['支付通道', '支付中心管理'];

/** The banks behind the wallets: who serves which place of the payment centre, the opening, and a bank's own page. */
export const channels = (platform: Platform) => {
  const { documents } = platform;

  return [
    ...serve(WalletViewServiceProxy, {
      getView: ({ account, token, request, query: { viewNode } }): WalletView => {
        const { channel: walletChannel, mustOpen } = channelOf(documents, account);
        const screen = { walletChannel, viewType: 'kiv', content: viewNode } as const;
        // The order of these checks matters. An entrance view is answered even while the wallet
        // still has to be opened, with only the channel replaced; without this line such a caller
        // would get the opening screen instead of the way in.
        if (entrance.includes(viewNode)) return mustOpen ? { ...screen, walletChannel: 'Brasmor' } : screen;
        // Until the wallet is opened, every view except the entrances turns into the opening
        // screen, whatever was asked for.
        if (mustOpen) return { ...screen, content: '开通' };
        if (walletChannel !== '宝付') return screen;
        // Only 宝付 gets this far. A withdrawal carries the whole bank page in the answer, made with
        // the caller's token, while any other view gets just the page's address.
        return viewNode === '提现'
          ? { walletChannel, viewType: 'form', content: bankPageOf(request, token) }
          : { walletChannel, viewType: 'url', content: bankPageUrl(request) };
      },
    }),
    ...serve(PayArouseServiceProxy, {
      hasAppWallet: ({ account }) => walletOf(documents, account.enterpriseId) !== undefined,
    }),
    ...serve(WalletServiceProxy, {
      open: ({ account, body }) => {
        openAtBank(platform, account, body);
        return { isOK: true };
      },
      getMyWalletList: ({ account, query }) => {
        // There is one row for each keeper of the account's channel, also where the caller has no
        // wallet yet.
        const rows = keepersAt(channelOf(documents, account).channel).map(({ name, orgcode: belong }) => {
          const nearest = ownWallet(documents, account, belong);
          // ownWallet can come back with a wallet of another keeper, so it counts only when its
          // belong matches the row. Otherwise the row has no walletNo, and balanceOf is given
          // undefined.
          const wallet = nearest.belong === belong ? nearest : undefined;
          return { platName: name, belong, walletNo: wallet?.walletNo, balance: balanceOf(documents, wallet) };
        });
        return page(rows, query);
      },
    }),
    serveAddress('GET', `${bankPath}/page`, ({ request, query }) => {
      // The token that comes back from the login is put into the page, not the raw text of the
      // query.
      const { token } = loginInAddress(documents, query.token);
      return htmlAnswer(bankPageOf(request, token));
    }),
    ...Object.entries({ recharge, withdraw }).map(([name, trade]) =>
      serveAddress('POST', `${bankPath}/${name}`, ({ account }) => {
        // A route served by address can be called without an account, hence the fallback to
        // endedLogin before any wallet is looked up.
        const wallet = ownWallet(documents, account ?? endedLogin());
        // The first card on the list is used. Without any card the request is refused before the
        // trade starts.
        const card = bankCardsOwnedBy(documents, wallet.ownerId)[0] ?? refuse('请先绑定银行卡');
        // The amount is the bank page's constant; nothing is read from the posted body.
        trade(platform, wallet, card, bankPageAmount);
      }),
    ),
  ];
};
