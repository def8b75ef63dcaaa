import { KIVScope } from '@/config/enums/account';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { encrypted } from '@/network/encrypted';
import { Loads } from '@/network/Loads';
import { endLogin } from '@/network/loginSession';
import { quietly } from '@/network/quietly';
import { tellRefusal } from '@/network/tellRefusal';
import { isOutcomeUnknown } from '@/network/transformResult';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import type { Promoter } from '@/services/auth/promoter';
import { AuthApi } from '@/services/facades';
import { ImageFileType, uploadFile } from '@/services/files';
import { refused, send } from './loginRequests';

/** Sets a new password for somebody who has forgotten theirs. */
export function findPwd({ phone, checkcode, passwrod }: { phone: string; checkcode: string; passwrod: string }) {
  const isStillHere = Actions.noteScene();
  return {
    requestPromise: async () =>
      send(
        'appLogisticsHint:toast.changingpassword',
        AuthApi.getAccountService().findPwd({
          accountName: phone,
          smsCode: checkcode,
          newPassword: await encrypted(passwrod),
          scope: KIVScope.ResetPassword,
          isDriver: '2',
        }),
      ),
    dealResponse: () => {
      Toast.success(text('appLogisticsHint:toast.passwordchangedsuccessfully'));
      if (!isStillHere()) return;
      // The login screen begins with it.
      StorageUtil.saveStringData(StorageKeys.PHONE_KEY, phone);
      Actions.reset('LoginScreen');
    },
  };
}

/** The new password asks for a new login. */
export const updateAccountPwd = ({ oldpwd, newpwd }: { oldpwd: string; newpwd: string }) => ({
  requestPromise: async () =>
    AuthApi.getAccountService()
      .updateAccountPwd({ oldPassword: await encrypted(oldpwd), newPassword: await encrypted(newpwd), isDriver: '2' })
      .catch(refused),
  dealResponse: () => {
    Toast.success(text('appLogisticsHint:toast.changedsuccessfully'));
    endLogin();
    Actions.reset('LoginScreen');
  },
});

interface PromoterViewer {
  showModal(info: Promoter): void;
  /** Whether the code still stands where it was typed. */
  isWanted(): boolean;
}

/** Shows whose promoter code it is, or says that it is nobody's; nothing once the user has changed it or left. */
export async function showPromoter(code: string, { showModal, isWanted }: PromoterViewer): Promise<void> {
  if (!Regular.recommendCode(code)) return;
  try {
    const promoters = await AuthApi.getPromoterService().validatePromoterCodeAndRetrunInfos(code);
    if (!isWanted()) return;
    if (promoters?.[0]) showModal(promoters[0]);
    else Toast.fail(text('appLogisticsHint:toast.promotioncodeinvalid'));
  } catch (reason) {
    if (isWanted()) tellRefusal(reason);
  }
}

/** The id of the picture, once it is the account's; the user is told how it went. */
export async function saveHeadPicture(id: string, imagePath: string, name: string): Promise<string | undefined> {
  const headPicture = await uploadFile({
    imagePath,
    name,
    imageFileType: ImageFileType.Normal,
    photoScope: KIVScope.HeadPic,
    loadingTips: text('appLogisticsHint:toast.pictureuploading'),
    isCancelToastTip: true,
  });
  if (!headPicture) return undefined;
  try {
    await AuthApi.getAccountService().updateAccountHeadPicture({ id, headPicture });
  } catch (reason) {
    // The account may have it all the same.
    if (isOutcomeUnknown(reason)) void quietly(() => Loads.ask('accountChanged'));
    return void tellRefusal(reason);
  }
  Toast.success(text('account.log_574'));
  return headPicture;
}
