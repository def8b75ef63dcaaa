/*
 * Dials a driver's number and, for a grab priced by telephone, first asks the user and sets up the
 * timing of the call.
 */
import { Platform } from 'react-native';
import { settled } from 'kiv-app-basic-module/settled';
import { ask } from '@/components/buttons/ask';
import { CommonUtil } from '@/config/CommonUtil';
import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { text } from '@/i18n/TranslateFactory';
import { phoneCalls } from '@/platform/phoneCalls';
import { BillReview } from '@/services/facades';
import { CallTimeListener } from './CallTimeListener';
import type { PoolEntry } from './poolEntry';

/** Calls the driver of a grab. Where the price is agreed by telephone, the server is told how long they talked. */
export async function callPhone({ id, scrambleClass }: PoolEntry, number: string, onRecorded: () => void) {
  if (scrambleClass === ScrambleClassEnum.TelReserve) {
    if (!(await ask({ content: text('source.sub_344') }))) return;
    // A refusal here ends everything: no listening and no call. Other platforms skip this
    // question.
    if (Platform.OS === 'android' && !(await phoneCalls.requestPermission())) return;
    // Has to start before the dialling below, so that it is in place when the call begins.
    // onRecorded runs only after the server has taken the times.
    CallTimeListener.startListenerTapped((telStartTime, telEndTime) => {
      const call = { driverScrambleId: id, telStartTime, telEndTime };
      return settled(BillReview.getScrambleService().updateDriverTel(call).then(onRecorded));
    });
  }
  await CommonUtil.nativeCall(number);
}
