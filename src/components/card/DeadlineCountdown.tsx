import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { TimeUtil } from '@/config/TimeUtil';

/** Days, hours and minutes until a deadline, as of the moment when its owner drew it. */
export const DeadlineCountdown = ({ autoEndTime }: { autoEndTime?: string | null }) => (
  <View style={styles.row}>
    {TimeUtil.getAutoEndTimeArray(autoEndTime).map(({ count, unit }) => (
      <Text key={unit} style={styles.unit}>
        <Text style={styles.count}>{` ${count} `}</Text>
        {unit}
      </Text>
    ))}
  </View>
);

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  count: { borderRadius: 3, fontSize: 11, color: '#FFF', backgroundColor: '#333333' },
  unit: { fontSize: 11, color: '#666666' },
});
