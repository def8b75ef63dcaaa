import {
  isInput,
  isPressable,
  isText,
  nameOf,
  scrollsDown,
  scrollsSideways,
  textOf,
  type Frame,
} from './native/ShadowNode';
import type { View } from './native/View';
import type { Phone } from './Phone';
import { inSight } from './sight';

/** Points by which rounding may move an edge. */
const SLACK = 1;

const bottomOf = ({ y, height }: Frame) => y + height;
const called = ({ node }: View) => `"${nameOf(node).slice(0, 30)}"`;

/** What a program writes where a value is missing or unrounded, or a text was not looked up. */
const NONSENSE =
  /undefined|NaN|\bnull\b|Infinity|\[object |Invalid Date|\{\{\w+\}\}|\.\d*(0{7}|9{7})\d|appLogistics\w+:|^[a-zA-Z]+\.[a-zA-Z]+_?\d+$/;

const isWriting = ({ node }: View) => isInput(node) || (isText(node) && textOf(node).trim() !== '');
/** A list counts itself: without room it draws no rows that could be missed. */
const isContent = (view: View) =>
  isWriting(view) || /Image|WebView|Pdf|Camera|SvgView|ScrollView$/.test(view.node.type);
const clips = ({ props }: View) => props.overflow === 'hidden' || props.overflow === 'scroll';
const isFlat = ({ layout }: View) => layout.width < 0.3 || layout.height < 0.3;

/** The nearest that its lower edge comes to the top of the screen, when all around it is scrolled to the end. */
function highestBottom(view: View): number {
  const hidden = view.ancestors
    .filter(({ node }) => scrollsDown(node))
    .map(({ layout, children }) => Math.max(0, ...children.map((child) => bottomOf(child.layout) - layout.height)));
  return hidden.reduce((bottom, scrolled) => bottom - scrolled, bottomOf(view.frame));
}

/** What may be wrong with a view that is in sight. */
const rules: Readonly<Record<string, (view: View, device: Phone['device']) => boolean>> = {
  nonsense: ({ props }) =>
    [props.text, props.placeholder, props.accessibilityLabel].some((words) => NONSENSE.test(words ?? '')),
  'text outside <Text>': ({ node, parent }) => node.type === 'RCTRawText' && !parent?.node.type.includes('Text'),
  'a style that phones refuse': ({ refusedStyles }) => refusedStyles.length > 0,
  'size 0': (view) => isContent(view) && (isFlat(view) || view.ancestors.some((box) => clips(box) && isFlat(box))),
  'writing without room': (view) =>
    isWriting(view) && !isFlat(view) && view.layout.width < (view.props.fontSize ?? 14) / 2,
  'writing cut off': (view) =>
    isText(view.node) && isWriting(view) && !isFlat(view) && view.neededHeight > view.layout.height + 3 * SLACK,
  'under the status bar': (view, { insets }) => isWriting(view) && view.frame.y < insets.top - SLACK,
  'under the bottom bar': (view, { height, insets }) =>
    isWriting(view) && highestBottom(view) > height - insets.bottom + SLACK,
  'beyond the side': (view, { width }) =>
    isWriting(view) &&
    view.frame.x + view.frame.width > width + SLACK &&
    !view.ancestors.some(({ node }) => scrollsSideways(node)),
};

/** Fabric makes no native parent of a plain view: only of one that has a reason. */
const isNativeParent = ({ node, props }: View) =>
  node.type !== 'RCTView' ||
  isPressable(node) ||
  props.collapsable === false ||
  props.pointerEvents === 'none' ||
  props.pointerEvents === 'box-only' ||
  props.display === 'none' ||
  (props.opacity ?? 1) !== 1 ||
  (props.overflow ?? 'visible') !== 'visible' ||
  (props.importantForAccessibility ?? 'auto') !== 'auto' ||
  typeof props.zIndex === 'number' ||
  [
    'accessible',
    'accessibilityElementsHidden',
    'accessibilityViewIsModal',
    'elevation',
    'nativeID',
    'shadowColor',
    'transform',
  ].some((name) => props[name]);

/** Looks at one phone again and again, and keeps each fault once, with the way by which it was first met. */
export class Inspector {
  private readonly found = new Map<string, string>();
  private stackParents: string | undefined;

  constructor(private readonly phone: Phone) {}

  get faults(): string[] {
    return [...this.found].map(([fault, way]) => `${fault}\n  after ${way}`);
  }

  look(way: string) {
    const { phone } = this;
    for (const error of phone.errors.splice(0)) this.note(`error: ${error}`, way);
    for (const view of inSight(phone))
      for (const [fault, applies] of Object.entries(rules))
        if (applies(view, phone.device)) this.note([`${fault}:`, called(view), ...view.refusedStyles].join(' '), way);
    this.lookAtStack(way);
  }

  /** While the keyboard is up for this input. */
  lookAtKeyboard(input: View, way: string) {
    const { system, height, keyboardHeight } = this.phone.device;
    const makesRoom = system === 'ios' && input.ancestors.some(({ props }) => props.automaticallyAdjustKeyboardInsets);
    const firstLine = highestBottom(input) - Math.max(0, input.layout.height - 24);
    if (!makesRoom && firstLine > height - keyboardHeight) this.note(`under the keyboard: ${called(input)}`, way);
  }

  /** A native stack that is taken out of the window and put back loses its scenes' state, or crashes. */
  private lookAtStack(way: string) {
    const views = this.phone.screen.window.all(({ parent }) => parent?.node.type !== 'RNSScreenStack');
    const stack = views.find(({ node }) => node.type === 'RNSScreenStack');
    const parents = stack && [stack, ...stack.ancestors.filter(isNativeParent)].map(({ node }) => node.tag).join();
    if (!parents || parents !== (this.stackParents ?? parents)) this.note('the native stack changes its parent', way);
    this.stackParents = parents;
  }

  private note(fault: string, way: string) {
    if (!this.found.has(fault)) this.found.set(fault, way);
  }
}
