let depth = 0;

/** The user doesn't hear of it when a request fails that `work` sends before it returns: they have been told before. */
export function quietly<Result>(work: () => Result): Result {
  depth++;
  try {
    return work();
  } finally {
    depth--;
  }
}

export const isQuiet = (): boolean => depth > 0;

/** For what goes on after an answer: it stays as quiet as whoever calls this now. */
export const inSameTone = (): typeof quietly => (isQuiet() ? quietly : (work) => work());
