import { Encrypt } from '@/network/aes';

import { createPlatform } from './platform';
import { demoPassword } from './seed';

const minute = 60_000;

/** A platform with a clock of its own, and a phone that calls it. */
const start = () => {
  const clock = { now: Date.parse('2026-12-26T08:00:00+08:00') };
  const printed: string[] = [];
  const platform = createPlatform({ now: () => clock.now, log: (line) => printed.push(line) });

  const call = async (verb: string, action: string, { body, token = '' }: { body?: unknown; token?: string } = {}) => {
    const request = new Request(`http://local/api/services/${action}`, {
      method: verb,
      headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json-patch+json' },
      ...(body !== undefined && { body: JSON.stringify(body) }),
    });
    const answer = await platform.handle(request);
    const { result, error } = await answer.json();
    return { status: answer.status, result, message: error?.message, fields: error?.validationErrors };
  };
  const login = async (phone: string, password = demoPassword) =>
    call('POST', 'Auth/Login/PostLogin', {
      body: { mobileNo: phone, password: Encrypt(password), scope: 'enterpriseLogon' },
    });
  const tokenOf = async (phone: string) => String((await login(phone)).result.tokenValue);

  const askCode = async (phone: string, scope: string) => {
    const token = Encrypt(`${clock.now}&本地短信标记&${phone}`);
    const { result } = await call(
      'GET',
      `Auth/VerifyCodeService/SendVerifyCode?Scope=${scope}&MobileNumber=${phone}&VerifyCode=${token}`,
    );
    return { answer: result?.code, code: /\d{6}$/.exec(printed.at(-1) ?? '')?.[0] ?? '' };
  };
  return { platform, clock, call, login, tokenOf, askCode };
};

test('each demo account logs in as what it is', async () => {
  const { login, call } = start();
  const states = [];
  for (const phone of ['01', '02', '03', '04', '05', '06', '07'].map((end) => `138000000${end}`)) {
    const { result } = await login(phone);
    const { result: user } = await call('GET', 'Auth/Account/GetUserInfo', { token: result.tokenValue });
    states.push([user.shipperState, user.carrierState, user.driverState].join(' '));
  }
  expect(states).toEqual([
    'audited none none',
    'none audited none',
    'audited audited none',
    'audited none none',
    'none none audited',
    'none none none',
    'auditReject none none',
  ]);
  expect((await login('13800000011')).message).toBe('该账号已被禁用，请联系客服');
  expect((await login('13800000001', 'wrong')).message).toBe('账号或密码错误');
});
