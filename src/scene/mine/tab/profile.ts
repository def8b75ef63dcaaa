import { Gate } from '@/components/Gate';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import type { AvatarPicture } from '@/components/picker/AvatarPicker';
import { AuditState } from '@/config/enums/certification';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { NetWorkStore } from '@/network/NetWorkStore';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';

/** The lines at the picture: the company and who is logged in, or the way to the login. */
export function headerData(): { companyName: string; name?: string } {
  const { carrierState, shipperState, orgName, personName, accountName } = LoginStore.userInfo;
  if (!ApiTokenService.getToken()) return { companyName: text('mine.use_63'), name: text('mine.use_66') };
  // The phone has a login, and its account has not come yet.
  if (!LoginStore.hasRecord)
    return { companyName: text(NetWorkStore.isConnected ? 'components.ini_53' : 'components.ini_51') };
  const isCertified = carrierState === AuditState.Audited || shipperState === AuditState.Audited;
  return {
    companyName: isCertified ? orgName || text('mine.use_63') : text('mine.use_56'),
    name: [isCertified && personName, accountName].filter(Boolean).join(' | '),
  };
}

/** Of a certified shipper, where the platform rates them. */
export const creditScore = (): string =>
  ApiTokenService.getToken() && AuthStore.isShiper && LoginStore.isOpenCreditRating
    ? `${text('mine.use_221')}：${LoginStore.userInfo.score ?? ''}`
    : '';

export const headerImgEvent = () =>
  Gate.login() &&
  Modals.show({
    type: ModalEnum.CameraAndAlbum,
    onSubmit: ({ path, filename }: AvatarPicture) => {
      LoginStore.setHeadUrl(path);
      void LoginStore.uploadHead(path, filename);
    },
  });
