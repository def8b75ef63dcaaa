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
  readonly lineHeight?: number;
  readonly numberOfLines?: number;
}

/** A view as React hands it over: a change makes a new one with the same tag. */
export interface ShadowNode {
  readonly tag: number;
  readonly type: string;
  readonly props: Props;
  readonly children: ShadowNode[];
  /** React's own, to which events are sent. */
  readonly handle: unknown;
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
export const roleOf = ({ props }: ShadowNode) => props.role ?? props.accessibilityRole;

/** What a user would call it. */
export const nameOf = (node: ShadowNode) =>
  node.props.accessibilityLabel || node.props.placeholder || textOf(node) || node.type;
