import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { screenWidth } from '@/platform/screen';
import { checkNames } from './checkNames';
import { compileForm, evaluate, type FormScope } from './compileForm';
import { formRoots } from './formRoots';
import type { CommonRowProps } from './RowDescriptor';

export type PageOptions = Readonly<Record<string, unknown>>;

const scopeOf = (rootObj: object, pageOptions?: PageOptions): FormScope => ({
  rootObj,
  pageOptions,
  roots: formRoots,
  translate: (key) => text(key as TextKey),
  windowWidth: screenWidth,
});

/** Puts everything that `jsonData` names in its place. It alters `jsonData`: give it a copy. */
export function dealNormalJsonContext(job: {
  rootObj: object;
  jsonData: object;
  pageOptions?: PageOptions;
  isPrintExeTime?: boolean;
}): void {
  const start = performance.now();
  Object.assign(job.jsonData, evaluate(job.jsonData, scopeOf(job.rootObj, job.pageOptions)));
  if (job.isPrintExeTime) console.log('dealNormalJsonContext: 耗时', performance.now() - start, 'ms');
}

/**
 * The properties of the form that `json` describes: `<CommonRow {...formOf(json, this, pageOptions)} />`. Each row is
 * resolved by itself when it is drawn, and again only when something that it names has changed.
 */
export function formOf(json: object, rootObj: object, pageOptions?: PageOptions): CommonRowProps {
  const scope = scopeOf(rootObj, pageOptions);
  if (__DEV__) checkNames(json, scope);
  return compileForm(json)(scope) as unknown as CommonRowProps;
}
