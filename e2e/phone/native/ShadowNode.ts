/** Styles arrive flattened among the properties. Those that the checks read are named. */
export interface Props {
  readonly [name: string]: unknown;
  readonly text?: string;
  readonly placeholder?: string;
  readonly accessibilityLabel?: string;
  readonly accessibilityRole?: string;
  readonly accessibilityState?: { readonly disabled?: boolean; readonly selected?: boolean };
  readonly role?: string;
  readonly fontSize?: number;
  readonly maxFontSizeMultiplier?: number;
  readonly lineHeight?: number;
  readonly numberOfLines?: number;
}

/** React's record of a view, which holds the handlers that the native side never sees. */
export interface Handle {
  readonly stateNode: { readonly canonical?: { readonly currentProps: Props } };
}

/** A view as React hands it over: a change makes a new one with the same tag. */
export interface ShadowNode {
  readonly tag: number;
  readonly type: string;
  readonly props: Props;
  readonly children: ShadowNode[];
  /** Events are sent to it. */
  readonly handle: Handle | null;
}

export interface Frame {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export const textOf = (node: ShadowNode): string =>
  node.type === 'RCTRawText' ? (node.props.text ?? '') : node.children.map(textOf).join('');

export const isText = ({ type }: ShadowNode) => type === 'RCTText';
export const isInput = ({ type }: ShadowNode) => /TextInput/.test(type);
export const isScrollView = ({ type }: ShadowNode) => /ScrollView$/.test(type);
export const scrollsSideways = (node: ShadowNode) => isScrollView(node) && node.props.flexDirection === 'row';
export const scrollsDown = (node: ShadowNode) => isScrollView(node) && !scrollsSideways(node);
export const isPressable = (node: ShadowNode) =>
  !isScrollView(node) && !isInput(node) && !!node.handle?.stateNode.canonical?.currentProps.onResponderGrant;
export const roleOf = ({ props }: ShadowNode) => props.role ?? props.accessibilityRole;

/** A name without what differs from record to record. */
export const kindOf = (name: string) => name.replace(/[A-Za-z]*\d[\w.:-]*/g, '#').slice(0, 16);

/** What a user would call it. */
export const nameOf = (node: ShadowNode) =>
  node.props.accessibilityLabel || node.props.placeholder || textOf(node) || node.type;
