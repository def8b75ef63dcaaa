import { Image, Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { useSheet } from 'kiv-app-basic-module/useSheet';
import { pickOne } from 'kiv-app-basic-module/wheel/pickOne';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { tellWaiting } from '@/network/take';
import { Colors } from '@/platform/colors';
import { isRecord } from '@/platform/isRecord';
import { Toast } from '@/platform/toast';
import { whileWaiting } from '@/stores/change';
import { entryTextOf } from '../entryText';
import type { RowProps } from '../RowDescriptor';
import { ChosenText } from './ChosenText';

declare module '../RowDescriptor' {
  interface RowDescriptor {
    /** What an entry is called on the wheel. */
    entryText?: (entry: unknown) => string;
    /** The entry that `select` is the text of. */
    chosenEntry?: unknown;
    /** Entries are people: a name and a phone number. */
    isTwo?: boolean;
    /** The phone number of the one that is chosen. */
    select_a?: string;
    /** Tells the user that there is nothing to choose from. */
    emptyShow?: string;
    /** Asked at a tap without entries: the wait for them, where they are only late or have to be fetched again. */
    awaitEntries?(): Promise<unknown> | undefined;
    /** Takes the place of the row's own choice; rows with a file call it with that. */
    callBack?(result?: unknown): unknown;
    placeholderTextColor?: string;
    /** The choice no longer counts: it is shown in grey. */
    isEnd?: boolean;
    /** The address of a picture before the text. */
    img?: string;
  }
}

const isEntry = (entry: unknown) => typeof entry === 'string' || isRecord(entry);

const personText = (entry: unknown) => `${entryTextOf(entry)} ${(isRecord(entry) && entry.contactPhone) || ''}`;

/** A list that was loaded anew has the same entries in other records. */
const isSame = (one: unknown, other: unknown) =>
  one === other || (isRecord(one) && isRecord(other) && one.id != null && one.id === other.id);

const shownText = (select: unknown) => (typeof select === 'string' || typeof select === 'number' ? `${select}` : '');

/** "picker": one entry of a short list. It reports the entry itself. */
export function PickerRowView({ row, commit }: RowProps) {
  const { selectItem = [], isTwo, emptyShow, callBack, label, entryText, chosenEntry } = row;
  const sheet = useSheet();
  const chosen = shownText(row.select);
  const second = row.select_a;

  const pick = () => {
    const entries = entryText ? selectItem : selectItem.filter(isEntry);
    if (entries.length === 0) {
      const coming = row.awaitEntries?.();
      if (coming) return void whileWaiting(coming);
      Loads.hurry();
      // The form knows of its own list that it is empty. One without words for that is the app's, and may be late.
      if (row.awaitEntries || emptyShow || Loads.isComplete)
        return void Toast.fail(emptyShow || text('components.pic_75'));
      return void tellWaiting();
    }
    const textOf = entryText ?? (isTwo ? personText : entryTextOf);
    const wanted = second ? `${chosen} ${second}` : chosen;
    sheet.open(() =>
      pickOne({
        title: label,
        entries,
        text: textOf,
        chosen:
          entries.find((entry) => isSame(entry, chosenEntry)) ?? entries.find((entry) => textOf(entry) === wanted),
        onConfirm: commit,
      }),
    );
  };

  return (
    <ChosenText
      row={row}
      text={chosen}
      onPress={callBack ?? pick}
      after={!!second && <Text style={styles.second}>{` ${second}`}</Text>}
    />
  );
}

/** "comPicker": what was chosen on a screen that `callBack` opens. */
export const ComPickerView = ({ row }: RowProps) => (
  <ChosenText
    row={row}
    text={shownText(row.select)}
    onPress={row.callBack}
    before={!!row.img && <Image source={{ uri: row.img }} style={styles.picture} />}
  />
);

const styles = StylesUtil.create({
  second: { color: Colors.theme },
  picture: { width: 20, height: 20, marginRight: 6 },
});
