const ENTITIES: readonly (readonly [sign: string, entity: string])[] = [
  ['&', '&amp;'],
  ['<', '&lt;'],
  ['>', '&gt;'],
  ["'", '&#39;'],
  ['"', '&quot;'],
];

/** A phone number with its middle four digits hidden. */
export const desensitizationUtil = (text?: string | null): string =>
  text ? `${text.slice(0, 3)}****${text.slice(7)}` : '';

/** The text as the server keeps it; nothing for one of blanks alone. */
export const encodeHtml = (text?: string | null): string =>
  text?.trim() ? ENTITIES.reduce((escaped, [sign, entity]) => escaped.replaceAll(sign, entity), text) : '';

/** The text as it was typed. The ampersand comes last, so that an entity that somebody typed isn't decoded twice. */
export const decodeHtml = (text?: string | null): string =>
  ENTITIES.reduceRight(
    (plain, [sign, entity]) => plain.replaceAll(entity, sign),
    (text ?? '').replaceAll('&nbsp;', ' '),
  );
