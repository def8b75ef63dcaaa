/*
 * Draws the buttons that suit a grab's status and ties each to its operation. The status selects a
 * list of actions, and stepsOf turns each action, with the grab and onDone, into the props of a
 * button. Refusing and confirming ask for a reason before they call the service, and sending a car
 * opens a screen of its own that takes over the refresh.
 */
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardButton } from '@/components/buttons/CardButton';
import { stepsOf, type CardAction } from '@/components/card/CardActions';
import { askReason } from '@/components/modal/askReason';
import { DriverScrambleStatus, ScrambleClassEnum } from '@/config/enums/grabbing';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { BillReview } from '@/services/facades';
import { askRefusal } from './askRefusal';
import type { PoolEntry } from './poolEntry';

/** These operations say nothing by their result. */
const done = () => true;

const refused: CardAction<PoolEntry> = {
  text: 'source.sub_367',
  // The pool entry's id is sent as driverScrambleId, together with the fields that askRefusal
  // collects.
  effect: ({ id: driverScrambleId }) =>
    askRefusal((refusal) =>
      BillReview.getScrambleService()
        .driverScrambleRefused({ driverScrambleId, ...refusal })
        .then(done),
    ),
};

const conFirm: CardAction<PoolEntry> = {
  text: 'source.sub_368',
  // The request is made in the callback, so it starts only once askReason hands over a text.
  effect: ({ id: driverScrambleId }) =>
    askReason({ title: 'source.sub_251', placeholder: 'source.sub_261', maxLength: 30 }, (actionReasonMemo) =>
      BillReview.getScrambleService().driverScrambleConFirm({ driverScrambleId, actionReasonMemo }).then(done),
    ),
};

const sendCar: CardAction<PoolEntry> = {
  text: 'source.sen_34',
  // The refresh is passed on because the work ends in the other screen. Only a TelReserve grab
  // makes that screen show its price field.
  effect: (data, refreshList) =>
    Actions.open('SendCar', { data, refreshList, showPrice: data.scrambleClass === ScrambleClassEnum.TelReserve }),
};

/**
 * The order in an array is the order of the buttons: refuse, then confirm. A status without an
 * entry gives an empty bar.
 */
const actionsByStatus: Partial<Record<DriverScrambleStatus, readonly CardAction<PoolEntry>[]>> = {
  [DriverScrambleStatus.Priced]: [refused, conFirm],
  [DriverScrambleStatus.Winning]: [sendCar],
};

/** What the publisher can do with a grab. */
export function GrabButtons({ item, onDone }: { item: PoolEntry; onDone: () => void }) {
  // A grab without a status is looked up as None, which has no entry here and so gets no buttons.
  const actions = actionsByStatus[item.status ?? DriverScrambleStatus.None];
  return (
    <View style={styles.bar}>
      {actions?.map((action) => (
        <CardButton
          key={action.text}
          type={action === refused ? 'auxiliary' : 'main'}
          text={text(action.text)}
          {...stepsOf(action, item, onDone)}
        />
      ))}
    </View>
  );
}

const styles = StylesUtil.create({
  bar: { flexDirection: 'row', justifyContent: 'flex-end', columnGap: 4, marginRight: -5 },
});
