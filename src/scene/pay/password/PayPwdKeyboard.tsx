/*
 * Shows ten digit keys, a delete key and a finish key, and hands each change to its owner as a
 * whole new string. It keeps no digits itself: the owner stores the string and passes it back as
 * `digits`. Every key shares one module-wide press guard.
 */
import { Image, Text, View } from 'react-native';
import { Touch, type TouchProps } from 'kiv-app-basic-module/OnceTouch';
import { PressGuard } from 'kiv-app-basic-module/PressGuard';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { PayImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';

/**
 * `CheckPhone` spells out six digits in its own pattern, so a new length has to be set there as
 * well.
 */
export const PAY_PWD_LENGTH = 6;

interface PayPwdKeyboardProps {
  /** What is typed so far. */
  digits: string;
  /**
   * Gets the complete entry after the key press, not the single digit: '12' and the key 3 give
   * '123'.
   */
  onSelectedItem: (digits: string) => void;
  /** The finish key, once all digits are there. */
  onSelectedFinish: (digits: string) => void;
  disabled?: boolean;
}

/** The keys are one control, also when a second entry follows on a screen of its own: they can be typed quickly. */
const keys = new PressGuard();
const { stand } = keys;

/** The app's own keypad: a pay password never passes through the phone's keyboard. */
export function PayPwdKeyboard({ digits, onSelectedItem, onSelectedFinish, disabled }: PayPwdKeyboardProps) {
  // Once full, the digit keys do nothing more, so the entry can't grow past its length. Delete
  // still works, and on an empty entry it gives an empty one again.
  const isFull = digits.length === PAY_PWD_LENGTH;
  const digitKey = (digit: string) => (
    <Key key={digit} disabled={disabled} onPress={() => isFull || onSelectedItem(digits + digit)}>
      <Text style={styles.digit}>{digit}</Text>
    </Key>
  );
  // Pressed too early, it shows a message and keeps what is typed.
  const finish = () =>
    isFull ? onSelectedFinish(digits) : Toast.info(text('appLogisticsHint:toast.passwordinputerror'));
  return (
    <View ref={stand} style={styles.keys}>
      {[...'123456789'].map(digitKey)}
      <Key
        isGrey
        aria-label={text('manage.car_354')}
        disabled={disabled}
        onPress={() => onSelectedItem(digits.slice(0, -1))}
      >
        <Image source={PayImages.button_delete} resizeMode="contain" style={styles.deleteIcon} />
      </Key>
      {digitKey('0')}
      <Key isGrey disabled={disabled} onPress={finish}>
        <Text style={styles.finish}>{text('pay.cus_15')}</Text>
      </Key>
    </View>
  );
}

/**
 * `style` comes after the spread props, so a key keeps its own look whatever is passed in.
 */
const Key = ({ isGrey, ...press }: TouchProps & { isGrey?: boolean }) => (
  <View style={styles.cell}>
    <Touch
      role="button"
      guard={keys}
      {...press}
      style={({ pressed }) => [styles.key, isGrey && styles.grey, pressed && styles.pressed]}
    />
  </View>
);

/**
 * Three cells of 33% fit in a row and a fourth wraps, which puts delete, 0 and finish in the last
 * row.
 */
const styles = StylesUtil.create({
  keys: { flexDirection: 'row', flexWrap: 'wrap', padding: 4, backgroundColor: '#EBEDF0' },
  cell: { flexBasis: '33%', flexGrow: 1, padding: 3 },
  key: { height: 54, borderRadius: 8, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.card },
  grey: { backgroundColor: '#D9DCE2' },
  pressed: { backgroundColor: '#C5C9D1' },
  digit: { fontSize: 24, fontWeight: '500', color: Colors.text },
  finish: { fontSize: 17, fontWeight: '500', color: Colors.text },
  deleteIcon: { width: 26, height: 26 },
});
