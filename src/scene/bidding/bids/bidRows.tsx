import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { shownRow } from '@/components/form/commonRows';
import { alike, fieldsOf, row } from '@/components/form/row';
import { amountText, figure } from '@/config/money/decimal';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { BidAgreement } from '../BidAgreement';
import { priceRuleOf } from '../publishing/offerRows';
import type { BiddingStore } from './BiddingStore';

const standingBid = ({ dataSource, priceUnit, quote, getUnit: unit }: BiddingStore) =>
  `${text('components.ind_319')}${dataSource.bddingPrice ?? ''}${priceUnit}，${text('bidding.stob38')}${quote.qty}${unit}`;

export function bidRows(store: BiddingStore) {
  const { dataSource: bidding } = store;
  const field = fieldsOf(() => store.quote, store.enter);
  const unit = () => store.getUnit;
  const priceUnit = () => store.priceUnit;
  const must = { isRequired: true, isStar: true };
  const number = { ...must, keyboardType: 'numeric', maxLength: 20 } as const;

  return alike({ labelWidth: 110 }, [
    shownRow('bidding.stob7', () => amountText(store.getPlannedSurplus), { unit }),
    shownRow('bidding.stob17', () => bidding.adPrice || bidding.freightPrice, { unit: priceUnit }),
    shownRow('bidding.stob27', () => store.lowestPrice, { unit: priceUnit, isShown: () => store.lowestPrice }),
    row('input', {
      ...field('qty'),
      ...number,
      isGroup: true,
      label: 'bidding.stob38',
      placeholder: 'bidding.stob41',
      unit,
      regular: store.isByTruck ? Regular.checkInt : Regular.numTwoMax9999,
      submitReg: store.getQtyReg,
      submitTip: 'bidding.stob45',
    }),
    row('refuseText', {
      yellowBackgroundText: () => text('stores.bid_118', { max: store.planMax }),
      isShown: () => store.planMax,
    }),
    row('input', {
      ...field('price'),
      ...number,
      label: 'bidding.stob58',
      placeholder: 'bidding.stob61',
      unit: priceUnit,
      regular: priceRuleOf(bidding),
      submitReg: (price) => figure(price) > 0,
      submitTip: 'bidding.stob65',
    }),
    row('picker', {
      ...field('contacts'),
      ...must,
      label: 'bidding.stob72',
      isAside: true,
      placeholder: 'bidding.stob74',
      entries: () => store.contactsList,
      awaitEntries: () => store.questions.awaiting('contacts'),
      secondText: ({ mobileNo }) => mobileNo,
      emptyShow: 'bidding.stob77',
    }),
    row('input', {
      ...field('cement'),
      label: 'bidding.stob85',
      placeholder: 'bidding.stob89',
      maxLength: 50,
      isChineseInput: true,
    }),
    row('custom', {
      isShown: () => store.isAgreement,
      render: () => <BidAgreement order={bidding} onChange={(agreenMent) => store.enter({ agreenMent })} />,
    }),
    row('custom', { isShown: () => store.again, render: () => <Text style={styles.tip}>{standingBid(store)}</Text> }),
  ]);
}

const styles = StylesUtil.create({ tip: { padding: 12, fontSize: 12, color: Colors.faintText } });
