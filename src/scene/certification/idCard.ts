import { OcrTyle } from '@/components/document/OcrTyle';
import { CameraMantleType } from '@/components/photo/CameraMantleType';
import { Images } from '@/config/pictures/images';

/** The two sides of the ID card, as every application photographs them. */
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
