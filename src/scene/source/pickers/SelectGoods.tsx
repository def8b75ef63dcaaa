/*
 * Lets the user pick goods, with the search text, the shipper's code and the paging sent in one
 * request. The title bar also offers to add goods, but only where the channel that the picker was
 * opened from has a limit point and that point is granted. The callback that the list gives to
 * `rightPress` travels on to the adding screen as `addGoodsCall`.
 */
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { SelectComponent } from '@/components/list/SelectComponent';
import { CreateChannelEnum } from '@/config/enums/plans';
import { checkSingleLimit } from '@/config/settings/limitPoints';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { Goods, GoodsTypeUnit } from '@/services/auth/goods';
import { AuthApi } from '@/services/facades';

interface SelectGoodsProps {
  chooseBack: (goods: Goods) => unknown;
  /** Of the shipper that the plan is made for; empty for the own enterprise. */
  orgCode?: string;
  createType?: CreateChannelEnum;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectGoods: SelectGoodsProps;
  }
}

/**
 * Partial on purpose of the lookup below: a channel without an entry here gets no adding button,
 * whatever the account may do.
 */
const addingPoints: Partial<Record<CreateChannelEnum, string>> = {
  [CreateChannelEnum.SourceOrder]: 'SourceOrderLimit.CreateGoods',
  [CreateChannelEnum.CarrierOrder]: 'TransportOrderIndexForOrderFormLimit.CreateGoods',
};

/**
 * A missing channel, or one without an entry, ends in false before `checkSingleLimit` is asked.
 * The `!!` keeps the result a boolean, as `point` can be undefined.
 */
function isShowAddGoods(createType: CreateChannelEnum | undefined): boolean {
  const point = createType && addingPoints[createType];
  return !!point && checkSingleLimit(point);
}

/**
 * The proportion is put in brackets between two translated texts; when it is missing or 0, the
 * name stands alone. Every piece brings its own separator, the last one too, which is why the
 * pieces are joined with nothing between them.
 */
const unitText = ({ unitName, proportion }: GoodsTypeUnit) =>
  proportion
    ? `${unitName ?? ''}（${text('components.goo_16')}${proportion}${text('components.goo_16_1')}）;  `
    : `${unitName ?? ''}  ;  `;

const SelectGoodsItem = ({ item }: { item: Goods }) => (
  <>
    <View style={styles.head}>
      <Text numberOfLines={1} style={styles.name}>
        {item.name}
      </Text>
      <Text style={styles.more}>{item.goodsCategoryName}</Text>
    </View>
    <Text numberOfLines={1} style={styles.more}>
      {item.goodsTypeList?.map(unitText).join('')}
    </Text>
  </>
);

/** The goods in a shipper's books. */
export const SelectGoods = ({ chooseBack, orgCode, createType }: SelectGoodsProps) => (
  <SelectComponent
    title="source.sel_30"
    rightTitle={isShowAddGoods(createType) && 'source.sel_31'}
    rightPress={(addGoodsCall) => Actions.open('AddGoods', { addGoodsCall })}
    requestApi={({ queryKey, paging }) =>
      AuthApi.getGoodsServiceService().getCombox.byKey({
        'Condition.FilterKey': queryKey,
        'Condition.OrgCode': orgCode,
        ...paging,
      })
    }
    renderItem={(item) => <SelectGoodsItem item={item} />}
    chooseBack={chooseBack}
  />
);

const styles = StylesUtil.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 6,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  name: { flex: 1, fontSize: 15, fontWeight: 'bold', color: Colors.text },
  more: { fontSize: 13, color: Colors.dimText },
});
