import { nameOf, roleOf, textOf } from './native/ShadowNode';
import type { View } from './native/View';
import type { Phone } from './Phone';

const isShown = ({ props }: View) =>
  props.display !== 'none' &&
  !props.accessibilityElementsHidden &&
  props.importantForAccessibility !== 'no-hide-descendants';

const isLayer = ({ node }: View) => node.type === 'RNSScreen' || roleOf(node) === 'dialog';

/** The views of what lies on top: the uppermost modal, or else the uppermost scene. */
export function inSight({ screen }: Phone): View[] {
  const layers = screen.window.all((view) => isShown(view) && !(view.parent && isLayer(view.parent)));
  return layers.findLast(isLayer)?.all(isShown) ?? [];
}

/** The last view in sight that is called so. */
export function find(phone: Phone, name: string | RegExp): View {
  const views = inSight(phone);
  const fits = (given: string) => (typeof name === 'string' ? given === name : name.test(given));
  const found = views.findLast(({ node }) => node.type !== 'RCTRawText' && fits(nameOf(node)));
  if (!found) throw new Error(`No ${name} in: ${views[0] && textOf(views[0].node)}`);
  return found;
}
