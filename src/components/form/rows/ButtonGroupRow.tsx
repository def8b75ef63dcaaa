import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { CommonButton, type CommonButtonProps } from '../../buttons/CommonButton';
import { isOutcomeUnknown } from '@/network/transformResult';
import type { Questions } from '@/stores/Questions';
import type { FormHandle, RowDescriptor, RowProps } from '../RowDescriptor';

/** A button of a form. It checks the form before it sends when it has `isCanRequest`. */
export interface FormButton extends Omit<CommonButtonProps, 'checkParam' | 'dealCatch'> {
  hideRow?: boolean;
  /** The press waits a moment for what they haven't been told; what it sends asks whether they hold it back. */
  questions?: Questions;
  /** Whether the photos are complete; asked before the rows. */
  checkImage?: () => boolean;
  /** Takes the refusal of the server and the rows, to mark them. Without it the form marks them. */
  dealCatch?: (reason: unknown, rows: readonly RowDescriptor[]) => unknown;
  defaultCatch?: boolean;
  skipsCheck?: boolean;
  deletesImages?: boolean;
}

export interface ButtonGroup {
  style?: StyleProp<ViewStyle>;
  buttons: readonly FormButton[];
}

declare module '../RowDescriptor' {
  interface RowDescriptor {
    buttonGroup?: readonly ButtonGroup[];
  }
}

/** What the form adds to a button: its check before, its marks after. */
function inForm(described: FormButton, form: FormHandle): CommonButtonProps {
  const { questions, checkImage, dealCatch, defaultCatch, skipsCheck, deletesImages, ...button } = described;
  const { isCanRequest, requestPromise, dealResponse } = button;
  let endSending: (() => void) | undefined;
  const checkParam = async () => {
    await form.finishTyping();
    await questions?.catchUp(() => form.shown);
    return (!checkImage || Boolean(checkImage())) && form.checkParam();
  };
  return {
    ...button,
    checkParam: isCanRequest && !skipsCheck ? checkParam : undefined,
    requestPromise:
      requestPromise &&
      (() => {
        const request = requestPromise();
        if (request instanceof Promise) endSending = form.notePhotosSent();
        return request;
      }),
    dealResponse:
      dealResponse &&
      ((result, holder) => {
        form.showServerState([]);
        if (result !== false) {
          if (deletesImages) void form.deleteImages();
          endSending?.();
        }
        return dealResponse(result, holder);
      }),
    dealCatch(reason) {
      if (!isOutcomeUnknown(reason)) endSending?.();
      if (dealCatch && !defaultCatch) dealCatch(reason, form.rows);
      else form.dealCatch(reason);
    },
  };
}

const groupsOf = ({ row, form }: RowProps, isBar = false) =>
  row.buttonGroup?.map(({ style, buttons }, group) => (
    <View key={group} style={[isBar && styles.sideBySide, style]}>
      {buttons.map((button, index) => !button.hideRow && <CommonButton key={index} {...inForm(button, form)} />)}
    </View>
  ));

/** "buttonGroup": buttons among the rows. */
export const ButtonGroupRow = (props: RowProps) => groupsOf(props);

/** "bottomButtonGroup": buttons side by side at the lower edge of the form. */
export function ButtonBarRow(props: RowProps) {
  return <View style={styles.bar}>{groupsOf(props, true)}</View>;
}

const styles = StylesUtil.create({
  sideBySide: { flexDirection: 'row' },
  bar: { backgroundColor: Colors.card },
});
