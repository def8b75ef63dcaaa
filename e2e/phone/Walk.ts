import { Inspector } from './checks';
import { A_MOMENT, scrollOn, touch, type, withKeyboard } from './hands';
import { backTo, layersOf, placeOf } from './layers';
import { isInput, isPressable, kindOf, nameOf, roleOf, scrollsDown } from './native/ShadowNode';
import type { View } from './native/View';
import type { Phone } from './Phone';
import { inSight } from './sight';

/** They would end the walk of this account. */
const NEVER = /^(退出登录|禁用账号|注销账号)$/;
/** Controls of one build are given up after so many presses in a row that have brought nothing new. */
const PATIENCE = 3;
/** How often a list is scrolled on by its own height. */
const PAGES = 3;
/** Milliseconds after which a second press is no slip of the finger. */
const PRESS_GUARD = 1500;

/** What the walks of all accounts have seen. */
export class Knowledge {
  readonly opened = new Set<string>();
  /** Controls that have led to no other scene, which no later account presses again. */
  readonly deadEnds = new Set<string>();
  presses = 0;
}

/** A scene or a modal that is being explored. */
interface Stay {
  readonly place: string;
  /** The tabs that were pressed last. */
  tabs: readonly string[];
  pages: number;
}

const isTab = ({ node }: View) => roleOf(node) === 'tab';
const isScrolled = ({ ancestors }: View) => ancestors.some(({ node }) => scrollsDown(node));
/** A button does the same under every tab; a card, which has a long name, may not. */
function idOf({ node }: View, { place, tabs }: Stay) {
  const name = nameOf(node);
  return [place, name.length > 30 && tabs.at(-1), kindOf(name)].join();
}
/** The same for the rows of a list, or the entries of a wheel. */
const buildOf = ({ ancestors, node, children }: View, { place, tabs }: Stay) =>
  [place, tabs, ancestors.length, roleOf(node), children.length].join();

const isControl = ({ node, props }: View) =>
  (isPressable(node) || isInput(node)) &&
  !props.accessibilityState?.disabled &&
  props.editable !== false &&
  !NEVER.test(nameOf(node));

/**
 * Presses what it finds, follows every press to the modal or scene that it opens, comes back, and has the phone
 * inspected after each step. It knows no screen. What a press has changed on the platform is taken back afterwards.
 */
export class Walk {
  readonly inspector: Inspector;
  private readonly tried = new Set<string>();
  private readonly outcomes = new Set<string>();
  private readonly boredom = new Map<string, number>();
  private scenesEntered = 0;

  constructor(
    private readonly phone: Phone,
    private readonly known: Knowledge,
    private stepsLeft = Infinity,
  ) {
    this.inspector = new Inspector(phone);
  }

  /** Explores what `open` brings on top, and calls it again whenever a press has closed that. */
  async visit(open: () => unknown, way: string) {
    const below = layersOf(this.phone);
    const enter = async () => {
      await backTo(this.phone, below);
      await open();
      await this.phone.wait(A_MOMENT);
      return true;
    };
    await enter();
    this.look(way);
    await this.explore(way, enter);
  }

  look(way: string) {
    const scene = this.phone.app('Actions').currentScene;
    if (scene) this.known.opened.add(scene);
    this.inspector.look(`${way} (${scene})`);
  }

  private async explore(way: string, reopen: () => Promise<boolean>) {
    const { phone } = this;
    const stay: Stay = { place: placeOf(phone), tabs: [], pages: 0 };
    const saved = phone.platform.documents.all();
    let here = layersOf(phone);
    const isHere = () => layersOf(phone).at(-1) === here.at(-1);
    const comeBack = async () => {
      phone.platform.documents.replaceAll(saved);
      await backTo(phone, here);
      if (isHere()) return true;
      if (!(await reopen()) || placeOf(phone) !== stay.place) return false;
      here = layersOf(phone);
      for (const tab of stay.tabs) await this.pressAgain(tab);
      return isHere();
    };

    do {
      const control = this.stepsLeft-- > 0 && (await this.nextControl(stay, way));
      if (!control) return;
      const [id, name, scenes] = [idOf(control, stay), nameOf(control.node), this.scenesEntered];
      const wayOn = `${way} > ${name.slice(0, 16)}`;
      const leadsOn = isTab(control);
      if (leadsOn) Object.assign(stay, { tabs: [...stay.tabs, name].slice(-2), pages: 0 });
      this.tried.add(id);
      await (isInput(control.node) ? this.typeInto(control, wayOn) : this.press(control, stay, wayOn));
      if (!here.includes(layersOf(phone).at(-1) ?? ''))
        await this.explore(wayOn, async () => (await comeBack()) && this.pressAgain(name));
      if (!leadsOn && scenes === this.scenesEntered) this.known.deadEnds.add(id);
    } while (this.stepsLeft > 0 && (await comeBack()));
  }

  /** First what scrolls, then the bars around it from below, whose filters change it, and last the tabs, inner first. */
  private async nextControl(stay: Stay, way: string): Promise<View | undefined> {
    const isNew = (id: string) => !this.tried.has(id) && !this.known.deadEnds.has(id);
    const controls = inSight(this.phone).filter((view) => isControl(view) && isNew(idOf(view, stay)));
    const promising = controls.filter(
      (view) => !isTab(view) && (this.boredom.get(buildOf(view, stay)) ?? 0) < PATIENCE,
    );
    const scrolled = promising.find(isScrolled);
    if (scrolled) return scrolled;
    if (stay.pages < PAGES && (await scrollOn(this.phone, stay.pages + 1))) {
      stay.pages++;
      this.look(`${way} > scrolling`);
      return this.nextControl(stay, way);
    }
    return promising.at(-1) ?? controls.filter(isTab).sort((a, b) => b.ancestors.length - a.ancestors.length)[0];
  }

  private async press(control: View, stay: Stay, way: string) {
    const { phone } = this;
    const build = buildOf(control, stay);
    const newest = () => Math.max(...phone.app('Actions').stack.map(({ id }) => id));
    const before = newest();
    await touch(phone, control);
    this.known.presses++;
    this.look(way);
    if (newest() > before) this.scenesEntered++;
    const outcome = `${build} ${placeOf(phone)}`;
    this.boredom.set(build, this.outcomes.has(outcome) ? (this.boredom.get(build) ?? 0) + 1 : 0);
    this.outcomes.add(outcome);
  }

  private async pressAgain(name: string): Promise<boolean> {
    await this.phone.wait(PRESS_GUARD);
    const control = inSight(this.phone).find((view) => isControl(view) && nameOf(view.node) === name);
    if (control) await touch(this.phone, control);
    return control !== undefined;
  }

  /** Leaves the input as it was, so that a search narrows nothing. */
  private typeInto(input: View, way: string) {
    const { phone } = this;
    const before = input.props.text ?? '';
    return withKeyboard(phone, input, async () => {
      if (inSight(phone).includes(input)) this.inspector.lookAtKeyboard(input, way);
      await type(phone, input, '12');
      this.look(way);
      await type(phone, input, before);
    });
  }
}
