/*
 * Draws the chosen text as a row and opens a sheet with the list when it is pressed or when an
 * owner calls `show` through the ref. The choice belongs to the owner: confirming only calls
 * `confirmCall`, and the row changes once a new `selectedValue` comes in.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { Image, Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { useSheet } from 'kiv-app-basic-module/useSheet';
import { pickOne } from 'kiv-app-basic-module/wheel/pickOne';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

/** For owners that draw a trigger of their own. `pickOne` does the same without a picker. */
export interface ModalPickerHandle {
  show(): void;
  close(): void;
}

export interface ModalPickerProps {
  ref?: Ref<ModalPickerHandle>;
  title?: string;
  selectItem?: readonly string[];
  selectedValue?: string;
  confirmCall?: (item: string, index: number) => void;
}

/** Shows one text of a short list and lets the user choose another. */
export function ModalPicker({ ref, title = '', selectItem = [], selectedValue, confirmCall }: ModalPickerProps) {
  // The sheet keeps the title of the first render; a later `title` reaches only the row's label.
  const [firstTitle] = useState(title);
  const { open, close } = useSheet();
  const show = () =>
    open(() =>
      pickOne({
        title: firstTitle,
        entries: selectItem,
        chosen: selectedValue,
        onConfirm: (item, index) => confirmCall?.(item, index),
      }),
    );
  // Having no dependency list, the handle is renewed with each render, so `show` opens with the
  // current list and choice instead of those of the first render.
  useImperativeHandle(ref, () => ({ show, close }));
  return (
    <OnceTouch aria-label={selectedValue || title} style={styles.row} onPress={show}>
      <Text style={styles.value}>{selectedValue}</Text>
      <Image source={Images.icon_iconfont_up} style={styles.arrow} />
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minWidth: 44, minHeight: 44 },
  value: { fontSize: 14, color: Colors.faintText },
  arrow: { width: 10, height: 10, marginLeft: 4 },
});
