import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { CardColumn } from '@/components/card/InfoCard';
import { RowCard } from '@/components/list/RowCard';
import { NavBar } from '@/components/NavBar';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { DriverLines } from './DriverLines';
import type { GrabOutcome } from './GrabOrderStore';

interface GrabOrderResultProps {
  resultList: readonly GrabOutcome[];
  onRefresh?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    GrabOrderResult: GrabOrderResultProps;
  }
}

const counted = (what: TextKey, count: number) => `${text(what)}：${count}${text('manage.gra_53_1')}`;

/** How many drivers there were, have come through and have failed. */
export function countsOf(resultList: readonly GrabOutcome[]): string[] {
  const failed = resultList.filter(({ isSuccess }) => !isSuccess).length;
  return [
    counted('manage.gra_53', resultList.length),
    counted('manage.gra_54_1', resultList.length - failed),
    counted('manage.gra_55', failed),
  ];
}

/** How a batch of grabs has ended, with the drivers who have failed. */
export class GrabOrderResult extends BaseScreen<GrabOrderResultProps> {
  private finish = () => {
    this.props.onRefresh?.();
    Actions.popTo('MainScreen');
  };

  override renderView() {
    const { resultList } = this.props;
    const failed = resultList.filter(({ isSuccess }) => !isSuccess);
    const haveAllFailed = failed.length === resultList.length;
    const [all, successes, failures] = countsOf(resultList);
    return (
      <View style={styles.screen}>
        <NavBar title={text('manage.gra_44')} onBack={this.finish} />
        <CardColumn>
          <View style={styles.head}>
            <View style={[styles.circle, haveAllFailed && styles.alarm]}>
              <Text style={styles.tick}>{haveAllFailed ? '!' : '✓'}</Text>
            </View>
            <Text style={styles.title}>{text('manage.gra_52')}</Text>
            <Text style={styles.count}>{all}</Text>
            <View style={styles.counts}>
              <Text style={styles.count}>{successes}</Text>
              <Text style={[styles.count, styles.failed]}>{failures}</Text>
            </View>
          </View>
          {failed.map((driver) => (
            <RowCard
              key={driver.driverId}
              end={<Text style={[styles.count, styles.failed]}>{text('manage.gra_34')}</Text>}
            >
              <DriverLines driver={driver} />
            </RowCard>
          ))}
        </CardColumn>
        <ButtonBar>
          <FlexButton type="main" text={text('manage.gra_61')} onClick={this.finish} />
        </ButtonBar>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  head: { alignItems: 'center', gap: 10, marginTop: 12, padding: 24, borderRadius: 12, backgroundColor: Colors.tint },
  circle: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: Colors.theme,
  },
  alarm: { backgroundColor: Colors.warning },
  tick: { fontSize: 28, fontWeight: 'bold', color: Colors.white },
  title: { fontSize: 22, fontWeight: 'bold', color: Colors.text },
  counts: { flexDirection: 'row', gap: 24 },
  count: { fontSize: 14, color: Colors.dimText },
  failed: { color: Colors.warning },
});
