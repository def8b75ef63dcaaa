import { observer } from 'mobx-react';
import { Component, createRef, type ComponentRef } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { tellRefusal } from '@/network/tellRefusal';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import { Toast } from '@/platform/toast';
import { Editable } from '../Editable';
import { NavBar } from '../NavBar';
import type { PhotoSlots } from '../photo/PhotoSlots';
import { checkStatus, isToldInToast } from './checkStatus';
import { FormErrorMapper } from './FormErrorMapper';
import { FormErrors, valueOf, type RowEntry } from './FormErrors';
import { FormRow } from './FormRow';
import type { FormOfRows, RowCell } from './RowCell';
import type { CommonRowProps, RowDescriptor, RowKind, RowServerError } from './RowDescriptor';
import { bottomKinds } from './rowKinds';
import { isPassShowRules } from './showRules';

/** Each row keeps its name while rows come and go around it. */
function entriesOf(rows: readonly RowDescriptor[]): RowEntry[] {
  const counts = new Map<string, number>();
  return rows.map((row) => {
    const name = row.serverName || row.name || row.rowType;
    const count = counts.get(name) ?? 0;
    counts.set(name, count + 1);
    return { id: count ? `${name} ${count}` : name, row };
  });
}

/** A new card begins with every row that asks for one. */
function cardsOf(entries: readonly RowEntry[]): RowEntry[][] {
  const cards: RowEntry[][] = [];
  for (const entry of entries) {
    if (entry.row.isGroup || !cards.length) cards.push([]);
    cards.at(-1)!.push(entry);
  }
  return cards;
}

/** How long the form takes to scroll to a row before the keyboard comes up for it. */
const SCROLL_TIME = 500;
/** The row before a wrong one stays in view: it tells where in the form the user is. */
const ROOM_ABOVE = 56;

/** A form drawn from a list of rows. It holds no data: edits go to the owner, values come with the rows. */
@observer
export class CommonRow extends Component<CommonRowProps> implements FormOfRows {
  readonly cells = new Map<string, RowCell>();
  readonly photos = new Map<string, PhotoSlots>();
  readonly errors = new FormErrors();
  private readonly scrollView = createRef<ComponentRef<typeof ScrollView>>();
  private readonly content = createRef<ComponentRef<typeof View>>();
  private timer?: ReturnType<typeof setTimeout>;

  get rows(): readonly RowDescriptor[] {
    return this.props.array ?? [];
  }

  get shown(): string {
    const shown = this.rows.filter((row) => !row.isAside && isPassShowRules(row));
    return JSON.stringify(shown.map((row) => [row.label, valueOf(row), row.select_a, row.editable]));
  }

  checkParam = (): boolean => {
    this.inputTextBlur();
    const entries = entriesOf(this.rows);
    this.errors.pass();
    for (const entry of entries) {
      if (!this.isShown(entry)) continue;
      if (this.cells.get(entry.id)?.input?.isWaiting?.()) {
        this.bringIntoView(entry);
        return false;
      }
      const { isPassed, tips } = checkStatus(entry.row);
      if (isPassed) continue;
      if (isToldInToast(entry.row)) Toast.fail(tips);
      // There is no telling yet that the user has chosen nothing.
      const isComing = entry.row.awaitEntries?.();
      this.errors.fail(entry, isComing ? text('appLogisticsHint:toast.waitingfordataacquisition') : tips);
      this.bringIntoView(entry);
      return false;
    }
    return entries.length > 0;
  };

  showServerState = (errors: readonly RowServerError[]): void => {
    const first = this.errors.refuse(errors, entriesOf(this.rows));
    if (first) this.bringIntoView(first);
  };

  dealCatch = (reason: unknown): void => {
    // Who has left the form can see no marks.
    if (!this.content.current) tellRefusal(reason);
    // A request that never got an answer changes nothing.
    else if (Array.isArray(reason) && reason.length) this.showServerState(FormErrorMapper.dealCatch(reason, this.rows));
  };

  notePhotosSent = (): (() => void) => {
    const refusals = [...this.photos.values()].map((slots) => slots.noteSent());
    return () => refusals.forEach((takeBack) => takeBack());
  };

  deleteImages = async (): Promise<void> => {
    await Promise.all([...this.photos.values()].map((slots) => slots.deleteImages()));
  };

  inputTextBlur = (): void => this.cells.forEach(({ input }) => input?.blur());

  finishTyping = (): Promise<void> => {
    this.inputTextBlur();
    // Drawn together with what the owner has made of it.
    return new Promise((resolve) => this.forceUpdate(resolve));
  };

  withoutHidden = <Fields extends object>(fields: Fields): Partial<Fields> => {
    const entries = entriesOf(this.rows);
    const hidden = new Set(entries.map(({ row }) => row.name));
    for (const { row } of entries.filter(this.isShown)) hidden.delete(row.name);
    return Object.fromEntries(Object.entries(fields).filter(([name]) => !hidden.has(name))) as Partial<Fields>;
  };

  onChange = (row: Readonly<RowDescriptor> | string, value: unknown, index = 0): void => {
    const { name = '', changeValue }: Partial<RowDescriptor> = typeof row === 'string' ? { name: row } : row;
    this.props.valueChangedHandler?.(name, value, index);
    changeValue?.(value, index);
  };

  isShown = ({ id, row }: RowEntry): boolean => this.errors.isNamed(id) || isPassShowRules(row);

  override componentWillUnmount() {
    clearTimeout(this.timer);
  }

  override render() {
    const { navigation, containerStyle, formContainerStyle, formContainerType, isShowRoundedCorners } = this.props;
    const entries = entriesOf(this.rows);
    const cards = cardsOf(entries.filter(({ row }) => !(row.rowType in bottomKinds)));
    const below = entries.filter(({ row }) => row.rowType in bottomKinds);
    // The buttons take their own room, which differs from phone to phone.
    const rowsStyle = [
      formContainerStyle,
      below.some(({ row }) => row.rowType === 'bottomButtonGroup') && styles.flush,
    ];
    const content = (
      <Editable ref={this.content}>
        {cards.map((card) => (
          <Card
            key={card[0]!.id}
            entries={card}
            form={this}
            isOneOfMany={cards.length > 1}
            isRounded={isShowRoundedCorners}
          />
        ))}
      </Editable>
    );
    return (
      <View style={containerStyle}>
        {navigation && <NavBar {...navigation} />}
        {formContainerType === 'ScrollView' ? (
          <ScrollView
            ref={this.scrollView}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            automaticallyAdjustKeyboardInsets
            style={rowsStyle}
          >
            {content}
            <View style={styles.foot} />
          </ScrollView>
        ) : (
          <View style={[styles.rows, rowsStyle]}>{content}</View>
        )}
        <View style={styles.below}>
          {below.map(({ id, row }) => (
            <Below key={id} id={id} row={row} form={this} />
          ))}
        </View>
      </View>
    );
  }

  private bringIntoView({ id }: RowEntry) {
    // It may have been hidden until now.
    requestAnimationFrame(() => this.scrollTo(id));
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.cells.get(id)?.input?.focus();
      // The cursor ends a long scroll early, with the field in view and the words above it not. A browser takes that
      // scroll to be still on its way, and would begin none to the same place.
      this.scrollTo(id, Platform.OS !== 'web');
    }, SCROLL_TIME);
  }

  private scrollTo(id: string, animated = true) {
    const content = this.content.current;
    if (!content) return;
    this.cells
      .get(id)
      ?.view?.measureLayout(content, (_left, top) =>
        this.scrollView.current?.scrollTo({ y: Math.max(top - px2dp(ROOM_ABOVE), 0), animated }),
      );
  }
}

interface CardProps {
  entries: readonly RowEntry[];
  form: FormOfRows;
  isOneOfMany: boolean;
  isRounded?: boolean;
}

/** These stand on the ground of the page, and end a block of white rows. */
const GROUND: ReadonlySet<RowKind> = new Set(['line', 'buttonGroup', 'custom']);

/** Rows that belong together. It knows which of them are shown, and the rows know the rest. */
const Card = observer(function Card({ entries, form, isOneOfMany, isRounded = false }: CardProps) {
  const shown = entries.filter(form.isShown);
  if (!shown.length) return null;
  const isEdge = (neighbour: RowEntry | undefined) => !neighbour || GROUND.has(neighbour.row.rowType);
  // A button has its own.
  const hasCorners = ({ rowType }: RowDescriptor) => isRounded && rowType !== 'buttonGroup';
  return (
    <View style={[styles.card, (isOneOfMany || isRounded) && styles.aside, isOneOfMany && styles.white]}>
      {shown.map(({ id, row }, index) => (
        <FormRow
          key={id}
          id={id}
          source={row}
          form={form}
          isParted={!isEdge(shown[index + 1])}
          isFirst={hasCorners(row) && isEdge(shown[index - 1])}
          isLast={hasCorners(row) && isEdge(shown[index + 1])}
        />
      ))}
    </View>
  );
});

/** What stands below the rows is there unless it is hidden outright. */
const Below = observer(function Below({ id, row, form }: RowEntry & { form: FormOfRows }) {
  return row.hideRow ? null : <FormRow id={id} source={row} form={form} />;
});

const styles = StylesUtil.create({
  rows: { flexShrink: 1 },
  foot: { height: 12 },
  flush: { marginBottom: 0 },
  below: { marginTop: 'auto' },
  card: { marginTop: 8 },
  aside: { marginHorizontal: 12 },
  white: { borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.card },
});
