/*
 * Holds the rules that decide whether an offer can be grabbed and what its button says, shared by
 * the list and the detail screen so that both agree.
 */
import { VehiclesType } from '@/config/enums/cars';
import { DriverScrambleStatus, ScrambleClassEnum, ScrambleTypeEnum } from '@/config/enums/grabbing';
import { figure } from '@/config/money/decimal';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { Scramble } from '@/services/bill/scramble';

/** Whether the carrier names a price of its own. */
export const takesBids = ({ scrambleClass, scrambleType }: Scramble) =>
  scrambleClass === ScrambleClassEnum.BiddingPrice &&
  (scrambleType === ScrambleTypeEnum.None || scrambleType === ScrambleTypeEnum.ScrambleHasPrice);

export const isForDrones = ({ vehiclesType }: Scramble) => vehiclesType === VehiclesType.Drone;

/**
 * An undefined orderPaymentIsOpen counts as not open, so it does not block the grab.
 */
export const canBeGrabbed = (offer: Scramble) => !offer.orderPaymentIsOpen && !isForDrones(offer);

const buttonTexts: Partial<Record<ScrambleClassEnum, TextKey>> = {
  [ScrambleClassEnum.Appointment]: 'stores.scr_222',
  [ScrambleClassEnum.TelReserve]: 'stores.scr_235',
};

export function getButtonText(offer: Scramble): string {
  // A class that is missing or has no entry in buttonTexts falls back to 'stores.scr_216'.
  if (!takesBids(offer)) return text(buttonTexts[offer.scrambleClass ?? ScrambleClassEnum.None] ?? 'stores.scr_216');
  // For example, status Priced with a quantity of 5 counts as a bid, but Priced with 0 does not.
  const hasBid = offer.driverScrambleStatus === DriverScrambleStatus.Priced && figure(offer.driverQty) !== 0;
  return text(hasBid ? 'stores.scr_230' : 'stores.scr_231');
}
