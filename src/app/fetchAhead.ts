/** A phone has all of the app's script at hand. */
export async function fetchAhead(): Promise<void> {}
