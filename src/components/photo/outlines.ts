import type { PicturePart, Size } from '@/platform/photos';
import { CameraMantleType } from './CameraMantleType';

export interface Outline {
  /** Width to height. */
  readonly shape: number;
  /** What shows which side is meant, in hundredths of the outline's width. */
  readonly sign?: string;
}

const CARD = 1.585;
const LICENCE = 1.47;
const PORTRAIT = 'M80 16a8 8 0 1 0 .01 0zM66 47c0-9 6-13 14-13s14 4 14 13z';
const EMBLEM = 'M17 9a8 8 0 1 0 .01 0z';

/** The outline of what is photographed. */
export const outlines: Readonly<Record<CameraMantleType, Outline>> = {
  [CameraMantleType.General]: { shape: 0.75 },
  [CameraMantleType.IDCardFront]: { shape: CARD, sign: PORTRAIT },
  [CameraMantleType.IDCardBack]: { shape: CARD, sign: EMBLEM },
  [CameraMantleType.BankCard]: { shape: CARD },
  [CameraMantleType.DriverJust]: { shape: LICENCE },
  [CameraMantleType.DriverBack]: { shape: LICENCE },
  [CameraMantleType.ChapterJust]: { shape: LICENCE },
  [CameraMantleType.ChapterBack]: { shape: LICENCE },
  [CameraMantleType.Transport]: { shape: LICENCE },
  [CameraMantleType.PoundList]: { shape: 0.75 },
};

/** The short side of a photo to its long one. */
const PHOTO_SHAPE = 3 / 4;
/** How much of the frame the outline fills. */
const FILL = 0.9;

/** The frame of the preview: as large as the screen lets it be beside the buttons, and turned like the phone. */
export function frameOf({ width, height }: Size, room: number): Size {
  const long = Math.min(Math.min(width, height) / PHOTO_SHAPE, Math.max(width, height) - room);
  const short = long * PHOTO_SHAPE;
  return width > height ? { width: long, height: short } : { width: short, height: long };
}

/** The outline in the middle of its frame. */
export function placeOutline({ shape }: Outline, frame: Size) {
  const width = FILL * Math.min(frame.width, frame.height * shape);
  const height = width / shape;
  return { x: (frame.width - width) / 2, y: (frame.height - height) / 2, width, height };
}

/**
 * The part of the photo that the outline surrounds, with some air: the text of a card is read from few pixels otherwise.
 * A photo of another shape than its preview is kept whole.
 */
export function partInside(outline: Outline, frame: Size, photo: Size): PicturePart | undefined {
  const scale = photo.width / frame.width;
  if (Math.abs(frame.height * scale - photo.height) > 0.03 * photo.height) return undefined;
  const { x, y, width, height } = placeOutline(outline, frame);
  const air = Math.min(x, y);
  return {
    originX: Math.floor((x - air) * scale),
    originY: Math.floor((y - air) * scale),
    width: Math.floor((width + 2 * air) * scale),
    height: Math.min(Math.floor((height + 2 * air) * scale), photo.height),
  };
}
