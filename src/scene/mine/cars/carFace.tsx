import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { FreeCar } from '@/services/auth/car';
import { UnitNote, type UnitFace } from '../units/UnitCard';
import { getPlateColor } from './getPlateColor';

/** The colour is shown beside its name: white or light green letters couldn't be read. */
export function carFace({ plateNumber, color }: Pick<FreeCar, 'plateNumber' | 'color'>): UnitFace {
  const { img, bgColor } = getPlateColor(color);
  return {
    picture: img,
    name: plateNumber,
    notes: !!color && (
      <View style={styles.line}>
        <View style={[styles.swatch, { backgroundColor: bgColor }]} />
        <UnitNote>{color}</UnitNote>
      </View>
    ),
  };
}

const styles = StylesUtil.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  swatch: { width: 10, height: 10, borderWidth: 1, borderRadius: 5, borderColor: '#0002' },
});
