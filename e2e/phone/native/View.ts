import { MeasureMode, type Node } from 'yoga-layout/load';
import { isInput, isText, textOf, type Frame, type ShadowNode } from './ShadowNode';
import { setStyle } from './yogaStyle';

/** There are no fonts here: a Chinese character is taken to be a square, any other a little more than half of one. */
function sizeOfText(node: ShadowNode, room: number, fontScale: number) {
  const { fontSize, lineHeight, numberOfLines, text, placeholder, multiline } = node.props;
  const scale =
    node.props.allowFontScaling === false ? 1 : Math.min(fontScale, node.props.maxFontSizeMultiplier || Infinity);
  const size = (fontSize ?? 14) * scale;
  const widths = (isText(node) ? textOf(node) : text || placeholder || ' ')
    .split('\n')
    .map((line) => [...line].reduce((width, character) => width + (character > '\u00ff' ? size : size * 0.55), 0));
  const wrapped = widths.reduce(
    (lines, width) => lines + Math.max(1, Math.ceil(width / Math.max(room, size) - 0.01)),
    0,
  );
  const lines = isInput(node) && !multiline ? 1 : Math.min(wrapped, numberOfLines || Infinity);
  return { width: Math.min(Math.max(...widths), room), height: lines * (lineHeight ? lineHeight * scale : size * 1.3) };
}

/** A mounted view. It lasts while React replaces its nodes, so that Yoga lays out only what has changed. */
export class View {
  parent: View | undefined;
  children: readonly View[] = [];
  /** Its styles that a phone doesn't understand. */
  refusedStyles: readonly string[];
  private readonly box: Node;
  /** Texts and inputs measure themselves; what is inside them has no box. */
  private readonly isMeasured: boolean;

  constructor(
    public node: ShadowNode,
    private readonly newBox: () => Node,
    private readonly fontScale = 1,
  ) {
    this.box = newBox();
    this.refusedStyles = setStyle(this.box, node.props);
    this.isMeasured = isText(node) || isInput(node);
    if (this.isMeasured)
      this.box.setMeasureFunc((width, mode) =>
        sizeOfText(this.node, mode === MeasureMode.Undefined ? Infinity : Math.max(width, 1), this.fontScale),
      );
  }

  get props() {
    return this.node.props;
  }

  /** The height that its writing needs at the width that it has got. */
  get neededHeight(): number {
    return sizeOfText(this.node, this.layout.width + 1, this.fontScale).height;
  }

  /** Within its parent. */
  get layout(): Frame {
    const { left, top, width, height } = this.box.getComputedLayout();
    return { x: left || 0, y: top || 0, width: width || 0, height: height || 0 };
  }

  /** Within the window, with nothing scrolled. */
  get frame(): Frame {
    const { layout } = this;
    const around = this.parent?.frame ?? { x: 0, y: 0 };
    return { ...layout, x: around.x + layout.x, y: around.y + layout.y };
  }

  /** From its parent up to the window. */
  get ancestors(): View[] {
    return this.parent ? [this.parent, ...this.parent.ancestors] : [];
  }

  /** Itself and all inside it, in the order of drawing, without the branches that don't pass. */
  all(passes: (view: View) => boolean = () => true, found: View[] = []): View[] {
    if (!passes(this)) return found;
    found.push(this);
    for (const child of this.children) child.all(passes, found);
    return found;
  }

  update(node: ShadowNode, children: readonly View[]) {
    if (node.props !== this.node.props) {
      const styled = this.newBox();
      this.refusedStyles = setStyle(styled, node.props);
      this.box.copyStyle(styled);
      styled.free();
    }
    if (this.isMeasured) this.box.markDirty();
    else if (children.length !== this.children.length || children.some((child, at) => child !== this.children[at])) {
      for (const child of this.children) this.box.removeChild(child.box);
      children.forEach((child, index) => this.box.insertChild(child.box, index));
    }
    for (const child of children) child.parent = this;
    this.node = node;
    this.children = children;
  }

  layOut() {
    this.box.calculateLayout(undefined, undefined);
  }

  free() {
    this.box.free();
  }
}
