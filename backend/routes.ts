import { actionOf } from '@/network/operation';
import type { Operation, OperationTable, ServiceClient, Verb } from '@/network/operation';

import type { Account } from './model/accounts';
import { Refusal } from './answers';

type KeyName<Key> = Key extends `${infer Name}!` ? Name : Key;

export interface Call<Key extends string = string, Body = unknown> {
  readonly request: Request;
  /** The query by key. What the app left out is the empty text. */
  readonly query: Readonly<Record<Key, string>>;
  /** All values of a key that comes once for each item. */
  all(key: Key): string[];
  /** The JSON of the request. A form is read from the request itself. */
  readonly body: Body;
}

/** Who calls. `token` is this login's. */
export interface Login {
  readonly account: Account;
  readonly token: string;
}

type CallOf<Op> = Op extends Operation<infer Keys, infer Body, unknown> ? Call<KeyName<Keys[number]>, Body> : never;
type ResultOf<Op> = Op extends
  Operation<readonly string[], never, infer Result> | Operation<readonly string[], unknown, infer Result>
  ? Result
  : never;

type Answer<Result> = Result | null | undefined | void | Response;

type Handlers<Table extends OperationTable, Caller> = {
  readonly [Name in keyof Table]?: (
    call: CallOf<Table[Name]> & Caller,
  ) => Answer<ResultOf<Table[Name]>> | Promise<Answer<ResultOf<Table[Name]>>>;
};

export interface Route {
  readonly verb: Verb;
  readonly path: string;
  /** Answers without a login too. */
  readonly guests: boolean;
  /** A Response goes out as it is, anything else inside the envelope. */
  readonly handle: (call: Call & Partial<Login>) => unknown;
}

const routesOf = (client: ServiceClient, handlers: object, guests: boolean): Route[] =>
  Object.entries(handlers).map(([name, handle]) => ({
    verb: client.operations[name]!.verb,
    path: client.path + actionOf(name),
    guests,
    handle: handle as Route['handle'],
  }));

/** Answers operations of a client for whoever is logged in. */
export const serve = <Table extends OperationTable>(client: ServiceClient<Table>, handlers: Handlers<Table, Login>) =>
  routesOf(client, handlers, false);

/** Answers operations of a client for guests too. */
export const serveGuests = <Table extends OperationTable>(
  client: ServiceClient<Table>,
  handlers: Handlers<Table, Partial<Login>>,
) => routesOf(client, handlers, true);

/** Answers an address that is in no client's table, for guests too. */
export const serveAddress = (verb: Verb, path: string, handle: Route['handle']): Route => ({
  verb,
  path,
  guests: true,
  handle,
});

export async function readCall(request: Request): Promise<Call> {
  const { searchParams } = new URL(request.url);
  return {
    request,
    query: new Proxy({}, { get: (_, key) => searchParams.get(String(key)) ?? '' }),
    all: (key) => searchParams.getAll(key),
    body: /json/.test(request.headers.get('Content-Type') ?? '') ? readJson(await request.text()) : undefined,
  };
}

const readJson = (text: string): unknown => {
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal('请求内容不是有效的 JSON', 400);
  }
};
