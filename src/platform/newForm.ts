interface Part {
  readonly headers: Readonly<Record<string, string>>;
}

const DISPOSITION = 'content-disposition';

const withPercentSigns = ({ headers, ...part }: Part): Part => ({
  ...part,
  headers: { ...headers, [DISPOSITION]: (headers[DISPOSITION] ?? '').replaceAll('%25', '%') },
});

/** A form that sends the name of a file as it was escaped. The phone's own would escape its percent signs again. */
export function newForm(): FormData {
  const form: FormData & { getParts?: () => Part[] } = new FormData();
  const getParts = form.getParts?.bind(form);
  if (getParts) form.getParts = () => getParts().map(withPercentSigns);
  return form;
}
