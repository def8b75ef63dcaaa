import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Toast } from '@/platform/toast';
import { CommonRequest } from './CommonRequest';
import { KIVScope } from './enums/account';
import { GlobalData } from './settings/GlobalData';

const { faults } = connectPlatform();
BugsnagHelper.init(() => {});

test.each([
  ['13900000001', undefined, true, 'success', '验证码发送成功'],
  ['13900000001', undefined, false, 'info', '发送短信太频繁，请稍后再尝试'],
  ['13900000002', answerOf({ code: 2 }), false, 'info', '当日短信验证码发送已达上限，请明日再试'],
  ['13900000002', answerOf({ code: 9 }), false, undefined, undefined],
  ['139', undefined, false, 'fail', '请输入正确的手机号'],
  [
    '13900000002',
    { status: 400, body: '{"error":{"validationErrors":[{"errorMessage":"号码已停用"}]}}' },
    false,
    'fail',
    '号码已停用',
  ],
])('a code for %s (%j)', async (phone, answer, isSent, kind, text) => {
  Toast.hide();
  if (answer) faults.set({ on: 'SendVerifyCode', times: 1, answer });
  await expect(CommonRequest.sendVerifyCode(phone, KIVScope.EnterpriseLogon)).resolves.toBe(isSent);
  expect(Toast.current?.kind).toBe(kind);
  expect(Toast.current?.text).toBe(text);
});

test('the areas stay until new ones have come', async () => {
  await CommonRequest.download_city();
  const areas = GlobalData.getArea();
  expect(areas.length).toBeGreaterThan(0);
  expect(areas.map(({ name }) => name)).not.toContain('台湾省');
  faults.set({ on: 'GetTreeArea', answer: 'no connection' });
  await CommonRequest.download_city();
  expect(GlobalData.getArea()).toBe(areas);
});

test('a region without a name is not offered', async () => {
  const cities = [
    { id: 'c1', name: null },
    { id: 'c2', name: '成都市', childrens: null },
  ];
  const result = [
    { id: 'p1', name: null },
    { id: 'p2', name: '四川省', childrens: cities },
  ];
  faults.clear();
  faults.set({ on: 'GetTreeArea', answer: { status: 200, body: JSON.stringify({ success: true, result }) } });
  await CommonRequest.download_city();
  expect(GlobalData.getArea()).toEqual([{ id: 'p2', name: '四川省', childrens: [{ id: 'c2', name: '成都市' }] }]);
});
