export const restart = async (): Promise<void> => globalThis.location.reload();
