/*
 * Turns a plan into the ordered sections of a CommonCard: goods, amounts, both addresses, footer,
 * remark and buttons. The way of assignment decides which quantity and unit appear and which
 * footer is drawn. Footer and buttons are handed over as render functions, so the card itself
 * calls them.
 */
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { CardSection } from '@/components/card/CardSection';
import { CommonCard } from '@/components/card/CommonCard';
import { AssignMode, SourceOrderStatusEnum } from '@/config/enums/plans';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showFindUnitNameText, showUnitNameText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import type { SourceOrder } from '@/services/bill/sourceOrder';

/**
 * Uses `||` so that an empty first text also falls through to the second; with neither the unit is
 * blank.
 */
const priceUnitOf = (plan: SourceOrder) => plan.priceUnit_txt || plan.priceUnit_Text || '';

/**
 * The spaces around the value are part of the text and set it apart from the words beside it.
 */
const Figure = ({ children }: { children: ReactNode }) => <Text style={styles.figure}> {children} </Text>;

/** How the plan is getting on, by the way in which it is carried out. */
const footers: Partial<Record<AssignMode, (plan: SourceOrder) => ReactNode>> = {
  // A missing price shows as 0.
  [AssignMode.Delegate]: (plan) => (
    <>
      {text('components.sou_51')}
      <Figure>{plan.unitPrice ?? 0}</Figure>
      {priceUnitOf(plan)}
    </>
  ),
  [AssignMode.Scramble]: (plan) => (
    <>
      {text('components.sou_63')}
      <Figure>{plan.dispatchOrderCount ?? 0}</Figure>
      {text('manage.ord_132')}
    </>
  ),
  // With `adPrice` 12, a unit text of "/t" and `binddingCount` 3, the figures read "12/t" and "3".
  // The unit stands inside the first figure and so shares its bold style.
  [AssignMode.Bidding]: (plan) => (
    <>
      {text('components.sou_81')}
      <Figure>{`${plan.adPrice ?? 0}${priceUnitOf(plan)}`}</Figure> <Figure>{plan.binddingCount ?? 0}</Figure>
      {text('components.sou_90')}
    </>
  ),
};

function renderFooter(plan: SourceOrder) {
  // Gives no footer for an unpublished plan, for a plan without a mode, or for a mode that has no
  // entry in `footers`. Adding an entry there is enough to give another mode its line.
  const footer = plan.runStatus !== SourceOrderStatusEnum.Unpublished && plan.assignMode && footers[plan.assignMode];
  return footer ? <Text style={styles.footer}>{footer(plan)}</Text> : null;
}

interface SourceOrderCardProps {
  source: SourceOrder | undefined;
  /** Without it the card takes no tap. */
  onClick?: () => unknown;
  /**
   * Left out, the section at the bottom gets no render function.
   */
  buttons?: () => ReactNode;
}

/** A plan, in its list and at the head of its detail. */
export function SourceOrderCard({ source: plan, onClick, buttons }: SourceOrderCardProps) {
  // Lets a detail page place the card before its plan is there.
  if (!plan) return null;
  const isGrabbed = plan.assignMode === AssignMode.Scramble;
  // Quantity and unit are picked as a pair and must stay together. A grab plan with `publishQty`
  // 30 and `dispatchQty` 10 shows 30 with the unit of `showFindUnitNameText`; a delegated one
  // shows 10 with that of `showUnitNameText`.
  const [quantity, unit] =
    isGrabbed || plan.assignMode === AssignMode.Bidding
      ? [plan.publishQty, showFindUnitNameText(plan)]
      : [plan.dispatchQty, showUnitNameText(plan)];
  // The public price is filled in for grab plans only, and a price of 0 or none leaves its place
  // an empty string. A missing quantity is formatted as 0.
  const sections: readonly CardSection[] = [
    { goodsTitle: { value: plan.goodsName, orderPattern: plan.orderPattern } },
    { line: { height: px2dp(4) } },
    {
      goodsInfo: [
        { value: FormatDecimal.formatWeightNumber(quantity ?? 0) + unit },
        { value: isGrabbed && plan.publicPrice ? `${plan.publicPrice}${plan.priceUnit_txt ?? ''}` : '' },
        { value: plan.assignMode_Text },
        { value: plan.billCode },
      ],
    },
    { line: { height: px2dp(8) } },
    { address: { value: { addrName: plan.deliveryName, addr: plan.deliveryAddress, phone: plan.deliveryMobileNo } } },
    {
      address: {
        value: {
          type: 'end',
          addrName: plan.receivingName,
          addr: plan.receivingAddress,
          phone: plan.receivingMobileNo,
        },
      },
    },
    { base: { render: () => renderFooter(plan) } },
    { remark: { text: plan.comment } },
    { base: { render: buttons } },
  ];
  return <CommonCard datas={sections} style={styles.card} onPress={onClick} />;
}

const styles = StylesUtil.create({
  card: { marginTop: 8 },
  footer: { marginTop: 8, fontSize: 12, textAlign: 'right', color: Colors.dimText },
  figure: { fontSize: 14, fontWeight: 'bold', color: Colors.theme },
});
