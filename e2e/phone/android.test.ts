/*
 * Runs the scene tests shared by both systems for Android, then checks that one special login
 * brings up a dialog of addresses that can be read but not edited.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { consent } from '../loggedIn';
import { testEveryScene } from './everyScene';
import { sendLogin, THE_START } from './hands';
import { textOf } from './native/ShadowNode';
import { startPhone } from './Phone';
import { inSight } from './sight';

testEveryScene('android');

test('the digits that open the addresses let nobody send the logins of a release elsewhere', async () => {
  const phone = await startPhone('android', { stored: consent });
  await phone.wait(THE_START);
  await sendLogin(phone, '10000000000', '202612');
  const [dialog] = inSight(phone);
  assert.match(dialog ? textOf(dialog.node) : '', /appApi地址.*取消拷贝$/);
  const inputs = inSight(phone).filter(({ node }) => node.type.includes('TextInput'));
  // Comparing sets demands at least one input and `editable` exactly false on each: without inputs
  // the set would be empty and fail.
  assert.deepEqual(new Set(inputs.map(({ props }) => props.editable)), new Set([false]));
});
