/*
 * Turns React Native's style properties into calls on a Yoga node. A table maps each layout
 * property to a setter, which checks the value and throws if it doesn't fit. `setStyle` looks up
 * the properties one by one and catches what is thrown, so that a bad value costs only its own
 * property and ends up in the list of refused styles. Properties without a setter are passed over
 * in silence.
 */
import {
  Align,
  BoxSizing,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  Overflow,
  PositionType,
  Wrap,
  type Node,
} from 'yoga-layout/load';
import type { Props } from './ShadowNode';

/**
 * Throws when the value can't be applied; `setStyle` counts on that to tell a refused style from
 * an applied one.
 */
type Setter = (node: Node, value: unknown) => void;
type Length = number | `${number}%`;

/**
 * Takes finite numbers, `auto` and percentages such as `-12.5%`. Refuses `100vh`, `12px`, NaN, and
 * also the text `12`, since digits in a string need a percent sign.
 */
const isLength = (value: unknown): value is Length =>
  Number.isFinite(value) || value === 'auto' || /^-?[\d.]+%$/.test(String(value));

const length =
  (set: (node: Node, value: Length) => void): Setter =>
  (node, value) => {
    if (!isLength(value)) throw new RangeError();
    set(node, value);
  };

/**
 * Goes through the check of `length`, so `2vh` is refused here too; a finite number reaches the
 * node unchanged.
 */
const number = (set: (node: Node, value: number) => void) => length((node, value) => set(node, Number(value)));

/**
 * Picks the Yoga constant for a keyword. The test is for undefined and not for falsy, because a
 * constant can be 0, as `Align.Auto` is.
 */
const oneOf =
  <Value>(values: Readonly<Record<string, Value>>, set: (node: Node, value: Value) => void): Setter =>
  (node, name) => {
    const value = values[String(name)];
    if (value === undefined) throw new RangeError();
    set(node, value);
  };

/**
 * Shared by `alignItems`, `alignSelf` and `alignContent`, so a keyword listed here passes for all
 * three.
 */
const aligns = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};

/**
 * Has neither `stretch` nor `baseline`, so `justifyContent` refuses them.
 */
const justifications = {
  'flex-start': Justify.FlexStart,
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};

const directions = {
  column: FlexDirection.Column,
  'column-reverse': FlexDirection.ColumnReverse,
  row: FlexDirection.Row,
  'row-reverse': FlexDirection.RowReverse,
};

/**
 * Capitalised to fit into longer names: `Left` makes `marginLeft`, `paddingLeft` and
 * `borderLeftWidth`. In lower case the same key names the position, `left`.
 */
const sides = {
  Left: Edge.Left,
  Top: Edge.Top,
  Right: Edge.Right,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
};
/**
 * The additions work for margins, paddings and borders, as in `marginHorizontal`, but give no
 * position of their own.
 */
const edges = { ...sides, Horizontal: Edge.Horizontal, Vertical: Edge.Vertical, '': Edge.All };

/**
 * A map finds only the names put into it, whereas a plain object would also answer to inherited
 * ones such as `constructor`. The listed properties come first, then the positions and the
 * spacings made from the edges.
 */
const setters = new Map<string, Setter>([
  ...Object.entries({
    width: length((node, value) => node.setWidth(value)),
    height: length((node, value) => node.setHeight(value)),
    minWidth: length((node, value) => node.setMinWidth(value)),
    minHeight: length((node, value) => node.setMinHeight(value)),
    maxWidth: length((node, value) => node.setMaxWidth(value)),
    maxHeight: length((node, value) => node.setMaxHeight(value)),
    aspectRatio: number((node, value) => node.setAspectRatio(value)),
    flex: number((node, value) => node.setFlex(value)),
    flexGrow: number((node, value) => node.setFlexGrow(value)),
    flexShrink: number((node, value) => node.setFlexShrink(value)),
    flexBasis: length((node, value) => node.setFlexBasis(value)),
    gap: length((node, value) => node.setGap(Gutter.All, value)),
    rowGap: length((node, value) => node.setGap(Gutter.Row, value)),
    columnGap: length((node, value) => node.setGap(Gutter.Column, value)),
    inset: length((node, value) => node.setPosition(Edge.All, value)),
    alignItems: oneOf(aligns, (node, value) => node.setAlignItems(value)),
    alignSelf: oneOf(aligns, (node, value) => node.setAlignSelf(value)),
    alignContent: oneOf(aligns, (node, value) => node.setAlignContent(value)),
    justifyContent: oneOf(justifications, (node, value) => node.setJustifyContent(value)),
    flexDirection: oneOf(directions, (node, value) => node.setFlexDirection(value)),
    flexWrap: oneOf({ nowrap: Wrap.NoWrap, wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse }, (node, value) =>
      node.setFlexWrap(value),
    ),
    display: oneOf({ flex: Display.Flex, none: Display.None, contents: Display.Contents }, (node, value) =>
      node.setDisplay(value),
    ),
    position: oneOf(
      { static: PositionType.Static, relative: PositionType.Relative, absolute: PositionType.Absolute },
      (node, value) => node.setPositionType(value),
    ),
    overflow: oneOf({ visible: Overflow.Visible, hidden: Overflow.Hidden, scroll: Overflow.Scroll }, (node, value) =>
      node.setOverflow(value),
    ),
    boxSizing: oneOf({ 'border-box': BoxSizing.BorderBox, 'content-box': BoxSizing.ContentBox }, (node, value) =>
      node.setBoxSizing(value),
    ),
  }),
  ...Object.entries(sides).map(([side, edge]): [string, Setter] => [
    side.toLowerCase(),
    length((node, value) => node.setPosition(edge, value)),
  ]),
  ...Object.entries(edges).flatMap(([side, edge]): [string, Setter][] => [
    [`margin${side}`, length((node, value) => node.setMargin(edge, value))],
    [`padding${side}`, length((node, value) => node.setPadding(edge, value))],
    [`border${side}Width`, number((node, value) => node.setBorder(edge, value))],
  ]),
]);

/** Gives a new node these styles. Returns those that a phone doesn't understand, such as a browser's `100vh`. */
export function setStyle(node: Node, props: Props): string[] {
  const refused: string[] = [];
  // Setters run in the order of the properties, not of the table.
  for (const name in props) {
    const value = props[name];
    // An unset style is neither applied nor refused; a setter would throw on it. Nothing is reset
    // either, so the node has to be new: `View.update` styles a fresh one and copies the result
    // over.
    if (value === null || value === undefined) continue;
    try {
      // Text, handlers, colours and the like have no setter and aren't counted as refused.
      setters.get(name)?.(node, value);
    } catch {
      // Catches what Yoga itself throws as well. A height of `100vh` is noted as `height: 100vh`.
      refused.push(`${name}: ${String(value)}`);
    }
  }
  return refused;
}
