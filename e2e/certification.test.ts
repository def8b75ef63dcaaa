import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openApp } from './app';
import { loggedIn } from './loggedIn';
import { tapsOn } from './taps';

test('a newcomer applies as a carrier, is refused, mends it, and sees the app open up', async () => {
  await using app = await openApp(loggedIn('13800000006'));
  const { page, platform } = app;
  const { button, tab, pick, photograph } = tapsOn(page);
  const fill = (label: string, value: string) => page.getByPlaceholder(`请输入${label}`, { exact: true }).fill(value);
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
  assert.ok(await page.getByText('车辆管理').isHidden());

  platform.staff({ id: application(), refuse: '营业执照不清晰' });
  await tab('我的');
  await page.getByText('审核未通过').first().waitFor();
  await certification.click();
  await button('修改认证资料').click();
  await page.getByText('认证失败原因：营业执照不清晰').waitFor();
  await button('删除营业执照（三证合一）').click();
  await photograph('营业执照（三证合一）');
  await Promise.all([page.waitForResponse(/ReSubmitCarrier/), button('重新提交认证').click()]);
  await button('重新提交认证').waitFor({ state: 'detached' });

  platform.staff({ id: application() });
  await page.getByText('车辆管理').waitFor();
  await page.getByText('司机管理').waitFor();
});
