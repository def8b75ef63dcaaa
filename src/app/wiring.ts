import { fetchText } from '@/network/HttpClient';
import type { Wiring } from '@/platform/wiring';
import { FeedbackStore } from '@/scene/mine/feedback/FeedbackStore';
import { LoginStore } from '@/stores/account/LoginStore';
import { LoginTypeStore } from '@/stores/account/LoginTypeStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { OilCardStore } from '@/stores/pay/OilCardStore';
import { PayStore } from '@/stores/pay/PayStore';
import { SettlementPayStore } from '@/stores/settlement/SettlementPayStore';
import { AgreementStore } from '@/stores/shell/AgreementStore';
import { loads } from './loads';

/** The stores that the start and the settings ask and tell. */
const AppStores: Wiring['stores'] = {
  // Account
  LoginStore: () => LoginStore,
  LoginTypeStore: () => LoginTypeStore,

  // Certification
  AuthStore: () => AuthStore,
  AuthFieldSettingStore: () => AuthFieldSettingStore,

  // Settlement
  SettlementPayStore: () => SettlementPayStore,

  // Payment centre and wallets
  PayStore: () => PayStore,
  OilCardStore: () => OilCardStore,

  // Mine
  AgreementStore: () => AgreementStore,
  FeedbackStore: () => FeedbackStore,
};

/**
 * All that the lower rooms call in the higher ones, for the app and for every test. What is imported here is named
 * inside functions only: so its file is loaded when it is first needed, and after a test has put its mocks in place.
 */
export const wiring: Wiring = { stores: AppStores, loads, fetchText: (url) => fetchText(url) };
