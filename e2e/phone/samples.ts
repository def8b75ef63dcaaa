import assert from 'node:assert/strict';
import type { EWalletChannel } from '@/config/enums/payCenter';
import type { Actions, SceneKey } from '@/platform/router';
import { waybillsSeenBy } from '../../backend/model/freight/transport';
import { fleetOf } from '../../backend/model/units';
import { carrier, draft, shipper } from '../../backend/seed/freightSteps';
import type { LocalPlatform } from './native/Network';
import { CARRIER, SHIPPER } from './tours';

type PropsOf<Key extends SceneKey> = NonNullable<Parameters<typeof Actions.open<Key>>[1]>;

export interface Sample<Props = object> {
  /** Who is logged in; the shipper, if not told. */
  readonly account?: string;
  /** Asked before the app starts, so it may also set up the platform. */
  readonly props: (platform: LocalPlatform) => Props;
  /** It is made to stand under the bar of another scene, and has none that would keep it off the status bar. */
  readonly isPart?: boolean;
}

const bare = { props: () => ({}) };
const chooseBack = () => {};
const card = { accountType: 'none', cardNum: '6217003810026896707', name: '张货主' } as const;

const firstOf = (records: readonly { id: string }[]) => records[0]?.id ?? assert.fail('The seed has no such record.');
const shipOfCarrier = {
  account: CARRIER,
  props: ({ documents }: LocalPlatform) => ({ shipId: firstOf(fleetOf(documents, carrier, 'ship')) }),
};

const bankingWith = (channel: EWalletChannel, opened = false) => ({
  props: ({ settings }: LocalPlatform) => {
    settings.changeAccount(SHIPPER, { wallet: { channel, opened } });
    return {};
  },
});

/** The scenes to which no press of a tour leads. They are opened with these properties, and explored like any other. */
export const samples: { readonly [Key in SceneKey]?: Sample<PropsOf<Key>> } = {
  // Otherwise only seen as a tab or a page of another scene
  OrderSourceList: bare,
  OrderHome: { ...bare, account: CARRIER },
  CarrierTabs: { ...bare, account: CARRIER },
  SeekGoods: { ...bare, account: CARRIER, isPart: true },
  HomeScene: bare,
  MineScene: bare,
  Evaluate: { ...bare, isPart: true },

  // Behind a form that must be filled in rightly, or a password
  EvaluateTab: bare,
  WXBindPhoe: bare,
  AddBankCardTab: bare,
  BankListSelect: bare,
  BalanceChargeResult: {
    props: () => ({
      chargeMoney: '1200.50',
      bankName: '招商银行',
      bankNumber: '6214830280116688',
      chargeStatus: '成功',
      isShowButton: true,
    }),
  },
  DelegatePlatform: { props: (platform) => ({ orderId: draft(platform, shipper, 'delegate', 60).id }) },
  GrabOrderResult: {
    account: CARRIER,
    props: ({ documents }) => ({
      resultList: fleetOf(documents, carrier, 'driver').map(({ id, name, loginAccountName: phone }, index) => ({
        driverId: id,
        driverName: name,
        phone,
        isBind: true,
        isSuccess: index > 0,
      })),
    }),
  },

  // Further than the patience of a walk goes
  ScramPublic: { ...bare, account: CARRIER },
  RelationShipowner: shipOfCarrier,
  AddRelationShipowner: shipOfCarrier,
  ExceptiomSignOrder: {
    account: CARRIER,
    props: ({ documents }) => ({
      ConsignmentId: firstOf(waybillsSeenBy(documents, carrier).filter(({ status }) => status === 'onRoad')),
    }),
  },

  // They end the login
  DeleteAccount: bare,
  CancelAccount: bare,

  // For other banks, settings, templates and kinds of enterprise
  OpenWalletPF: bankingWith('浦发'),
  OpenWalletWS: bankingWith('网商'),
  OpenWalletZX: bankingWith('中信'),
  OpenWalletJS: bankingWith('建设银行'),
  OpenWalletNX: bankingWith('农业银行'),
  ChooseBankName: { props: () => ({ chooseBack }) },
  ChooseBankAddress: { props: () => ({ chooseBack }) },
  WalletInfo: bankingWith('网商', true),
  MessageScene2: bare,
  SelectTemplate: bare,
  ShipperList: { account: '13800000012', props: () => ({ chooseBack }) },
  AddUser: { props: () => ({ carrierInfo: { id: carrier, name: '重庆山城物流有限公司' } }) },
  GetPayData: {
    account: CARRIER,
    props: ({ documents }) => ({ payWay: 'balance', driverId: firstOf(fleetOf(documents, carrier, 'driver')) }),
  },
  VehicleEstimateDetails: {
    props: () => ({
      carEvaluateType: 'zhuangChe',
      carEvaluateDetail: {
        carEvaluateType: 'zhuangChe',
        inspectName: '张货主',
        inspectTime: '2026-06-15 09:00:00',
        remark: '篷布有一处破损，已要求更换',
        evaluateInfo: [{ name: '车厢清洁', status: true }],
      },
    }),
  },

  // Nothing in the app leads to them
  Gallery: bare,
  PayManager: bare,
  CardExaminingPage: bare,
  BankCardInfo: { props: () => ({ param: { ...card, bankCode: 'CCB' } }) },
  VerifyPhoneNumber: { props: () => ({ param: { ...card, phone: SHIPPER, cardType: '中国建设银行', code: 'CCB' } }) },
  SelectAscription: bare,
  BankCardOcr: bare,
  AgreementWebview: { props: () => ({ title: '运输协议', html: '&lt;p&gt;第一条&lt;/p&gt;' }) },
  MsgDetail: {
    props: () => ({
      item: {
        content: '您的订单已被拒绝，拒绝原因：运力不足',
        StartingAddress: '四川省德阳市旌阳区泰山北路 300 号',
        DestinationAddress: '重庆市江北区港城东路 18 号',
        GoodsName: '小麦',
        Weight: '60',
        AddTime: '2026-06-15 09:00:00',
      },
    }),
  },
};
