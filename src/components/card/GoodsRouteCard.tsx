import type { StyleProp, ViewStyle } from 'react-native';
import { showFormatPrice } from '@/config/money/unitTexts';
import { px2dp } from '@/platform/screen';
import { join } from './cardFields';
import { CommonCard } from './CommonCard';

type Text = string | null;

/** The head of a waybill or an order, as its mapper in `CardDataUtil` gives it. */
export interface GoodsRoute {
  goods?: Text;
  orderPattern?: Text;
  amount?: Text | number;
  unit?: Text;
  price?: Text | number;
  priceUnit?: Text;
  pickupCompany?: Text;
  pickupAddress?: Text;
  pickupTel?: Text;
  dischargeCompany?: Text;
  dischargeAddress?: Text;
  dischargeTel?: Text;
  comment?: Text;
}

/** What is carried for how much, from where to where. */
export const GoodsRouteCard = ({ item, style }: { item: GoodsRoute; style?: StyleProp<ViewStyle> }) => (
  <CommonCard
    style={[{ marginTop: px2dp(8) }, style]}
    datas={[
      { goodsTitle: { value: item.goods, orderPattern: item.orderPattern } },
      { line: { height: px2dp(4) } },
      {
        goodsInfo: [
          { value: join(item.amount, item.unit) },
          { value: showFormatPrice(item.price) && join(showFormatPrice(item.price), item.priceUnit) },
        ],
      },
      { line: { height: px2dp(8) } },
      { address: { value: { addrName: item.pickupCompany, addr: item.pickupAddress, phone: item.pickupTel } } },
      {
        address: {
          value: {
            type: 'end',
            addrName: item.dischargeCompany,
            addr: item.dischargeAddress,
            phone: item.dischargeTel,
          },
        },
      },
      { remark: { text: item.comment } },
    ]}
  />
);
