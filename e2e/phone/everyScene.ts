import assert from 'node:assert/strict';
import { test } from 'node:test';
import { loggedIn } from '../loggedIn';
import type { System } from './devices';
import { A_MOMENT, consent, logIn, THE_START } from './hands';
import { startPhone } from './Phone';
import { samples, type Sample } from './samples';
import { SHIPPER, tours } from './tours';
import { Knowledge, Walk } from './Walk';

/** Enough for a form. Beyond it lie scenes that the tours have seen. */
const STEPS_OF_A_SAMPLE = 30;

const assertNone = (faults: readonly string[]) => assert.ok(faults.length === 0, faults.join('\n'));

/** The tests of one system. They run in this order: the last asks what the others have seen. */
export function testEveryScene(system: System) {
  const known = new Knowledge();

  for (const { who, account, prepare } of tours)
    test(`${system}: ${who} walks through the app`, async () => {
      const phone = await startPhone(system, { prepare });
      const walk = new Walk(phone, known);
      for (const pause of [0, A_MOMENT, THE_START]) {
        await phone.wait(pause);
        walk.look('the start');
      }
      await consent(phone);
      if (account) await logIn(phone, account);
      await walk.visit(() => phone.app('Actions').reset('MainScreen'), 'the main tabs');
      assertNone(walk.inspector.faults);
    });

  for (const [scene, sample] of Object.entries<Sample>(samples))
    test(`${system}: ${scene} opens with its sample`, async () => {
      const { stored, prepare } = loggedIn(sample.account ?? SHIPPER);
      let props = {};
      const phone = await startPhone(system, {
        stored,
        prepare: (platform) => {
          prepare(platform);
          props = sample.props(platform);
        },
      });
      await phone.wait(THE_START);
      const walk = new Walk(phone, known, STEPS_OF_A_SAMPLE);
      const actions = phone.app('Actions');
      await walk.visit(() => Reflect.apply(actions.open, actions, [scene, props]), scene);
      assertNone(walk.inspector.faults.filter((fault) => !(sample.isPart && fault.startsWith('under the status bar'))));
    });

  test(`${system}: every scene has been opened`, async (context) => {
    const missed = await unopenedScenes(system, known);
    assert.deepEqual(missed, [], `No press has led to ${missed.join(', ')}: add a line to e2e/phone/samples.ts.`);
    context.diagnostic(`${known.opened.size} scenes, ${known.presses} presses`);
  });
}

/** The scenes of the app's own table that no walk has seen on top. */
export async function unopenedScenes(system: System, { opened }: Knowledge): Promise<string[]> {
  const phone = await startPhone(system, loggedIn(SHIPPER));
  await phone.wait(THE_START);
  // The table is loaded with the first scene that needs it.
  phone.app('Actions').open('AboutScene');
  await phone.wait(A_MOMENT);
  return Object.keys(phone.app('scenes')).filter((scene) => !opened.has(scene));
}
