/** Where a stored file lives */
export const FileChannel = { Local: 'local', QiNiu: 'qiNiu', Ali: 'ali' } as const;
/**
 * This reads the value texts back out of the constant, giving 'local' | 'qiNiu' | 'ali'. It
 * depends on `as const`: without it the values widen to string and the type would accept every
 * text.
 */
export type FileChannel = (typeof FileChannel)[keyof typeof FileChannel];

export const PicViewTypeEnum = { None: 'none', View: 'view', Edit: 'edit' } as const;
export type PicViewTypeEnum = (typeof PicViewTypeEnum)[keyof typeof PicViewTypeEnum];

/** Which camera the picker opens */
export const CameraType = { front: 'front', back: 'back' } as const;
/**
 * There is no None member here, so a choice not yet made has to be held as undefined or null.
 */
export type CameraType = (typeof CameraType)[keyof typeof CameraType];

export const MediaType = { photo: 'photo', video: 'video', mixed: 'mixed' } as const;
export type MediaType = (typeof MediaType)[keyof typeof MediaType];

export const VideoQuality = { low: 'low', medium: 'medium', high: 'high' } as const;
export type VideoQuality = (typeof VideoQuality)[keyof typeof VideoQuality];

/** Kinds of document recognition; these keep their capital on the wire */
export const OcrTypeEnum = {
  DriverOcr: 'DriverOcr',
  IdCardOcr: 'IdCardOcr',
  BusinessLicenseOcr: 'BusinessLicenseOcr',
  ReceiptOcr: 'ReceiptOcr',
  RoadTransportLicenseOcr: 'RoadTransportLicenseOcr',
} as const;
/**
 * Unlike 'local' or 'photo', these values equal their keys. Code that lowers the first letter must
 * leave them alone, since 'driverOcr' is outside this union.
 */
export type OcrTypeEnum = (typeof OcrTypeEnum)[keyof typeof OcrTypeEnum];
