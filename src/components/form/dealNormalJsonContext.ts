import { FormatDecimal } from '@/config/money/FormatDecimal';
import { PickerDataStore } from '@/config/settings/PickerData';
import { Regular } from '@/config/rules/Regular';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { TimeUtil } from '@/config/time/TimeUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { screenWidth } from '@/platform/screen';
import { compileForm, evaluate, type FormScope, type ROOT_NAMES } from './compileForm';
import type { CommonRowProps } from './RowDescriptor';

type Roots = Partial<Record<(typeof ROOT_NAMES)[number], object>>;
export type PageOptions = Readonly<Record<string, unknown>>;

const roots: Roots = { FormatDecimal, PickerDataStore, Regular, ServerConfigStore, TimeUtil };

/** Lets configurations name a store: `addFormRoots({ PayStore })`, beside the store. */
export const addFormRoots = (more: Roots): void => void Object.assign(roots, more);

const scopeOf = (rootObj: object, pageOptions?: PageOptions): FormScope => ({
  rootObj,
  pageOptions,
  roots,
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
export const formOf = (json: object, rootObj: object, pageOptions?: PageOptions): CommonRowProps =>
  compileForm(json)(scopeOf(rootObj, pageOptions)) as unknown as CommonRowProps;
