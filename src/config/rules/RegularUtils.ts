import { Toast } from '@/platform/toast';
import type { ValidationRule } from '@/services/bill/patternSet';
import { isQuick } from './patternSafety';
import { type RuleTable, builtInRules } from './validationRules';

/** A typed value; it is tested as text. */
export type TypedValue = string | number | null | undefined;
/** A pattern text, or a function that tells whether the value passes. */
export type Check = string | ((value: string) => boolean) | null | undefined;

const BETWEEN_SLASHES = /^\/([^]*)\/([a-z]*)$/;
const ANYTHING = /(?:)/;

const read = new Map<string, RegExp | undefined>();

/** The expression of a pattern text. None for a text that is no pattern, or one that could hang the phone. */
function readPattern(text: string): RegExp | undefined {
  if (read.has(text)) return read.get(text);
  const [, body = text, flags = ''] = BETWEEN_SLASHES.exec(text) ?? [];
  let pattern: RegExp | undefined;
  try {
    // With g or y an expression that is kept would go on where its last match ended.
    pattern = new RegExp(body, flags.replace(/[gy]/g, ''));
  } catch {
    // Refused below.
  }
  if (pattern && !isQuick(pattern)) pattern = undefined;
  if (!pattern) console.warn('校验规则无效或过慢，已忽略：', text);
  read.set(text, pattern);
  return pattern;
}

/** Without a pattern a rule lets everything pass, as the operator wants it. */
const isUsable = (rule: ValidationRule | null) => rule && (!rule.regex || readPattern(rule.regex));

/** Tests values against the rules in force: the built-in ones until the operator's arrive. */
export class RegularUtils {
  static rules: RuleTable = builtInRules;

  /** The built-in rules with the operator's in their places. One that is no sound pattern is left out. */
  static initRegularData(reg?: RuleTable | null): RuleTable {
    const usable = Object.entries(reg ?? {}).filter(([, rule]) => isUsable(rule));
    return { ...builtInRules, ...Object.fromEntries(usable) };
  }

  /** The text is a pattern, and one that cannot hang the phone. */
  static isSound(text: string): boolean {
    return readPattern(text) !== undefined;
  }

  static getRegexObj(text: string): RegExp {
    return readPattern(text) ?? ANYTHING;
  }

  /** A key that has no rule lets everything pass. */
  static verify(value: TypedValue, key: string, tip: boolean): boolean {
    const { regex = '', message } = this.rules[key] ?? {};
    const passes = this.verifyDataReg(value, regex);
    if (!passes && tip && message) Toast.fail(message);
    return passes;
  }

  static verifyTip(value: TypedValue, key: string): boolean {
    return this.verify(value, key, true);
  }

  static verifyNoTip(value: TypedValue, key: string): boolean {
    return this.verify(value, key, false);
  }

  static verifyDataReg(value: TypedValue, text: string): boolean {
    return this.getRegexObj(text).test(String(value ?? ''));
  }

  /** The value when it passes, else the empty text. */
  static verifyOcrData(value: string, check: Check): string {
    if (!check) return value;
    const passes = typeof check === 'function' ? check(value) : this.verifyDataReg(value, check);
    return passes ? value : '';
  }

  /** The pattern text of a rule, between slashes. */
  static verifyOcrRegex(key: string): string {
    const { regex = '' } = this.rules[key] ?? {};
    return !regex || regex.includes('/') ? regex : `/${regex}/`;
  }
}
