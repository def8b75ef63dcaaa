/** Taps what says `tap`, and is done when `until` shows. Both are patterns for a whole text or a label. */
export interface Step {
  readonly tap: string;
  readonly until: string;
}

declare global {
  var hand: ReturnType<typeof makeHand>;
}

/** Runs inside the page, and so takes nothing from outside: no time that it tells has a trip to Node in it. */
export function makeHand() {
  const PATIENCE = 30_000;
  const now = performance.now.bind(performance);
  /** The app takes a press on 返回 for a slip when it follows another sooner than a hand can. Its clock runs ahead. */
  let ahead = 0;
  performance.now = () => now() + ahead;
  const frame = () => new Promise<number>(requestAnimationFrame);
  /** The moment at which the next picture has been made. */
  const painted = () => new Promise<number>((resolve) => requestAnimationFrame(() => setTimeout(() => resolve(now()))));

  /** The highest on the screen, of those in the scene on top. */
  function find(words: string) {
    const pattern = new RegExp(`^(${words})$`);
    const says = ({ ariaLabel, firstChild }: Element) => pattern.test(ariaLabel ?? firstChild?.nodeValue ?? '');
    return [...document.querySelectorAll<HTMLElement>('[dir], [aria-label]')]
      .filter((element) => says(element) && !element.closest('[aria-hidden=true]'))
      .filter((element) => element.checkVisibility({ opacityProperty: true }))
      .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)[0];
  }

  async function see(words: string) {
    const begun = now();
    for (; now() - begun < PATIENCE; await frame()) {
      const found = find(words);
      if (found) return found;
    }
    throw new Error(`Nothing says "${words}" in: ${document.body.innerText.replaceAll('\n', ' | ')}`);
  }

  /** The moment at which these words can be read. */
  const shown = (words: string) => see(words).then(painted);

  /** Tells how many milliseconds each step took. */
  async function walk(steps: readonly Step[]) {
    const times: number[] = [];
    for (const { tap, until } of steps) {
      const target = await see(tap);
      ahead += 500;
      const begun = now();
      target.click();
      times.push((await shown(until)) - begun);
    }
    return times;
  }

  return { frame, painted, see, shown, walk };
}
