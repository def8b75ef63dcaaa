// Takes a picture of a scene as a phone shows it, from the app that `npm start` runs:
//   node scripts/look.mjs Gallery /tmp/buttons.png --section 按钮 --click 接单 --wait 500
// Any other --name value is a property of the scene; --type "字段=文字" fills the field with that name.
import { chromium } from 'playwright-core';
import { browser } from './tools.mjs';

const [scene = 'Gallery', file = '/tmp/look.png', ...options] = process.argv.slice(2);
const props = new URLSearchParams({ scene });
const steps = [];
for (let index = 0; index < options.length; index += 2) {
  const [name, value] = [options[index].slice(2), options[index + 1]];
  if (['click', 'type', 'wait', 'scroll'].includes(name)) steps.push([name, value]);
  else props.set(name, value);
}

const chrome = await chromium.launch({ executablePath: browser() });
const page = await chrome.newPage({ viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, locale: 'zh-CN' });
page.on('pageerror', (error) => console.log('page error:', error.message));
page.on('console', (message) => message.type() === 'error' && console.log('console:', message.text().slice(0, 500)));
await page.goto(`${process.env.APP ?? 'http://localhost:8081'}/?${props}`, { timeout: 120_000 });
// The scene's file is fetched first, behind a spinner without words.
await page.waitForFunction('document.body.innerText.trim()');
await page.waitForTimeout(500);
for (const [name, value] of steps) {
  if (name === 'click') await page.getByText(value).or(page.getByLabel(value)).last().click({ timeout: 5000 });
  if (name === 'wait') await page.waitForTimeout(Number(value));
  if (name === 'scroll') await page.mouse.move(195, 500).then(() => page.mouse.wheel(0, Number(value)));
  if (name === 'type') {
    const [field, text] = value.split('=');
    await page.getByPlaceholder(field).or(page.getByLabel(field)).first().fill(text);
  }
  await page.waitForTimeout(300);
}
await page.screenshot({ path: file });
await chrome.close();
console.log(file);
