import { when } from 'mobx';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { checkStatus } from './checkStatus';
import type { RowDescriptor } from './RowDescriptor';
import { RowCell, type FormOfRows } from './RowCell';
import { bottomKinds, freeKinds, lineKinds } from './rowKinds';
import { contentStartOf, LineRow } from './rows/LineRow';

declare global {
  /** Counts the rows that are drawn, while somebody measures. */
  var __draws: number | undefined;
}

/** How a row stands among its neighbours. */
export interface RowEdges {
  /** A line sets it off from the next row. */
  isParted?: boolean;
  isFirst?: boolean;
  isLast?: boolean;
}

interface FormRowProps extends RowEdges {
  id: string;
  source: RowDescriptor;
  form: FormOfRows;
}

/** Resolves a row when something that it reads has changed. What it shows is drawn anew only when that differs. */
export const FormRow = observer(function FormRow({ id, source, form, ...edges }: FormRowProps) {
  const [cell] = useState(() => new RowCell(form, id));
  const row = cell.resolve(source);
  const hasFailed = form.errors.hasFailed(id);
  // The rule may change as well as the value.
  useEffect(() => {
    const passes = () => checkStatus(source).isPassed;
    return hasFailed ? when(passes, () => form.errors.pass()) : undefined;
  }, [hasFailed, source, form]);
  return <Drawn {...edges} cell={cell} row={row} error={form.errors.textOf(id, row)} form={form} />;
});

interface DrawnProps extends RowEdges {
  cell: RowCell;
  row: Readonly<RowDescriptor>;
  error: string;
  form: FormOfRows;
}

const Drawn = observer(function Drawn({ cell, row, error, form, isParted, isFirst, isLast }: DrawnProps) {
  if (globalThis.__draws !== undefined) globalThis.__draws += 1;
  const InLine = lineKinds[row.rowType];
  const Kind = InLine ?? freeKinds[row.rowType] ?? bottomKinds[row.rowType];
  if (!Kind) {
    console.error('rowType异常:', row.rowType);
    return null;
  }
  const content = <Kind id={cell.id} row={row} commit={cell.commit} inputRef={cell.setInput} form={form} />;
  return (
    <View
      ref={cell.setView}
      style={[
        InLine && styles.line,
        InLine && isParted && styles.parted,
        !!error && styles.wrong,
        isFirst && styles.first,
        isLast && styles.last,
      ]}
    >
      {!!error && (
        <Text role="alert" aria-live="polite" style={[styles.error, { paddingLeft: contentStartOf(row) }]}>
          {error}
        </Text>
      )}
      {InLine ? <LineRow row={row}>{content}</LineRow> : content}
    </View>
  );
});

const styles = StylesUtil.create({
  line: { backgroundColor: Colors.card },
  parted: { borderBottomWidth: 1, borderColor: Colors.line },
  wrong: { borderBottomWidth: 2, borderColor: Colors.warning },
  first: { borderTopLeftRadius: 12, borderTopRightRadius: 12, overflow: 'hidden' },
  last: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12, overflow: 'hidden' },
  error: { paddingTop: 8, paddingRight: 12, fontSize: 13, color: Colors.warning, backgroundColor: Colors.card },
});
