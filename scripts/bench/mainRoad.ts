import type { Step } from './hand';

/** What the plans' tab shows once its list has come. */
export const PLANS = '提货:';

/** A step that has the name of a scene opens it, and is followed by the way back. */
interface Stop extends Step {
  readonly scene?: string;
  readonly onward?: readonly Stop[];
}

const scene = (name: string, tap: string, until: string, ...onward: Stop[]): Stop => ({
  scene: name,
  tap,
  until,
  onward,
});
const stay = (tap: string, until: string, ...onward: Stop[]): Stop => ({ tap, until, onward });

/** From the plan to the invoice, with the freight that the platform begins with. Nothing is sent, so it can be repeated. */
const stops: readonly Stop[] = [
  stay(
    '订单',
    '已接单',
    scene('MessageScene', '消息中心', '欢迎使用'),
    scene(
      'CarrierDetail',
      '已接单',
      '调度',
      scene('Dispatch', '调度', '分配数量', scene('ChooseDriver', '司机 请选择司机', '马千里')),
    ),
  ),
  stay(
    '管理',
    '共.+未确认.*',
    scene(
      'SupplementList',
      '司机预付',
      'YD\\d+',
      scene('SupplementDetails', 'YD\\d+', '到账节点'),
      scene('PrePaymentRecord', '预付记录', '到账确认'),
    ),
    scene('CarsScene', '车辆管理', '创建车辆', scene('CreateEnterpriseCar', '创建车辆', '保存')),
    scene('WayBillListTab', '已签收', '提货:', scene('WayBillDetail', '提货:', '司机信息')),
    scene('ReturnOrderListTab', '共.+未确认.*', '提货:', scene('WayBillProgress', '提货:', '确认')),
    scene(
      'SettlementTab',
      '司机结算',
      '应付',
      scene('Adjustment', '调账', '费用明细'),
      scene('AdjustmentPay', '支付', '本次结算'),
    ),
    scene(
      'InvoicingList',
      '开票申请',
      '运单数',
      scene(
        'SelectOperatingOrganizationList',
        '创建开票明细',
        '天府网络货运平台',
        scene('SelectOrderList', '天府网络货运平台', '含税运费.*'),
      ),
      scene('ApplyOpenTicket', '申请开票', '申请提交'),
      scene('OpenTicketDetail', '运单数', '.*YD\\d+'),
    ),
  ),
  stay('我的', '账户钱包', scene('MineWallet', '账户钱包', '提现')),
  stay(
    '计划',
    '全部计划',
    scene('SourceDetail', '小麦', '已指派承运单'),
    stay('发布', '适用于长期货源.*'),
    scene('Create', '适用于长期货源.*', '计划数量', scene('SelectGoods', '货品 请选择货品', '玉米')),
  ),
];

const stepsOf = ({ onward = [], ...step }: Stop, before: string): Stop[] => [
  step,
  ...onward.flatMap((next) => stepsOf(next, step.until)),
  ...(step.scene ? [{ tap: '返回', until: before }] : []),
];

/** Begins and ends on the plans' tab. */
export const mainRoad = stops.flatMap((stop) => stepsOf(stop, PLANS));
