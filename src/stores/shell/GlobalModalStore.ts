import { action, computed, observable } from 'mobx';
import { onLoginEnd } from '@/network/loginSession';
import { AuthStore } from '@/stores/certification/AuthStore';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';
import { AgreementStore } from './AgreementStore';

/** What the app itself shows over every scene. */
export type GlobalModalName =
  | 'AppUpdateModal'
  | 'AutoUpdateModal'
  | 'AgreementModal'
  | 'CertificateReturnModal'
  | 'SureModifyPwdModal'
  | 'ModifyPwdModal'
  | 'PublicSourceModal';

/** Chooses the one modal that stands over every scene; the others wait until it has gone. */
class GlobalModals {
  @observable accessor isCanShowGlobalModal = true;
  /** The account still has its initial password: the notice is wanted, and after it the form. */
  @observable accessor isShowSureModifyPwd = false;
  @observable accessor isShowModifyPwd = false;
  /** The choice between publishing a plan and an order. */
  @observable accessor isShowPublicSource = false;

  /** The most urgent modal of those that are wanted. */
  @computed get current(): GlobalModalName | undefined {
    if (!this.isCanShowGlobalModal) return undefined;
    if (HotUpdateStore.appOffer) return 'AppUpdateModal';
    if (HotUpdateStore.isUpdate) return 'AutoUpdateModal';
    // Nothing lies over its documents while they are read.
    if (AgreementStore.isShowAgreement) return AgreementStore.isCanShow ? 'AgreementModal' : undefined;
    if (AuthStore.isCertificateReturn) return 'CertificateReturnModal';
    if (this.isShowSureModifyPwd) return 'SureModifyPwdModal';
    if (this.isShowModifyPwd) return 'ModifyPwdModal';
    if (this.isShowPublicSource) return 'PublicSourceModal';
    return undefined;
  }

  /** A modal that can't be drawn is wanted no more: it has no control left to leave by. */
  @action giveUp(name: GlobalModalName) {
    const ways: Record<GlobalModalName, () => unknown> = {
      AppUpdateModal: () => HotUpdateStore.closeAppOffer(),
      AutoUpdateModal: () => HotUpdateStore.closeUpdate(),
      AgreementModal: () => AgreementStore.setAgreementShowStatus(false),
      CertificateReturnModal: () => (AuthStore.isCertificateReturn = false),
      SureModifyPwdModal: () => (this.isShowSureModifyPwd = false),
      ModifyPwdModal: () => (this.isShowModifyPwd = false),
      PublicSourceModal: () => (this.isShowPublicSource = false),
    };
    ways[name]();
  }

  @action setCanShowGloabalModal(isAllowed: boolean) {
    this.isCanShowGlobalModal = isAllowed;
  }

  @action setIsShowSureModifyPwd(isWanted: boolean) {
    this.isShowSureModifyPwd = isWanted;
  }

  @action setIsShowModifyPwd(isWanted: boolean) {
    this.isShowModifyPwd = isWanted;
  }

  @action setIsShowPublicSource(isWanted: boolean) {
    this.isShowPublicSource = isWanted;
  }

  /** What belongs to an account goes with its login. */
  @action clear() {
    this.isShowSureModifyPwd = this.isShowModifyPwd = this.isShowPublicSource = false;
  }
}

export const GlobalModalStore = new GlobalModals();

onLoginEnd(() => GlobalModalStore.clear());
