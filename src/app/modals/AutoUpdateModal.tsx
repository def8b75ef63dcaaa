import { observer } from 'mobx-react';
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';
import { UpdateCard } from './UpdateCard';
import { UpdateProgressBar } from './UpdateProgressBar';

/** Offers a newer script of the app, and shows it arrive. */
export const AutoUpdateModal = observer(function AutoUpdateModal() {
  const { updateData, force, isUpdating, hasFailed, downProgress } = HotUpdateStore;
  return (
    <UpdateCard
      description={updateData.des}
      isRunning={isUpdating}
      onUpdate={() => void HotUpdateStore.syncImmediate()}
      onRefuse={force ? undefined : () => HotUpdateStore.closeUpdate()}
    >
      <UpdateProgressBar progress={downProgress} />
      {hasFailed && (
        <Text role="alert" style={styles.failure}>
          {text('components.cod_failed')}
        </Text>
      )}
    </UpdateCard>
  );
});

const styles = StylesUtil.create({
  failure: { marginTop: 12, marginHorizontal: 24, fontSize: 13, color: Colors.warning, textAlign: 'center' },
});
