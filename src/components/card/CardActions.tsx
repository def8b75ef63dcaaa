import { when } from 'mobx';
import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Overlays } from '@/platform/overlays';
import { Toast } from '@/platform/toast';
import type { Question } from '../buttons/ask';
import { CardButton, CardButtonRow, type CardButtonProps } from '../buttons/CardButton';
import { RequestRunner, type RequestSteps } from '../buttons/RequestRunner';
import { ActionMenu } from '../modal/ActionMenu';

/** One thing that can be done with a record: a row of its card's table of actions. */
export interface CardAction<Item> {
  readonly text: TextKey;
  /** Always, if not told. */
  readonly isShown?: (item: Item) => unknown;
  /** What the user reads in place of going on, when a right is missing. */
  readonly refusal?: (item: Item) => TextKey | false | undefined;
  /** Asks `Gate`, or whatever else tells the user by itself why they can't go on. */
  readonly gate?: (item: Item) => boolean;
  readonly question?: TextKey | ((item: Item) => Question);
  /** Opens a scene, which may be handed `refresh`, or sends a request and returns its promise. */
  readonly effect: (item: Item, refresh: () => void) => unknown;
  /** What the user reads when the server has done it. */
  readonly success?: TextKey;
  /** So many wait behind the button. */
  readonly count?: (item: Item) => number | null | undefined;
}

/** An action as any button runs it. */
export function stepsOf<Item>(action: CardAction<Item>, item: Item, onDone?: () => unknown): RequestSteps {
  const { refusal, gate, question, effect, success } = action;
  const asked = typeof question === 'function' ? question(item) : question && { content: text(question) };
  return {
    checkParam: () => {
      const reason = refusal?.(item);
      if (reason) Toast.info(text(reason));
      return !reason && (gate?.(item) ?? true);
    },
    confirmModalConfig: asked && { hideTitle: false, ...asked },
    requestPromise: () => effect(item, () => void onDone?.()),
    dealSuccess: () => {
      if (success) Toast.success(text(success));
      return onDone?.();
    },
  };
}

interface CardActionsProps<Item> {
  /** In the order of their buttons. */
  actions: readonly CardAction<Item>[];
  item: Item;
  /** A request has had a truthy answer: the record is no longer what it was. */
  onDone?: () => unknown;
}

/** Those of the actions that the record has. */
export const shownOf = <Item, Action extends CardAction<Item>>(actions: readonly Action[], item: Item) =>
  actions.filter(({ isShown }) => !isShown || isShown(item));

/** Lists the actions in a sheet, and runs the one that is chosen. */
export async function offerActions<Item>({ actions, item, onDone }: CardActionsProps<Item>, title?: string) {
  const action = await chooseAmong(shownOf(actions, item), title);
  if (action) await new RequestRunner().run(stepsOf(action, item, onDone));
}

interface CardButtonsProps<Item> extends CardActionsProps<Item> {
  /** All stand side by side, however many they are, and only the last one stands out. */
  isSpread?: boolean;
}

/** The buttons of a card: two side by side, or the first and one that lists the others. */
export const CardActions = observer(function CardActions<Item>(props: CardButtonsProps<Item>) {
  const { actions, item, onDone, isSpread } = props;
  const shown = shownOf(actions, item);
  if (shown.length === 0) return null;
  const inLine = shown.length > 2 && !isSpread ? shown.slice(0, 1) : shown;
  const others = shown.slice(inLine.length);
  const buttons = inLine.map((action): CardButtonProps => ({
    type: isSpread && action !== shown.at(-1) ? 'auxiliary' : 'main',
    text: text(action.text),
    ...stepsOf(action, item, onDone),
  }));
  const more = () => offerActions({ actions: others, item, onDone });
  if (others.length > 0) buttons.push({ text: text('manage.car_422'), onceTouchTime: 0, onClick: more });

  return (
    <CardButtonRow>
      {buttons.map((button, place) => (
        <View key={place}>
          <CardButton {...button} />
          <Count value={inLine[place]?.count?.(item)} />
        </View>
      ))}
    </CardButtonRow>
  );
});

/** Nothing, when the sheet goes away in any other way. */
const chooseAmong = <Item,>(actions: readonly CardAction<Item>[], title?: string) =>
  new Promise<CardAction<Item> | undefined>((resolve) => {
    const close = () => sheet.hide();
    const rows = actions.map((action) => ({
      text: text(action.text),
      onPress: () => {
        resolve(action);
        close();
      },
    }));
    const sheet = Overlays.show(<ActionMenu isSheet title={title} actions={rows} onCancel={close} />, {
      position: 'bottom',
      onDismiss: close,
    });
    void when(() => !sheet.isShown).then(() => resolve(undefined));
  });

const Count = ({ value }: { value?: number | null }) =>
  value ? <Text style={styles.count}>{value > 9 ? '9+' : value}</Text> : null;

const styles = StylesUtil.create({
  count: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 16,
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.warning,
    pointerEvents: 'none',
  },
});
