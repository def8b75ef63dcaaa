import { useState } from 'react';
import { Image, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '@/platform/colors';
import { ListDateUtils, TimeViewType, type DateType, type ListRange } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import { AppBasicModule } from '../AppBasicModule';
import { BasicModuleImages } from '../BasicModuleImages';
import { OnceTouch } from '../OnceTouch';
import { RowType } from '../RowType';
import { StylesUtil } from '../StylesUtil';
import { pickTime } from './pickTime';
import { daysIn } from './timeWheels';

export interface DayRange {
  startTime: string;
  endTime: string;
}

export interface ListTimePickerProps {
  timeViewType?: TimeViewType;
  /** The range until the user chooses one, unless `inputDate` names it. */
  dateType?: DateType;
  inputDate?: Partial<DayRange> & { monthDate?: string };
  dataCallBack?: (range: DayRange) => void;
  /** Of the chip with the days. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the row with the month. */
  baseStyle?: StyleProp<ViewStyle>;
  /** Stands between the two days. */
  timePlaceHolder?: string;
  /** The days stand one over the other, which leaves room for a search box and its hint. */
  isNarrow?: boolean;
}

/** The date header of a list: days from and to, or a month. */
export function ListTimePicker({
  timeViewType,
  dateType,
  inputDate,
  dataCallBack,
  containerStyle,
  baseStyle,
  timePlaceHolder = '~',
  isNarrow,
}: ListTimePickerProps) {
  const [chosen, setChosen] = useState<Partial<ListRange>>({});
  const { startTime, endTime, monthDate } = { ...ListDateUtils.getDetaultDate(dateType), ...inputDate, ...chosen };
  const days = `${startTime} ${timePlaceHolder}${isNarrow ? '\n' : ' '}${endTime}`;

  const chooseDays = () =>
    Actions.open('SelectDate', {
      startTime,
      endTime,
      callBack: (range: DayRange) => {
        setChosen(range);
        dataCallBack?.(range);
      },
    });

  const chooseMonth = () =>
    pickTime({
      rowType: RowType.ComTimesPicker,
      timeType: 'm',
      select: monthDate,
      onChange: (time) => {
        const [year, month] = time as readonly [number, number];
        const picked = `${year}-${month}`;
        setChosen({ monthDate: picked });
        dataCallBack?.({ startTime: `${picked}-1`, endTime: `${picked}-${daysIn(year, month)}` });
      },
    });

  switch (timeViewType) {
    case TimeViewType.按天视图:
      return <Chip text={days} style={containerStyle} onPress={chooseDays} />;
    case TimeViewType.按月视图:
      return (
        <View style={[styles.months, baseStyle]}>
          <Chip text={monthDate} onPress={chooseMonth} />
        </View>
      );
    default:
      return null;
  }
}

const Chip = ({ text, style, onPress }: { text: string; style?: StyleProp<ViewStyle>; onPress: () => void }) => (
  <OnceTouch
    onceTouchTime={500}
    accessibilityHint={AppBasicModule.appData.selectTimeTitle}
    style={[styles.chip, style]}
    onPress={onPress}
  >
    <Text style={styles.text}>{text}</Text>
    <Image source={BasicModuleImages.switch_icon} style={styles.icon} />
  </OnceTouch>
);

const styles = StylesUtil.create({
  months: { flexDirection: 'row' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    height: 44,
    paddingHorizontal: 10,
    borderRadius: 22,
    backgroundColor: Colors.card,
  },
  text: { fontSize: 12, color: Colors.text },
  icon: { width: 10, height: 8, marginLeft: 5 },
});
