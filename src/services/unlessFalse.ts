/** For writes that declare no result: whatever they answer, null above all, only false says that nothing was done. */
export const unlessFalse = (answer: unknown): boolean => answer !== false;
