/** The server writes "none" for a choice that was left empty. */
export const chosen = <Value extends string>(value: Value | null | undefined): Value | undefined =>
  value && value !== 'none' ? value : undefined;
