/*
 * Exercises the platform from outside, by handing requests straight to its `handle` and reading
 * the answers, with no server between. Each test starts a platform of its own, so nothing carries
 * over from one to the next, but within a test the steps build on each other. Time passes only
 * when a test moves the clock, and codes sent by SMS are read from the lines the platform logs.
 * Settings, faults and pushed events are reached through the platform object itself.
 */
import { Encrypt } from '@/network/aes';

import { createPlatform } from './platform';
import { demoPassword } from './seed/accounts';

const minute = 60_000;
const shipper = '13800000001';

/** A platform with a clock of its own, and a phone that calls it. */
const start = () => {
  // The offset is spelled out, so the tests start at the same instant in any time zone.
  const clock = { now: Date.parse('2026-12-26T08:00:00+08:00') };
  const printed: string[] = [];
  const platform = createPlatform({ now: () => clock.now, log: (line) => printed.push(line) });

  // Without a token the caller is a guest. The body is left out if undefined, because a GET
  // request can't be built with one.
  const call = async (verb: string, action: string, { body, token = '' }: { body?: unknown; token?: string } = {}) => {
    const answer = await platform.handle(
      new Request(`http://local/api/services/${action}`, {
        method: verb,
        headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json-patch+json' },
        ...(body !== undefined && { body: JSON.stringify(body) }),
      }),
    );
    // Expects JSON, so tests that get a page, a file or a broken answer call `platform.handle`
    // themselves.
    const { result, error } = await answer.json();
    return { status: answer.status, result, message: error?.message, fields: error?.validationErrors };
  };
  const get = (action: string, token?: string) => call('GET', action, { token });
  // The default applies only if nothing is given: passing just `smsCode` sends no password at all.
  // A password is given in plain text and encrypted here.
  const login = (phone: string, given: { password?: string; smsCode?: string } = { password: demoPassword }) =>
    call('POST', 'Auth/Login/PostLogin', {
      body: {
        mobileNo: phone,
        scope: 'enterpriseLogon',
        ...given,
        ...(given.password && { password: Encrypt(given.password) }),
      },
    });
  // For accounts that can log in: a refused login has a null result, and reading its token throws.
  const tokenOf = async (phone: string) => String((await login(phone)).result.tokenValue);

  /** The server's answer to a request for a code, and what the phone then shows. */
  const askCode = async (phone: string, scope: string) => {
    // Uses the test's clock, not the real time, so that the token agrees with the platform's idea
    // of now.
    const token = Encrypt(`${clock.now}&本地短信标记&${phone}`);
    const query = `Scope=${scope}&MobileNumber=${phone}&VerifyCode=${token}`;
    const { result } = await get(`Auth/VerifyCodeService/SendVerifyCode?${query}`);
    // Takes the six digits that end the last logged line. If the answer isn't 0, no new code was
    // sent and these digits may belong to an earlier one.
    return { answer: result?.code, smsCode: /\d{6}$/.exec(printed.at(-1) ?? '')?.[0] ?? '' };
  };
  return { platform, clock, call, get, login, tokenOf, askCode };
};

test('each demo account logs in as what it is', async () => {
  const { login, get } = start();
  const states = [];
  for (const phone of ['01', '02', '03', '04', '05', '06', '07'].map((end) => `138000000${end}`)) {
    const { result } = await login(phone);
    const { result: user } = await get('Auth/Account/GetUserInfo', result.tokenValue);
    states.push([user.shipperState, user.carrierState, user.driverState].join(' '));
  }
  // Each row reads shipper, carrier, driver, in the order of the phones. The third account is both
  // shipper and carrier, and the last logs in although its audit was refused.
  expect(states).toEqual([
    'audited none none',
    'none audited none',
    'audited audited none',
    'audited none none',
    'none none audited',
    'none none none',
    'auditReject none none',
  ]);
  // Being disabled, unlike failing an audit, stops the login itself.
  expect((await login('13800000011')).message).toBe('该账号已被禁用，请联系客服');
  expect((await login(shipper, { password: 'wrong' })).message).toBe('账号或密码错误');
});

test('a code is good once, for its phone and purpose, for five minutes and five tries', async () => {
  const { login, askCode, clock } = start();
  const { smsCode } = await askCode(shipper, 'enterpriseLogon');
  // Neither another phone's attempt nor one wrong guess uses up the code, as the login after them
  // shows.
  expect((await login('13800000002', { smsCode })).message).toBe('验证码已失效，请重新获取');
  expect((await login(shipper, { smsCode: '000000' })).message).toBe('验证码错误');
  expect((await login(shipper, { smsCode })).result.tokenValue).toBeTruthy();
  expect((await login(shipper, { smsCode })).message).toBe('验证码已失效，请重新获取');

  // The clock hasn't moved since the last code, so 1 means asked again too soon. A full minute is
  // enough to get the next.
  expect((await askCode(shipper, 'enterpriseLogon')).answer).toBe(1);
  clock.now += minute;
  const late = await askCode(shipper, 'enterpriseLogon');
  // One millisecond past the five minutes.
  clock.now += 5 * minute + 1;
  expect((await login(shipper, late)).message).toBe('验证码已失效，请重新获取');

  const guessed = await askCode(shipper, 'enterpriseLogon');
  // Five wrong tries void the code, so even the right one fails on the sixth.
  for (let tries = 0; tries < 5; tries++) await login(shipper, { smsCode: '000000' });
  expect((await login(shipper, guessed)).message).toBe('验证码已失效，请重新获取');

  // Three codes have been sent by now, the request answered with 1 not counting. Seven more make
  // ten, and the eleventh is answered with 2.
  for (let codes = 3; codes < 10; codes++) {
    clock.now += minute;
    expect((await askCode(shipper, 'enterpriseLogon')).answer).toBe(0);
  }
  clock.now += minute;
  expect((await askCode(shipper, 'enterpriseLogon')).answer).toBe(2);
});

test('the setting says what a login asks for', async () => {
  const { platform, login, askCode } = start();
  // With '1' a login needs both password and code. Either alone is refused, and the code sent
  // alone isn't spent, since it works in the last step.
  platform.settings.changePlatform({ login: { validType: '1' } });
  const { smsCode } = await askCode(shipper, 'enterpriseLogon');
  expect((await login(shipper, { password: demoPassword })).result).toBeNull();
  expect((await login(shipper, { smsCode })).result).toBeNull();
  expect((await login(shipper, { password: demoPassword, smsCode })).result.tokenValue).toBeTruthy();
});

test('somebody registers, forgets the password, changes it and leaves', async () => {
  const { call, get, login, askCode } = start();
  const phone = '13912345678';
  // The space in this password is deliberate: the first attempt must fail on it. Later attempts
  // override single fields through `changes`.
  const registration = { accountName: phone, password: Encrypt('first 1'), scope: 'enterpriseRegister', code: '2026' };
  const { smsCode } = await askCode(phone, 'enterpriseRegister');
  const register = (changes: object) =>
    call('POST', 'Auth/Account/RegisterAccount', { body: { ...registration, smsCode, ...changes } });

  expect(await register({})).toMatchObject({
    status: 400,
    fields: [{ memberNames: ['password'], errorMessage: '密码为1到30位，不能有空格' }],
  });
  expect((await register({ code: '0000' })).message).toBe('推广码不存在');
  // The refusals above have left the code unspent.
  expect((await register({ password: Encrypt('first1') })).message).toBeUndefined();
  // The code is spent by now, yet the answer names the registered phone, which is of more use to
  // the user.
  expect((await register({ password: Encrypt('first1') })).message).toBe('该手机号已注册，请直接登录');

  // Works without moving the clock, although this phone has just had a code: the wait applies to
  // each purpose separately.
  const reset = await askCode(phone, 'resetPassword');
  const newPassword = Encrypt('second2');
  await call('PUT', 'Auth/Account/FindPwd', {
    body: { accountName: phone, newPassword, scope: 'resetPassword', smsCode: reset.smsCode },
  });
  // The old password must stop working as soon as the new one is set.
  expect((await login(phone, { password: 'first1' })).result).toBeNull();
  const token = (await login(phone, { password: 'second2' })).result.tokenValue;

  // `newPassword` is already encrypted and is now the old one.
  const change = { oldPassword: newPassword, newPassword: Encrypt('third3') };
  expect((await call('POST', 'Auth/Account/UpdateAccountPwd', { token, body: change })).message).toBeUndefined();
  // Changing the password ends the login it was made with, hence the fresh login below.
  expect((await get('Auth/Account/GetUserInfo', token)).status).toBe(401);

  const last = (await login(phone, { password: 'third3' })).result.tokenValue;
  expect((await call('DELETE', 'Auth/Account/CancellationAccount?userType=tourist', { token: last })).result).toBe(
    true,
  );
  // A closed account gets the same answer as a wrong password, so the message doesn't tell that it
  // existed.
  expect((await login(phone, { password: 'third3' })).message).toBe('账号或密码错误');
});

test('WeChat logs in who is bound, and binds who is not', async () => {
  const { call, get, askCode } = start();
  const openIdOf = async (code: string) =>
    (await get(`Auth/Login/GetWxOpenId?wxcode=${code}&terminalWxType=enterprise`)).result;
  const wxLogin = (body: object) =>
    call('POST', 'Auth/Login/WxLogin', { body: { terminalWxType: 'enterprise', ...body } });

  // The code 'bound' leads to a WeChat identity that has an account, 'new' to one that has none
  // yet.
  const bound = await openIdOf('bound');
  expect(bound.haveUser).toBe(true);
  expect((await wxLogin(bound)).result.tokenValue).toBeTruthy();

  const { openId, haveUser } = await openIdOf('new');
  expect(haveUser).toBe(false);
  // Here `code` carries the SMS code, whereas in a registration it is the promotion code and the
  // SMS code has a field of its own.
  const binding = async (accountName: string) => {
    const { smsCode } = await askCode(accountName, 'logon');
    return wxLogin({ openId, accountName, scope: 'logon', code: smsCode });
  };
  // This account already has another WeChat identity, and binding must not replace it.
  expect((await binding('13800000010')).message).toBe('该手机号已绑定其他微信');
  expect((await binding(shipper)).result.tokenValue).toBeTruthy();
  // Asking again shows that the binding was kept and didn't just serve that one login.
  expect((await openIdOf('new')).haveUser).toBe(true);
});

test('a second login ends the first and tells it', async () => {
  const { platform, get, tokenOf } = start();
  const first = await tokenOf(shipper);
  const received: unknown[] = [];
  // Connected before the second login, since the event is sent at that moment. The whole list is
  // compared, so a second notice would fail the test.
  platform.hub.connect({ token: first, accountId: platform.accountId(shipper)! }, (event) => received.push(event));
  const second = await tokenOf(shipper);
  expect(received).toEqual([{ method: 'Auth.NotifyUserOffline', data: { msg: expect.stringContaining('其他设备') } }]);
  expect((await get('Auth/Account/GetUserInfo', first)).status).toBe(401);
  expect((await get('Auth/Account/GetUserInfo', second)).status).toBe(200);
});

test('guests read the common settings, and nobody is told that something was done that was not', async () => {
  const { get } = start();
  expect((await get('Auth/SysConfigService/GetSysConfig')).result.SysConfigObj).toMatchObject({
    apiServiceURL: 'http://local',
    sysVersion: expect.stringMatching(/./),
  });
  expect((await get('Auth/Account/GetUserInfo')).status).toBe(401);
  // The HTTP status is 200, but the message says that the function isn't offered, so the app can't
  // take it for done.
  expect(await get('Auth/CustomLogService/InsertCustomLog')).toMatchObject({
    status: 200,
    message: '本地平台暂不提供此功能',
  });
});

test('the template of a contract is a page, and an unknown one is refused', async () => {
  const { platform, get, tokenOf } = start();
  const token = await tokenOf(shipper);
  const { result } = await get('Bill/Agreement/GetAgreementUrl?type=shipperPlatformAgreement', token);
  // The address is opened without an Authorization header, and the answer is markup, not JSON.
  expect(await (await platform.handle(new Request(result.url))).text()).toContain('<h1>货物委托合同（范本）</h1>');
  expect((await get('Bill/Agreement/GetAgreementUrl?type=other', token)).message).toBe('暂无此文档');
});

test('a list counts its rows only where the app expects it', async () => {
  const { get, tokenOf } = start();
  const { result } = await get(
    'Bill/MessageService/GetMessagesList?SkipCount=0&MaxResultCount=20',
    await tokenOf(shipper),
  );
  // Compares the whole result, so a row count beside `items` would fail here.
  expect(result).toEqual({ items: [expect.objectContaining({ title: '欢迎使用', isRead: false })] });
});

test('settings are switched for all or for one account, and the apps hear of it', async () => {
  const { platform, get, tokenOf } = start();
  const token = await tokenOf(shipper);
  const heard: string[] = [];
  // Collects only the names of events, in order, to show which change announces what.
  platform.hub.connect({ token, accountId: platform.accountId(shipper)! }, ({ method }) => heard.push(method));

  platform.settings.changePlatform({ business: { CancellationUser: '0' } });
  platform.settings.changeAccount(shipper, { limits: { 'SourceOrderLimit.Create': false } });

  // Read as a guest, so these are the common values. `CarLoadUpper` keeps its 99: a change merges
  // into the settings and doesn't replace them.
  const { result: business } = await get('Bill/Setting/GetAllSettingByTop');
  expect(business).toContainEqual({ key: 'CancellationUser', value: '0' });
  expect(business).toContainEqual({ key: 'CarLoadUpper', value: '99' });
  const { result: limits } = await get('Auth/Account/GetUserAppLimit', token);
  // Only the limit that was named is switched; its neighbour stays allowed.
  expect(limits.pages[0].limitPoints.slice(0, 2)).toEqual([
    { key: 'SourceOrderLimit.Create', isHad: false },
    { key: 'SourceOrderLimit.Edit', isHad: true },
  ]);
  // One event for each change: the business setting, then the account's limits.
  expect(heard).toEqual(['Bill.SettingItems.Modify', 'Auth.EnterPrise.GetEnterpriseDetail']);

  platform.settings.changeAccount(shipper, { business: { CarLoadUpper: '49' } });
  const carLoad = async (as?: string) => (await get('Bill/Setting/GetSetting?Key=CarLoadUpper', as)).result;
  // The account's own value wins for that account, while a guest still gets the common one.
  expect([await carLoad(token), await carLoad()]).toEqual(['49', '99']);
  // An account's settings are the common ones overlaid with its own: '49' is its own, '0' comes
  // from the change for all.
  expect(platform.settings.account(shipper).business).toMatchObject({ CarLoadUpper: '49', CancellationUser: '0' });
  expect(heard.at(-1)).toBe('Bill.SettingItems.Modify');
});

test('a file comes back as it was sent, to those who are logged in', async () => {
  const { platform, call, tokenOf } = start();
  const token = await tokenOf(shipper);
  // Writes the multipart body by hand, to choose the type the file claims. The first name contains
  // a closing quote, so the template yields `name="File"; filename="photo.png"`. The line breaks
  // must be CRLF, and the last boundary ends in two more dashes.
  const upload = async (type: string, scope = 'headPic') => {
    const parts = [
      ['File"; filename="photo.png', `\r\nContent-Type: ${type}`, 'picture'],
      ['Scope', '', scope],
    ].map(
      ([name, header, content]) =>
        `--edge\r\nContent-Disposition: form-data; name="${name}"${header}\r\n\r\n${content}\r\n`,
    );
    const answer = await platform.handle(
      new Request('http://local/api/services/Auth/File/UploadFile', {
        method: 'POST',
        headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'multipart/form-data; boundary=edge' },
        body: `${parts.join('')}--edge--\r\n`,
      }),
    );
    return answer.json();
  };
  // The token travels in the query here, not in a header, and an empty one is refused with 401.
  const view = (id: string, withToken: string) =>
    platform.handle(new Request(`http://local/api/services/Auth/File/GetFile?token=${withToken}&Mode=view&Id=${id}`));

  const { result: id } = await upload('image/png');
  const shown = await view(id, token);
  expect([shown.headers.get('Content-Type'), await shown.text()]).toEqual(['image/png', 'picture']);
  expect((await view(id, '')).status).toBe(401);
  expect((await upload('text/html')).error.message).toBe('不支持的文件格式');
  // An unknown scope is reported as a fault of the field `Scope`, not as a general message.
  expect((await upload('image/png', 'other')).error.validationErrors[0].memberNames).toEqual(['Scope']);

  const remove = (by: string) => call('DELETE', `Auth/File/DeleteDiskFile?listid=${id}`, { token: by });
  // Being logged in isn't enough to delete: another account gets 403 and the file stays for its
  // owner.
  expect((await remove(await tokenOf('13800000002'))).status).toBe(403);
  expect((await remove(token)).status).toBe(200);
  expect((await view(id, token)).status).toBe(404);
});

test('faults happen on order', async () => {
  const { platform, get } = start();
  const ask = () => platform.handle(new Request('http://local/api/services/Auth/Login/GetMallSet'));

  // Another action is asked first, to show that it is untouched and doesn't use up the single
  // time. The second call to `GetMallSet` then works again.
  platform.faults.set({ on: 'GetMallSet', times: 1, answer: { status: 502, body: '<html>' } });
  expect((await get('Auth/Promoter/GetPromoterSetting')).status).toBe(200);
  const odd = await ask();
  expect([odd.status, await odd.text()]).toEqual([502, '<html>']);
  expect((await ask()).status).toBe(200);

  // Without `on` and `times` the fault would last, so the function that `set` returns takes it
  // away. The answer does arrive, and only reading its body fails.
  const mend = platform.faults.set({ answer: 'cut off' });
  await expect((await ask()).text()).rejects.toThrow();
  mend();

  // Here the request itself rejects, before there is any answer. This fault isn't lifted, yet the
  // one set next takes its place.
  platform.faults.set({ answer: 'no connection' });
  await expect(ask()).rejects.toThrow();

  platform.faults.set({ answer: 'never' });
  // A request that never settles can't be awaited, so it races a timer of 50 ms, whose third
  // argument becomes the resolved value.
  const hung = await Promise.race([ask(), new Promise((resolve) => setTimeout(resolve, 50, 'still waiting'))]);
  expect(hung).toBe('still waiting');
});
