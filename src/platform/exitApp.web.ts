export const exitApp = (): void => globalThis.location.replace('about:blank');
