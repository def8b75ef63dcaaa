import type { TextKey } from '@/i18n/builtInTexts';
import { TranslateFactory } from '@/i18n/TranslateFactory';

type Fields = Record<string, unknown>;

const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** One piece of a path, read from what the pieces before it led to: `name`, `call()`, `call(one,two)`. */
function readPiece(owner: unknown, piece: string): unknown {
  if (!piece.includes('(')) return (owner as Fields | undefined)?.[piece];
  const [, name = '', args] = /^(.*?)\((\S*)\)/.exec(piece) ?? [];
  if (args === undefined) {
    console.error('传入的函数参数类型出错，请检查!', piece);
    return owner;
  }
  const call = (owner as Record<string, ((...texts: string[]) => unknown) | undefined> | undefined)?.[name];
  return call?.apply(owner, args === '' ? [] : args.replaceAll("'", '').split(','));
}

/** What "this.one.two" names, seen from `root`. */
const readPath = (root: object, path: string): unknown => path.split('.').slice(1).reduce<unknown>(readPiece, root);

/**
 * Puts what the texts of a configuration name in their place: members of `root`, and the translations of the keys
 * that a "translation" entry lists for its neighbours. Alters `json`.
 */
export function dealJsonContext(root: object, json: object | undefined): void {
  if (!isFields(json)) return;
  for (const [key, value] of Object.entries(json)) {
    if (isFields(value)) {
      if (key !== 'translation') dealJsonContext(root, value);
    } else if (typeof value === 'string' && value.includes('this.')) json[key] = readPath(root, value);
    else if (value === 'undefined') json[key] = undefined;
  }
  // Last, so that a translated text is never taken for a reference.
  for (const [key, textKey] of Object.entries(json.translation ?? {})) {
    json[key] = TranslateFactory.getI18nTextByStr(textKey as TextKey) || json[key];
  }
}
