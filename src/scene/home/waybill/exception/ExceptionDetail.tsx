/*
 * Lays out the page that the exception screens share and prepares card content they have in
 * common. A screen hands in its cards, its actions and the item they act on; the component filters
 * the actions by that item and draws them in a bar under the cards. It loads nothing itself:
 * results go back to the screen through onDone.
 */
import { observer } from 'mobx-react';
import { ActionBar } from '@/components/card/ActionBar';
import { type CardAction, shownOf } from '@/components/card/CardActions';
import { infoRows, isAmount, join, type InfoRow } from '@/components/card/cardFields';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { CardColumn } from '@/components/card/InfoCard';
import { showPriceUnitText, showUnitNameText } from '@/config/money/unitTexts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { Waybill } from '@/services/bill/consignment';

/**
 * The title is a text key, translated when drawn. It is also the React key of the card, so two
 * cards of one page must not share it.
 */
type Card = readonly [title: TextKey, rows: readonly InfoRow[]];

interface PageProps<Item> {
  cards: readonly Card[];
  actions: readonly CardAction<Item>[];
  item: Item;
  onDone?: () => unknown;
}

/** The page of any exception: its cards, and below them what can be done. The last of that stands out. */
export const ExceptionDetail = observer(function ExceptionDetail<Item>(props: PageProps<Item>) {
  const { cards, actions, item, onDone } = props;
  // The main button is marked after filtering, so it is the last visible one. If the third of
  // three actions is hidden, the second has index 1 of length 2 and stands out. This overrides an
  // isMain that the action brings along.
  const buttons = shownOf(actions, item).map((action, index, { length }) => ({
    ...action,
    isMain: index === length - 1,
  }));
  return (
    <>
      <CardColumn>
        {cards.map(([title, rows]) => (
          <DeliveryInfoCard key={title} title={text(title)} source={rows} />
        ))}
      </CardColumn>
      <ActionBar hasLines actions={buttons} item={item} onDone={onDone} />
    </>
  );
});

/**
 * Gives false instead of a text when there is no amount, so callers can use it directly as the
 * value of a row.
 */
export const quantityText = (record: Pick<Waybill, 'planQty' | 'unitName' | 'unitType_Text'>) =>
  isAmount(record.planQty) && join(record.planQty, showUnitNameText(record));

type Driver = Pick<
  Waybill,
  'driverName' | 'driverMobileNo' | 'trailerNo' | 'freightPrice' | 'priceUnit_txt' | 'freightUnit_Text'
>;

/**
 * The plate is passed separately because records name it differently: carNo on a waybill,
 * plateNumber on a report. The first two rows are written out because the phone number needs
 * isPhone, which the pairs given to infoRows don't carry.
 */
export const driverCard = (record: Driver, plate: string | undefined): Card => [
  'manage.con_95',
  [
    { title: text('manage.con_89'), value: record.driverName },
    { title: text('manage.con_90'), value: record.driverMobileNo, isPhone: true },
    ...infoRows([
      ['manage.con_91', plate],
      ['manage.con_92', record.trailerNo],
      [
        'manage.con_93',
        isAmount(record.freightPrice) &&
          join(record.freightPrice, showPriceUnitText(record, record.freightUnit_Text ?? '')),
      ],
    ]),
  ],
];
