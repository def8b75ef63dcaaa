import type { EWalletChannel } from '@/config/enums/payCenter';
import type { WalletOpening } from '@/services/payCenter/wallet';

import { refuse } from '../answers';
import type { SharedSettings } from '../devSettings';
import type { Documents } from '../documents';
import { decrypt } from '../secrets';
import { type Account, certifiedEnterpriseOf, pushTo } from './accounts';
import { addBankCard, bankCardsOf, bankCardsOwnedBy, checkBankCard } from './bankCards';
import { organisations } from './operator';
import { digestOfPlain, setPayPassword } from './payPassword';
import type { Platform } from './platform';
import { openWallet, walletOf, walletsOf } from './purses';
import { accountSettingsOf } from './settings';

type ReadPassword = (sent: string, shared: SharedSettings) => string;

/** The banks at which a wallet is opened in the app, with how each one's form sends the pay password, if it does. */
const banks: Readonly<Partial<Record<EWalletChannel, { readonly readPassword?: ReadPassword }>>> = {
  浦发: { readPassword: (digest) => digest },
  中信: { readPassword: (digest) => digest },
  建设银行: { readPassword: digestOfPlain },
  网商: { readPassword: (sent, shared) => digestOfPlain(decrypt(shared, sent) ?? '') },
  农业银行: {},
};

/** The account's channel, and whether its wallet has yet to move there. */
export const channelOf = (documents: Documents, account: Account) => {
  const { channel, opened } = accountSettingsOf(documents, account).wallet;
  const hasMoved = opened || walletOf(documents, account.enterpriseId)?.openedAt.includes(channel);
  return { channel, mustOpen: channel in banks && !hasMoved };
};

/** The operating organisations at which an enterprise can have a wallet: 网商 keeps one for each. */
export const keepersAt = (channel: EWalletChannel) => (channel === '网商' ? organisations : organisations.slice(0, 1));

/** Moves the wallet to the account's bank with its money, its cards and, unless the form has one, its password. */
export const openAtBank = (platform: Platform, account: Account, form: WalletOpening) => {
  const { documents, shared } = platform;
  const { id, info } = certifiedEnterpriseOf(documents, account);
  const { channel } = channelOf(documents, account);
  const { readPassword } = banks[channel] ?? refuse('当前支付通道无需在APP开户');
  const keeper =
    keepersAt(channel).find(({ orgcode }) => !form.belong || orgcode === form.belong) ?? refuse('运营机构不存在');
  const wallet = openWallet(documents, { id, name: info.name }, keeper.orgcode);
  if (wallet.openedAt.includes(channel)) refuse('钱包已开通，请勿重复开户');

  const card = { cardNumber: form.bankAccount, bankName: form.bankName };
  // Most owners name the account that the wallet has had so far: it isn't bound twice.
  for (const { id: cardId, cardNumber } of bankCardsOwnedBy(documents, id))
    if (cardNumber === card.cardNumber) bankCardsOf(documents).remove(cardId);
  checkBankCard(documents, id, card);
  addBankCard(documents, {
    ...card,
    ownerId: id,
    holderName: form.customerName || form.enterprise_ChinaPay?.legalPerson || info.name,
    certificateNo: form.certificateNo,
    bankPhone: form.lostPhone,
    openedBankNodeCode: form.pufaHouseBankCode,
    provCode: form.bankNameProvCode,
    pubCardType: 'generAccount',
  });

  const moved = walletsOf(documents).put({ ...wallet, openedAt: [...wallet.openedAt, channel] });
  if (readPassword) setPayPassword(documents, moved, readPassword(form.payPassword ?? '', shared));
  pushTo(platform, id, 'Pay');
};
