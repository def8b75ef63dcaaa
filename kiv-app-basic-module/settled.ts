/** A fault of the code. A refused request has told the user already, and a dropped answer concerns nobody. */
export const isFault = (reason: unknown): reason is Error => reason instanceof Error && reason.message !== '';

/** Waits for work that nobody else waits for. Only a fault still comes up. */
export const settled = (work: Promise<unknown>): Promise<void> =>
  work.then(
    () => {},
    (reason: unknown) => {
      if (isFault(reason)) throw reason;
    },
  );
