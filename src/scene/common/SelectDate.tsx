import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { RowType } from 'kiv-app-basic-module/RowType';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { DayRange } from 'kiv-app-basic-module/time/ListTimePicker';
import { pickTime } from 'kiv-app-basic-module/time/pickTime';
import { useSheet } from 'kiv-app-basic-module/useSheet';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { CommonUtil } from '@/config/CommonUtil';
import { text } from '@/i18n/TranslateFactory';
import { now, writeTime } from '@/platform/chinaTime';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';

interface SelectDateProps extends DayRange {
  /** Receives the days once the scene has closed. */
  callBack?(range: DayRange): unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectDate: SelectDateProps;
  }
}

/** Lets the user choose the days from and to, none of them to come. */
export class SelectDate extends BaseScreen<SelectDateProps, { currentStartTime: string; currentEndTime: string }> {
  override state = { currentStartTime: this.props.startTime, currentEndTime: this.props.endTime };

  private choose = (name: 'currentStartTime' | 'currentEndTime') => (chosen: string) => {
    const day = CommonUtil.formatDate(chosen);
    if (day > writeTime(now(), 'YYYY-MM-DD')) Toast.fail(text('appLogisticsHint:toast.cannotcurrenttime'));
    else this.setState((state) => ({ ...state, [name]: day }));
  };

  private finish = () => {
    const { currentStartTime: startTime, currentEndTime: endTime } = this.state;
    const [start, end] = [startTime, endTime].map(CommonUtil.formatDate) as [string, string];
    if (!start || !end || end < start) {
      Toast.fail(text('appLogisticsHint:toast.cannotstarttime'));
      return;
    }
    this.close();
    this.props.callBack?.({ startTime, endTime });
  };

  override renderView() {
    const { currentStartTime, currentEndTime } = this.state;
    return (
      <View style={styles.screen}>
        <NavBar title={text('app.sel_116')} rightTitle={text('app.sel_116_1')} onRight={this.finish} />
        <View style={styles.band}>
          <Text style={styles.label}>{text('app.sel_119')}</Text>
        </View>
        <View style={styles.days}>
          <Day
            label={text('app.sel_100')}
            placeholder={text('app.sel_132')}
            day={currentStartTime}
            onChoose={this.choose('currentStartTime')}
          />
          <Text style={styles.to}>~</Text>
          <Day
            label={text('app.sel_108')}
            placeholder={text('app.sel_145')}
            day={currentEndTime}
            onChoose={this.choose('currentEndTime')}
          />
        </View>
      </View>
    );
  }
}

interface DayProps {
  label: string;
  placeholder: string;
  day: string;
  onChoose: (day: string) => void;
}

function Day({ label, placeholder, day, onChoose }: DayProps) {
  const { open } = useSheet();
  const pick = () =>
    open(() =>
      pickTime({
        rowType: RowType.ComTimesPicker,
        timeType: 'd',
        label,
        select: day,
        onChange: (parts) => onChoose((parts as readonly number[]).join('-')),
      }),
    );
  return (
    <OnceTouch onceTouchTime={500} accessibilityHint={label} style={styles.day} onPress={pick}>
      <Text style={styles.dayText}>{day || placeholder}</Text>
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  band: { flexDirection: 'row', paddingHorizontal: 16, paddingTop: 16, backgroundColor: Colors.card },
  label: {
    paddingHorizontal: 12,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 28,
    color: Colors.dimText,
    backgroundColor: Colors.page,
  },
  days: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 8,
    paddingBottom: 20,
    backgroundColor: Colors.card,
  },
  day: { flex: 1, minHeight: 48, justifyContent: 'center', borderBottomWidth: 1, borderColor: Colors.theme },
  dayText: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.theme },
  to: { fontSize: 16, color: Colors.faintText },
});
