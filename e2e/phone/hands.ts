import { demoPassword } from '../../backend/seed/accounts';
import { roleOf, scrollsDown } from './native/ShadowNode';
import type { View } from './native/View';
import type { Phone } from './Phone';
import { find, inSight } from './sight';

/** Milliseconds in which a few requests after one another are answered, and what they bring is drawn. */
export const A_MOMENT = 600;

/** Milliseconds after which the main tabs stand, with or without advertising. */
export const THE_START = 10_000;

/** A finger comes down in the middle of the view, and is lifted. */
export async function touch({ screen, wait }: Phone, view: View) {
  const { x, y, width, height } = view.frame;
  const place = { locationX: width / 2, locationY: height / 2, pageX: x + width / 2, pageY: y + height / 2 };
  const finger = { identifier: 0, target: view.node.tag, timestamp: 0, ...place };
  screen.send(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
  await wait(20);
  screen.send(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] });
  await wait(A_MOMENT);
}

export const tap = (phone: Phone, name: string | RegExp) => touch(phone, find(phone, name));

/** Scrolls the first list in sight to so many times its own height. False when it has ended before. */
export async function scrollOn(phone: Phone, pages: number): Promise<boolean> {
  const list = inSight(phone).find(({ node }) => scrollsDown(node));
  const content = list?.children.at(-1);
  if (!list || !content) return false;
  const end = content.layout.height - list.layout.height;
  if ((pages - 1) * list.layout.height >= end) return false;
  phone.screen.send(list, 'topScroll', {
    contentOffset: { x: 0, y: Math.min(pages * list.layout.height, end) },
    contentSize: content.layout,
    layoutMeasurement: list.layout,
  });
  await phone.wait(A_MOMENT);
  return true;
}

/** The input then holds this text alone. */
export async function type({ screen, wait }: Phone, input: View, text: string) {
  screen.send(input, 'topChange', { text, eventCount: Number(input.props.mostRecentEventCount ?? 0) + 1 });
  await wait(50);
}

/** Does something while the input has the cursor and the keyboard is up. */
export async function withKeyboard(phone: Phone, input: View, act: () => Promise<void>) {
  const { system, width, height, keyboardHeight } = phone.device;
  const move = (way: 'Show' | 'Hide', covered: number) => {
    const endCoordinates = { screenX: 0, screenY: height - covered, width, height: covered };
    // Android tells only afterwards.
    for (const when of system === 'ios' ? ['Will', 'Did'] : ['Did'])
      phone.emit(`keyboard${when}${way}`, { endCoordinates, duration: 0, easing: 'keyboard' });
    return phone.wait(50);
  };
  phone.screen.send(input, 'topFocus');
  await move('Show', keyboardHeight);
  await act();
  phone.screen.send(input, 'topBlur');
  await move('Hide', 0);
}

/** Accepts what the app asks at its very first start. */
export async function consent(phone: Phone) {
  const button = inSight(phone).findLast(({ node }) => roleOf(node) === 'button');
  if (!button) throw new Error('Nothing asks for consent.');
  await touch(phone, button);
}

/** From the main tabs of nobody to the login screen, and what comes of it. */
export async function sendLogin(phone: Phone, account: string, password: string) {
  await tap(phone, '登录');
  await type(phone, find(phone, '请输入登录手机号'), account);
  await type(phone, find(phone, '请输入密码'), password);
  const agreed = inSight(phone).findLast(({ node }) => roleOf(node) === 'checkbox');
  if (agreed) await touch(phone, agreed);
  await tap(phone, '登录');
  await phone.wait(3000);
}

/** From the main tabs of nobody to those of this account. */
export async function logIn(phone: Phone, account: string) {
  await sendLogin(phone, account, demoPassword);
  if (phone.app('Actions').currentScene === 'LoginScreen') throw new Error(`${account} has not been let in.`);
}
