export const dropCopy = (uri: string) => URL.revokeObjectURL(uri);

/** A browser keeps none longer than its page. */
export const dropAllCopies = () => {};
