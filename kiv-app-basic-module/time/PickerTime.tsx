/*
 * Draws a form row that shows a date or time and opens the wheels to change it. The value belongs
 * to the owner: it comes in as `select`, and a confirmed choice, a clearing or a press on the
 * long-term box goes out through `onChange`. The row looks different only once the owner passes
 * the new value back. `useSheet` keeps the opened sheet, and `pickTime` decides from the props
 * which wheels it has.
 */
import { useImperativeHandle, type Ref } from 'react';
import { Image, Text, View } from 'react-native';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { AppBasicModule } from '../AppBasicModule';
import { BasicModuleImages } from '../BasicModuleImages';
import { CornerTag } from '../CornerTag';
import { OnceTouch } from '../OnceTouch';
import { CertificateStatus } from '../RowType';
import { StylesUtil } from '../StylesUtil';
import { useSheet } from '../useSheet';
import { isLongTerm, pickTime, toggleLongTerm, type TimeChoice } from './pickTime';

/** For owners that draw the row's value themselves. `pickTime` does the same without a row. */
export interface PickerTimeHandle {
  /**
   * Opens the wheels. `editable` is checked by the row's own touches and not here, so an owner
   * that calls this decides for itself whether the value may change.
   */
  pickerType(): void;
  close(): void;
  clear(): void;
}

export interface PickerTimeProps extends TimeChoice {
  ref?: Ref<PickerTimeHandle>;
  placeholder?: string;
  editable?: boolean;
  /** Offers to clear the value. */
  endView?: unknown;
  /** Leaves the value to the owner to show. */
  isHiddenContent?: boolean;
  /**
   * Adds a tag after the value for the two statuses that `StatusTag` knows.
   */
  certificateStatus?: CertificateStatus;
}

/** The row of a form that holds a date or a time. */
export function PickerTime({ ref, ...props }: PickerTimeProps) {
  const { label, select, placeholder = '', editable = true, endView, isHiddenContent, showLongTerm, onChange } = props;
  const { open, close } = useSheet();
  // Numbers are joined as they are, without padding: [2024, 3, 5] reads 2024-3-5. Null, undefined
  // and an empty list all become '', which brings up the hint and takes away the clear button.
  const value = typeof select === 'string' ? select : (select ?? []).join('-');
  const clear = () => onChange?.('');
  // Passes a function, not a sheet, so that `useSheet` can hide the earlier sheet first and open
  // nothing once the row is gone.
  const pickerType = () => open(() => pickTime(props));
  // Has no dependency list, so the handle is renewed with each render and its methods work with
  // the latest props.
  useImperativeHandle(ref, () => ({ pickerType, close, clear }));

  const { longTerm } = AppBasicModule.appData;
  // Worked out from the value, not stored, so the box can't disagree with the text. On 2026-12-26
  // it is ticked for a text with 2126, 12 and 26 in that order.
  const isUnlimited = isLongTerm(select);
  // Beside the box there is room for a date, and for no longer hint.
  const hint = showLongTerm && editable ? text('source.upd_168') : placeholder;
  // Hidden content is still laid out, in white, so the row keeps its size. The arrow repeats the
  // row's own press and is therefore left out for screen readers.
  return (
    <View style={styles.row}>
      <OnceTouch
        disable={!editable}
        aria-label={[label, value || placeholder].filter(Boolean).join(' ')}
        style={styles.touch}
        onPress={pickerType}
      >
        <Text
          style={[
            styles.value,
            !editable && styles.locked,
            !value && styles.placeholder,
            isHiddenContent && styles.hidden,
          ]}
        >
          {value || hint}
        </Text>
        <StatusTag status={props.certificateStatus} />
      </OnceTouch>
      {showLongTerm && editable && (
        <OnceTouch
          role="checkbox"
          aria-checked={isUnlimited}
          aria-label={longTerm}
          onceTouchTime={0}
          style={styles.longTerm}
          onPress={() => toggleLongTerm(props)}
        >
          <Image
            source={isUnlimited ? BasicModuleImages.check_selected : BasicModuleImages.check_normal}
            style={styles.check}
          />
          <Text style={styles.longTermText}>{longTerm}</Text>
        </OnceTouch>
      )}
      {editable && (
        <OnceTouch aria-hidden tabIndex={-1} style={styles.end} onPress={pickerType}>
          <Image source={BasicModuleImages.right_arrow} style={styles.arrow} />
        </OnceTouch>
      )}
      {editable && !!endView && value !== '' && (
        <OnceTouch aria-label={text('manage.car_354')} style={styles.clear} onPress={clear}>
          <Image source={BasicModuleImages.icon_clear_new} style={styles.clearIcon} />
        </OnceTouch>
      )}
    </View>
  );
}

/** Warns of a certificate that no longer counts, or soon won't. */
function StatusTag({ status }: { status?: CertificateStatus }) {
  const { expiredTips, expiringSoonTips } = AppBasicModule.appData;
  if (status === CertificateStatus.Expired) return <CornerTag text={expiredTips} isGrey />;
  if (status === CertificateStatus.ExpiringSoon) return <CornerTag text={expiringSoonTips} />;
  // Any other status, or none, draws nothing.
  return null;
}

/**
 * `row` has a least height, not a fixed one, so that it can grow when the tag wraps below the
 * date.
 */
const styles = StylesUtil.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  /** A tag that finds no room goes under the date. */
  touch: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    alignSelf: 'stretch',
    paddingVertical: 8,
  },
  value: { flexShrink: 1, fontSize: 15, lineHeight: 21, color: Colors.text },
  locked: { color: Colors.dimText },
  placeholder: { color: Colors.faintText },
  hidden: { color: Colors.white },
  longTerm: { flexDirection: 'row', alignItems: 'center', height: 44, paddingLeft: 4 },
  longTermText: { fontSize: 14, color: Colors.warning },
  check: { width: 20, height: 20, marginRight: 4 },
  end: { height: 44, paddingLeft: 4, justifyContent: 'center' },
  arrow: { width: 16, height: 16 },
  clear: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
  clearIcon: { width: 17, height: 17 },
});
