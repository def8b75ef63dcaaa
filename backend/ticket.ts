import { crc32, deflateSync } from 'node:zlib';

const SIDE = 96;
const [DESK, PAPER, INK] = [150, 250, 90];

/** A slip of paper on a desk, with a heading and lines of print. */
const greyAt = (x: number, y: number) => {
  if (x < 16 || x >= 80 || y < 6 || y >= 90) return DESK;
  const isHeading = y >= 14 && y < 20 && x >= 34 && x < 62;
  const isLine = y >= 30 && y < 82 && y % 10 < 2 && x >= 22 && x < 74 && (x < 40 || x >= 48);
  return isHeading || isLine ? INK : PAPER;
};

const word = (value: number) => Buffer.from([value >>> 24, value >>> 16, value >>> 8, value]);

const chunk = (name: string, data: Buffer) => {
  const named = Buffer.concat([Buffer.from(name), data]);
  return Buffer.concat([word(data.length), named, word(crc32(named))]);
};

/** Each line begins with the number of its filter: none. */
const lines = Array.from({ length: SIDE }, (_, y) => [0, ...Array.from({ length: SIDE }, (_, x) => greyAt(x, y))]);

/** What the driver photographs at the weighbridge: a PNG file, in hexadecimal. */
export const ticketPhoto = Buffer.concat([
  Buffer.from('89504e470d0a1a0a', 'hex'),
  chunk('IHDR', Buffer.concat([word(SIDE), word(SIDE), Buffer.from([8, 0, 0, 0, 0])])),
  chunk('IDAT', deflateSync(Buffer.from(lines.flat()))),
  chunk('IEND', Buffer.alloc(0)),
]).toString('hex');
