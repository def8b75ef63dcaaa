import { RoleEnum } from '@/config/enums/account';
import { AuditState } from '@/config/enums/certification';
import { GlobalData } from '@/config/settings/GlobalData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import type { Matter } from '@/network/take';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { AuthStore } from '@/stores/certification/AuthStore';
import { ModalEnum } from './modal/ModalConfig';
import { Modals } from './modal/Modals';

/** By the role of the account record, which a review of a further role leaves as it is. */
export const isNotAuth = (): boolean => GlobalData.getAudited() === RoleEnum.None;

/** Whether `Gate.enterprise()` would let the account pass; nobody is told. */
export const isEnterprise = (): boolean =>
  !!ApiTokenService.getToken() && Loads.knows('account') && !GlobalData.getIsDriver() && !isNotAuth();

/** Who has applied is asked for patience or a correction, who hasn't is led to the certification. */
function showAuthTip(): void {
  if (!Loads.demand('certification')) return;
  const { status } = AuthStore;
  if (status !== AuditState.None && status !== AuditState.Audited) {
    return void Toast.fail(text('appLogisticsHint:toast.pleaseauthentication'));
  }
  Modals.show({
    type: ModalEnum.Confirm,
    content: text('commons.aut_17'),
    submitText: text('commons.aut_18'),
    onSubmit: () => Actions.open('Auth'),
  });
}

const waysToLogin = {
  /** The login screen takes the place of everything. */
  reset: () => Actions.reset('LoginScreen'),
  /** It opens on top, and leads back. */
  back: () => Actions.open('LoginScreen', { showBack: true }),
  /** The user is asked first. */
  ask: () => {
    Toast.hide();
    Modals.show({ type: ModalEnum.Confirm, content: text('manage.ind_93'), onSubmit: waysToLogin.reset });
  },
};

/** From these follows what an account may do. */
const rights: readonly Matter[] = ['account', 'limits', 'role', 'patternSet'];

/** Whether a right is held. Nobody is told that one is lacking before the answers have come that it follows from. */
export function holds(right: unknown, refuse: () => unknown, sources = rights): boolean {
  if (!right && Loads.demand(...sources)) refuse();
  return !!right;
}

/**
 * What stands before a tile, a menu row or a button. Each answers whether the press may go on, and has told the user
 * if not: `Gate.login() && Gate.certified() && Actions.open(…)`.
 */
export const Gate = {
  login: (way: keyof typeof waysToLogin = 'reset') => holds(ApiTokenService.getToken(), waysToLogin[way]),

  noDriver: (refusal: TextKey = 'appLogisticsHint:toast.driveraccountcannotview') =>
    Loads.demand('account') && holds(!GlobalData.getIsDriver(), () => Toast.fail(text(refusal)), ['account']),

  certified: () => holds(!isNotAuth(), showAuthTip, ['account']),

  /** All three, in that order. */
  enterprise: (): boolean => Gate.login('ask') && Gate.noDriver() && Gate.certified(),

  /** The refusal is a notice that the user confirms. */
  permission: (
    isHad: unknown,
    refusal: TextKey = 'manage.ind_167',
    confirm: TextKey = 'manage.car_279',
    title: TextKey = 'manage.ind_168',
  ) =>
    holds(isHad, () =>
      Modals.show({
        type: ModalEnum.Alert,
        title: text(title),
        content: text(refusal),
        submitText: text(confirm),
      }),
    ),
};
