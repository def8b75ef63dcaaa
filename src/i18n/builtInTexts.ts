/*
 * Joins the tables into one flat map of screen texts, keeps the toast texts apart as hints, and
 * derives the type of valid keys from both. TranslateFactory falls back on the result for each
 * text that the server did not send. A new table takes effect once it is imported and spread here,
 * which also makes its keys part of TextKey.
 */
import { account } from './tables/account';
import { adjustment } from './tables/adjustment';
import { app } from './tables/app';
import { authentication } from './tables/authentication';
import { bidding } from './tables/bidding';
import { carrierEnterprise } from './tables/carrierEnterprise';
import { commons } from './tables/commons';
import { components } from './tables/components';
import { dispathData } from './tables/dispathData';
import { exceptiom } from './tables/exceptiom';
import { manage } from './tables/manage';
import { message } from './tables/message';
import { mine } from './tables/mine';
import { ModifyPwdModal } from './tables/ModifyPwdModal';
import { pay } from './tables/pay';
import { seekGoods } from './tables/seekGoods';
import { source } from './tables/source';
import { stores } from './tables/stores';
import { toast } from './tables/toast';

/**
 * On a duplicate key the later spread wins without an error. A table's name does not limit its
 * keys: carrierEnterprise also brings driverAuth ones.
 */
const uiTexts = {
  ...bidding.texts,
  ...dispathData.texts,
  ...exceptiom.texts,
  ...account.texts,
  ...authentication.texts,
  ...adjustment.texts,
  ...ModifyPwdModal.texts,
  ...carrierEnterprise.texts,
  ...commons.texts,
  ...components.texts,
  ...manage.texts,
  ...message.texts,
  ...mine.texts,
  ...pay.texts,
  ...seekGoods.texts,
  ...source.texts,
  ...app.texts,
  ...stores.texts,
};

type UiKey = string & keyof typeof uiTexts;
type HintKey = string & keyof typeof toast.texts;

/** A key of a text: a screen text by its name, a hint behind the name of its source. */
export type TextKey = UiKey | `appLogisticsUi:${UiKey}` | `appLogisticsHint:${HintKey}`;

/** Texts by source and key. */
export type TranslationData = Readonly<Record<string, Readonly<Record<string, string>> | undefined>>;

/**
 * The two names must equal uiDirectory and hintDirectory in translationDefaultConfig, or look-ups
 * miss. A type annotation in place of satisfies would widen the keys to string, and TextKey would
 * no longer catch a misspelt one.
 */
export const builtInTexts = { appLogisticsUi: uiTexts, appLogisticsHint: toast.texts } satisfies TranslationData;

/**
 * Until another language is set, this is also the culture that getNetworkData asks the service
 * for.
 */
export const builtInCulture = toast.culture;
