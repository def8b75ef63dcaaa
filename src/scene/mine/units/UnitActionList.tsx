import { CardButton } from '@/components/buttons/CardButton';
import type { RowPlace } from '@/components/list/TabPagedList';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import { whileWaiting } from '@/stores/change';
import { UnitCard, type UnitFace } from './UnitCard';
import { UnitList, type UnitListProps } from './UnitList';

/** What the button of each row does. */
export interface UnitAction<Row> {
  readonly text: TextKey;
  readonly send: (row: Row) => Promise<unknown>;
  /** The toasts while it is sent, and afterwards. */
  readonly waiting?: TextKey;
  readonly done?: { readonly kind: 'success' | 'info'; readonly text: TextKey };
}

/** The action of a pool: takes a unit into the fleet. */
export const adding = <Row,>(send: UnitAction<Row>['send']): UnitAction<Row> => ({
  text: 'mine.ind_317',
  send,
  waiting: 'appLogisticsHint:toast.loading',
  done: { kind: 'success', text: 'appLogisticsHint:toast.addedsuccessfully' },
});

interface UnitActionListProps<Row extends object> extends Omit<UnitListProps<Row>, 'renderItem' | 'title' | 'ref'> {
  title: TextKey;
  faceOf: (row: Row) => UnitFace;
  action: UnitAction<Row>;
  /** Tells the opener of each change; the scene stays, and loads anew. */
  onDone?: () => unknown;
}

/** A pool, or a page of relations: one press adds, binds or unbinds a unit. */
export function UnitActionList<Row extends object>(props: UnitActionListProps<Row>) {
  const { title, faceOf, action, onDone, ...list } = props;
  const { send, waiting, done } = action;

  const renderItem = (row: Row, { onRefresh }: RowPlace) => {
    const reload = () => {
      onRefresh();
      onDone?.();
    };
    return (
      <UnitCard {...faceOf(row)}>
        <CardButton
          type="main"
          text={text(action.text)}
          requestPromise={() => (waiting ? whileWaiting(send(row), waiting) : send(row))}
          dealResponse={() => {
            if (done) Toast[done.kind](text(done.text));
            reload();
          }}
        />
      </UnitCard>
    );
  };

  return <UnitList<Row> {...list} title={text(title)} renderItem={renderItem} />;
}
