/*
 * Offers `modalData` as chips in a bottom sheet and passes the chosen entry with its index to
 * `onSubmit`. Cancelling just closes the sheet, since `answer` gets nobody to tell.
 */
import { ScrollView } from 'react-native';
import { BottomSheet } from 'kiv-app-basic-module/BottomSheet';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { answer } from './answer';
import type { ModalBodyProps } from './ModalConfig';
import { TabSelector, type TabEntry } from './TabSelector';

/** A choice among ways to pay. */
export function PayMethodModalBody(props: ModalBodyProps) {
  const { modalData, selectIndex, onSubmit } = props.defaultConfig;
  // Anything but an array gives an empty list instead of a crash in `map`.
  const items = Array.isArray(modalData) ? (modalData as readonly (string | TabEntry)[]) : [];
  // What `onSubmit` returns travels back through `answer` to `TabSelector`, so a `false` leaves
  // the earlier chip chosen.
  return (
    <BottomSheet title={text('components.pay_47')} onCancel={answer(props, null)}>
      <ScrollView contentContainerStyle={styles.content}>
        <TabSelector
          items={items}
          selectIndex={selectIndex}
          changeTab={(item, index) => answer(props, () => onSubmit?.(item, index))()}
        />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StylesUtil.create({ content: { minHeight: 180, padding: 16 } });
