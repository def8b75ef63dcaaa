/*
 * Shows one kind of unit as a searchable list with ticks, an edit button per row and a bar to
 * remove or add. What differs between kinds comes in through `kind`; the paging, the selection and
 * the waiting are handled here. Ticked rows are held in an observable map that the bar and the
 * rows read. Forms and pools are handed `refresh`, so that the list loads again after a change
 * made in them. A removal goes from `remove` to `removed`, which tells the user, empties the
 * selection and reloads.
 */
import { observable, runInAction } from 'mobx';
import { Observer } from 'mobx-react';
import { createRef, type ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { sendOnce } from '@/components/buttons/sendOnce';
import { findRow } from '@/components/list/findRow';
import type { ListQuery, PagedListHandle } from '@/components/list/TabPagedList';
import { Tick } from '@/components/Tick';
import { AuditState } from '@/config/enums/certification';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { FleetMember } from '@/services/auth/certification';
import { whileWaiting } from '@/stores/change';
import { UnitCard, type UnitFace } from './UnitCard';
import { UnitList, type UnitListProps } from './UnitList';

/**
 * Only the id is certain. A row that came without an auditState counts as not audited, so it can't
 * be ticked.
 */
type Member = Pick<FleetMember, 'id'> & Partial<FleetMember>;

/** All in which the lists of an enterprise's cars, drivers, ships and ship owners differ. */
export interface FleetKind<Row extends Member, Detail> extends Pick<
  UnitListProps<Row>,
  'requestApi' | 'emptyView' | 'skipsSameSearch'
> {
  readonly faceOf: (row: Row) => UnitFace;
  /** Marks a disabled unit. */
  readonly disabledText?: TextKey;
  /** Further buttons of a row. */
  readonly renderButtons?: (row: Row, refresh: () => void) => ReactNode;
  /** Until it is audited, if not told. */
  readonly mayEdit?: (row: Row) => unknown;
  readonly createText: TextKey;
  readonly addText?: TextKey;
  /**
   * An empty result is told to the user as a failure, and no form opens.
   */
  readonly getDetail: (row: Row) => Promise<Detail>;
  /** The toast while the detail is fetched. */
  readonly fetchingText?: TextKey;
  /** Without a record for a new unit. */
  readonly openForm: (form: { data?: Detail; isDetails?: boolean }, refresh: () => void) => unknown;
  readonly openPool: (refresh: () => void) => unknown;
  /** Gets the rows in the order in which they were selected. */
  readonly remove: (rows: Row[]) => Promise<unknown>;
  /** The selection outlasts searches and pages, and units can be added meanwhile. */
  readonly keepsSelection?: boolean;
}

export interface FleetListProps {
  title?: string;
  /** Told when the user leaves: the opener's counts may have changed. */
  refreshData?: () => unknown;
}

export const isAudited = ({ auditState }: Member) => auditState === AuditState.Audited;

/** The units of one kind that an enterprise works with: it creates, corrects, adds and removes them here. */
export class FleetList<Row extends Member, Detail> extends BaseScreen<
  FleetListProps & { kind: FleetKind<Row, Detail> }
> {
  /**
   * Empty until the list is mounted, so `refresh` does nothing before that.
   */
  private readonly list = createRef<Pick<PagedListHandle, 'onRefresh'>>();
  /**
   * Keyed by id, so a row that is loaded again under the same id still shows as ticked. The map
   * keeps the order of insertion, which gives `remove` its order: tick A, tick B, untick A and
   * tick it again, and the rows are B, A. Being shallow, it leaves the row objects as they came.
   */
  private readonly selection = observable.map<string, Row>(undefined, { deep: false });

  override clearData() {
    this.props.refreshData?.();
  }

  private refresh = () => this.list.current?.onRefresh();

  private unselect = () => runInAction(() => this.selection.clear());

  /**
   * `delete` answers true if the row was ticked, and then `set` is skipped; otherwise nothing was
   * deleted and the row is added.
   */
  private toggle = (row: Row) => runInAction(() => this.selection.delete(row.id) || this.selection.set(row.id, row));

  /**
   * Stands between the list and the kind's request to drop the selection with each page that
   * arrives, the second and later ones too, unless the kind keeps it. The selection goes only
   * after the answer: a request that fails leaves it as it was.
   */
  private fetchPage = async (query: ListQuery) => {
    const page = await this.props.kind.requestApi(query);
    if (!this.props.kind.keepsSelection) this.unselect();
    return page;
  };

  private async open(row: Row, isDetails: boolean) {
    const { getDetail, openForm, fetchingText } = this.props.kind;
    // Must be taken before the wait, as it marks where the user was when the row was pressed.
    const isStillHere = Actions.noteWish();
    const data = await whileWaiting(getDetail(row), fetchingText);
    // Comes before both outcomes, so that a late answer neither opens a form nor shows the failure
    // toast over a scene that the user has moved on to.
    if (!isStillHere()) return;
    if (data) openForm({ data, isDetails }, this.refresh);
    else Toast.fail(text('components.pic_75'));
  }

  private create = () => this.props.kind.openForm({}, this.refresh);

  private add = () => this.props.kind.openPool(this.refresh);

  private remove = () => {
    const { remove, requestApi } = this.props.kind;
    // Copied once, so that what is sent, the subject and the later look-up all speak of the same
    // rows even if the ticks change while it is under way.
    const rows = [...this.selection.values()];
    const ids = rows.map(({ id }) => id);
    // Asks the kind directly with an empty search, and not through `fetchPage`: the words in the
    // search box must not hide a row that is still there, and the look-up must not clear the
    // selection.
    const wholeList = (paging: ListQuery['paging']) => requestApi({ queryKey: '', startTime: '', endTime: '', paging });
    return sendOnce({
      subject: `remove ${ids.join()}`,
      // The kind's answer may be anything, even undefined; true marks the sending as a success.
      send: () => whileWaiting(remove(rows), 'appLogisticsHint:toast.deletin').then(() => true),
      // Done only if none of the rows is left. With ids a and b, where a is gone and b is still
      // listed, b is found and the result is false.
      lookUp: async () => !(await findRow(wholeList, ({ id }) => ids.includes(id))),
      doneText: false,
    });
  };

  /**
   * Clears the selection itself, since for a kind that keeps it the reload would leave the removed
   * rows ticked.
   */
  private removed = () => {
    Toast.success(text('appLogisticsHint:toast.operationsuccessful'));
    this.unselect();
    this.refresh();
  };

  private renderItem = (row: Row) => {
    // The default for mayEdit closes over this row and takes no argument. A kind that gives its
    // own replaces the audit check altogether, so it can let audited rows be edited too.
    const { faceOf, disabledText, renderButtons, mayEdit = () => !isAudited(row) } = this.props.kind;
    const face = faceOf(row);
    const isSelected = this.selection.has(row.id);
    return (
      <UnitCard {...face} isSelected={isSelected} onPress={() => this.open(row, true)}>
        <View style={styles.end}>
          {!isAudited(row) && <Text style={styles.state}>{row.auditState_Text}</Text>}
          {disabledText && row.isStart === false && <Text style={styles.disabled}>{text(disabledText)}</Text>}
          {renderButtons?.(row, this.refresh)}
        </View>
        {!!mayEdit(row) && (
          <OnceTouch
            aria-label={`${text('mine.cre_152')} ${face.name ?? ''}`}
            style={styles.control}
            onPress={() => this.open(row, false)}
          >
            <Image source={Images.common.edit} style={styles.icon} />
          </OnceTouch>
        )}
        {isAudited(row) ? (
          <Tick aria-label={face.name} isTicked={isSelected} style={styles.control} onPress={() => this.toggle(row)} />
        ) : (
          // Where rows have buttons, the pencil takes the tick's place, so that they line up.
          !(renderButtons && mayEdit(row)) && <View style={styles.control} />
        )}
      </UnitCard>
    );
  };

  /**
   * Drawn inside an Observer, so a tick redraws the bar without a new render of the scene.
   * Removing needs a selection; adding is shown as available only without one, unless the kind
   * keeps its selection.
   */
  private renderBar = () => {
    const hasSelection = this.selection.size > 0;
    const mayAdd = !hasSelection || this.props.kind.keepsSelection;
    return (
      <ButtonBar>
        <FlexButton
          text={text('mine.cre_191')}
          type={hasSelection ? 'main' : 'disabled'}
          disable={!hasSelection}
          buttonStyle={styles.remove}
          requestPromise={this.remove}
          dealSuccess={this.removed}
        />
        <FlexButton
          text={text(this.props.kind.addText ?? 'mine.ind_317')}
          type={mayAdd ? 'main' : 'disabled'}
          onClick={this.add}
        />
      </ButtonBar>
    );
  };

  renderView() {
    const { title, kind } = this.props;
    return (
      <UnitList<Row>
        ref={this.list}
        title={title}
        right={{ text: kind.createText, onPress: this.create }}
        requestApi={this.fetchPage}
        renderItem={this.renderItem}
        emptyView={kind.emptyView}
        skipsSameSearch={kind.skipsSameSearch}
      >
        <Observer>{this.renderBar}</Observer>
      </UnitList>
    );
  }
}

const styles = StylesUtil.create({
  end: { alignItems: 'flex-end', paddingRight: 4, paddingVertical: 8 },
  state: { fontSize: 12, color: Colors.faintText },
  disabled: { fontSize: 12, color: Colors.warning },
  control: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', width: 44 },
  icon: { width: 20, height: 20 },
  remove: { backgroundColor: Colors.warning },
});
