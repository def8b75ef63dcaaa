/*
 * Plants known faults in a running app and demands that the inspection names them, so that a rule
 * which has gone blind is noticed. Most faults are drawn as an overlay and met by a short walk,
 * whose inspector collects them; the others reach the phone's errors, the view tree or the list of
 * opened scenes directly. Tests share no phone, so a fault planted in one can't show up in
 * another.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ReactNode } from 'react';
import { loggedIn } from '../loggedIn';
import { Inspector } from './checks';
import { unopenedScenes } from './everyScene';
import { A_MOMENT, THE_START } from './hands';
import type { ShadowNode } from './native/ShadowNode';
import { startPhone, type Phone } from './Phone';
import { SHIPPER } from './tours';
import { Knowledge, Walk } from './Walk';

async function started() {
  const phone = await startPhone('android', loggedIn(SHIPPER));
  await phone.wait(THE_START);
  return phone;
}

/** Native views, made by the app's own React. */
function viewsOf({ app }: Phone) {
  const make = app('createElement');
  return {
    make,
    box: (style: object, content?: ReactNode) => make('RCTView', { style }, content),
    words: make('RCTText', null, '运单'),
    // It claims the touch as the finger comes down, so `onResponderGrant` runs within the press
    // and what it throws counts as the app's error.
    button: (onResponderGrant: () => unknown) =>
      make('RCTView', { onStartShouldSetResponder: () => true, onResponderGrant, accessibilityLabel: '按' }),
  };
}

const fail = () => {
  throw new Error('planted');
};

/**
 * Each pattern is held against all faults joined. Without the `m` flag `^` fits only the very
 * start, so the planted fault must also be the first one found. `/^$/` passes only when there is
 * none. Example: 0.1 + 0.2 is written 0.30000000000000004, whose run of zeros the nonsense rule
 * catches.
 */
const planted: [what: string, draw: (views: ReturnType<typeof viewsOf>) => ReactNode, told: RegExp][] = [
  ['nothing wrong', ({ box, words }) => box({}, words), /^$/],
  ['an error while drawing', ({ make }) => make(fail), /^error: .*planted/m],
  ['an error in a press', ({ button }) => button(fail), /^error: .*planted/],
  ['a value that is missing', ({ make }) => make('RCTText', null, `${undefined}吨`), /^nonsense: "undefined吨"/],
  ['a sum that is not rounded', ({ make }) => make('RCTText', null, 0.1 + 0.2), /^nonsense: "0.3000/],
  ['a key in place of its text', ({ make }) => make('RCTText', null, 'mine.inf_124'), /^nonsense/],
  ['a count before &&', ({ box }) => box({}, 0), /^text outside <Text>: "0"/],
  ['a box that has collapsed', ({ box, words }) => box({ height: 0, overflow: 'hidden' }, words), /^size 0/],
  ['words that a neighbour leaves no room', ({ box, words }) => box({ width: 2 }, words), /^writing without room/],
  [
    'a line higher than its box',
    ({ make }) => make('RCTText', { style: { height: 40, lineHeight: 40 } }, '吨'),
    /^writing cut off/,
  ],
  ["a browser's unit", ({ box }) => box({ height: '100vh' }), /^a style that phones refuse.*100vh/],
  ['words at the top', ({ box, words }) => box({ position: 'absolute', top: 0 }, words), /^under the status bar/],
  ['words at the bottom', ({ box, words }) => box({ position: 'absolute', bottom: 0 }, words), /^under the bottom bar/],
  ['words pushed aside', ({ box, words }) => box({ left: 200 }, words), /^beyond the side/],
];

for (const [what, draw, told] of planted)
  test(`a walk tells of ${what}`, async () => {
    const phone = await started();
    const walk = new Walk(phone, new Knowledge(), 2);
    // The views are made inside the visit, with the React of the very phone that draws them.
    await walk.visit(() => phone.app('Overlays').show(draw(viewsOf(phone))), what);
    assert.match(walk.inspector.faults.join('\n'), told);
  });

test('a rejection that nobody handles is an error', async () => {
  const phone = await started();
  // The promise has to be made inside the phone: the engine tells its rejections from the test's
  // own by the promise's constructor.
  phone.evaluate("void Promise.reject(new Error('planted'))");
  await phone.wait(A_MOMENT);
  assert.match(phone.errors.join(), /planted/);
});

test('an input that nothing lifts above the keyboard is told', async () => {
  const phone = await started();
  // It loads the app's input.
  phone.app('Actions').open('ModifyPwd');
  await phone.wait(A_MOMENT);
  const { make, box } = viewsOf(phone);
  const input = make(phone.app('TextField'), { label: '备注', value: '', onChangeText: () => {} });
  const walk = new Walk(phone, new Knowledge(), 2);
  // On Android the keyboard leaves 720 - 320 = 400 points, and an input that starts at 600 lies
  // wholly below that. It still ends above the bottom bar, whose fault would otherwise come first
  // and break the match.
  await walk.visit(() => phone.app('Overlays').show(box({ position: 'absolute', top: 600, width: 99 }, input)), '');
  assert.match(walk.inspector.faults.join('\n'), /^under the keyboard: "备注"/);
});

test('a plain view around the stack that becomes a native one is told', async () => {
  const phone = await started();
  const inspector = new Inspector(phone);
  // Copies the views on the way down and gives them a prop that makes a plain view a native
  // parent. The stack itself is returned as it is, so its tag stays and only its list of parents
  // grows.
  const hide = (node: ShadowNode): ShadowNode =>
    node.type === 'RNSScreenStack'
      ? node
      : { ...node, props: { ...node.props, importantForAccessibility: 'no' }, children: node.children.map(hide) };
  // The first look stores the parents that the second compares with; without it there would be no
  // change to tell.
  inspector.look('before');
  phone.screen.commit(phone.screen.window.node.children.map(hide));
  inspector.look('after');
  assert.match(inspector.faults.join('\n'), /^the native stack changes its parent/);
});

test('a scene that no walk has seen is told', async () => {
  const known = new Knowledge();
  known.opened.add('MainScreen');
  // `unopenedScenes` opens a scene on a phone of its own but only reads `known`, so the name added
  // by hand is the only one that counts as seen.
  const missed = await unopenedScenes('android', known);
  assert.ok(missed.includes('WayBillDetail') && !missed.includes('MainScreen'));
});
