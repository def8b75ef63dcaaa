import { observer } from 'mobx-react';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';
import { UpdateCard } from './UpdateCard';

/** Offers a newer app. One that must be installed stays until it is. */
export const AppUpdateModal = observer(function AppUpdateModal() {
  const { appVersion, updateInfo, isMandatory } = HotUpdateStore.appOffer ?? {};
  return (
    <UpdateCard
      version={appVersion}
      description={updateInfo}
      onUpdate={() => HotUpdateStore.installApp()}
      onRefuse={isMandatory ? undefined : () => HotUpdateStore.closeAppOffer()}
    />
  );
});
