/*
 * Draws a truck's progress as a page: a fixed curve from loading to unloading, coloured as far as
 * the truck has come, above its plate, places and events. `htmlPage` takes the body as markup, so
 * each text from the caller goes through `escaped`.
 */
import { escaped, htmlPage, streets } from './page';

interface Track {
  readonly plateNumber: string;
  readonly from: string;
  readonly to: string;
  /** How much of the way lies behind the truck, from 0 to 1. */
  readonly share: number;
  /**
   * A missing time or text leaves its place in the row blank.
   */
  readonly lines: readonly (readonly [time: string | undefined, what: string | undefined])[];
}

/**
 * Its ends, 40 220 and 350 50, are the centres of the two circles, so move them together. It's
 * drawn twice, grey below blue. `pathLength` makes its length count as 1, so a share of 0.25
 * colours the first quarter, and the gap of 2 keeps a second dash from starting.
 */
const WAY = 'M40 220 C 130 230 110 130 190 135 S 280 60 350 50';

const style = `
  svg { display: block; width: 100%; ${streets} }
  path { fill: none; stroke-width: 6; stroke-linecap: round }
  main { padding: 8px 16px } h1 { font-size: 17px; margin: 8px 0 } p { margin: 4px 0; color: #666 }
  ol { list-style: none; margin: 12px 0; padding: 0 }
  li { display: flex; justify-content: space-between; padding: 10px 0; border-top: 1px solid #f0f0f0 }
  time, small { color: #999 }`;

/** The way of a truck, as a sketch. */
export const trackPage = ({ plateNumber, from, to, share, lines }: Track) =>
  htmlPage(
    '运单轨迹',
    style,
    `<svg viewBox="0 0 390 260" role="img" aria-label="轨迹示意图">
  <path d="${WAY}" stroke="#c5ccd6" />
  <path d="${WAY}" stroke="#2f94ee" pathLength="1" stroke-dasharray="${share} 2" />
  <g fill="#fff" font-size="13" text-anchor="middle">
    <circle cx="40" cy="220" r="13" fill="#16c171" /><text x="40" y="225">提</text>
    <circle cx="350" cy="50" r="13" fill="#f1343b" /><text x="350" y="55">卸</text>
  </g>
</svg>
<main>
  <h1>${escaped(plateNumber)}</h1>
  <p>提货：${escaped(from)}</p>
  <p>卸货：${escaped(to)}</p>
  <ol>${lines.map(([time, what]) => `<li>${escaped(what)}<time>${escaped(time)}</time></li>`).join('')}</ol>
  <small>本地平台的示意图，不是真实轨迹。</small>
</main>`,
  );
