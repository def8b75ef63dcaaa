const SEPARATORS = [/\s/, /\s/, '-', '-'];

/** A telephone number of the contacts without the blanks or hyphens between its three groups. */
export const plainPhone = (number: string | null | undefined): string =>
  SEPARATORS.reduce<string>((plain, separator) => plain.replace(separator, ''), number ?? '');
