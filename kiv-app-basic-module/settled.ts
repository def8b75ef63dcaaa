/**
 * Waits for work that nobody else waits for. A refused request has told the user already and a dropped answer
 * concerns nobody; a fault of the code still comes up.
 */
export const settled = (work: Promise<unknown>): Promise<void> =>
  work.then(
    () => {},
    (reason: unknown) => {
      if (reason instanceof Error && reason.message) throw reason;
    },
  );
