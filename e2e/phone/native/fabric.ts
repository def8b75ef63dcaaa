/*
 * Lets React's renderer build its tree out of plain objects and answers questions about the
 * mounted views. The renderer creates or clones nodes, fills their children and hands the finished
 * set to `Screen.commit`. Questions go by tag to `Screen`, which mounts a waiting commit before it
 * answers. Events come back through the dispatch function that the renderer registers.
 */
import type { Screen } from './Screen';
import type { Frame, Handle, Props, ShadowNode } from './ShadowNode';

type Report = (...numbers: number[]) => void;

/**
 * Zeros for a view that isn't mounted; as an origin it leaves window coordinates as they are.
 */
const NOWHERE: Frame = { x: 0, y: 0, width: 0, height: 0 };
const ignore = () => {};

function measuring(screen: Screen) {
  const frameOf = ({ tag }: ShadowNode) => screen.viewOf(tag)?.frame ?? NOWHERE;
  // Relative to the origin: a view at 30, 120 seen from one at 10, 100 is at 20, 20. The size
  // stays.
  const boundsOf = (node: ShadowNode, origin = NOWHERE) => {
    const { x, y, width, height } = frameOf(node);
    return [x - origin.x, y - origin.y, width, height];
  };
  return {
    // Reports the place within the parent first, then the size, then the place in the window.
    measure: (node: ShadowNode, report: Report) => {
      const { x, y, width, height } = screen.viewOf(node.tag)?.layout ?? NOWHERE;
      const onPage = frameOf(node);
      report(x, y, width, height, onPage.x, onPage.y);
    },
    measureInWindow: (node: ShadowNode, report: Report) => report(...boundsOf(node)),
    measureLayout: (node: ShadowNode, within: ShadowNode, _fail: unknown, report: Report) =>
      report(...boundsOf(node, frameOf(within))),
    getBoundingClientRect: (node: ShadowNode) => boundsOf(node),
    setNativeProps: ignore,
    compareDocumentPosition: () => 0,
  };
}

/**
 * Changes win over the old properties, and the children's array is shared with the old node.
 */
const withProps = (node: ShadowNode, changes: Props) => ({ ...node, props: { ...node.props, ...changes } });

/** What React's renderer builds its views with. */
export const uiManager = (screen: Screen) => ({
  ...measuring(screen),
  createNode: (tag: number, type: string, _root: number, props: Props | null, handle: Handle): ShadowNode => ({
    tag,
    type,
    props: props ?? {},
    children: [],
    handle,
  }),
  // The tag stays, so `Screen` updates the view it has instead of adding another.
  cloneNodeWithNewChildren: (node: ShadowNode) => ({ ...node, children: [] }),
  cloneNodeWithNewProps: withProps,
  cloneNodeWithNewChildrenAndProps: (node: ShadowNode, changes: Props) => ({
    ...withProps(node, changes),
    children: [],
  }),
  // Changes the parent in place, so it has to come before the commit: `Screen` skips a node that
  // it has already mounted as the same object.
  appendChild: (parent: ShadowNode, child: ShadowNode) => parent.children.push(child),
  createChildSet: () => [],
  appendChildToSet: (set: ShadowNode[], child: ShadowNode) => set.push(child),
  completeRoot: (_root: number, children: ShadowNode[]) => screen.commit(children),
  registerEventHandler: (dispatch: Screen['dispatch']) => (screen.dispatch = dispatch),
  findShadowNodeByTag_DEPRECATED: (tag: number) => screen.viewOf(tag)?.node,
  dispatchCommand: ignore,
  configureNextLayoutAnimation: ignore,
  sendAccessibilityEvent: ignore,
  setIsJSResponder: ignore,
  unstable_DefaultEventPriority: 0,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 2,
  unstable_IdleEventPriority: 3,
  unstable_getCurrentEventPriority: () => 0,
});

/** What the `ref` of a view asks. */
export const domModule = (screen: Screen) => ({
  ...measuring(screen),
  linkRootNode: (tag: number) => ({ tag }),
  isConnected: ({ tag }: ShadowNode) => screen.viewOf(tag) !== undefined,
  // Null for a view that isn't mounted, and for one right under the window, whose own handle is
  // null.
  getParentNode: ({ tag }: ShadowNode) => screen.viewOf(tag)?.parent?.node.handle ?? null,
  getChildNodes: ({ tag }: ShadowNode) => screen.viewOf(tag)?.children.map(({ node }) => node.handle) ?? [],
  getTagName: ({ type }: ShadowNode) => type,
});
