import type { PicturePart } from '@/platform/photos';
import { CameraMantleType } from './CameraMantleType';

interface Outline {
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

/** Phones photograph in this shape when they stand upright. */
const PHOTO_SHAPE = 3 / 4;
/** How much of the frame the outline fills. */
const FILL = 0.9;

interface Size {
  readonly width: number;
  readonly height: number;
}

/** The frame of the preview, as large as a screen of this size lets it be beside its buttons. */
export function frameOf(screen: Size, room: number): Size {
  const height = Math.min(screen.width / PHOTO_SHAPE, screen.height - room);
  return { width: height * PHOTO_SHAPE, height };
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
