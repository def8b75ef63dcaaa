import { OcrTyle } from '../document/OcrTyle';
import { CameraMantleType } from '../photo/CameraMantleType';
import { Images } from '@/config/pictures/images';

/** The two sides of the ID card, as an application photographs them; other records name their own `field`. */
export const idCardFront = {
  field: 'idCardPositive',
  picture: Images.newbroker.idcard_front,
  outline: CameraMantleType.IDCardFront,
  readAs: OcrTyle.IdcardFront,
} as const;

export const idCardBack = {
  field: 'idCardSide',
  picture: Images.newbroker.idcard_back,
  outline: CameraMantleType.IDCardBack,
  readAs: OcrTyle.IdcardBack,
} as const;
