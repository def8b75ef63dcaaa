import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { lazyScreen, type Screen } from '@/components/lazyScreen';
import { Overlays } from '@/platform/overlays';
import { GlobalModalStore, type GlobalModalName } from '@/stores/shell/GlobalModalStore';
import { AgreementModal } from './modals/AgreementModal';

/** The notice and the form are one: it keeps what was typed. */
const ModifyPwdModal = lazyScreen(() => import('./modals/ModifyPwdModal'), 'ModifyPwdModal');

/** What each of them draws. */
const modals: Readonly<Record<GlobalModalName, Screen>> = {
  AppUpdateModal: lazyScreen(() => import('./modals/AppUpdateModal'), 'AppUpdateModal'),
  AutoUpdateModal: lazyScreen(() => import('./modals/AutoUpdateModal'), 'AutoUpdateModal'),
  AgreementModal,
  CertificateReturnModal: lazyScreen(() => import('./modals/CertificateReturnModal'), 'CertificateReturnModal'),
  SureModifyPwdModal: ModifyPwdModal,
  ModifyPwdModal,
  PublicSourceModal: lazyScreen(() => import('./modals/PublicSourceModal'), 'PublicSourceModal'),
};

function giveUp() {
  if (GlobalModalStore.current) GlobalModalStore.giveUp(GlobalModalStore.current);
}

/**
 * Has the modal layer show the app's own modal of the moment over every scene. It fills the layer, and leaves by its
 * own controls alone.
 */
export const GlobalModal = observer(function GlobalModal() {
  const { current } = GlobalModalStore;
  const Modal = current && modals[current];
  useEffect(() => {
    if (!Modal) return;
    return Overlays.show(<Modal />, { opening: 'every', onBroken: giveUp }).hide;
  }, [Modal]);
  return null;
});
