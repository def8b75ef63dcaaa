/*
 * Shows what order forms need besides plain rows: plate fields with their own keyboard, agreement
 * rows and the buttons in their various types. A plate field opens the keyboard row below it and
 * closes it once a plate has come back. The buttons either call a handler that shows a toast or
 * start a request that takes a moment.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AgreementRow } from '@/components/AgreementRow';
import { CommonButton } from '@/components/buttons/CommonButton';
import { CommonRow } from '@/components/form/CommonRow';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

const press = (kind?: unknown) => Toast.plain(String(kind));
/**
 * Spread into a button in place of onClick. The object is shared, but each call creates its own
 * promise, so the buttons wait for 1.5 seconds independently of one another.
 */
const send = { requestPromise: () => new Promise((resolve) => setTimeout(resolve, 1500)) };

/** Plates are typed in the form that owns them; the keyboard stands below its rows. */
function Plate({ label, isGua }: { label: string; isGua?: boolean }) {
  const [plate, setPlate] = useState('');
  // Showing the keyboard is kept apart from the plate, so reopening it leaves the last plate in
  // the field until a new one is finished.
  const [showKeyBord, show] = useState(false);
  // Receives the changes of the whole form, so other names are ignored. The keyboard delivers the
  // plate as an array of characters: ['川', 'A', '1'] is joined to 川A1. Storing the text and hiding
  // the keyboard happen together, which makes this the only place that closes it.
  const finish = (name: string, characters: unknown) => {
    if (name !== 'plateNumber') return;
    setPlate((characters as string[]).join(''));
    show(false);
  };
  return (
    <CommonRow
      isShowRoundedCorners
      valueChangedHandler={finish}
      array={[
        { rowType: 'comPicker', label, placeholder: '请输入车牌号', select: plate, callBack: () => show(true) },
        { rowType: 'plateNumber', showKeyBord, isGua, maxLength: isGua ? 7 : 8 },
      ]}
    />
  );
}

/** What the forms of orders have besides common rows. */
export const orderForms: GallerySection = {
  title: '下单',
  // The two Plate instances have separate state, so both keyboards can be open at once. With isGua
  // the plate's maxLength is 7, otherwise 8.
  render: () => (
    <View style={styles.section}>
      <View style={styles.forms}>
        <Plate label="车牌号" />
        <Plate label="挂车车牌" isGua />
      </View>
      <AgreementRow />
      <AgreementRow title="接单前请阅读" />
      <View style={styles.bar}>
        <CommonButton text="驳回" onClick={press} extra="驳回" showLine />
        <CommonButton text="不可用" type="disabled" onClick={press} />
        <CommonButton text="通过" type="main" {...send} />
      </View>
      <CommonButton buttonType="SureButton" {...send} />
      <CommonButton buttonType="StateButton" text="立即提现" onClick={press} />
      <View style={styles.bar}>
        <CommonButton buttonType="CardsButton" text="拒绝" onClick={press} />
        <CommonButton buttonType="CardsButton" text="已接单" type="disabled" onClick={press} />
        <CommonButton
          buttonType="CardsButton"
          text="接单"
          type="main"
          confirmModalConfig={{ content: '确认接单？' }}
          {...send}
        />
      </View>
    </View>
  ),
};

const styles = StylesUtil.create({
  section: { gap: 12 },
  forms: { marginHorizontal: -12 },
  bar: { flexDirection: 'row' },
});
