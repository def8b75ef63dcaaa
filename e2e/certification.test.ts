/*
 * Takes a new account from its first application to a withdrawal that fails. The test plays both
 * sides: it taps through the app as the applicant and calls the platform as the staff who refuse
 * or approve and as the payer who sends money. Each stage opens the next, since approval brings
 * the carrier's tiles, the bound card leads to the payment password, and the transfer gives
 * something to withdraw. The order of the steps therefore matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openApp } from './app';
import { loggedIn } from './loggedIn';
import { tapsOn } from './taps';

const PASSWORD = '246810';

test('a newcomer applies as a carrier, is refused, mends it, binds a card, and has a withdrawal come back', async () => {
  await using app = await openApp(loggedIn('13800000006'));
  const { page, platform } = app;
  const { see, tap, button, tab, back, pick, photograph, enterPassword } = tapsOn(page);
  const fill = (label: string, value: string) => page.getByPlaceholder(`请输入${label}`, { exact: true }).fill(value);
  // Looked up at each call, so that the second decision goes to the application waiting after the
  // resubmission.
  const application = () => platform.waiting().find(({ label }) => label.includes('石家庄顺达'))?.id;
  const certification = button(/^资料认证/);

  await tab('我的');
  await certification.click();

  await page.getByText('承运企业', { exact: true }).click();
  for (const tile of ['营业执照（三证合一）', '道路运输经营许可证', '法人身份证（人像面）', '法人身份证（国徽面）'])
    await photograph(tile);
  await fill('企业联系人姓名', '钱新人');
  for (const label of ['道路运输经营许可证有效期自', '道路运输经营许可证有效期至', '企业注册所属地区'])
    await pick(label);
  await fill('电话', '13800000006');
  await fill('通讯地址', '和平东路368号');
  await button('提交认证').click();
  await page.getByText('提交成功').waitFor();
  // Sending the application isn't enough: the vehicle tile stays away until the staff approve.
  assert.ok(await page.getByText('车辆管理').isHidden());

  platform.staff({ id: application(), refuse: '营业执照不清晰' });
  await tab('我的');
  await page.getByText('审核未通过').first().waitFor();
  await certification.click();
  await button('修改认证资料').click();
  await page.getByText('认证失败原因：营业执照不清晰').waitFor();
  // The old photograph is removed before its tile takes the new one.
  await button('删除营业执照（三证合一）').click();
  await photograph('营业执照（三证合一）');
  // The wait for the response begins before the click, or a quick answer could pass unnoticed.
  await Promise.all([page.waitForResponse(/ReSubmitCarrier/), button('重新提交认证').click()]);
  await button('重新提交认证').waitFor({ state: 'detached' });

  platform.staff({ id: application() });
  // The tiles appear without a tap, once the approval reaches the open app.
  await page.getByText('车辆管理').waitFor();
  await page.getByText('司机管理').waitFor();

  await tab('我的');
  await button(/^账户钱包/).click();
  await see(/^¥0$/).waitFor();
  await button('提现').click();
  await see('请完成绑卡').waitFor();
  await button('去绑卡').click();
  for (const side of ['身份证正面', '身份证反面']) await photograph(side, 'UploadFile');
  await fill('对公账号', '6217003810026896707');
  await page.getByPlaceholder('请填写账户开户行联行号信息').fill('105651000010');
  await tap('请选择账户类型');
  await button('确定').click();
  await tap('请填写账户开户行详细信息');
  for (const name of ['Z', '中国建设银行', '提交']) await button(name).click();
  // A first card also asks for a payment password, typed twice. The withdrawal below needs it.
  for (const question of ['设置支付密码', '确认支付密码']) {
    await see(question).waitFor();
    await enterPassword(PASSWORD);
  }

  platform.transfer({ to: '13800000006', amount: 1000 });
  await see(/^¥1000$/).waitFor();
  await button('提现').click();
  await page.getByLabel('提现金额', { exact: true }).fill('300');
  await button('立即提现').click();
  await enterPassword(PASSWORD);
  await button('完成').click();
  await see('提现结果').waitFor();
  await button('完成').click();
  // Withdrawing 300 from 1000 would leave 700; the 698 shows that 2 more are taken with it.
  await see(/^¥698$/).waitFor();

  // The refusal gives back the 300 and the 2 as well, so the balance is 1000 again.
  platform.staff({ kind: 'withdrawal', refuse: '户名不符' });
  await see(/^¥1000$/).waitFor();
  await button('余额明细').click();
  await button(/^提现.*失败/).click();
  await see(/^提现失败$/).waitFor();
  await see('户名不符').waitFor();
  await back();
  // A failed withdrawal doesn't count as money spent.
  await see(/^支出¥0$/).waitFor();
});
