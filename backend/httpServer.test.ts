/** @jest-environment node */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { HttpTransportType, HubConnectionBuilder, LogLevel } from '@microsoft/signalr';

import { accountsOf } from './model/accounts';
import { createDocuments } from './documents';
import { fetchOverHttp } from './fetchOverHttp';
import { startServer } from './httpServer';
import { createPlatform } from './platform';
import { hubPath, hubTarget } from './signalr';
import { openSqlite } from './sqliteStorage';
import { sendMessage } from './model/messages';

globalThis.fetch = fetchOverHttp;

const phone = '13800000001';

test('the official client hears of a new message, and nobody connects without a login', async () => {
  const platform = createPlatform();
  const server = await startServer({ platform });
  const accountId = platform.accountId(phone)!;
  platform.documents.collection('sessions').put({ id: 'token', accountId } as { id: string });
  const connect = (token: string) =>
    new HubConnectionBuilder()
      .withUrl(server.url + hubPath, { accessTokenFactory: () => token, transport: HttpTransportType.WebSockets })
      .configureLogging(LogLevel.None)
      .build();

  await expect(connect('wrong').start()).rejects.toThrow('401');

  const connection = connect('token');
  const received = new Promise((resolve) => connection.on(hubTarget, resolve));
  await connection.start();
  sendMessage(platform, accountId, { title: '新消息' });
  expect(await received).toEqual({ method: 'Auth.NewWebMessage' });
  await connection.stop();
  await server.close();
});

test('a developer breaks an operation over HTTP, and the connection is cut', async () => {
  const server = await startServer({ platform: createPlatform() });
  const ask = () => fetch(`${server.url}/api/services/Auth/SysConfigService/GetSysConfig`);
  await fetch(`${server.url}/__local/faults`, { method: 'POST', body: '{"on":"GetSysConfig","answer":"cut off"}' });
  await expect(ask().then((answer) => answer.text())).rejects.toThrow();
  await fetch(`${server.url}/__local/faults`, { method: 'DELETE' });
  expect((await (await ask()).json()).result.SysConfigObj.apiServiceURL).toBe(server.url);
  await server.close();
});

test('a file keeps the state, without what a failed transaction did', () => {
  const path = join(mkdtempSync(join(tmpdir(), 'platform-')), 'state.sqlite');
  const documents = createDocuments(openSqlite(path));
  const before = accountsOf(documents);
  createPlatform({ documents });
  const names = () =>
    accountsOf(documents)
      .list()
      .map(({ personName }) => personName);
  const seeded = names();
  expect(() =>
    documents.transaction(() => {
      const [first, second] = before.list();
      before.put({ ...second!, personName: 'changed' });
      before.remove(first!.id);
      throw new Error('refused');
    }),
  ).toThrow('refused');
  expect(names()).toEqual(seeded);
  documents.transaction(() => before.remove(before.list()[0]!.id));

  const reopened = createDocuments(openSqlite(path));
  expect(accountsOf(reopened).list()).toEqual(before.list());
  expect(before.list()).toHaveLength(seeded.length - 1);
});
