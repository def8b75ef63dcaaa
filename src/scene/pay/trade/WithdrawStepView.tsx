import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ETransactionStatus } from '@/config/enums/payCenter';
import { PayImages } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import { StatusMark } from './TradeDetail';

interface Progress {
  /** How many of the three steps have been reached. */
  readonly reached: number;
  readonly result: TextKey;
}

const BEGUN: Progress = { reached: 1, result: 'pay.cas_95' };
const PROGRESS: Readonly<Partial<Record<ETransactionStatus, Progress>>> = {
  处理中: { ...BEGUN, reached: 2 },
  成功: { reached: 3, result: 'pay.cas_87' },
  失败: { reached: 3, result: 'pay.cas_78' },
};

/** How far a withdrawal has come. */
export function WithdrawStepView({ step }: { step: ETransactionStatus }) {
  const { reached, result } = PROGRESS[step] ?? BEGUN;
  const hasFailed = step === ETransactionStatus.失败;
  const steps: TextKey[] = ['pay.cas_111', 'pay.cas_34', result];
  return (
    <View style={styles.steps}>
      {steps.map((name, index) => {
        const isReached = index < reached;
        const isLast = name === result;
        const color = !isReached ? Colors.offText : hasFailed ? Colors.warning : Colors.chosen;
        const outcome = hasFailed && isLast ? PayImages.fail : PayImages.success;
        return (
          <View key={name} style={styles.step}>
            <View style={styles.track}>
              <View style={[styles.line, index > 0 && { backgroundColor: color }]} />
              <StatusMark
                mark={isReached ? outcome : PayImages.default_cash_charge_process}
                color={color}
                size={px2dp(24)}
              />
              <View style={[styles.line, !isLast && { backgroundColor: color }]} />
            </View>
            <Text style={[styles.name, isReached && styles.reached]}>{text(name)}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StylesUtil.create({
  steps: { alignSelf: 'stretch', flexDirection: 'row', marginTop: 12 },
  step: { flex: 1, gap: 8 },
  track: { flexDirection: 'row', alignItems: 'center' },
  line: { flex: 1, height: 2 },
  name: { fontSize: 13, color: Colors.faintText, textAlign: 'center' },
  reached: { color: Colors.text },
});
