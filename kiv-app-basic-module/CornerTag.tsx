import { Text } from 'react-native';
import { Colors } from '@/platform/colors';
import { StylesUtil } from './StylesUtil';

/** A short remark behind a label or a value: red, or grey for what is over. */
export const CornerTag = ({ text, isGrey }: { text: string; isGrey?: boolean }) => (
  <Text style={[styles.tag, isGrey && styles.grey]}>{text}</Text>
);

const styles = StylesUtil.create({
  tag: {
    marginLeft: 6,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 8,
    borderBottomLeftRadius: 0,
    overflow: 'hidden',
    fontSize: 12,
    color: Colors.white,
    backgroundColor: Colors.warning,
  },
  grey: { backgroundColor: Colors.faintText },
});
