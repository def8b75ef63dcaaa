/**
 * A service client is a table of operations. This file holds what such a table is made of and
 * nothing that runs on a phone, so the local platform routes by the same tables:
 *
 *   export const AccountServiceProxy = client('Auth/Account', {
 *     getUserInfo: get().result<UserInfo>(),
 *     findPwd: put().body<FindPwd>(),
 *     getEnterpriseRoleList: get('limitDeafult!', 'JstSystem').result<EnterpriseRole[]>(),
 *   });
 *
 * The server's action is the operation's name with a capital first letter. Query keys stand in the
 * order of the arguments, the required ones end in "!". A GET reads and all else writes; where that isn't
 * so, the line says what it is: `post('baseImg').as('read')`.
 */
export type Verb = 'GET' | 'POST' | 'PUT' | 'DELETE';

/**
 * A read may be sent again unasked. Of a write it matters whether it was carried out. A trifle is a write that nobody
 * minds making twice: a file on its way, a mark that something was read. So is a login, or a code by SMS, but nothing
 * else tells that it has failed: the user hears of it each time.
 */
export type Kind = 'read' | 'write' | 'trifle' | 'login';

/** What the server takes for one query key. Null is not among them: it fails the call. */
export type QueryValue = string | number | boolean | readonly (string | number)[] | { readonly [key: string]: unknown };

export interface QueryKey {
  /** The key as the server spells it. */
  readonly v: string;
  /** 1 for a required key, 0 for an optional one. */
  readonly r: 0 | 1;
}

type RequiredName<Key extends string> = Key extends `${infer Name}!` ? Name : never;
type OptionalName<Key extends string> = Key extends `${string}!` ? never : Key;

/** The arguments by position: those behind the last required key may be left out. */
export type QueryArguments<Keys extends readonly string[]> = Keys extends readonly [
  ...infer Head extends string[],
  infer Last extends string,
]
  ? Last extends `${string}!`
    ? { [Index in keyof Keys]: Keys[Index] extends `${string}!` ? QueryValue : QueryValue | undefined }
    : [...QueryArguments<Head>, QueryValue?]
  : [];

/** The arguments by name, for the calls with dozens of them. */
export type QueryRecord<Keys extends readonly string[]> = {
  readonly [Name in RequiredName<Keys[number]>]: QueryValue;
} & {
  readonly [Name in OptionalName<Keys[number]>]?: QueryValue | undefined;
};

export class Operation<Keys extends readonly string[] = readonly string[], Body = never, Result = unknown> {
  protected readonly types?: { keys: Keys; body: Body; result: Result };

  constructor(
    readonly verb: Verb,
    readonly query: readonly QueryKey[],
    readonly kind: Kind = verb === 'GET' ? 'read' : 'write',
    readonly sends: 'nothing' | 'json' | 'form' = 'nothing',
    readonly declaresResult: boolean = false,
  ) {}

  /** What it is, against its verb. */
  as(kind: Kind): Operation<Keys, Body, Result> {
    return new Operation(this.verb, this.query, kind, this.sends, this.declaresResult);
  }

  /** The operation sends one JSON body in place of a query. */
  body<NewBody>(): Operation<[], NewBody, Result> {
    return new Operation(this.verb, [], this.kind, 'json', this.declaresResult);
  }

  /** The operation sends a form with a file in it. */
  form<NewBody>(): Operation<[], NewBody, Result> {
    return new Operation(this.verb, [], this.kind, 'form', this.declaresResult);
  }

  /** The server declares a result: the request asks for it with an Accept header. */
  result<NewResult>(): Operation<Keys, Body, NewResult> {
    return new Operation(this.verb, this.query, this.kind, this.sends, true);
  }

  /** The server declares no result and sends one all the same. */
  undeclaredResult<NewResult>(): Operation<Keys, Body, NewResult> {
    return new Operation(this.verb, this.query, this.kind, this.sends, false);
  }
}

const verb =
  (name: Verb) =>
  <const Keys extends readonly string[]>(...keys: Keys): Operation<Keys> =>
    new Operation(
      name,
      keys.map((key) => (key.endsWith('!') ? { v: key.slice(0, -1), r: 1 } : { v: key, r: 0 })),
    );

export const get = verb('GET');
export const post = verb('POST');
export const put = verb('PUT');
export const del = verb('DELETE');

export type OperationTable = Readonly<
  Record<string, Operation<readonly string[], unknown, unknown> | Operation<readonly string[], never, unknown>>
>;

export interface ServiceClient<Table extends OperationTable = OperationTable> {
  /** The path before the action, with both slashes. */
  readonly path: string;
  readonly operations: Table;
}

/** `controller` is the path below the services, or the whole path when it begins with a slash. */
export function client<Table extends OperationTable>(controller: string, operations: Table): ServiceClient<Table> {
  return { path: controller.startsWith('/') ? `${controller}/` : `/api/services/${controller}/`, operations };
}

export const actionOf = (operationName: string) => operationName.charAt(0).toUpperCase() + operationName.slice(1);

/** Lists of these answer with a count of their rows; anywhere else a count is a mistake of the server. */
export const COUNTED_PATHS: readonly string[] = [
  '/api/services/Auth/FeedBack/GetList',
  '/api/services/Bill/Agreement/GetAgreementTemps',
  '/api/services/Bill/Consignment/GetShipperLineUpAddressDetailList',
  '/api/services/Auth/TransportFeeService/GetCombox',
  '/api/services/Auth/Driver/GetAvailableDriverByOrgCode',
];

/** Told of the share of a form that has left the phone, from 0 to 1. */
export type OnProgress = (share: number) => void;

type Call<Op> =
  Op extends Operation<infer Keys, infer Body, infer Result>
    ? [Body] extends [never]
      ? {
          (...args: QueryArguments<Keys>): Promise<Result>;
          /** The same call with its arguments named by their query keys. */
          byKey(query: QueryRecord<Keys>): Promise<Result>;
        }
      : (body: Body, onProgress?: OnProgress) => Promise<Result>
    : never;

/** A client as its callers see it: one method for each row of its table. */
export type ClientCalls<Table extends OperationTable> = { readonly [Name in keyof Table]: Call<Table[Name]> };
