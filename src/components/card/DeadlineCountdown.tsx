import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { TimeUtil } from '@/config/time/TimeUtil';
import { Colors } from '@/platform/colors';

/** Days, hours and minutes until a deadline, as of the moment when its owner drew it. */
export const DeadlineCountdown = ({ autoEndTime }: { autoEndTime?: string | null }) => (
  <View style={styles.row}>
    {TimeUtil.getAutoEndTimeArray(autoEndTime).map(({ count, unit }) => (
      <Fragment key={unit}>
        <Text style={styles.count}>{count}</Text>
        <Text style={styles.unit}>{unit}</Text>
      </Fragment>
    ))}
  </View>
);

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  count: {
    paddingHorizontal: 4,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 17,
    color: Colors.white,
    backgroundColor: Colors.text,
  },
  unit: { fontSize: 11, lineHeight: 17, color: Colors.dimText },
});
