import type { ServerValidationError } from '@/network/transformResult';
import { Toast } from '@/platform/toast';
import type { RowDescriptor, RowServerError } from './RowDescriptor';

type Rows = readonly Readonly<RowDescriptor>[];

const lower = (text: string | undefined): string => (text ?? '').toLowerCase();

/** A failure without fields, or a fault of the app, names no row. */
const errorsOf = (reason: unknown): readonly ServerValidationError[] => (Array.isArray(reason) ? reason : []);

/** The message as it was sent, with the server's name of the field replaced by the row's label. */
function inWordsOf(row: Readonly<RowDescriptor>, member: string, message: string): string {
  const start = lower(message).indexOf(member);
  return start < 0 ? message : message.slice(0, start) + (row.label ?? '') + message.slice(start + member.length);
}

/** Finds the rows that the server's refusal speaks of. */
export const FormErrorMapper = {
  /** The marks of the rows. What is wrong deeper inside a row, and what fits no row, is told in a toast. */
  dealCatch(reason: unknown, rows: Rows = []): RowServerError[] {
    const marks: RowServerError[] = [];
    const told: string[] = [];
    for (const { memberNames, errorMessage = '' } of errorsOf(reason)) {
      const member = lower(memberNames?.[0]);
      let isPlaced = false;
      for (const row of member ? rows : []) {
        const { serverName = '', name } = row;
        const errMsg = inWordsOf(row, member, errorMessage);
        if (lower(serverName) === member) {
          marks.push({ serverName, errMsg, name });
        } else if (lower(serverName).includes(`.${member}`)) {
          told.push(errMsg);
          const earlier = marks.findLastIndex((mark) => lower(mark.serverName) === member);
          if (earlier >= 0) marks.splice(earlier, 1);
        } else continue;
        isPlaced = true;
      }
      if (!isPlaced) told.push(errorMessage);
    }
    const text = [...new Set(told)].filter(Boolean).join('\n');
    if (text) Toast.fail(text, 3);
    return marks;
  },

  /** The marks alone. */
  dealCatchObj(reason: unknown, rows: Rows = []): RowServerError[] {
    return errorsOf(reason).flatMap(({ memberNames, errorMessage = '' }) => {
      const member = lower(memberNames?.[0]);
      return rows
        .filter(({ serverName }) => member && lower(serverName) === member)
        .map((row) => ({ serverName: row.serverName!, errMsg: inWordsOf(row, member, errorMessage) }));
    });
  },
};
