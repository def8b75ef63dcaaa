import type { DataSourceTypeEnum, ETransactionStatus, EWalletChannel } from '@/config/enums/payCenter';
import { type Amount, decimal } from '@/config/money/decimal';

import { refuse } from '../answers';
import { chinaDateTime } from '../clock';
import type { Document, Documents } from '../documents';
import { newId } from '../secrets';
import { type Account, pushTo } from './accounts';
import { operator } from './operator';
import type { Platform } from './platform';

/** An enterprise or a driver. */
export interface Owner {
  readonly id: string;
  readonly name: string;
}

/** Holds money. Its balance is the sum of its entries. */
export interface Purse extends Document {
  readonly ownerId: string;
  readonly ownerName: string;
}

export interface Wallet extends Purse {
  /** The code of the operating organisation that keeps it. */
  readonly belong: string;
  readonly walletNo: string;
  /** The banks at which it has been opened. */
  readonly openedAt: readonly EWalletChannel[];
  /** A hash of the pay password's digest. Empty until one is set. */
  readonly password: string;
}

export interface FuelCard extends Purse {
  readonly cardNum: string;
}

/** One purse's side of a booking. */
export interface Entry extends Document {
  readonly purseId: string;
  /** Below 0 when it leaves the purse. */
  readonly fen: number;
  readonly source: DataSourceTypeEnum;
  readonly sourceId: string;
  readonly title: string;
  readonly status: ETransactionStatus;
  readonly payerName: string;
  readonly receiverName: string;
  readonly tradeNo: string;
  readonly time: string;
  /** Of a recharge or a withdrawal. */
  readonly card?: { readonly bankName: string; readonly bankIcon?: string; readonly cardNumber: string };
  /** Why it failed. */
  readonly remark?: string;
}

export const walletsOf = (documents: Documents) => documents.collection<Wallet>('wallets');
const fuelCardsOf = (documents: Documents) => documents.collection<FuelCard>('fuelCards');
export const entriesOf = (documents: Documents) => documents.collection<Entry>('entries');

/** The one of that operating organisation, else the owner's first. */
export const walletOf = (documents: Documents, ownerId: string, belong?: string): Wallet | undefined => {
  const owned = walletsOf(documents).list((wallet) => wallet.ownerId === ownerId);
  return owned.find((wallet) => wallet.belong === belong) ?? owned[0];
};

/** The caller's. Refuses who has none. */
export const ownWallet = (documents: Documents, account: Account, belong?: string) =>
  walletOf(documents, account.enterpriseId, belong) ?? refuse('钱包尚未开通，请先完成资料认证');

export const fuelCardOf = (documents: Documents, ownerId: string) =>
  fuelCardsOf(documents).find((card) => card.ownerId === ownerId);

const serial = (prefix: string, earlier: readonly unknown[]) => prefix + String(earlier.length + 1).padStart(8, '0');

/** The owner's wallet at that organisation, made if need be. */
export const openWallet = (documents: Documents, owner: Owner, belong: string = operator.orgcode) => {
  const wallets = walletsOf(documents);
  return (
    wallets.find((wallet) => wallet.ownerId === owner.id && wallet.belong === belong) ??
    wallets.put({
      id: `wallet-${newId()}`,
      ownerId: owner.id,
      ownerName: owner.name,
      belong,
      walletNo: serial('88002026', wallets.list()),
      openedAt: [],
      password: '',
    })
  );
};

/** The owner's fuel card, made if need be. */
export const openFuelCard = (documents: Documents, owner: Owner) =>
  fuelCardOf(documents, owner.id) ??
  fuelCardsOf(documents).put({
    id: `fuel-card-${newId()}`,
    ownerId: owner.id,
    ownerName: owner.name,
    cardNum: serial('90002026', fuelCardsOf(documents).list()),
  });

/** The oldest first. */
export const entriesIn = (documents: Documents, purse: Pick<Purse, 'id'>) =>
  entriesOf(documents).list(({ purseId }) => purseId === purse.id);

/** In yuan, without those that failed. */
export const sumOf = (entries: readonly Entry[]) =>
  entries.reduce((total, { fen, status }) => (status === '失败' ? total : total + fen), 0) / 100;

/** In yuan. What isn't there holds nothing. */
export const balanceOf = (documents: Documents, purse: Purse | undefined) =>
  purse ? sumOf(entriesIn(documents, purse)) : 0;

/** A purse, or the name of somebody outside: a bank card, the platform. */
export type Side = Purse | string;

export interface Booking extends Pick<Entry, 'source'>, Partial<Pick<Entry, 'sourceId' | 'title' | 'status' | 'card'>> {
  readonly from: Side;
  readonly to: Side;
  /** Yuan. */
  readonly amount: Amount;
}

const nameOf = (side: Side) => (typeof side === 'string' ? side : side.ownerName);

/** The one way in which money moves. Answers the entries, the payer's first: none for an amount of 0. */
export const book = (platform: Platform, { from, to, amount, ...about }: Booking): Entry[] => {
  const { documents, now } = platform;
  const fen = decimal(amount).times(100).round().toNumber();
  if (!Number.isSafeInteger(fen) || fen < 0) refuse('金额不正确');
  if (fen === 0) return [];
  if (typeof from !== 'string' && balanceOf(documents, from) < fen / 100) refuse('余额不足');

  const time = chinaDateTime(now());
  const tradeNo = serial(time.replace(/\D/g, ''), entriesOf(documents).list());
  const enter = (side: Side, fen: number) => {
    if (typeof side === 'string') return [];
    pushTo(platform, side.ownerId, 'Pay');
    return entriesOf(documents).put({
      ...about,
      id: `entry-${newId()}`,
      purseId: side.id,
      fen,
      sourceId: about.sourceId ?? '',
      title: about.title ?? about.source,
      status: about.status ?? '成功',
      payerName: nameOf(from),
      receiverName: nameOf(to),
      tradeNo,
      time,
    });
  };
  return [enter(from, -fen), enter(to, fen)].flat();
};
