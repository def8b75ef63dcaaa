import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

/** The small print that names the bank behind the money. */
export const ServiceTip = ({ words }: { words: string }) => <Text style={styles.tip}>{words}</Text>;

const styles = StylesUtil.create({ tip: { padding: 14, fontSize: 12, color: Colors.faintText, textAlign: 'center' } });
