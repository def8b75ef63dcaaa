const chinaTime = (milliseconds: number) => new Date(milliseconds + 8 * 3_600_000).toISOString();

/** "2026-12-26", as a clock in China shows it. */
export const chinaDay = (milliseconds: number) => chinaTime(milliseconds).slice(0, 10);

/** "2026-12-26 08:00:00", as a clock in China shows it. */
export const chinaDateTime = (milliseconds: number) => chinaTime(milliseconds).slice(0, 19).replace('T', ' ');
