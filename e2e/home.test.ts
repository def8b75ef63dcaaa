/*
 * Checks that the number on a dashboard tile equals the number of items the server sends for the
 * list behind it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openApp } from './app';
import { loggedIn } from './loggedIn';
import { tapsOn } from './taps';

/** A tile, and the operation that fills its list. This carrier's lists all fit on one page. */
const tiles = [
  ['车辆管理', 'GetAvailableCarList'],
  ['船舶管理', 'GetAvailableShipList'],
  ['待接单', 'GetConsignmentListApp'],
  ['已签收', 'GetConsignmentListApp'],
  ['司机预付', 'GetAddPrePayList'],
  ['司机结算', 'GetWaitPayConsignmentList'],
  ['协助处理', 'GetDriverExceptionList'],
] as const;

test('a tile of the dashboard counts the list that it opens', async () => {
  await using app = await openApp(loggedIn('13800000002'));
  const { tab, button, back } = tapsOn(app.page);
  await tab('管理');
  for (const [title, operation] of tiles) {
    // Fits only once a digit from 1 to 9 follows the title, so a tile still empty or at 0 is
    // waited for.
    const tile = button(new RegExp(`^${title}\\D*[1-9]`));
    const count = Number((await tile.innerText()).replace(/\D/g, ''));
    // Listening starts before the click, or a quick answer could be missed.
    const [answer] = await Promise.all([app.page.waitForResponse(new RegExp(operation)), tile.click()]);
    assert.equal((await answer.json()).result.items.length, count, title);
    await back();
  }
});
