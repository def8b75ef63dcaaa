import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/platform/colors';
import { Overlays, type OverlayHandle } from '@/platform/overlays';
import { BottomSheet } from '../BottomSheet';
import { OnceTouch } from '../OnceTouch';
import { StylesUtil } from '../StylesUtil';
import { ROW } from './row';
import { Wheel } from './Wheel';

export interface WheelColumn<Entry> {
  /** Says what the column chooses: 月, 城市. */
  name: string;
  /** What goes with the entries chosen in the columns before. None: the choice ends before this column. */
  entries: (before: readonly Entry[]) => readonly Entry[];
  text: (entry: Entry) => string;
  /** Its width beside that of the others: 1, if not told. */
  share?: number;
  /** Stands in for a chosen entry that the column doesn't have, or no longer has. The first one, if not told. */
  nearest?: (entries: readonly Entry[], missing: Entry | undefined) => Entry;
}

export interface WheelChoice<Entry> {
  title?: string;
  columns: readonly WheelColumn<Entry>[];
  /** Where the wheels stand at first. */
  chosen: readonly Entry[];
  /** Moves a choice that isn't allowed to one that is: whenever a wheel rests, and when the choice is confirmed. */
  correct?: (chosen: readonly Entry[]) => readonly Entry[];
  /** An answer besides those on the wheels. */
  other?: { text: string; onPress: () => void };
  /** Receives the chosen entries themselves, one for each column. */
  onConfirm: (chosen: readonly Entry[]) => void;
}

/** Opens a sheet with wheels side by side. A choice that isn't confirmed is forgotten. */
export function pickFromWheels<Entry>(choice: WheelChoice<Entry>): OverlayHandle {
  const close = () => sheet.hide();
  const sheet = Overlays.show(<WheelPicker {...choice} onClose={close} />, { position: 'bottom', onDismiss: close });
  return sheet;
}

/** The nearest choice that the columns offer. */
const offered = <Entry,>(columns: readonly WheelColumn<Entry>[], chosen: readonly Entry[]): readonly Entry[] =>
  columns.reduce<readonly Entry[]>((before, { entries, nearest }, index) => {
    const all = before.length === index ? entries(before) : [];
    if (all.length === 0) return before;
    const wanted = chosen[index];
    const isThere = wanted !== undefined && all.includes(wanted);
    return [...before, isThere ? wanted : (nearest?.(all, wanted) ?? all[0]!)];
  }, []);

function WheelPicker<Entry>({
  title,
  columns,
  chosen: start,
  correct = (chosen) => chosen,
  other,
  onConfirm,
  onClose,
}: WheelChoice<Entry> & { onClose: () => void }) {
  const [chosen, setChosen] = useState(() => offered(columns, start));
  // Two wheels may turn between one drawing and the next.
  const latest = useRef(chosen);

  const turn = (column: number, entry: Entry | undefined, isAtRest: boolean) => {
    if (entry === undefined) return;
    const next = offered(
      columns,
      latest.current.map((old, index) => (index === column ? entry : old)),
    );
    latest.current = isAtRest ? correct(next) : next;
    setChosen(latest.current);
  };

  return (
    <BottomSheet
      title={title}
      onCancel={onClose}
      onConfirm={() => {
        onClose();
        onConfirm(correct(latest.current));
      }}
    >
      <View style={styles.wheels}>
        <View style={styles.band} />
        {columns.map(({ name, entries, text, share }, column) => {
          const all = column <= chosen.length ? entries(chosen.slice(0, column)) : [];
          return (
            <Wheel
              key={name}
              name={name}
              share={share}
              count={all.length}
              selected={Math.max(0, all.indexOf(chosen[column]!))}
              text={(row) => text(all[row]!)}
              onTurn={(row, isAtRest) => turn(column, all[row], isAtRest)}
            />
          );
        })}
        <LinearGradient colors={[Colors.card, '#FFFFFF00']} style={[styles.fade, styles.above]} />
        <LinearGradient colors={['#FFFFFF00', Colors.card]} style={[styles.fade, styles.below]} />
      </View>
      {other && (
        <OnceTouch
          style={styles.other}
          onPress={() => {
            onClose();
            other.onPress();
          }}
        >
          <Text style={styles.otherText}>{other.text}</Text>
        </OnceTouch>
      )}
    </BottomSheet>
  );
}

const styles = {
  ...StyleSheet.create({
    band: {
      position: 'absolute',
      left: 12,
      right: 12,
      top: 2 * ROW,
      height: ROW,
      borderRadius: 8,
      backgroundColor: Colors.page,
    },
    fade: { position: 'absolute', left: 0, right: 0, height: 1.5 * ROW, pointerEvents: 'none' },
    above: { top: 0 },
    below: { bottom: 0 },
  }),
  ...StylesUtil.create({
    wheels: { flexDirection: 'row', paddingHorizontal: 12, marginVertical: 8 },
    other: {
      height: 44,
      marginHorizontal: 16,
      marginBottom: 12,
      borderRadius: 8,
      backgroundColor: Colors.page,
      alignItems: 'center',
      justifyContent: 'center',
    },
    otherText: { fontSize: 15, color: Colors.theme },
  }),
};
