import { A_MOMENT } from './hands';
import { isText, kindOf, textOf } from './native/ShadowNode';
import type { Phone } from './Phone';
import { inSight } from './sight';

/** The scenes from the bottom, each followed by its modals. */
export function layersOf({ app }: Phone): string[] {
  const { shown } = app('Overlays');
  const modalsOf = (owner: unknown) => shown.filter(({ opening }) => opening === owner).map(({ id }) => `modal ${id}`);
  return [...app('Actions').stack.flatMap(({ id }) => [`scene ${id}`, ...modalsOf(id)]), ...modalsOf('every')];
}

/** The scene on top and the first words of the modal over it. */
export function placeOf(phone: Phone): string {
  const scene = phone.app('Actions').currentScene ?? '';
  if (!phone.app('Overlays').top) return scene;
  const title = inSight(phone).find(({ node }) => isText(node));
  return `${scene} [${title ? kindOf(textOf(title.node)) : ''}]`;
}

/** Closes all that isn't among these layers, whatever it would ask. */
export async function backTo(phone: Phone, layers: readonly string[]) {
  if (layersOf(phone).every((layer) => layers.includes(layer))) return;
  const { app, wait } = phone;
  for (const { id, opening, onDismiss } of app('Overlays').shown.toReversed()) {
    if (layers.includes(`modal ${id}`)) continue;
    if (opening === 'every') app('GlobalModalStore').clear();
    onDismiss?.('back');
    app('Overlays').takeDown(id);
  }
  for (const { id } of app('Actions').stack.toReversed()) if (!layers.includes(`scene ${id}`)) app('Actions').close(id);
  await wait(A_MOMENT);
}
