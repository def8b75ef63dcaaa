import { Image, Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { useSheet } from 'kiv-app-basic-module/useSheet';
import { pickOne } from 'kiv-app-basic-module/wheel/pickOne';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { RowProps } from '../RowDescriptor';
import { ChosenText } from './ChosenText';

declare module '../RowDescriptor' {
  interface RowDescriptor {
    /** Entries are people: a name and a phone number. */
    isTwo?: boolean;
    /** The phone number of the one that is chosen. */
    select_a?: string;
    /** Tells the user that there is nothing to choose from. */
    emptyShow?: string;
    /** Takes the place of the row's own choice; rows with a file call it with that. */
    callBack?(result?: unknown): unknown;
    placeholderTextColor?: string;
    /** The choice no longer counts: it is shown in grey. */
    isEnd?: boolean;
    /** The address of a picture before the text. */
    img?: string;
  }
}

interface Entry {
  name?: string;
  label?: string;
  contactPhone?: string;
}

const isEntry = (entry: unknown): entry is string | Entry =>
  typeof entry === 'string' || (typeof entry === 'object' && entry !== null);

const textOf = (entry: string | Entry, isTwo = false): string => {
  if (typeof entry === 'string') return entry;
  const text = entry.name || entry.label || '';
  return isTwo ? `${text} ${entry.contactPhone ?? ''}` : text;
};

const shownText = (select: unknown) => (typeof select === 'string' || typeof select === 'number' ? `${select}` : '');

/** "picker": one entry of a short list. */
export function PickerRow({ row, commit }: RowProps) {
  const { selectItem = [], isTwo, emptyShow, callBack, label } = row;
  const sheet = useSheet();
  const chosen = shownText(row.select);
  // An owner that keeps what was reported has both parts in one text.
  const [, name = chosen, phone = ''] = (isTwo && !row.select_a && /^(.*) (.*)$/.exec(chosen)) || [];
  const second = row.select_a || phone;

  const pick = () => {
    const entries = selectItem.filter(isEntry);
    if (entries.length === 0) {
      Toast.fail(emptyShow || text('components.pic_75'));
      return;
    }
    const wanted = isTwo ? `${name} ${second}` : chosen;
    sheet.open(() =>
      pickOne({
        title: label,
        entries,
        text: (entry) => textOf(entry, isTwo),
        chosen: entries.find((entry) => textOf(entry, isTwo) === wanted),
        onConfirm: (entry, index) => commit(textOf(entry, isTwo), index),
      }),
    );
  };

  return (
    <ChosenText
      row={row}
      text={name}
      onPress={callBack ?? pick}
      after={
        !!second && (
          <Text numberOfLines={1} style={styles.second}>
            {second}
          </Text>
        )
      }
    />
  );
}

/** "comPicker": what was chosen on a screen that `callBack` opens. */
export const ComPickerRow = ({ row }: RowProps) => (
  <ChosenText
    row={row}
    text={shownText(row.select)}
    onPress={row.callBack}
    before={!!row.img && <Image source={{ uri: row.img }} style={styles.picture} />}
  />
);

const styles = StylesUtil.create({
  second: { flexShrink: 0, marginLeft: 4, fontSize: 15, color: '#FFA632' },
  picture: { width: 20, height: 20, marginRight: 6 },
});
