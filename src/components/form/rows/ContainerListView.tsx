/*
 * Lets the user list containers by type and quantity, one line per type, and hands the entries to
 * the form. The list component owns the lines; each line only reports changes, which are merged by
 * key and passed on through `commit`. Types come from the server, are fetched at mount and kept
 * for all lines. Changes have to go through `show` or `report`, which keep the drawn state and the
 * `latest` ref in step.
 */
import { observer } from 'mobx-react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { settled } from 'kiv-app-basic-module/settled';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { useSheet } from 'kiv-app-basic-module/useSheet';
import { pickOne } from 'kiv-app-basic-module/wheel/pickOne';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { Images } from '@/config/pictures/images';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { Container } from '@/services/auth/container';
import { AuthApi } from '@/services/facades';
import type { RowProps } from '../RowDescriptor';
import { TextField } from '../TextField';
import { IconButton } from './IconButton';

/** Containers of one type; empty texts while the user has not chosen. */
export interface ContainerEntry {
  containerType: string;
  /**
   * Set together with containerType from the picked type, and emptied together with it.
   */
  containerId: string;
  /** As typed. */
  containerNum: string;
  /** The type's name in an order's own record. */
  containerName?: string;
}

/** The complete entries, under the names that the server has for type and quantity. */
export const containersToSend = (entries: readonly ContainerEntry[]) =>
  entries
    .filter(({ containerType, containerNum }) => containerType && containerNum)
    .map((entry) => ({ ...entry, containerName: entry.containerType, number: entry.containerNum }));

/** An entry, and the key under which it is drawn while others come and go around it. */
interface Line {
  /**
   * Not the index: after a removal the index would hand one line's component, with its state, to
   * its neighbour.
   */
  key: number;
  entry: ContainerEntry;
}

/**
 * Counts across all lists of the app and never goes back, so the key of a removed line isn't given
 * out again.
 */
let lastKey = 0;
const lineOf = (entry: ContainerEntry): Line => ({ key: ++lastKey, entry });
const blank = (): Line => lineOf({ containerType: '', containerId: '', containerNum: '' });

/** The records of an order have names of their own for type and quantity. */
const linesOf = (records: RowProps['row']['selectItem'] = []): Line[] =>
  (records as readonly (ContainerEntry & { number?: number | string })[]).map((record) =>
    lineOf({
      ...record,
      containerType: record.containerName ?? '',
      containerNum: String(record.number ?? ''),
    }),
  );

/** "container": the containers that go with an order, by type. */
export function ContainerListView({ row, commit }: RowProps) {
  const { selectItem, onClear, editable = true } = row;
  // `selectItem` is read at the first drawing only; later changes to it don't reach the lines. A
  // record with containerName '20GP' and number 2 starts as type '20GP' and quantity '2'. Without
  // records there is one blank line, so the list is never empty.
  const [lines, setLines] = useState(() => (selectItem?.length ? linesOf(selectItem) : [blank()]));
  // A ref, since nothing drawn depends on the types until a wheel opens.
  const types = useRef<readonly Container[]>([]);

  // A type is chosen on a wheel that may have waited for the server, while a quantity was typed.
  const latest = useRef(lines);

  // The ref has the new lines at once, the state only with the next drawing. A callback made by an
  // earlier drawing can therefore still build on the newest lines.
  const show = (next: Line[]) => setLines((latest.current = next));
  // Commits all entries without their keys, unfinished ones included; `containersToSend` later
  // leaves out those without type or quantity.
  const report = (next: Line[]) => {
    show(next);
    commit(next.map(({ entry }) => entry));
  };

  /** A list that could not be had is asked for again. */
  const getTypes = async () => {
    // An empty answer counts as not loaded, so the next tap asks the server again.
    if (types.current.length === 0) {
      types.current = (await AuthApi.getContainerServiceServiceProxy().getDropDownBoxList('')) ?? [];
    }
    return types.current;
  };

  // As an effect event it can use the row's props without being a dependency, so the effect below
  // runs at mount and not at each new `row`.
  const begin = useEffectEvent(() => {
    // Gives the owner of the row a function with which it can empty the list from outside: one
    // blank line remains, and the form is told.
    onClear?.(() => report([blank()]));
    // Fetched ahead and not awaited, so that the lines can be drawn and typed in meanwhile.
    void settled(getTypes());
  });
  useEffect(() => begin(), []);

  // A change is merged into `latest.current`: if 3 is typed while the wheel of the same line
  // waits, the chosen type joins that 3 instead of undoing it. If the line is gone by then, no key
  // matches and the change is dropped. Adding a line only shows it, because a blank one tells the
  // form nothing yet.
  return (
    <View style={styles.list}>
      <Text style={styles.title}>{text('components.con_112')}</Text>
      {lines.map(({ key, entry }) => (
        <ContainerItemView
          key={key}
          entry={entry}
          editable={editable}
          getTypes={getTypes}
          onChange={(changes) =>
            report(
              latest.current.map((line) => (line.key === key ? { key, entry: { ...line.entry, ...changes } } : line)),
            )
          }
          onRemove={lines.length > 1 ? () => report(lines.filter((line) => line.key !== key)) : undefined}
          onAdd={() => show([...lines, blank()])}
        />
      ))}
    </View>
  );
}

interface ContainerItemProps {
  entry: ContainerEntry;
  editable: boolean;
  getTypes: () => Promise<readonly Container[]>;
  /**
   * Takes only the fields that change; the list keeps the others as they are.
   */
  onChange: (changes: Partial<ContainerEntry>) => void;
  /** The only line stays. */
  onRemove?: () => void;
  onAdd: () => void;
}

/**
 * An observer of its own, because it reads the label's name straight from a store and not from its
 * props.
 */
const ContainerItemView = observer(function ContainerItem({
  entry: { containerType, containerNum },
  editable,
  getTypes,
  onChange,
  onRemove,
  onAdd,
}: ContainerItemProps) {
  const sheet = useSheet();
  const title = text('components.con_52');
  const name = BusinessSettingStore.storeObj.ConteinerName;
  const pick = async () => {
    // Awaited before the sheet opens. If the request fails or brings no types, no empty wheel
    // appears.
    const types = await getTypes();
    if (types.length === 0) return;
    sheet.open(() =>
      pickOne({
        title,
        entries: types,
        text: (type) => type.containerType ?? '',
        chosen: types.find((type) => type.containerType === containerType),
        // Name and id go in one change so that they can't belong to different types; a typed
        // quantity stays.
        onConfirm: (type) => onChange({ containerType: type.containerType, containerId: type.id }),
      }),
    );
  };
  // When not editable, the type can't be tapped, the quantity can't be typed and the three icon
  // buttons are gone. Clearing empties the type but leaves the quantity. On the only line the
  // minus button stays visible but disabled.
  return (
    <View style={styles.item}>
      {!!name && <Text style={styles.label}>{name}</Text>}
      <OnceTouch
        aria-label={containerType || title}
        disable={!editable}
        onceTouchTime={500}
        style={styles.type}
        onPress={pick}
      >
        <Text style={containerType ? styles.value : styles.hint}>{containerType || title}</Text>
      </OnceTouch>
      {editable && containerType !== '' && (
        <IconButton
          label={`${text('manage.car_354')} ${containerType}`}
          icon={Images.common.icon_clear}
          onPress={() => onChange({ containerType: '', containerName: '', containerId: '' })}
        />
      )}
      <View style={styles.number}>
        <TextField
          value={containerNum}
          placeholder={text('components.con_83')}
          keyboardType="numeric"
          regular={Regular.checkInt}
          maxLength={3}
          editable={editable}
          style={styles.digits}
          onChangeText={(containerNum) => onChange({ containerNum })}
        />
      </View>
      {editable && (
        <>
          <IconButton
            label={text('manage.shi_173')}
            icon={Images.common.icon_reduce}
            disable={!onRemove}
            onPress={onRemove}
          />
          <IconButton label={text('components.car_55')} icon={Images.common.icon_add} onPress={onAdd} />
        </>
      )}
    </View>
  );
});

/**
 * The label gets at most a quarter of the width and the quantity a fixed 84, so the type takes up
 * what is left.
 */
const styles = StylesUtil.create({
  list: { flex: 1 },
  title: {
    paddingVertical: 12,
    fontSize: 15,
    fontWeight: '500',
    color: Colors.text,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  item: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  label: { maxWidth: '25%', marginRight: 8, fontSize: 15, color: Colors.text },
  type: { flex: 1, minHeight: 44, justifyContent: 'center' },
  value: { fontSize: 15, color: Colors.text },
  hint: { fontSize: 15, color: Colors.faintText },
  number: { flexDirection: 'row', width: 84, marginVertical: 4, borderRadius: 8, backgroundColor: Colors.page },
  digits: { fontSize: 14, textAlign: 'center' },
});
