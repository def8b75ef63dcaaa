/*
 * Serves the bank cards in an enterprise's wallet, with the branches and provinces that the card
 * form offers. Stored cards carry an owner, which `cardWith` uses to find them and `rowOf` strips
 * before they go out. Adding and changing both run `checkBankCard` before anything is stored.
 */
import type { PubCardTypeEnum } from '@/config/enums/bankCards';
import { KIVScope } from '@/config/enums/account';
import { readDivisions } from '@/config/settings/divisions';
import { BankLogoServiceProxy } from '@/services/payCenter/bankLogo';
import { type BankCard, WalletServiceProxy } from '@/services/payCenter/wallet';

import { page, refuse, textsOf } from '../answers';
import { hasText } from '../lists';
import {
  addBankCard,
  bankCardsOf,
  bankCardsOwnedBy,
  banks,
  checkBankCard,
  iconOf,
  isCardNumber,
} from '../model/bankCards';
import type { OwnedBankCard } from '../model/bankCards';
import { spendCode } from '../model/codes';
import type { Platform } from '../model/platform';
import { ownWallet } from '../model/purses';
import { type Login, serve } from '../routes';

/**
 * The record type demands a text for every purpose, so a new enum value won't compile until it has
 * one here.
 */
const purposeTexts: Readonly<Record<PubCardTypeEnum, string>> = {
  none: '',
  paymentAccount: '出款账户',
  receiveAccount: '收款账户',
  generAccount: '通用账户',
  feeAccount: '手续费账户',
};

const cities = ['成都', '重庆', '绵阳', '北京', '上海', '石家庄'];

/**
 * Every bank gets a branch in every city. The number joins the bank's, a fixed middle part and the
 * city's: the first bank in the first city has 102651001001, the second bank in the third city
 * 103651001003.
 */
const branches = Object.keys(banks).flatMap((bank, bankIndex) =>
  cities.map((city, index) => ({
    branchName: `${bank}${city}分行`,
    branchNo: `${102 + bankIndex}65100${1001 + index}`,
  })),
);

const provinces = () => readDivisions().map(({ name, code }) => ({ provName: name, provCode: code }));

/**
 * `ownerId` is taken out so that it doesn't reach the client. The province's name is looked up
 * from its code for each row, and a card without a code has no name.
 */
const rowOf = ({ ownerId: _, ...card }: OwnedBankCard): BankCard => ({
  ...card,
  auditStatus: 'audited',
  bankCardType_Text: '储蓄卡',
  pubCardType_Text: purposeTexts[card.pubCardType],
  provName: card.provCode && provinces().find(({ provCode }) => provCode === card.provCode)?.provName,
});

export const bankCards = (platform: Platform) => {
  const { documents } = platform;

  // Searches only the cards of the caller's enterprise, so another's card gets the same refusal as
  // an id that doesn't exist.
  const cardWith = ({ account }: Login, id: string) =>
    bankCardsOwnedBy(documents, account.enterpriseId).find((card) => card.id === id) ?? refuse('银行卡不存在');

  return [
    ...serve(WalletServiceProxy, {
      getBankCardList: ({ account, query }) =>
        page(bankCardsOwnedBy(documents, account.enterpriseId).map(rowOf), query),
      addBankCard: ({ account, body }) => {
        const { ownerId, ownerName, password } = ownWallet(documents, account);
        const card = textsOf(body, 'cardNumber', 'bankName', 'openedBankNodeCode');
        const { holderName, phoneNumber, verifyCode } = textsOf(body, 'holderName', 'phoneNumber', 'verifyCode');
        // Comes before the code is spent, so a card that fails the check doesn't use it up.
        checkBankCard(documents, ownerId, card);
        if (verifyCode) spendCode(platform, phoneNumber, KIVScope.CarManage, verifyCode);
        // An empty holder or phone falls back to the wallet's owner and the account's own number,
        // because `||` treats an empty text like a missing one.
        addBankCard(documents, {
          ...card,
          ownerId,
          bankIcon: body.bankCode,
          holderName: holderName || ownerName,
          bankPhone: phoneNumber || account.phone,
          pubCardType: body.pubCardType ?? 'none',
        });
        // Tells the app to ask for a payment password while the wallet still has none.
        return { isSuccess: true, needSetPassword: password === '' };
      },
      updateBankCard: ({ body, ...login }) => {
        const card = cardWith(login, body.bankCardId);
        const changed = textsOf(body, 'cardNumber', 'bankName', 'openedBankNodeCode', 'holderName', 'certificateNo');
        checkBankCard(documents, card.ownerId, { ...changed, id: card.id });
        // The changed fields lie over the old card, so its owner and purpose stay. The icon is
        // derived again because the bank may have changed. Phone and province keep their old
        // values only when they are not sent.
        bankCardsOf(documents).put({
          ...card,
          ...changed,
          bankIcon: iconOf(changed.bankName),
          bankPhone: body.phoneNumber ?? card.bankPhone,
          provCode: body.provinceCode ?? card.provCode,
        });
      },
      deleteBankCard: ({ body, ...login }) => {
        // The body is the card's id itself, not an object around it.
        const { id, pubCardType } = cardWith(login, body);
        // Only a card without a purpose may be unbound.
        if (pubCardType !== 'none') refuse('对公账户不能解绑');
        bankCardsOf(documents).remove(id);
      },
      getOrgList: ({ query }) =>
        page(
          branches.filter(({ branchName }) => hasText(branchName, query['Condition.branchName'])),
          query,
        ),
      getProvCodeList: provinces,
    }),
    ...serve(BankLogoServiceProxy, {
      getCardInfo: ({ query }) =>
        isCardNumber(query.CardNumber) ? { validated: true } : { validated: false, message: '银行卡号错误' },
    }),
  ];
};
