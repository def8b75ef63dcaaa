/*
 * Takes a carrier's bank cards away before the app opens, then binds a public account through the
 * form and sends it with a double click. The screen is asked first, for the masked number, which
 * shows that the card has arrived. The platform's documents are asked after that, as they show how
 * many cards the two clicks made.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { bankCardsOf, bankCardsOwnedBy } from '../backend/model/bankCards';
import { openApp } from './app';
import { loggedIn } from './loggedIn';
import { tapsOn } from './taps';

test('an enterprise without a card binds its public account, once', async () => {
  const start = loggedIn('13800000002');
  await using app = await openApp({
    ...start,
    // It takes the place of the prepare spread in from start, so it has to call that one itself,
    // or its setup would be lost.
    prepare: (platform) => {
      start.prepare(platform);
      const { documents } = platform;
      for (const { id } of bankCardsOwnedBy(documents, 'enterprise-carrier')) bankCardsOf(documents).remove(id);
    },
    build: 'dist/workshop',
    address: '/?scene=BankList',
  });
  const { page, platform } = app;
  const { button, photograph } = tapsOn(page);

  // The way to the form is open once the account's certification has come.
  await page.waitForLoadState('networkidle');
  await button('添加银行卡').click();
  // Sent while still empty, the form names the missing front of the identity card.
  await button('提交').click();
  await page.getByText('请上传身份证正面图片').waitFor();
  for (const side of ['身份证正面', '身份证反面']) await photograph(side, 'UploadFile');
  await page.getByPlaceholder('请输入对公账号').fill('6217003810026896707');
  await page.getByPlaceholder('请填写账户开户行联行号信息').fill('105651000010');
  await page.getByText('请选择账户类型').click();
  await button('确定').click();
  await page.getByText('请填写账户开户行详细信息').click();
  await button('Z').click();
  await button('中国建设银行').click();
  await button('提交').dblclick();

  await page.getByText('6217*********6707').waitFor();
  // A card bound twice would give a second row here.
  assert.deepEqual(
    bankCardsOwnedBy(platform.documents, 'enterprise-carrier').map((card) => [card.bankName, card.pubCardType]),
    [['中国建设银行', 'paymentAccount']],
  );
});
