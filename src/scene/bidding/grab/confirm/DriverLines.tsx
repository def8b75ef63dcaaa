import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import type { AssignableDriver } from '@/services/auth/driver';

/** A driver with licence class and phone, over the plates of car and trailer. */
export function DriverLines({ driver }: { driver: AssignableDriver }) {
  const { driverName, drivinglicenceType, phone, carInfo, guaCarInfo } = driver;
  return (
    <View style={styles.lines}>
      <View style={styles.person}>
        <Text style={styles.name}>{driverName}</Text>
        {!!drivinglicenceType && <Text style={styles.licence}>{drivinglicenceType}</Text>}
        <Text style={styles.phone}>{phone}</Text>
      </View>
      {!!carInfo && (
        <Text style={styles.plates}>{[carInfo.plateNumber, guaCarInfo?.plateNumber].filter(Boolean).join('-')}</Text>
      )}
    </View>
  );
}

const styles = StylesUtil.create({
  lines: { flexShrink: 1, gap: 6 },
  person: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { fontSize: 15, fontWeight: 'bold', color: Colors.text },
  licence: {
    paddingHorizontal: 5,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 17,
    color: Colors.info,
    backgroundColor: '#ECF6FF',
  },
  phone: { fontSize: 13, color: Colors.theme },
  plates: { fontSize: 13, color: Colors.dimText },
});
