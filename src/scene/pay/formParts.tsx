import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

/** A sentence above the rows of a form, with the part that matters in a darker colour. */
export const FormHint = ({ before, stressed, after }: { before: string; stressed: string; after?: string }) => (
  <Text style={styles.hint}>
    {before}
    <Text style={styles.stressed}>{stressed}</Text>
    {after}
  </Text>
);

const styles = StylesUtil.create({
  hint: { padding: 12, fontSize: 14, lineHeight: 21, color: Colors.faintText },
  stressed: { fontWeight: '500', color: Colors.text },
  button: { marginTop: 24, marginHorizontal: 0 },
});

/** The main button of a short form, right below its rows, where the keyboard doesn't cover it. */
export const wideButton = { buttonType: 'SureButton', buttonStyle: styles.button } as const;
