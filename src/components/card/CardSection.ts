import type { ReactNode } from 'react';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';

type Text = string | null | undefined;
type Amount = string | number | false | null | undefined;

/** A text in a colour. */
interface Coloured {
  name?: Text;
  color?: string;
}

/** A plain label, or one in the theme colour, whose name may hold several with commas between them. */
export type LabelItem = string | number | false | null | undefined | { name?: Text; isMain: boolean };

export interface CardAddress {
  /** `end` for where the goods are unloaded. */
  type?: Text;
  addrName?: Text;
  addr?: Text;
  phone?: Text;
}

export interface SingleRow {
  text?: Text;
  color?: string;
  fontSize?: number;
  marginTop?: number;
  marginLeft?: number;
  marginBottom?: number;
}

/** Compares a field of the card's record with a value. */
interface Condition {
  field: string;
  type: 'eq' | 'ne' | 'lt' | 'le' | 'gt' | 'ge';
  value: unknown;
}

export interface Conditional {
  condition?: readonly Condition[];
  /** All must hold, or one; without it the last one decides. */
  conditionType?: 'and' | 'or';
}

/** What each kind of section reads. Lengths and font sizes given here are those of the screen. */
export interface CardSections {
  line: { height?: number; backgroundColor?: string };
  goodsTitle: { value?: Text; orderPattern?: Text };
  statusHeader: {
    title?: Text;
    orderPattern?: Text;
    subtitle?: Text;
    texts?: readonly Coloured[];
    autoEndTime?: Coloured;
    status?: Coloured;
    /** A stamp at the right: paid, invoiced, withdrawn. */
    badge?: ImageSourcePropType;
  };
  goodsInfo: readonly ({ value?: string | number | null } & Conditional)[];
  goodsAddress: { value: { address?: readonly CardAddress[] } };
  biddingInfo: {
    value: {
      shipperName?: Text;
      orderPattern?: Text;
      carrierName?: Text;
      startTime?: Text;
      endTime?: Text;
      orderDate?: Text;
      autoEndTime?: Text;
      biddingStatus?: Text;
      statusColor?: Text;
      runStatus_Text?: Text;
    };
  };
  bddingPrice: { value: { bddingPrice?: Amount; priceUnit_txt?: Text } };
  label: { value?: readonly LabelItem[] };
  address: { value: CardAddress };
  bottomGoods: {
    adPrice?: Amount;
    priceUnit_txt?: Text;
    label?: { value?: readonly LabelItem[] };
    status?: SingleRow;
  };
  remark: { text?: Text; style?: StyleProp<ViewStyle> };
  /** With `noPadding` it runs from edge to edge and down to the lower one. */
  base: { render?: () => ReactNode; noPadding?: boolean };
  singleRow: SingleRow;
}

export type SectionKind = keyof CardSections;

/** One section of a card: its kind, what that kind reads, and when it is shown. */
export type CardSection = { [Kind in SectionKind]: { [Name in Kind]: CardSections[Kind] } & Conditional }[SectionKind];

const comparisons: Readonly<Record<string, (field: never, value: never) => boolean>> = {
  eq: (field, value) => field === value,
  ne: (field, value) => field !== value,
  lt: (field, value) => field < value,
  le: (field, value) => field <= value,
  gt: (field, value) => field > value,
  ge: (field, value) => field >= value,
};

/** Whether the conditions hold for the card's record. */
export function isShow({ condition, conditionType }: Conditional, source: object | null | undefined): boolean {
  let holds = true;
  for (const { field, type, value } of condition ?? []) {
    const compared = (source as Readonly<Record<string, unknown>> | null | undefined)?.[field];
    holds = comparisons[type]?.(compared as never, value as never) ?? holds;
    if (conditionType === (holds ? 'or' : 'and')) break;
  }
  return holds;
}
