import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import { PickerDataStore } from '@/config/settings/PickerData';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { TimeUtil } from '@/config/time/TimeUtil';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { Tools } from '@/stores/certification/Tools';
import { PayStore } from '@/stores/pay/PayStore';
import type { ROOT_NAMES } from './compileForm';

/** What the paths of a form's configuration may begin with. */
export const formRoots: Partial<Record<(typeof ROOT_NAMES)[number], object>> = {
  AuthFieldSettingStore,
  FormatDecimal,
  PayStore,
  PickerDataStore,
  Regular,
  ServerConfigStore,
  TimeUtil,
  Tools,
};
