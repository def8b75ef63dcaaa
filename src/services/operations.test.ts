/*
 * Runs every operation of every service table against a recorded fake network and checks the
 * address, verb, headers and body it sends. The tables are collected from the service folders
 * while the module loads, so a new service file is covered without being listed here. Each table
 * is turned into a client with a fixed server address, and the recorded calls are cleared before
 * each test.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { requestOver } from 'backend/inProcess';
import { ApiTokenService } from '@/network/ApiTokenService';
import { actionOf, type Operation, type ServiceClient } from '@/network/operation';
import { createClient } from '@/network/ServiceProxyBase';
import { ServiceProxyConfig } from '@/network/serviceConfig';
import type { ExcelExport } from './auth/excel';
import { AuthApi, BillReview } from './facades';

type Call = ((...args: unknown[]) => Promise<unknown>) & { byKey(query: object): Promise<unknown> };

/**
 * Every runtime export of these folders is taken for a service client. Another kind of value, such
 * as a constant, would have no operations and stop the whole suite at load; types and interfaces
 * leave no export behind.
 */
const clients = ['auth', 'bill', 'payCenter'].flatMap((folder) =>
  readdirSync(join(__dirname, folder)).flatMap((file) =>
    Object.values(jest.requireActual<Record<string, ServiceClient>>(join(__dirname, folder, file))),
  ),
);

/**
 * The path comes first because it serves as the test's title.
 */
const rows = clients.flatMap((client) =>
  Object.entries(client.operations as Record<string, Operation>).map(
    ([name, operation]) => [client.path + actionOf(name), client, name, operation] as const,
  ),
);

/**
 * A new Response for each call, since a body can be read only once.
 */
const sent = jest.fn((_url: string, _init: RequestInit) =>
  Promise.resolve(new Response('{"success":true,"result":"done"}')),
);

beforeAll(() => {
  // Both transports end in the same mock, so requests are recorded whichever one an operation
  // uses.
  global.fetch = sent as typeof fetch;
  global.XMLHttpRequest = requestOver(sent);
  ApiTokenService.setToken('T');
});
beforeEach(() => sent.mockClear());

const configuration = Object.assign(new ServiceProxyConfig(), { serviceURL: 'http://platform' });

test('every operation has a path of its own', () => {
  expect(new Set(rows.map(([path]) => path)).size).toBe(rows.length);
});

test('a getter keeps its client, and getters of one name lead to their own services', async () => {
  expect(BillReview.getExcelService()).toBe(BillReview.getExcelService());
  for (const facade of [AuthApi, BillReview]) await facade.getExcelService().exportExcel({} as ExcelExport);
  expect(sent.mock.calls.map(([url]) => url.split('/services/')[1])).toEqual([
    'Auth/Excel/ExportExcel',
    'Bill/Excel/ExportExcel',
  ]);
});

test.each(rows)('%s', async (path, client, name, { verb, query, sends, declaresResult }) => {
  const call = (createClient(client, configuration) as unknown as Record<string, Call>)[name]!;
  const headers = {
    Authorization: 'Bearer T',
    isapp: 'true',
    'Accept-Language': 'zh-CN',
    ...(declaresResult && { Accept: 'text/plain' }),
    ...(sends === 'json' && { 'Content-Type': 'application/json-patch+json' }),
  };

  if (sends !== 'nothing') {
    await expect(call({ note: '货' })).resolves.toBe('done');
    const body = sends === 'json' ? '{"note":"货"}' : expect.any(FormData);
    expect(sent).toHaveBeenCalledWith(
      `http://platform${path}`,
      expect.objectContaining({ method: verb, headers, body }),
    );
    // A form refuses null by rejecting its promise, whereas the query operations below throw at
    // once.
    if (sends === 'form') await expect(call({ Scope: null })).rejects.toThrow("The parameter 'scope' cannot be null.");
    return;
  }

  // Arguments go by position. With keys A and B, the values a&0 and a&1 must give A=a%260&B=a%261.
  await expect(call(...query.map((_, index) => `a&${index}`))).resolves.toBe('done');
  const expected = query.map(({ v }, index) => `${v}=a%26${index}`).join('&');
  expect(sent).toHaveBeenCalledWith(`http://platform${path}${expected && `?${expected}`}`, {
    method: verb,
    headers,
    signal: expect.anything(),
  });

  if (query.length === 0) return;
  const required = query.filter(({ r }) => r);
  sent.mockClear();
  // Only the required keys are given, so the optional ones must be absent from the address, not
  // sent empty.
  await call.byKey(Object.fromEntries(required.map(({ v }) => [v, 1])));
  const shortest = required.map(({ v }) => `${v}=1`).join('&');
  expect(sent.mock.calls[0]![0]).toBe(`http://platform${path}${shortest && `?${shortest}`}`);

  sent.mockClear();
  // All other arguments are 1, so only the key under test can cause the refusal.
  const callWith = (key: string, value: unknown) => () => call(...query.map(({ v }) => (v === key ? value : 1)));
  for (const { v, r } of query) {
    const refusal = `The parameter '${v}' ${r ? 'must be defined and ' : ''}cannot be null.`;
    // Null is refused for every key, undefined only for a required one, where it means left out.
    expect(callWith(v, null)).toThrow(refusal);
    if (r) expect(callWith(v, undefined)).toThrow(refusal);
  }
  // Nothing but refused calls ran since the last clearing, so even one request means a check came
  // too late.
  expect(sent).not.toHaveBeenCalled();
});
