/*
 * Shows a dialog in which the user may pick a reason for refusing a grab and, for the last reason,
 * add a memo. The rows and the sending share one observable object. The rows write to it through
 * an action, and the dialog's send hands a copy of it to the caller's function.
 */
import { action, observable } from 'mobx';
import { StyleSheet } from 'react-native';
import { CommonRow } from '@/components/form/CommonRow';
import { fieldsOf, row } from '@/components/form/row';
import { sendFromDialog } from '@/components/modal/sendFromDialog';
import { text } from '@/i18n/TranslateFactory';
import type { ScrambleAction } from '@/services/bill/scramble';

/** The reason travels as the text that the user has read. */
type Refusal = Omit<ScrambleAction, 'driverScrambleId'>;

const OTHER = 'source.rea_15';
const reasons = ['source.rea_13', 'source.rea_14', OTHER] as const;

function reasonRows(refusal: Refusal) {
  const field = fieldsOf(
    () => refusal,
    action((changes: Partial<Refusal>) => Object.assign(refusal, changes)),
  );
  return [
    row('picker', {
      ...field('actionReason'),
      label: 'source.rea_9',
      labelWidth: 68,
      placeholder: 'source.rea_11',
      numberOfLines: 2,
      entries: () => reasons.map((reason) => text(reason)),
    }),
    row('input', {
      ...field('actionReasonMemo'),
      placeholder: 'source.rea_24',
      maxLength: 30,
      multiline: true,
      hasLines: true,
      // The picker stores translated text, so the comparison needs the translation too; comparing
      // with the bare key would keep the memo hidden.
      isShown: () => refusal.actionReason === text(OTHER),
    }),
  ];
}

/** Asks why a grab is refused, and sends it. Neither reason nor memo is needed. */
export function askRefusal<Result>(send: (refusal: Refusal) => Promise<Result>) {
  const refusal = observable({ actionReason: '', actionReasonMemo: '' });
  return sendFromDialog({
    title: text('source.sub_284'),
    content: <CommonRow array={reasonRows(refusal)} containerStyle={styles.rows} />,
    // A plain copy, so that later changes to the form don't reach the request.
    send: () => send({ ...refusal }),
  });
}

const styles = StyleSheet.create({ rows: { alignSelf: 'stretch', marginHorizontal: -16 } });
