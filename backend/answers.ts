import { decimal } from '@/config/money/decimal';
import { COUNTED_PATHS } from '@/network/operation';

/** The request can't be done, and the user reads why. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status: number,
    /** Field of the request body to what is wrong with it. */
    readonly fields: Readonly<Record<string, string>> = {},
  ) {
    super(message);
  }
}

export const refuse = (message: string): never => {
  throw new Refusal(message, 200);
};

export const endedLogin = (): never => {
  throw new Refusal('登录已失效，请重新登录', 401);
};

/** The account lacks the right to do this. */
export const forbid = (message = '您没有此操作的权限'): never => {
  throw new Refusal(message, 403);
};

/** Refuses a body of which any field is wrong: `check({ accountName: isPhone(accountName) || '请输入正确的手机号' })`. */
export const check = (fields: Readonly<Record<string, true | string>>) => {
  const wrong = Object.entries(fields).filter((field): field is [string, string] => field[1] !== true);
  if (wrong.length > 0)
    throw new Refusal(wrong.map(([, message]) => message).join('；'), 400, Object.fromEntries(wrong));
};

/** The texts of a body under these names, whatever was sent there. */
export const textsOf = <Name extends string>(body: unknown, ...names: Name[]): Record<Name, string> => {
  const sent = typeof body === 'object' && body !== null ? (body as Record<string, unknown>) : {};
  const text = (value: unknown) =>
    typeof value === 'string' ? value.trim() : typeof value === 'number' ? String(value) : '';
  return Object.fromEntries(names.map((name) => [name, text(sent[name])])) as Record<Name, string>;
};

/** A quantity or price of a request, which may come as it was typed. What is no number gives 0. */
export const amountOf = (typed: unknown) => {
  const amount = typeof typed === 'number' || typeof typed === 'string' ? decimal(typed).toNumber() : 0;
  return Number.isFinite(amount) ? amount : 0;
};

/** A list of a request. What is no list gives none. */
export const itemsOf = <Item>(sent: readonly Item[] | undefined): readonly Item[] => (Array.isArray(sent) ? sent : []);

/** The page that `SkipCount` and `MaxResultCount` ask for. */
export const page = <Row>(
  rows: readonly Row[],
  query: { readonly SkipCount: string; readonly MaxResultCount: string },
) => {
  const skip = Math.max(Number(query.SkipCount) || 0, 0);
  return { items: rows.slice(skip, skip + (Number(query.MaxResultCount) || 20)), totalCount: rows.length };
};

/** The app takes a count above 0 for a failure where it expects none. */
export const success = (path: string, result: unknown) => {
  const isCounted = typeof result === 'object' && result !== null && 'totalCount' in result;
  const sent = isCounted && !COUNTED_PATHS.includes(path) ? { ...result, totalCount: undefined } : result;
  return Response.json({ success: true, result: sent ?? null, error: null });
};

export const failure = ({ message, status, fields }: Pick<Refusal, 'message' | 'status' | 'fields'>) =>
  Response.json(
    {
      success: false,
      result: null,
      error: {
        message,
        validationErrors: Object.entries(fields).map(([name, errorMessage]) => ({ memberNames: [name], errorMessage })),
      },
    },
    { status },
  );

/** The answer of an operation that only says that it has been carried out. One that says nothing is `void`. */
export const done: (outcome: unknown) => true = () => true;
