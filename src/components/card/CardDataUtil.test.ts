/*
 * Feeds small records to the functions gathered in `CardDataUtil` and pins down the texts, amounts
 * and flags that come out. Most cases spread a few fields over a base record, so what differs from
 * the base is what decides the result. The mappers also read shared stores for settings, login and
 * role, and the tests that depend on these fill them first. Many functions are taken off the
 * object before they are called, so they have to work without `this`.
 */
import { runInAction } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { standInStores } from '@/config/standInStores';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import type { Waybill, WaybillDetail } from '@/services/bill/consignment';
import type { ReceivedMoney } from '@/services/bill/settlement';
import { LoginStore } from '@/stores/account/LoginStore';
import { BillPriceUtil } from './BillPriceUtil';
import { CardDataUtil } from './CardDataUtil';

/**
 * The base for the waybill tests. Its 32 and 吨 are what the list card later shows as 32吨.
 */
const waybill: WaybillDetail = {
  id: 'W1',
  status: 'onRoad',
  status_Text: '运输中',
  unitType: 'ton',
  unitType_Text: '吨',
  planQty: 32,
};

describe('a record with the fields of a card over it', () => {
  it('leaves the record as it was', () => {
    // Nested objects merge field by field and arrays by position: 宝山 replaces the first end, while
    // 南京 and the price of 800 stay.
    const record = { status: 'onRoad', goods: { name: '煤炭', price: 800 }, ends: ['上海', '南京'], gone: undefined };
    const card = CardDataUtil.cloneAndAdd(record, { status: '运输中', goods: { name: '焦炭' }, ends: ['宝山'] });
    expect(card).toEqual({ status: '运输中', goods: { name: '焦炭', price: 800 }, ends: ['宝山', '南京'] });
    expect(record).toMatchObject({ status: 'onRoad', goods: { name: '煤炭' }, ends: ['上海', '南京'] });
  });

  it('takes no field of the server for one of all objects', () => {
    // `JSON.parse` makes `__proto__` an own key, where an object literal would set the prototype
    // instead. A merge that followed this key would write `isAdmin` into `Object.prototype`, and
    // every plain object would then have it.
    CardDataUtil.cloneAndAdd({}, JSON.parse('{"__proto__":{"isAdmin":true}}') as object);
    expect({}).not.toHaveProperty('isAdmin');
  });

  it('is empty where there is no record', () => {
    const { handleNewWayBillCardData, handleCarrierBasicInfo, handleTaskCardData } = CardDataUtil;
    // With no record these two give an empty object, while the task card still has its fields, as
    // empty strings.
    expect([handleNewWayBillCardData(undefined), handleCarrierBasicInfo(null)]).toEqual([{}, {}]);
    expect(handleTaskCardData(null)).toMatchObject({ consignmentId: '', status: '' });
  });
});

const { getWeght, getInputLimit, getTransportTonCount, getTransportCount, getWeightUnit } = CardDataUtil;

// The calls run while the table is being built, before any test starts. A vehicle hired whole
// counts as one, whatever the quantity of 35 says. Quantities are rounded to four decimals, so
// 12.34565 becomes 12.3457. The limit of 99 is divided by the weight of a unit: 99 / 2 = 49.5.
// Three bags of 1.5 tons make 4.5 tons and 4.5 / 1.5 gives back 3, but a weight of 0 gives 0 and
// not infinity.
it.each([
  ['a vehicle hired whole', getWeght('cube', '车', 35), '1车'],
  ['no quantity', getWeght('ton', '吨', 0), ''],
  ['a quantity with too many decimals', getWeght('ton', '吨', 12.34565), '12.3457吨'],
  ['the limit in squares of two tons', getInputLimit('square', 2), 49.5],
  ['the limit without a unit', getInputLimit(), 99],
  ['the tons of three bags', getTransportTonCount('other', 3, 1.5), 4.5],
  ['the bags in 4.5 tons', getTransportCount('other', 4.5, 1.5), 3],
  ['bags that weigh nothing', getTransportCount('other', 4.5, 0), 0],
  ['tons as tons', getTransportCount('ton', 4.5, 1.5), 4.5],
  ['the weight unit of cubes', getWeightUnit({ unitName: '车' }, 'cube'), '吨'],
  ['the weight unit of bags', getWeightUnit({ unitName: '袋' }, 'other'), '袋'],
])('counts %s', (_, counted, expected) => expect(counted).toBe(expected));

describe('delivery terms', () => {
  // Arriving at the very second of the deadline is still on time. Before arrival the status
  // decides whether the deadline or the number of days is told, and an arrived record without a
  // time gives an empty text.
  const times = { receivingTime: '2026-05-01 18:00:00', transitDay: 2 };
  it.each([
    ['arrived', '2026-05-02 10:00:00', '超时'],
    ['arrived', '2026-05-01 18:00:00', '准时'],
    ['arrived', undefined, ''],
    ['onRoad', undefined, '2026-05-01 18:00:00截止'],
    ['waitAccept', undefined, '2天'],
  ])('tell of the time on the road: %s, arrived %s', (status, arrivedTime, expected) => {
    expect(CardDataUtil.getTransitDayTips({ ...times, status, arrivedTime })).toBe(expected);
  });

  // Keyed by title, the rows can be compared without regard to their order.
  const rows = (values: readonly { title: string; value: unknown }[]) =>
    Object.fromEntries(values.map(({ title, value }) => [title, value]));

  it('leave out what was not agreed on', () => {
    // A loss rate or axle number of 0 counts as not agreed on, even though the text beside the
    // rate, 0%, isn't empty.
    const order = { projectName: '宝钢', carTypeName: '高栏', lossRate: 0, lossRate_Text: '0%', axisNumber: 0 };
    const expected = [
      { title: '项目名称', value: '宝钢' },
      { title: '车型', value: '高栏' },
    ];
    expect(CardDataUtil.handleDeliveryInfoCardData(order)).toEqual(expected);
    expect(CardDataUtil.handleDeliveryInfo(order, '附件合同')).toEqual(expected);
  });

  it('are written with their units', () => {
    const url = { agEnclosureName: '合同.pdf', url: 'F1' };
    const order = {
      goodsPrice: 800,
      unitName: '袋',
      carLength: 13.5,
      capacity: 32,
      payWay: 'none',
      payWay_Text: '无',
    } as const;
    // `toEqual` also proves what is left out: the way of paying `none` gets no row, and neither
    // does an emission type that holds the word "undefined" as a string.
    expect(
      rows(CardDataUtil.handleDeliveryInfo({ ...order, url, emissionTypeNameStr: 'undefined' }, '附件合同')),
    ).toEqual({
      货品价值: '800元/袋',
      车长: '13.5 米',
      载重: '32 吨',
      附件合同: url,
    });
    // This list writes the price per ton, though the same order names bags as its unit.
    expect(rows(CardDataUtil.handleDeliveryInfoCardData(order))).toMatchObject({ 货品价值: '800元/吨' });
  });

  it('name the kind of route only where the platform asks for it', () => {
    // A function, because the rows have to be built anew once the setting has changed.
    const titles = () => CardDataUtil.handleDeliveryInfo({ distanceType_Text: '高速优先' }).map(({ title }) => title);
    expect(titles()).toEqual([]);
    standInStores({ AuthFieldSettingStore: { DistanceWay: { isRequired: true } } as never });
    expect(titles()).toEqual(['线路方式']);
    standInStores();
  });
});

describe('waybills', () => {
  it('name driver, vehicle and trailer', () => {
    // The trailer follows the plate after a hyphen, and without a team the caption is empty rather
    // than a lone slash.
    const { handleDriverInfoCardData } = CardDataUtil;
    expect(handleDriverInfoCardData({ carNo: '沪A12345' })).toMatchObject({ plateNum: '沪A12345', caption: '' });
    expect(
      handleDriverInfoCardData({
        carNo: '沪A12345',
        trailerNo: '沪B678挂',
        driverTeamName: '李队',
        driverTeamTel: '138',
      }),
    ).toMatchObject({ plateNum: '沪A12345-沪B678挂', caption: '李队/138' });
  });

  it.each([
    ['goingLoad', '', ''],
    ['onRoad', '+31.5', ''],
    ['acceptance', '+31.5', '-31.2'],
  ] as const)('show what was loaded and unloaded: %s', (status, zhuang, xie) => {
    // Both weights are set in each case, so the status alone decides which of them show: none on
    // the way to loading, the loaded one on the road, both at acceptance.
    const weighed = { ...waybill, status, loadingAmount: 31.5, acceptanceAmount: 31.2 };
    expect(CardDataUtil.handleWayBillDetailInfoCardData(weighed)).toMatchObject({ amount: '32', zhuang, xie });
  });

  // The button depends on status and kind of vehicle together: a truck on the road has it, a
  // vessel on the road doesn't. A price of 0 empties its unit as well, so no unit stands without a
  // number.
  it.each([
    [{ status: 'waitAccept' }, { showButton: false }],
    [{ status: 'onRoad', vehiclesType: 'cargoVessel' }, { showButton: false }],
    [
      { status: 'onRoad', vehiclesType: 'cargoTruck' },
      { showButton: true, status: '运输中', unit: '32吨' },
    ],
    [{ evaluateVisibility: 'allowEvaluate' }, { showJudgeBtn: true, evaluateName: '去评价' }],
    [
      { consignmentPrice: 0, priceUnit_txt: '元/吨' },
      { price: '', priceUnit: '' },
    ],
    [
      { consignmentPrice: 86.5, freightUnit_Text: '元/吨' },
      { price: '86.5', priceUnit: '元/吨' },
    ],
    [{ orderIdentity: 'carrier', carrierName: '宝山物流' }, { carrierName: '' }],
  ] as const)('in a list: %j', (fields, expected) => {
    expect(CardDataUtil.handleNewWayBillCardData({ ...waybill, ...fields })).toMatchObject(expected);
  });

  describe('whose vehicle may be checked', () => {
    // Together with the stores filled below, this waybill meets the conditions for the check. Each
    // later case breaks the rule that its name tells of.
    const toCheck: Waybill = {
      ...waybill,
      status: 'loadable',
      carEvaluateStatus: 'not',
      isCarEvaluat: true,
      shipperId: 'E1',
    };
    // The cases write to these stores, so they are filled again before each one; otherwise one
    // case would decide the next.
    beforeEach(() =>
      runInAction(() => {
        LoginStore.userInfo = { userFlag: 1, isBusiness: false, enterpriseId: 'E1' };
        LoginStore.roleLimit = { limitPoints: ['ConsignmentForOrderLimit.AddCarEvaluate'] };
        ServerConfigStore.carEvaluateTarget = '30,1';
        BusinessSettingStore.storeObj.showEstimate = true;
      }),
    );
    // The changes are functions because the table is built before `beforeEach` runs, and a change
    // made that early would be overwritten. In the last case the shipper and the enterprise are
    // both undefined: two missing ids are equal, but that must not make the waybill one's own.
    it.each<[string, Partial<Waybill>, () => void, boolean]>([
      ['all hold', {}, () => {}, true],
      ['the check has passed', { carEvaluateStatus: 'adopt' }, () => {}, false],
      ['it has left already', { status: 'onRoad' }, () => {}, false],
      ['it is the waybill of others', { shipperId: 'E2' }, () => {}, false],
      ['nobody may', {}, () => (ServerConfigStore.carEvaluateTarget = ''), false],
      ['the role may not', {}, () => (LoginStore.roleLimit = {}), false],
      [
        'an account without an enterprise',
        { shipperId: undefined },
        () => (LoginStore.userInfo = { userFlag: 1 }),
        false,
      ],
    ])('%s', (_, fields, change, expected) => {
      runInAction(change);
      expect(CardDataUtil.handleNewWayBillCardData({ ...toCheck, ...fields }).showEstimateButton).toBe(expected);
    });
  });
});

describe('orders', () => {
  const order = { id: 'C1', residueQty: 12.5, assignableQty: 10, unitName: '吨' };

  it('tell what is left of them', () => {
    const { handleCarrierDetailYellowBackgroundText: note } = CardDataUtil;
    expect(note(order, true)).toBe('剩余12.5吨');
    expect(note({ ...order, scrambleResidueQty: 2 })).toBe('剩余12.5吨，可调度10吨，可抢单2吨。');
    expect(note(order)).toBe('剩余12.5吨，可调度10吨，可抢单吨。');
  });

  it('give number and goods even where little is known', () => {
    const values = (source: object) => CardDataUtil.handleDeliveryCarInfo(source).map(({ value }) => value);
    // Without goods and quantity the separators stay and the quantity reads 0; without a price its
    // unit stands alone.
    expect(values({ unitType_Text: '吨', freightUnit_Text: '元/吨' })).toEqual(['', ' | 0吨 | 元/吨']);
    expect(values({ billCode: 'C1', goodsName: '煤炭', planQty: 32, unitName: '吨', freightPrice: 86 })).toEqual([
      'C1',
      '煤炭 | 32吨 | 86',
    ]);
  });

  it('shorten long names of carriers', () => {
    // Exactly 15 characters, the longest name that is kept whole. One more, and it is cut back to
    // these 15 with three dots behind them.
    const name = '上海宝山区淞宝路货物运输有限公';
    expect(CardDataUtil.exceptToCarrier({ carrierName: name }).carrierName).toBe(name);
    expect(CardDataUtil.exceptToCarrier({ carrierName: `${name}司` }).carrierName).toBe(`${name}...`);
  });

  it('offered for grabs give any telephone there is, and no state where there is none', () => {
    // The empty `deliveryTel` has to count as missing for the mobile number to be taken, so a
    // check for undefined alone wouldn't do.
    const offer = { id: 'S1', driverScrambleStatus_Text: '未指定', deliveryTel: '', deliveryMobileNo: '13800000001' };
    expect(CardDataUtil.handleSourceCardData(offer)).toMatchObject({ status_Text: '', pickupTel: '13800000001' });
  });
});

// The first four and last four digits stay readable. A number of ten digits gets no stars at all,
// and an empty one stays empty.
it.each([
  ['6222021234567890123', '6222*********0123'],
  ['6222021234567890', '6222******7890'],
  ['6222027890', '62227890'],
  ['', ''],
])('hides the middle of card number %s', (cardNumber, expected) => {
  expect(CardDataUtil.replacepos(cardNumber)).toBe(expected);
});

describe('bills', () => {
  // While a bill is being paid, the open amount takes the place of the name of the way of paying.
  // A cancelled settlement outranks the pay status: the last bill is still `paying`, yet reads 已作废
  // in grey.
  it.each<[Partial<ReceivedMoney>, boolean, object]>([
    [{ nonPayMoney: 0 }, false, { price: '+0', color: '#333', payName: '微信' }],
    [{ currentPayMoney: 86.505, nonPayMoney: 1 }, true, { price: '+86.51', payName: '微信', nonSettleMoney: '1.00' }],
    [{ payStatus: 'paying', nonPayMoney: 5 }, false, { price: '收款中', color: '#40A9FF', payName: '5.00' }],
    [
      { payStatus: 'paying', settlAccontStatus: 'cancled', nonPayMoney: 5 },
      false,
      { price: '已作废', color: '#999', payName: '5.00' },
    ],
  ])('show their money: %j', (bill, current, expected) => {
    expect(CardDataUtil.handleBillPriceCardCardData({ payWayName: '微信', ...bill }, current)).toMatchObject(expected);
  });

  // Zero comes back as the number 0, also from the string 0.00, and an empty string stays empty.
  // In binary 1.005 lies just below its decimal value, so a plain `toFixed(2)` would give 1.00 and
  // not 1.01.
  it.each([
    ['12.5', '12.50'],
    [0, 0],
    ['0.00', 0],
    ['1.005', '1.01'],
    ['', ''],
  ])('write %j as %j', (amount, expected) => expect(BillPriceUtil.toFloat(amount)).toBe(expected));

  it('remark who drove and what was adjusted', () => {
    // A plate gets a dot after its second character. The freight before the adjustment is written
    // with two decimals, ahead of the remark.
    const { handleBillRemarksCardCardData: remark } = CardDataUtil;
    expect(remark({ plateNumber: '沪A12345' })).toEqual({ carrierRemark: '沪A·12345; ' });
    expect(
      remark({ driverName: '张三', isAdjustment: true, beforAdjustmentMoney: 300, adjustmentRemark: '少装两吨' }),
    ).toEqual({ carrierRemark: '张三·调账前运费总价300.00元，少装两吨' });
  });
});
