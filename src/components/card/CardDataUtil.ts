import * as billCards from './billCards';
import { cloneAndAdd, getSendInfoData } from './cardFields';
import * as deliveryTerms from './deliveryTerms';
import * as orderCards from './orderCards';
import * as quantities from './quantities';
import * as waybillCards from './waybillCards';

/** Turns a record of the server into what one card of a screen shows. */
export const CardDataUtil = {
  cloneAndAdd,
  getSendInfoData,
  ...quantities,
  ...deliveryTerms,
  ...waybillCards,
  ...orderCards,
  ...billCards,
};
