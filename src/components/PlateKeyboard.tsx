/*
 * Shows a keyboard of its own at the bottom of the screen and collects the characters of a plate
 * in its state. The number of characters typed so far decides which keys are drawn: provinces for
 * the first, digits and letters after it. Nothing goes to the owner until the finish button is
 * pressed; then the callback gets the list, and the owner hides the keyboard through
 * `showKeyBord`. The form row at the end ties this to the field `plateNumber`.
 */
import { useEffect, useState } from 'react';
import { Image, Keyboard, Text, View, type DimensionValue } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { PressGuard } from 'kiv-app-basic-module/PressGuard';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { PayImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { autoHeight, scaleSize } from '@/platform/ScreenMetrics';
import type { RowProps } from './form/RowDescriptor';
import { FadeModal } from './modal/FadeModal';

export interface PlateKeyboardProps {
  showKeyBord?: boolean;
  /** The plate of a trailer: it ends in 挂. */
  isGua?: boolean;
  /**
   * A number or its text; what gives no number, or 0, falls back to 7.
   */
  maxLength?: number | string;
  /** Receives the characters, one by one. The owner takes the keyboard down. */
  callback?: (characters: readonly string[]) => void;
}

/**
 * Lets a form row carry these two settings, since `PlateNumberRow` spreads the row into the
 * keyboard's props.
 */
declare module './form/RowDescriptor' {
  interface RowDescriptor {
    showKeyBord?: boolean;
    isGua?: boolean;
  }
}

/** A plate begins with its province; I and O are on none. */
const provinces = ['京津冀鲁晋蒙辽吉黑沪', '苏浙皖闽赣豫鄂湘粤桂', '渝川贵云藏陕甘琼新宁', '青港澳台'];
/**
 * The first row must be the longest, as it sets the number of columns, and the last must be
 * shorter, as the delete key fills the gap at its end.
 */
const letters = ['123456789', '0QWERTYUP', 'ASDFGHJKL', 'ZXCVBNM'];
/**
 * The same keys with one more in the last row, which leaves a single column for the delete key.
 */
const trailer = [...letters.slice(0, 3), 'ZXCVBNM挂'];

/** The keys are one control, so that they can be typed quickly. */
const keys = new PressGuard();

/** Types the number of a plate, which the phone's keyboard makes hard work. It keeps what was typed while hidden. */
export function PlateKeyboard({ showKeyBord = false, isGua = false, maxLength, callback }: PlateKeyboardProps) {
  const { bottom } = useInsets();
  // Held here and not inside the modal, so hiding the keyboard loses nothing. The keys change it
  // through functions of the latest value, so that two quick taps before the next drawing both
  // count.
  const [inputs, setInputs] = useState<readonly string[]>([]);
  const limit = Number(maxLength) || 7;
  const next = isGua ? trailer : letters;
  // Chosen anew at each drawing, so erasing the last character brings the provinces back without
  // further work.
  const rows = inputs.length === 0 ? provinces : next;
  const columns = rows[0]!.length;
  // Share of the row for so many columns. Provinces have 10, so a key takes 10%, and delete, with
  // 6 columns free but at most 2 used, takes 20%. Letters have 9: a key takes about 11.1% and
  // delete 22.2%, or 11.1% on the trailer's keys.
  const widthOf = (keys: number): DimensionValue => `${(keys * 100) / columns}%`;

  // The phone's keyboard may still be open from another field and would share the bottom of the
  // screen with this one. It is sent away when this one appears, not at each key.
  useEffect(() => {
    if (showKeyBord) Keyboard.dismiss();
  }, [showKeyBord]);

  // The modal gets no handler for being dismissed, so it stays until `visible` turns false. The
  // finish button hands over whatever is there, even an empty or short plate, so the owner has to
  // check the length.
  return (
    <FadeModal visible={showKeyBord} position="bottom">
      <View style={[styles.keyboard, { paddingBottom: bottom }]}>
        <View style={styles.bar}>
          <Text aria-live="polite" style={styles.typed}>
            {inputs.join('')}
          </Text>
          <OnceTouch style={styles.finish} onPress={() => callback?.(inputs)}>
            <Text style={styles.finishText}>{text('mine.veh_157')}</Text>
          </OnceTouch>
        </View>
        <View style={styles.keys}>
          {rows.map((row, index) => (
            <View key={index} style={styles.row}>
              {[...row].map((character) => (
                <OnceTouch
                  key={character}
                  guard={keys}
                  onceTouchTime={0}
                  style={[styles.cell, { width: widthOf(1) }]}
                  onPress={() => setInputs((typed) => (typed.length < limit ? [...typed, character] : typed))}
                >
                  <View style={styles.key}>
                    <Text style={styles.character}>{character}</Text>
                  </View>
                </OnceTouch>
              ))}
              {index === rows.length - 1 && (
                <OnceTouch
                  aria-label={text('manage.car_354')}
                  guard={keys}
                  onceTouchTime={0}
                  style={[styles.cell, styles.delete, { width: widthOf(Math.min(columns - row.length, 2)) }]}
                  onPress={() => setInputs((typed) => typed.slice(0, -1))}
                >
                  <View style={styles.key}>
                    <Image source={PayImages.button_delete} resizeMode="contain" style={styles.deleteIcon} />
                  </View>
                </OnceTouch>
              )}
            </View>
          ))}
        </View>
      </View>
    </FadeModal>
  );
}

/** "plateNumber" */
export const PlateNumberRow = ({ row, form }: RowProps) => (
  <PlateKeyboard {...row} callback={(characters) => form.onChange('plateNumber', characters)} />
);

/**
 * `key` and `character` take their sizes from the screen's metrics and are added beside the
 * created styles. Outside `create`, `as const` is needed to keep 'center' a literal type, which
 * the style props demand.
 */
const styles = {
  ...StylesUtil.create({
    keyboard: { width: '100%', backgroundColor: '#D5D8DE' },
    bar: { alignItems: 'center', justifyContent: 'center', height: 48, backgroundColor: Colors.card },
    typed: { fontSize: 20, fontWeight: '500', letterSpacing: 3, color: Colors.text },
    finish: { position: 'absolute', right: 0, height: 48, justifyContent: 'center', paddingHorizontal: 16 },
    finishText: { fontSize: 16, fontWeight: '500', color: Colors.theme },
    keys: { padding: 4, paddingTop: 8 },
    row: { flexDirection: 'row' },
    cell: { paddingHorizontal: 3 },
    delete: { marginLeft: 'auto' },
    deleteIcon: { width: 22, height: 22 },
  }),
  key: {
    height: autoHeight(70),
    marginBottom: autoHeight(14),
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.card,
  } as const,
  character: { fontSize: scaleSize(36), color: Colors.text },
};
