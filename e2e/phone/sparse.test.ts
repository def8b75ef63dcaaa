import assert from 'node:assert/strict';
import { test } from 'node:test';
import { loggedIn } from '../loggedIn';
import { THE_START } from './hands';
import type { LocalPlatform } from './native/Network';
import { startPhone } from './Phone';
import { tours } from './tours';
import { Knowledge, Walk } from './Walk';

/** The share of an answer's members that come as null. With many more, few cards have a button left. */
const LACKING = 0.2;

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const isId = (name: string) => /^id$|Id$|ID$/.test(name);

/** The servers send null for whatever they lack. From now on this one lacks things by a chance that is always the same. */
function thinOut(platform: LocalPlatform) {
  let seed = 1;
  const lacks = () => (seed = (seed * 48271) % 2147483647) / 2147483647 < LACKING;
  const thinned = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(thinned);
    if (!isRecord(value)) return value;
    const members = Object.entries(value);
    return Object.fromEntries(members.map(([name, member]) => [name, !isId(name) && lacks() ? null : thinned(member)]));
  };
  const { handle } = platform;
  platform.handle = async (request) => {
    const answer = await handle(request);
    const body: unknown = await answer
      .clone()
      .json()
      .catch(() => undefined);
    return isRecord(body) && body.success ? Response.json({ ...body, result: thinned(body.result) }) : answer;
  };
}

const known = new Knowledge();

for (const { who, account, prepare } of tours) {
  if (!account) continue;
  test(`android: ${who} walks through the app with sparse answers`, async (context) => {
    const phone = await startPhone('android', loggedIn(account));
    prepare?.(phone.platform);
    // The start is sound: an account without its role would get nowhere.
    await phone.wait(THE_START);
    thinOut(phone.platform);
    const walk = new Walk(phone, known);
    await walk.visit(() => phone.app('Actions').reset('MainScreen'), 'the main tabs');
    assert.deepEqual(walk.inspector.faults, []);
    context.diagnostic(`${known.opened.size} scenes so far`);
  });
}
