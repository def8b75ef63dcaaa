/*
 * Feeds made-up orders, a bid, an exception, a waybill, bank cards and bills through the real card
 * converters and draws the results. The records are built from shared fragments by spreading, then
 * turned into card data during render. Nothing is fetched, and the buttons merely show a toast, so
 * the two exported sections can be drawn without a server.
 */
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardButton } from '@/components/buttons/CardButton';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import type { InfoRow } from '@/components/card/cardFields';
import { CarrierCard } from '@/components/card/CarrierCard';
import { InfoRows } from '@/components/card/InfoRows';
import { DividerLine } from '@/components/DividerLine';
import { YellowBackgroundText } from '@/components/YellowBackgroundText';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { BiddingOrder } from '@/services/bill/bidding';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { DriverException, WaybillDetail } from '@/services/bill/consignment';
import type { ReceivedMoney } from '@/services/bill/settlement';
import type { BankCard } from '@/services/payCenter/wallet';
import type { GallerySection } from '../section';

/**
 * Route shared by the order, the bid, the exception and the waybill, so an edit here changes all
 * four. It is spread first, which lets a record override a field.
 */
const way = {
  deliveryName: '宝山钢铁股份有限公司成品库',
  deliveryAddress: '上海市宝山区富锦路 885 号',
  deliveryContacts: '张伟',
  deliveryMobileNo: '13800000001',
  receivingName: '南京六合码头',
  receivingAddress: '南京市六合区沿江路 8 号',
  receivingContacts: '李师傅',
  receivingMobileNo: '13900000002',
  receivingDistance: '320公里',
};
/**
 * The const assertion keeps values such as 'ton' as literal types; without it they would widen to
 * plain strings.
 */
const tons = { unitType: 'ton', unitType_Text: '吨', unitName: '吨', priceUnit_txt: '元/吨' } as const;
/**
 * Contract terms for the order and the waybill only; the bid and the exception do without them.
 * The rate 3 and its text 3‰ are separate fields and must be changed together.
 */
const terms = {
  projectName: '宝钢二期',
  cargoDamageType_Text: '按比例',
  lossRate: 3,
  lossRate_Text: '3‰',
  deliveryTime: '2026-12-27 08:00:00',
  transitDay: 2,
  goodsPrice: 4200,
  payWay: 'shipper',
  payWay_Text: '发货方付款',
  axisNumber: 6,
  carTypeName: '高栏,平板',
  carLength: 13,
  capacity: 32,
  comment: '进厂须戴安全帽、穿反光背心，车速不超过每小时十公里。',
} as const;

/**
 * The quantities agree with each other: of the 320 tons planned 128.5 remain, which is 96.5
 * assignable plus 32 in scrambleResidueQty. Keep that sum when changing one of them.
 */
const order: CarrierOrder = {
  ...way,
  ...tons,
  ...terms,
  id: 'C1',
  billCode: 'CY20261226001',
  shipperName: '宝山钢铁股份有限公司',
  carrierName: '上海淞宝货物运输有限公司',
  status: 'running',
  status_Text: '执行中',
  goodsName: '热轧卷板',
  planQty: 320,
  residueQty: 128.5,
  assignableQty: 96.5,
  scrambleResidueQty: 32,
  freightPrice: 86,
  receivingTime: '2026-12-29 18:00:00',
};

/**
 * The end of bidding is worked out once, when the module loads: 30 × 60 × 60 × 1000 ms puts it 30
 * hours ahead, so the sample is still open whenever the gallery is started. The other times are
 * fixed strings.
 */
const bid: BiddingOrder = {
  ...way,
  ...tons,
  id: 'B1',
  orderId: 'S1',
  shipperName: '宝山钢铁股份有限公司',
  orderPattern: 'cityDelivery',
  biddingStatus: 'priced',
  biddingStatus_Text: '已报价',
  publicMode: 'share',
  biddingTimeEnd: new Date(Date.now() + 30 * 60 * 60 * 1000).toISOString(),
  deliveryTime: '2026-12-27 08:00:00',
  receivingTime: '2026-12-29 18:00:00',
  goodsName: '螺纹钢',
  planQty: 64,
  adPrice: 90,
  bddingPrice: 88.5,
  distance: '320公里',
};

/**
 * A different record type from the order, so it needs its own converter, exceptToCarrier, before a
 * carrier card can take it.
 */
const exception: DriverException = {
  ...way,
  ...tons,
  id: 'E1',
  consignmentId: 'W1',
  billCode: 'YD20261226007',
  carrierName: '上海宝山区淞宝路货物运输有限公司',
  orderDate: '2026-12-25 09:30:00',
  goodsName: '煤炭',
  planQty: 32,
  freightPrice: 86,
};

const waybill: WaybillDetail = {
  ...way,
  ...tons,
  ...terms,
  id: 'W1',
  status: 'acceptance',
  receivingTime: '2026-12-25 18:00:00',
  arrivedTime: '2026-12-25 16:20:00',
};

/**
 * Passed to the card as a function, not as an element, so the card decides when to draw the
 * buttons.
 */
const buttons = () => (
  <View style={styles.buttons}>
    <CardButton text="结束" onClick={() => Toast.info('结束')} />
    <CardButton text="调度" type="main" onClick={() => Toast.info('调度')} />
  </View>
);

/**
 * Expects rows already prepared by a converter and adds just the frame and heading, which lets
 * order and waybill data share one look.
 */
const Rows = ({ title, rows }: { title: string; rows: readonly InfoRow[] }) => (
  <View style={styles.card}>
    <Text style={styles.title}>{title}</Text>
    <InfoRows rows={rows} />
  </View>
);

export const orderCards: GallerySection = {
  title: '承运',
  // The order and the exception are converted first, while the bid goes into the card as it is.
  // The second bid card spreads the same bid and overrides three fields, so it shows a won state
  // without altering the first one.
  render: () => (
    <View style={styles.list}>
      <YellowBackgroundText
        yellowBackgroundText={CardDataUtil.handleCarrierDetailYellowBackgroundText(order)}
        lastText="执行中"
      />
      <CarrierCard
        item={CardDataUtil.dispathToCarrier(order)}
        buttons={buttons}
        onClickHandler={({ billCode }) => Toast.info(billCode ?? '')}
      />
      <CarrierCard item={bid} showBiddingStatus />
      <CarrierCard
        item={{ ...bid, biddingStatus: 'winning', scrambleClass: 'telReserve', publicMode: 'none' }}
        hideClick
      />
      <CarrierCard item={CardDataUtil.exceptToCarrier(exception)} />
      <Rows title="承运信息" rows={CardDataUtil.handleDeliveryCarInfo(order)} />
      <Rows title="发货信息" rows={CardDataUtil.handleDeliveryInfo(order)} />
      <Rows title="运单" rows={CardDataUtil.handleDeliveryInfoCardData(waybill)} />
    </View>
  ),
};

/**
 * The two differ on purpose in what they hold: a 19-digit number with an audit status, and a
 * 16-digit one without a status and with 无 as its card type.
 */
const bankCards: readonly BankCard[] = [
  {
    id: '1',
    bankName: '中国工商银行',
    cardNumber: '6222021234567890123',
    pubCardType_Text: '个人账户',
    bankCardType_Text: '储蓄卡',
    auditStatus: 'audited',
  },
  {
    id: '2',
    bankName: '招商银行',
    cardNumber: '6225881234567890',
    pubCardType_Text: '对公账户',
    bankCardType_Text: '无',
  },
];

/**
 * The amounts follow from weight and price: 31.52 tons × 86 = 2710.72, all of it still unpaid as
 * alreadyPayMoney is 0. Change one and the others need working out again.
 */
const received: ReceivedMoney = {
  settleAccountNo: 'JS20261226003',
  receiptTime: '2026-12-26 10:15',
  receivingCompanyName: '南京六合码头',
  truck_NetWeight: 31.52,
  transportPrice: 86,
  transportPriceType_Text: '元/吨',
  nonPayMoney: 2710.72,
  realFee: 2710.72,
  alreadyPayMoney: 0,
  payWayName: '线上支付',
  driverName: '张伟',
  plateNumber: '沪A12345',
};

/**
 * Three variants of one bill: as received, being paid, and cancelled after an adjustment. The
 * earlier sum of 2752 is 32 tons × 86, so the spill cost 0.48 tons, or 41.28. PayStatus and
 * payStatus are two separate keys.
 */
const bills: readonly ReceivedMoney[] = [
  received,
  { ...received, payStatus: 'paying' },
  {
    ...received,
    PayStatus: 2,
    settlAccontStatus: 'cancled',
    isAdjustment: true,
    beforAdjustmentMoney: 2752,
    adjustmentRemark: '途中洒漏',
  },
];

export const billCards: GallerySection = {
  title: '账单',
  // The bank converter is handed straight to map, so it also gets the index and the array and is
  // called without its object; it must cope with both. Empty parts are filtered out before
  // joining, so a missing one leaves no stray separator. The bills are keyed by index because the
  // three share one settlement number.
  render: () => (
    <View style={styles.list}>
      {bankCards.map(CardDataUtil.handleBankListCardCardData).map((card) => (
        <View key={card?.id} style={styles.card}>
          <Text style={styles.title}>{card?.bankName}</Text>
          <Text style={styles.value}>{card?.bankCardNumber}</Text>
          <Text style={styles.name}>{[card?.bankAccount, card?.bankDescribe].filter(Boolean).join(' · ')}</Text>
        </View>
      ))}
      {bills.map((bill, index) => {
        // The exclamation mark quiets the type checker and checks nothing at run time: an empty
        // result would throw as soon as its fields are read below. The remark further down uses
        // optional access and would just stay blank.
        const head = CardDataUtil.handleBillAddressCardCardData(bill)!;
        const money = CardDataUtil.handleBillPriceCardCardData(bill)!;
        return (
          <View key={index} style={styles.card}>
            <Text style={styles.name}>{`${head.codeNum} ${head.number}`}</Text>
            <View style={styles.row}>
              <Text style={[styles.title, styles.fill]}>{head.provideAddress}</Text>
              <Text style={[styles.title, { color: money.color }]}>{money.price}</Text>
            </View>
            <Text style={styles.name}>{`${head.weight} · ${head.price} · ${money.payName}`}</Text>
            <DividerLine thickness={1} />
            <Text style={styles.name}>{CardDataUtil.handleBillRemarksCardCardData(bill)?.carrierRemark}</Text>
          </View>
        );
      })}
    </View>
  ),
};

/**
 * Used above its declaration, which works because the functions that read it run only after the
 * module has finished loading.
 */
const styles = StylesUtil.create({
  list: { gap: 12 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
  card: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: Colors.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  title: { fontSize: 15, fontWeight: '600', color: Colors.text },
  name: { minWidth: 88, fontSize: 13, color: Colors.dimText },
  value: { flex: 1, fontSize: 13, color: Colors.text },
});
