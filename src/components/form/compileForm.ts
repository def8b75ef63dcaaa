/** Where the texts of a configuration find what they name. */
export interface FormScope {
  /** "this." */
  readonly rootObj: object;
  /** What the screen binds by name. */
  readonly pageOptions?: Readonly<Record<string, unknown>>;
  /** The objects that a path may begin with: "TimeUtil." */
  readonly roots: Readonly<Record<string, object | undefined>>;
  readonly translate: (key: string) => string;
  readonly windowWidth: () => number;
}

type Read = (scope: FormScope) => unknown;
type Step = (value: unknown, scope: FormScope) => unknown;
type Fields = Record<string, unknown>;

/** Roots beside "this". */
export const ROOT_NAMES = [
  'PickerDataStore',
  'Regular',
  'AuthFieldSettingStore',
  'Tools',
  'DispathStore',
  'FormatDecimal',
  'PayStore',
  'PayUtil',
  'TimeUtil',
  'ServerConfigStore',
] as const;

/** These always stand for what the screen binds. */
const BOUND_NAMES = new Set([
  'isCanRequest',
  'dealCatch',
  'requestPromise',
  'dealResponse',
  'submit',
  'generateRef',
  'onChangeText',
  'onBack',
  'onRightClick',
  'title',
  'buttonText',
  'relationDriver',
  'getSelectAddr',
]);

const ROOTS = `(this|${ROOT_NAMES.join('|')})\\.`;
const PATH = new RegExp(`^${ROOTS}`);
const LIVE = new RegExp(`"!?${ROOTS}`);
const PLACEHOLDER = /\{\{(.+?)\}\}/g;

/** The way from a member to the code behind it is closed: a configuration names data, it is no program. */
const isMember = (owner: unknown, name: string): owner is Fields =>
  owner !== undefined && owner !== null && name !== 'constructor' && name !== '__proto__';

const memberOf = (owner: unknown, name: string) => (isMember(owner, name) ? owner[name] : undefined);

/** A method of a class that is named and not called keeps its owner. */
function boundMemberOf(owner: unknown, name: string) {
  const member = memberOf(owner, name);
  return typeof member === 'function' && !Object.hasOwn(Object(owner), name) ? member.bind(owner) : member;
}

/** "name", "name||fallback", "name()", "name(one,two)" */
function readStep(piece: string): Step {
  const open = piece.indexOf('(');
  if (open < 0) {
    const [name = '', ...fallbacks] = piece.split('||');
    const texts = fallbacks.map((text) => (text === "''" ? '' : text));
    return (owner) => texts.reduce<unknown>((value, text) => value || text, boundMemberOf(owner, name));
  }
  const name = piece.slice(0, open);
  const close = piece.lastIndexOf(')');
  const list = piece.slice(open + 1, Math.max(close, 0));
  if (close < open || /\s/.test(list)) {
    console.log('自执行函数', piece);
    return (owner) => owner;
  }
  const texts = list === '' ? [] : list.replaceAll("'", '').split(',');
  const takesSubmit = texts.length === 1 && texts[0] === 'submit';
  return (owner, { pageOptions }) => {
    const call = memberOf(owner, name);
    if (typeof call === 'function') return call.apply(owner, takesSubmit ? [pageOptions?.submit] : texts);
    console.error('传入的函数类型出错，请检查!', piece);
    return undefined;
  };
}

function readPath(path: string): Read {
  const [root = '', ...pieces] = path.split('.');
  const steps = pieces.map(readStep);
  return (scope) =>
    steps.reduce<unknown>((value, step) => step(value, scope), root === 'this' ? scope.rootObj : scope.roots[root]);
}

/** What a text stands for when the screen binds nothing to it. */
function readPlain(text: string): Read {
  const isNegated = text.startsWith('!');
  const path = isNegated ? text.slice(1) : text;
  if (PATH.test(path)) {
    const read = readPath(path);
    return isNegated ? (scope) => !read(scope) : read;
  }
  if (text === 'undefined') return () => undefined;
  if (text === 'WIDTH') return ({ windowWidth }) => windowWidth();
  return () => text;
}

/** `isName`: a field's own name is not taken for what the screen binds to that name. */
function readText(text: string, isName = false): Read {
  const isNegated = text.startsWith('!');
  const name = isNegated ? text.slice(1) : text;
  const isBoundName = BOUND_NAMES.has(name);
  const hasPlaceholders = name.search(PLACEHOLDER) >= 0;
  const plain = readPlain(text);
  return (scope) => {
    const { pageOptions } = scope;
    if (!pageOptions) return plain(scope);
    let value: unknown;
    if (isBoundName || (!isName && Object.hasOwn(pageOptions, name))) value = pageOptions[name];
    else if (hasPlaceholders) value = name.replace(PLACEHOLDER, (_, key: string) => String(pageOptions[key] ?? ''));
    else return plain(scope);
    return isNegated ? !value : value;
  };
}

const texts = new Map<string, Read>();

/** Texts come again and again, in the copies of a configuration and in its rows: each is read once. */
function compileText(text: string): Read {
  let read = texts.get(text);
  if (!read) texts.set(text, (read = readText(text)));
  return read;
}

function compileValue(value: unknown, key?: string): Read {
  if (typeof value === 'string') {
    return key === 'name' || key === 'serverName' ? readText(value, true) : compileText(value);
  }
  if (Array.isArray(value)) {
    const entries = value.map((entry) => compileValue(entry));
    return (scope) => entries.map((read) => read(scope));
  }
  if (typeof value !== 'object' || value === null) return () => value;
  const fields = Object.entries(compileFields(value));
  return (scope) => Object.fromEntries(fields.map(([name, read]) => [name, read(scope)]));
}

/** The fields of a record; translated texts stand in their places as they are. */
function compileFields(record: object): Record<string, Read> {
  const { translation, ...plain } = record as Fields;
  const fields: Record<string, Read> = {};
  for (const [key, value] of Object.entries(plain)) fields[key] = compileValue(value, key);
  for (const [key, textKey] of Object.entries(translation ?? {})) {
    const written = fields[key];
    fields[key] = (scope) => scope.translate(textKey as string) || written?.(scope);
  }
  return fields;
}

/** Everything that a configuration names, read now. */
export const evaluate = (json: object, scope: FormScope): object => compileValue(json)(scope) as object;

const SCOPE = Symbol('scope');
type Row = { readonly [SCOPE]: FormScope };

/** `setting` names a field setting ("AuthFieldSettingStore.IDNo"): it says what the row itself leaves open. */
function withSetting({ setting, ...row }: Fields): Fields {
  if (typeof setting !== 'string') return row;
  return {
    isRequired: `${setting}.isRequired`,
    hideRow: `!${setting}.isRequired`,
    // Length and rule are about what is typed: a date or a picked entry would never meet them.
    ...(row.rowType === 'input' && {
      maxLength: `${setting}.maxLength`,
      submitReg: `${setting}.checkRule`,
      submitTip: `${setting}.checkMessage`,
    }),
    ...row,
  };
}

/** Names a member somewhere inside, whose value may change. */
const namesMember = (json: unknown): boolean => LIVE.test(JSON.stringify(json));

/** A row whose members are read when they are asked for, so that whoever draws it observes them. */
function compileRow(source: object): (scope: FormScope) => object {
  const json = withSetting(source as Fields);
  const plain: [string, Read][] = [];
  const getters: PropertyDescriptorMap = {};
  for (const [key, read] of Object.entries(compileFields(json))) {
    if (!namesMember(json[key])) plain.push([key, read]);
    else {
      getters[key] = {
        enumerable: true,
        configurable: true,
        get(this: Row) {
          return read(this[SCOPE]);
        },
      };
    }
  }
  return (scope) => {
    const row: Fields = {};
    for (const [key, read] of plain) row[key] = read(scope);
    Object.defineProperty(row, SCOPE, { value: scope });
    return Object.defineProperties(row, getters);
  };
}

export type CompiledForm = (scope: FormScope) => Fields;

const forms = new WeakMap<object, CompiledForm>();

/** A form of a configuration. What stands around the rows is read at once, each row by the one who draws it. */
export function compileForm(json: object): CompiledForm {
  const known = forms.get(json);
  if (known) return known;
  const { array = [], ...frame } = json as { array?: readonly object[] };
  const rows = array.map(compileRow);
  const readFrame = compileValue(frame);
  const form: CompiledForm = (scope) => ({
    ...(readFrame(scope) as Fields),
    array: rows.map((row) => row(scope)),
  });
  forms.set(json, form);
  return form;
}
