import { use } from 'react';
import { initialWindowMetrics, SafeAreaInsetsContext, type EdgeInsets } from 'react-native-safe-area-context';

const NONE: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The room that the phone's bars, its notch and its home indicator take. */
export const useInsets = (): EdgeInsets => use(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? NONE;
