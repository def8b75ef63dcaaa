import { observer } from 'mobx-react';
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

/** The platform offers a class by naming its digit. */
const classes = [
  { digit: '0', type: ScrambleClassEnum.None, title: 'manage.scr_29' },
  { digit: '1', type: ScrambleClassEnum.Appointment, title: 'manage.scr_30' },
  { digit: '2', type: ScrambleClassEnum.BiddingPrice, title: 'manage.cra_166_1' },
  { digit: '3', type: ScrambleClassEnum.TelReserve, title: 'manage.scr_32' },
] as const;

const offeredClasses = () =>
  classes.filter(({ digit }) => BusinessSettingStore.storeObj.IsOpenAppointment.includes(digit));

interface ScrambleClassPickerProps {
  callBack?: (type: ScrambleClassEnum | undefined) => void;
}

/** How drivers may grab an offer. Where the platform has only one way, that is chosen without a tap. */
export const ScrambleClassPicker = observer(function ScrambleClassPicker({ callBack }: ScrambleClassPickerProps) {
  const offered = offeredClasses();
  const only = offered.length === 1 ? offered[0]?.type : undefined;
  const [chosen, setChosen] = useState<ScrambleClassEnum>();
  const isWithdrawn = !!chosen && !offered.some(({ type }) => type === chosen);

  const choose = (type: ScrambleClassEnum | undefined) => {
    setChosen(type);
    callBack?.(type);
  };
  const follow = useEffectEvent(() => (only || isWithdrawn) && only !== chosen && choose(only));
  useEffect(() => void follow(), [only, isWithdrawn]);

  return (
    <View style={styles.row}>
      <Text style={styles.label}>{text('manage.scr_74')}</Text>
      <View role="radiogroup" aria-label={text('manage.scr_74')} style={styles.choices}>
        {offered.map(({ type, title }) => (
          <OnceTouch
            key={type}
            role="radio"
            aria-checked={type === chosen}
            style={styles.touch}
            onPress={() => choose(type)}
          >
            <Text style={[styles.choice, type === chosen && styles.chosen]}>{text(title)}</Text>
          </OnceTouch>
        ))}
      </View>
    </View>
  );
});

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 12, gap: 8 },
  label: { fontSize: 15, color: Colors.text },
  choices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 6 },
  touch: { minHeight: 44, justifyContent: 'center' },
  choice: {
    paddingHorizontal: 9,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: Colors.edge,
    fontSize: 13,
    lineHeight: 28,
    color: Colors.offText,
  },
  chosen: { borderColor: Colors.theme, color: Colors.theme },
});
