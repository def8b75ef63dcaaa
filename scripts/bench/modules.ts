/*
 * Counts the modules that the Android bundle runs up to the main screen and two seconds later, for
 * a guest and for somebody logged in. The bundle is built first, and a failed build throws its
 * output. Only the guest's count at the first screen is held against the target; the other three
 * go into the remark.
 */
import { loggedIn, consent } from '../../e2e/loggedIn';
import { startPhone, type PhoneStart } from '../../e2e/phone/Phone';
import { buildForNode } from '../tools.mjs';
import type { Figure } from './figures';
import { BOTH_SIDES } from './openApp';

/** So many have run when the main tabs have been drawn, and when the start has come to rest. */
async function countModules(start: PhoneStart) {
  const phone = await startPhone('android', start);
  while (phone.app('Actions').currentScene !== 'MainScreen') await phone.wait(1);
  const atFirstScreen = phone.modulesRun().length;
  await phone.wait(2000);
  return { atFirstScreen, atRest: phone.modulesRun().length };
}

export async function measureModules(): Promise<Figure[]> {
  const { code, output } = await buildForNode(['android']);
  if (code !== 0) throw new Error(output);
  const guest = await countModules({ stored: consent });
  const member = await countModules(loggedIn(BOTH_SIDES));
  return [
    {
      what: 'modules run before the first screen, Android bundle',
      value: guest.atFirstScreen,
      target: 600,
      remark: `two seconds later ${guest.atRest}; logged in ${member.atFirstScreen} and ${member.atRest}`,
    },
  ];
}
