/*
 * Draws a title above a row of boxes, with a bullet in the boxes before `filled` and a coloured
 * edge on the one that comes next. With `filled` at 2, boxes 0 and 1 have bullets and box 2 has
 * the edge; at 6 no box has it. Screen readers get the row as one status with a label such as
 * "2/6" after the title, and hear it again when the count changes.
 */
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { PAY_PWD_LENGTH } from './PayPwdKeyboard';

/** A box for each digit of a pay password. It learns how many are typed, never which. */
export const PayPwdCells = ({ title, filled }: { title: string; filled: number }) => (
  <View style={styles.view}>
    <Text style={styles.title}>{title}</Text>
    <View
      accessible
      role="status"
      aria-live="polite"
      aria-label={`${title} ${filled}/${PAY_PWD_LENGTH}`}
      style={styles.cells}
    >
      {Array.from({ length: PAY_PWD_LENGTH }, (_, index) => (
        <View key={index} style={[styles.cell, index === filled && styles.next]}>
          {index < filled && <View style={styles.bullet} />}
        </View>
      ))}
    </View>
  </View>
);

const styles = StylesUtil.create({
  view: { gap: 24, paddingTop: 28, paddingHorizontal: 24 },
  title: { fontSize: 17, color: Colors.text, textAlign: 'center' },
  cells: { flexDirection: 'row', gap: 8 },
  cell: {
    flex: 1,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.edge,
    backgroundColor: Colors.page,
  },
  next: { borderColor: Colors.theme },
  bullet: { width: 12, height: 12, borderRadius: 12, backgroundColor: Colors.text },
});
