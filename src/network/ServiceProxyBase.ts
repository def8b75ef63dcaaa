import { TranslateFactory } from '@/i18n/TranslateFactory';
import { filePart, type LocalFile } from '@/platform/filePart';
import { isRecord } from '@/platform/isRecord';
import { newForm } from '@/platform/newForm';
import { Actions } from '@/platform/router';
import { ApiTokenService } from './ApiTokenService';
import { HttpClient, type Outcome } from './HttpClient';
import {
  actionOf,
  type ClientCalls,
  type OnProgress,
  type Operation,
  type OperationTable,
  type QueryKey,
  type ServiceClient,
} from './operation';
import { inSameTone } from './quietly';
import type { ServiceProxyConfig } from './serviceConfig';
import { transformResult } from './transformResult';

/** A choice of a picker is sent as its value: an object of at most two members, one of them `value`. */
export function eraseType(value: unknown): unknown {
  while (isRecord(value) && 'value' in value && Object.keys(value).length <= 2) value = value.value;
  return value;
}

/** Appends one group for each argument that is sent. A null, or a missing required one, fails the call at once. */
export function GenerateUrl(url: string, keys: readonly QueryKey[], args: readonly unknown[]): string {
  args.slice(0, keys.length).forEach((argument, index) => {
    const { v: key, r: isRequired } = keys[index]!;
    const value = eraseType(argument);
    if (value === null || (isRequired && value === undefined)) {
      throw new Error(`The parameter '${key}' ${isRequired ? 'must be defined and ' : ''}cannot be null.`);
    }
    if (value === undefined || value === '') return;
    for (const item of Array.isArray(value) ? value : [value]) {
      url += `${key}=${encodeURIComponent(isRecord(item) ? JSON.stringify(item) : String(item))}&`;
    }
  });
  return url;
}

/** Sends the operations of one client. */
class ServiceProxyBase {
  /** Fixed with the client's first use: later addresses reach the clients made later. */
  private readonly baseUrl: string;

  constructor(
    configuration: ServiceProxyConfig,
    private readonly path: string,
    private readonly http: HttpClient,
  ) {
    this.baseUrl = configuration.serviceURL;
  }

  call(name: string, operation: Operation, args: readonly unknown[]): Promise<unknown> {
    const { kind, verb: method } = operation;
    const path = `${this.baseUrl}${this.path}${actionOf(name)}`;
    const url = operation.query.length > 0 ? GenerateUrl(`${path}?`, operation.query, args).slice(0, -1) : path;
    const token = ApiTokenService.getToken();
    const headers = headersOf(operation, token);
    const goOn = inSameTone();
    const sentFrom = kind === 'write' ? Actions.noteScene() : undefined;
    const send = (body?: string | FormData, onProgress?: OnProgress) => {
      const settle = (outcome: Outcome) =>
        goOn(() => transformResult(url, outcome, token, sentFrom, kind === 'login', `${url} ${String(body)}`));
      return this.http.fetch(url, { method, headers, body, onProgress }, kind).then(settle);
    };
    switch (operation.sends) {
      case 'json':
        return send(JSON.stringify(args[0]));
      case 'form':
        return toForm(args[0] as FormParts).then((form) => send(form, args[1] as OnProgress | undefined));
      default:
        return send();
    }
  }
}

function headersOf(operation: Operation, token: string): Record<string, string> {
  const headers: Record<string, string> = {
    Authorization: `Bearer ${token}`,
    isapp: 'true',
    'Accept-Language': TranslateFactory.getCurLan().name || 'zh-CN',
  };
  if (operation.declaresResult) headers.Accept = 'text/plain';
  if (operation.sends === 'json') headers['Content-Type'] = 'application/json-patch+json';
  return headers;
}

type FormParts = Readonly<Record<string, string | number | LocalFile | null | undefined>>;

async function toForm(parts: FormParts): Promise<FormData> {
  const form = newForm();
  for (const [name, part] of Object.entries(parts)) {
    if (part === undefined || part === null) {
      throw new Error(`The parameter '${name.charAt(0).toLowerCase()}${name.slice(1)}' cannot be null.`);
    }
    form.append(name, typeof part === 'object' ? await filePart(part) : String(part));
  }
  return form;
}

/** Turns the table of a client into its methods. */
export function createClient<Table extends OperationTable>(
  { path, operations }: ServiceClient<Table>,
  configuration: ServiceProxyConfig,
): ClientCalls<Table> {
  const proxy = new ServiceProxyBase(configuration, path, new HttpClient());
  const calls = Object.entries(operations as Record<string, Operation>).map(([name, operation]) => {
    const call = (...args: unknown[]) => proxy.call(name, operation, args);
    const byKey = (query: Record<string, unknown>) => call(...operation.query.map(({ v }) => query[v]));
    return [name, Object.assign(call, { byKey })];
  });
  return Object.fromEntries(calls) as ClientCalls<Table>;
}
