import { Errata, loadYoga, type Node } from 'yoga-layout/load';
import { metricsOf, type Device } from '../devices';
import type { Clock } from './Clock';
import type { Props, ShadowNode } from './ShadowNode';
import { View } from './View';

type Dispatch = (handle: unknown, name: string, event: object) => void;

let yoga: ReturnType<typeof loadYoga> | undefined;

/** The views that React has mounted, laid out by the phones' own layout engine. */
export class Screen {
  /** Set by React. */
  dispatch: Dispatch = () => {};
  private readonly root: View;
  private readonly views = new Map<number, View>();
  /** The layout of which each view with an `onLayout` has last been told. */
  private readonly told = new Map<View, string>();
  private committed: ShadowNode[] | undefined;

  static async of(device: Device, clock: Clock): Promise<Screen> {
    const { Config, Node } = await (yoga ??= loadYoga());
    const config = Config.create();
    // As React Native sets it up.
    config.setErrata(Errata.All);
    // Yoga would round up a text that stays as it is anew with every layout, until it has outgrown its box.
    config.setPointScaleFactor(0);
    return new Screen(device, clock, () => Node.create(config));
  }

  private constructor(
    private readonly device: Device,
    private readonly clock: Clock,
    private readonly newBox: () => Node,
  ) {
    const props: Props = { width: device.width, height: device.height };
    this.root = new View({ tag: 1, type: 'Window', props, children: [], handle: null }, newBox);
  }

  /** Holds all views. */
  get window(): View {
    this.mount();
    return this.root;
  }

  viewOf(tag: number): View | undefined {
    this.mount();
    return this.views.get(tag);
  }

  commit(children: ShadowNode[]) {
    if (!this.committed) this.clock.after(0, () => this.mount());
    this.committed = children;
  }

  /** An event of a view, unless it has gone. */
  send(view: View, name: string, event: object = {}) {
    const { tag, handle } = view.node;
    if (this.views.has(tag)) this.clock.guarded(() => this.dispatch(handle, name, { target: tag, ...event }));
  }

  private mount() {
    const children = this.committed;
    if (!children) return;
    this.committed = undefined;
    this.update(this.root, { ...this.root.node, children });
    this.root.layOut();
    for (const [view, before] of this.told) {
      const { layout } = view;
      const now = Object.values(layout).join();
      if (now === before) continue;
      this.told.set(view, now);
      this.clock.after(0, () => this.send(view, 'topLayout', { layout }));
    }
  }

  private update(view: View, node: ShadowNode): View {
    const before = view.children;
    const children = node.children.map((child) => {
      const known = this.views.get(child.tag);
      return known?.node === child ? known : this.update(known ?? this.add(child), child);
    });
    view.update(node, children);
    for (const child of before) if (!children.includes(child)) this.remove(child);
    if (!node.props.onLayout) this.told.delete(view);
    else if (!this.told.has(view)) this.told.set(view, '');
    return view;
  }

  private add(node: ShadowNode): View {
    const view = new View(node, this.newBox, this.device.fontScale);
    this.views.set(node.tag, view);
    for (const [name, event] of this.firstEvents(node)) this.clock.after(0, () => this.send(view, name, event));
    return view;
  }

  private remove(gone: View) {
    for (const view of gone.all()) {
      this.views.delete(view.node.tag);
      this.told.delete(view);
      view.free();
    }
  }

  /** What a native view reports by itself once it stands. */
  private firstEvents({ type }: ShadowNode): [name: string, event?: object][] {
    if (type === 'RNCSafeAreaProvider') return [['topInsetsChange', metricsOf(this.device)]];
    if (type === 'RCTImageView') return [['topLoad', { source: { width: 300, height: 200 } }], ['topLoadEnd']];
    if (type.includes('ExpoCamera')) return [['topCameraReady']];
    return [];
  }
}
