/** A telephone number of the contacts without the blanks and hyphens between its groups and without China's +86. */
export const plainPhone = (number: string | null | undefined): string =>
  (number ?? '').replace(/[\s-]/g, '').replace(/^(\+|00)86/, '');
