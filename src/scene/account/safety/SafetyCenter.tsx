import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { AuthStore } from '@/stores/certification/AuthStore';
import { MenuCard } from '../MenuCard';
import { isOperator } from './leaveAccount';

declare module '@/platform/router' {
  interface SceneProps {
    SafetyCenter: object;
  }
}

const note = (what: TextKey, consequence: TextKey) => (
  <Text style={styles.note}>
    <Text style={styles.star}>*</Text>
    {`${text(what)}，${text(consequence)}`}
  </Text>
);

/** The ways to end an account. */
@observer
export class SafetyCenter extends BaseScreen {
  /** Whether it is an operator's is known with its certification only. */
  private get isShowCancel(): boolean {
    return BusinessSettingStore.storeObj.isCancellationUser && !AuthStore.isAwaited && !isOperator();
  }

  override renderView() {
    return (
      <>
        <MenuCard
          navigation={{ title: text('mine.acc_31') }}
          cellData={[
            { labelText: text('mine.del_55'), onPress: () => Actions.open('DeleteAccount') },
            {
              labelText: text('mine.can_101'),
              showRow: this.isShowCancel,
              onPress: () => Actions.open('CancelAccount'),
            },
          ]}
        />
        <View style={styles.notes}>
          {note('mine.saf_56', 'mine.saf_56_1')}
          {this.isShowCancel && note('mine.saf_63', 'mine.saf_63_1')}
        </View>
      </>
    );
  }
}

const styles = StylesUtil.create({
  notes: { padding: 16, gap: 6 },
  note: { fontSize: 13, lineHeight: 20, color: Colors.dimText },
  star: { color: Colors.warning },
});
