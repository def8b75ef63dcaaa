import { Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

interface RowButtonProps {
  text: string;
  onPress?: () => unknown;
  /** Filled, in place of an outline. */
  isRed?: boolean;
}

/** A small button with a word at the end of a row. It takes a press in the row's whole height. */
export const RowButton = ({ text, onPress, isRed }: RowButtonProps) => (
  <OnceTouch style={styles.touch} onPress={onPress}>
    <Text style={[styles.face, isRed && styles.red]}>{text}</Text>
  </OnceTouch>
);

const styles = StylesUtil.create({
  touch: { minHeight: 48, justifyContent: 'center' },
  face: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: Colors.theme,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 18,
    color: Colors.theme,
  },
  red: { borderColor: Colors.warning, color: Colors.white, backgroundColor: Colors.warning },
});
