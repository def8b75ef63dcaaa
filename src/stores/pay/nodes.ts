import type { EPayCenterViewNode } from '@/config/enums/payCenter';
import type { SceneKey } from '@/platform/router';

/** The places of the payment centre, each with the name by which the server knows it. */
const serverNodes = {
  jump2Wallet: '支付中心管理',
  openWallet: '开通',
  balanceList: '支付明细',
  balanceCash: '提现',
  balanceCharge: '充值',
  myBank: '银行卡管理',
  bindBank: '银行绑卡',
  accountAdjustment: '支付',
  setPayPwd: '设置支付密码',
  updatePwd: '修改支付密码',
  resetPwd: '重置密码',
} as const satisfies Record<string, EPayCenterViewNode>;

export type PayCenterNode = keyof typeof serverNodes;

const appNodes = new Map<string, PayCenterNode>([
  ...(Object.keys(serverNodes) as PayCenterNode[]).map((node) => [serverNodes[node], node] as const),
  ['提现明细', 'balanceCash'],
]);

export const PayNodeMapper = {
  getServerPayNodeEnum: (node: PayCenterNode): EPayCenterViewNode => serverNodes[node],
  /** What the app doesn't know leads to the opening of a wallet. */
  getAppPayNodeEnum: (node: string): PayCenterNode => appNodes.get(node) ?? 'openWallet',
};

/** What a caller sends along. The server may answer with another place than was asked for, so all is optional. */
export interface SourceCall {
  /** Recharge and withdrawal: runs when no card is bound. */
  readonly dataCall?: () => void;
  /** Recharge and withdrawal: their screen is open already, and gets the cards anew. */
  readonly jumpType?: 'replace';
  /** Binding a card: the scene to return to. */
  readonly screen?: SceneKey;
  /** Which of the enterprise's wallets is meant. */
  readonly belong?: string;
  /** A payment: goes on with it. */
  readonly next?: () => void;
}

export type PayRoute = (call: SourceCall) => unknown;
