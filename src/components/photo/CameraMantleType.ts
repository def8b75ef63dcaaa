/** What is photographed: the camera shows its outline. */
export const CameraMantleType = {
  General: 'general',
  IDCardFront: 'IDCardFront',
  IDCardBack: 'IDCardBack',
  BankCard: 'bankCard',
  DriverJust: 'driverJust',
  DriverBack: 'driverBack',
  ChapterJust: 'chapterJust',
  ChapterBack: 'chapterBack',
  Transport: 'transport',
  PoundList: 'poundList',
} as const;
export type CameraMantleType = (typeof CameraMantleType)[keyof typeof CameraMantleType];
