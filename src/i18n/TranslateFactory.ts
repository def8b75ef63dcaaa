import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { buildSettings } from '@/platform/buildSettings';
import { isRecord } from '@/platform/isRecord';
import { wired } from '@/platform/wiring';
import { builtInCulture, builtInTexts, type TextKey, type TranslationData } from './builtInTexts';

export interface Language {
  /** Culture name ("zh-CN"). */
  readonly name: string;
  readonly displayName: string;
  readonly icon?: string | null;
  readonly isDefault?: boolean;
  readonly isDisabled?: boolean;
  readonly isRightToLeft?: boolean;
}

/** Fills the placeholders of a text: by name, or through a function from name to value. */
export type TextParams = Readonly<Record<string, unknown>> | ((name: string) => unknown) | null;

export const translationDefaultConfig = {
  /** The translation set asked of the service. */
  baseDir: 'appLogistics',
  /** Source of screen texts. */
  uiDirectory: 'appLogisticsUi',
  /** Source of hints and toasts. */
  hintDirectory: 'appLogisticsHint',
} as const;

/** Replaces each {{name}}; one that has no value stays as it is. */
export function extractAndReplace(text: string, params?: TextParams): string {
  return text.replace(/\{\{(.*?)\}\}/g, (placeholder, name: string) => {
    if (typeof params === 'function') return String(params(name));
    return params && Object.hasOwn(params, name) ? String(params[name]) : placeholder;
  });
}

class TranslationManager {
  /** The languages that the translation service offers. */
  languages: readonly Language[] = [];

  private curLan: Language = {
    name: builtInCulture,
    displayName: '中文',
    icon: null,
    isDefault: true,
    isDisabled: false,
    isRightToLeft: false,
  };

  /** What the server sent; the built-in texts stand behind it. */
  private serverTexts: TranslationData = {};

  /** Service calls name the new language at once; the texts follow with the next start. */
  changeLan(language: Language): void {
    this.setCurLan(language);
    StorageUtil.saveObjectData(StorageKeys.LANGUAGE, language);
  }

  setCurLan(language: Language): void {
    this.curLan = { ...language };
  }

  getCurLan(): Language {
    return this.curLan;
  }

  getCurrentLanName(): string {
    return this.curLan.displayName;
  }

  /** Culture of the built-in texts. */
  getLanName(): string {
    return builtInCulture;
  }

  /** Asks the service for the texts of the current language; calls back however that ends, and tells if they came. */
  async getNetworkData(callback?: () => void): Promise<boolean> {
    let haveCome = false;
    const query = `name=${translationDefaultConfig.baseDir}&culture=${encodeURIComponent(this.curLan.name)}`;
    try {
      const body = await wired().fetchText(`${buildSettings.appApi}/api/services/Auth/ls/get?${query}`);
      const answer: unknown = body ? JSON.parse(body) : null;
      if (isRecord(answer)) {
        this.languages = Array.isArray(answer.languages) ? (answer.languages as Language[]) : [];
        this.serverTexts = isRecord(answer.values) ? (answer.values as TranslationData) : {};
        // An envelope that tells of an error has neither.
        haveCome = 'languages' in answer || 'values' in answer;
      }
    } catch {
      // An unreadable answer leaves the texts in force.
    }
    callback?.();
    return haveCome;
  }

  /** The text of a key in the current language. A text that nobody has is reported and left out. */
  getI18nTextByStr(key: TextKey, params?: TextParams): string {
    const colon = key.indexOf(':');
    const source = colon < 0 ? translationDefaultConfig.uiDirectory : key.slice(0, colon);
    const name = colon < 0 ? key : key.slice(colon + 1).split(':', 1)[0]!;
    const sent: unknown = this.serverTexts[source]?.[name];
    const text = sent && typeof sent === 'string' ? sent : (builtInTexts as TranslationData)[source]?.[name];
    if (!text) {
      console.error(`请检查国际化语言配置！错误字符串：${key}`);
      return '';
    }
    return text.includes('{{') ? extractAndReplace(text, params) : text;
  }
}

export const TranslateFactory = new TranslationManager();

export const text = (key: TextKey, params?: TextParams) => TranslateFactory.getI18nTextByStr(key, params);
