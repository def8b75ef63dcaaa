import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

/** A lorry on its way: percent, or nothing when nobody knows how far it is. */
export function UpdateProgressBar({ progress }: { progress?: number }) {
  const percent = Math.floor(Math.min(progress ?? 0, 100));
  return (
    <View role="progressbar" aria-valuenow={progress === undefined ? undefined : percent} style={styles.bar}>
      <View style={styles.lane}>
        <View style={[styles.lorry, { left: `${percent}%` }]}>
          <Image source={Images.common.update_progress} resizeMode="contain" style={styles.picture} />
          {progress !== undefined && <Text style={styles.label}>{percent}%</Text>}
        </View>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%` }]} />
      </View>
    </View>
  );
}

const LORRY = 68;

const styles = StylesUtil.create({
  bar: { marginTop: 12, marginHorizontal: 24 },
  lane: { height: 20, marginRight: LORRY },
  lorry: { position: 'absolute', width: LORRY, flexDirection: 'row', alignItems: 'center', gap: 4 },
  picture: { width: 30, height: 18 },
  label: { fontSize: 12, color: Colors.dimText },
  track: { height: 6, borderRadius: 3, backgroundColor: Colors.line, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3, backgroundColor: Colors.theme },
});
