import type { TextKey } from '@/i18n/builtInTexts';

/** What the user reads while it isn't known how a request has ended. */
export type DoubtWords = Readonly<Record<'underWay' | 'checking' | 'unknown' | 'doneEarlier' | 'again', TextKey>>;

export const ofAnyRequest: DoubtWords = {
  underWay: 'appLogisticsHint:toast.submitunderway',
  checking: 'appLogisticsHint:toast.checkingsubmit',
  unknown: 'appLogisticsHint:toast.submitunknown',
  doneEarlier: 'appLogisticsHint:toast.submittedearlier',
  again: 'appLogisticsHint:toast.submitagain',
};

export const ofPayments: DoubtWords = {
  underWay: 'appLogisticsHint:toast.paymentunderway',
  checking: 'appLogisticsHint:toast.checkingpayment',
  unknown: 'appLogisticsHint:toast.paymentunknown',
  doneEarlier: 'appLogisticsHint:toast.paidearlier',
  again: 'appLogisticsHint:toast.payagain',
};

export const ofDispatches: DoubtWords = {
  underWay: 'appLogisticsHint:toast.dispatchunderway',
  checking: 'appLogisticsHint:toast.checkingdispatch',
  unknown: 'appLogisticsHint:toast.dispatchunknown',
  doneEarlier: 'appLogisticsHint:toast.dispatchedearlier',
  again: 'appLogisticsHint:toast.dispatchagain',
};

export const ofGrabs: DoubtWords = {
  underWay: 'appLogisticsHint:toast.grabunderway',
  checking: 'appLogisticsHint:toast.checkinggrab',
  unknown: 'appLogisticsHint:toast.grabunknown',
  doneEarlier: 'appLogisticsHint:toast.grabbedearlier',
  again: 'appLogisticsHint:toast.grabagain',
};
