const chinaTime = (milliseconds: number) => new Date(milliseconds + 8 * 3_600_000).toISOString();

/** "2026-12-26", as a clock in China shows it. */
export const chinaDay = (milliseconds: number) => chinaTime(milliseconds).slice(0, 10);

/** "2026-12-26 08:00:00", as a clock in China shows it. */
export const chinaDateTime = (milliseconds: number) => chinaTime(milliseconds).slice(0, 19).replace('T', ' ');

export const day = 86_400_000;

/** The same day so many months earlier; one that the month lacks runs over into the next. */
export const monthsBefore = (milliseconds: number, months: number) => {
  const date = new Date(chinaDay(milliseconds));
  date.setUTCMonth(date.getUTCMonth() - months);
  return date.toISOString().slice(0, 10);
};

/** `from` and `to` are days or times, either may be empty. */
export const isWithin = (time: string, from: string, to: string) =>
  (from === '' || time.slice(0, from.length) >= from) && (to === '' || time.slice(0, to.length) <= to);

/** "2026-05-01" for "2026-5-01", "2026-05" for "2026-5". */
export const padDate = (date: string) => date.replace(/\b\d\b/g, '0$&');
