import { Platform } from 'react-native';
import { onLoginEnd } from '@/network/loginSession';
import { writeTime } from '@/platform/chinaTime';
import { phoneCalls } from '@/platform/phoneCalls';

type Report = (startTime: string, endTime: string) => unknown;

const stamp = (milliseconds: number) => writeTime(milliseconds, 'YYYY-MM-DD HH:mm:ss');

async function reportFromLog(report: Report) {
  const call = await phoneCalls.lastCall();
  if (call) report(stamp(Number(call.date)), stamp(Number(call.date) + Number(call.duration) * 1000));
}

let stopListening: (() => void) | undefined;

/** Measures one call: on Android by the call log, elsewhere from dialling to hanging up. */
export const CallTimeListener = {
  /** A dial may never have become a call: whoever still waits for one is forgotten. */
  startListenerTapped(report: Report) {
    CallTimeListener.stopListenerTapped();
    let start: number | undefined;
    stopListening = phoneCalls.onChange((event) => {
      switch (event) {
        case 'Dialing':
        case 'Incoming':
        case 'Offhook':
          start = Date.now();
          break;
        case 'Connected':
          start ??= Date.now();
          break;
        case 'Disconnected':
          CallTimeListener.stopListenerTapped();
          if (Platform.OS === 'android') void reportFromLog(report);
          else if (start) report(stamp(start), stamp(Date.now()));
      }
    });
  },

  stopListenerTapped() {
    stopListening?.();
    stopListening = undefined;
  },
};

onLoginEnd(CallTimeListener.stopListenerTapped);
