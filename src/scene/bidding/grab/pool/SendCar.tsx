/*
 * Shows the form that sends a car for one grab and submits it. SendCarStore holds the values and
 * the offer's detail, and the rows read and write them through the field helper. The rows are
 * built once per screen, so whatever has to follow the store later is given as a function or an
 * observer. Submitting first consults the store's questions, then sends, and on success refreshes
 * the caller's list before the screen closes.
 */
import { observer } from 'mobx-react';
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import type { DealData, Supplier } from '@/components/buttons/DealData';
import { join } from '@/components/card/cardFields';
import { FormPage } from '@/components/form/FormPage';
import { fieldsOf, row } from '@/components/form/row';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showFindUnitNameText, showUnitNameText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { DriverScrambleCard } from './grabCards';
import type { PoolEntry } from './poolEntry';
import { SendCarAddressCard } from './SendCarAddressCard';
import { SendCarStore } from './SendCarStore';

interface SendCarProps {
  data: PoolEntry;
  refreshList: () => void;
  /** The price was agreed by telephone. */
  showPrice: boolean;
}

declare module '@/platform/router' {
  interface SceneProps {
    SendCar: SendCarProps;
  }
}

/**
 * An observer of its own, so that it redraws when the detail arrives although the rows are not
 * rebuilt. Until then it shows '--' with no unit; a quantity of 0 is still shown as 0.
 */
const StillOpen = observer(({ store: { scrambleDetail: offer } }: { store: SendCarStore }) => (
  <Text style={styles.stillOpen}>
    {join(text('stores.sen_111'), offer?.qty ?? '--', offer && showFindUnitNameText(offer))}
  </Text>
));

function sendCarRows(store: SendCarStore, { data, showPrice }: SendCarProps, submit: Supplier) {
  // The values are passed as a function so that a field reads the store's current ones, not those
  // present when the rows were built.
  const field = fieldsOf(() => store.values, store.change);
  const unit = showFindUnitNameText(data);
  return [
    row('custom', { render: () => <DriverScrambleCard item={data} /> }),
    row('custom', { isGroup: true, render: () => <SendCarAddressCard item={data} /> }),
    row('none', {
      isGroup: true,
      labelWidth: 200,
      label: () => `${text('source.sen_39')}（${text('source.sen_39_1')}）`,
    }),
    row('imgList', { ...field('imageList'), maxLength: 1, isShowTitle: false }),
    row('input', {
      ...field('sendPrice'),
      isGroup: true,
      serverName: 'telPrice',
      label: 'stores.sen_75',
      placeholder: 'stores.sen_78',
      unit: () => `${text('stores.sen_80')}/${showUnitNameText(data)}`,
      keyboardType: 'numeric',
      regular: FormatDecimal.moneyNumber,
      maxLength: 7,
      isRequired: true,
      isStar: true,
      // Asked through a function, so the answer can change while the form is open. The weight
      // row's isCube, in contrast, is read once as the rows are built.
      editable: () => store.isPriceEditable,
      // When the price row is hidden, the weight row takes over isGroup through !showPrice, so
      // exactly one of the two carries it.
      isShown: () => showPrice,
    }),
    row('input', {
      ...field('sendWeight'),
      isGroup: !showPrice,
      serverName: 'qty',
      label: 'stores.sen_88',
      placeholder: 'stores.sen_91',
      unit: () => unit,
      keyboardType: 'numeric',
      regular: FormatDecimal.weightNumber,
      maxLength: 20,
      isRequired: true,
      isStar: true,
      editable: !store.isCube,
    }),
    row('custom', { render: () => <StillOpen store={store} /> }),
    row('input', { ...field('comment'), label: 'stores.inv_111', placeholder: 'stores.inv_114', maxLength: 200 }),
    row('bottomButtonGroup', {
      buttons: [{ text: 'source.sen_34', type: 'main', questions: store.questions, submit, deletesImages: true }],
    }),
  ];
}

/** Sends the car of a grab that has won. */
export class SendCar extends BaseScreen<SendCarProps> {
  /**
   * Field initialisers run from top to bottom, so the store and sendCar must both stand above
   * rows, which uses them at once.
   */
  private readonly store = new SendCarStore(this.props.data);

  /**
   * An arrow property, because the submit button receives it detached from the screen. It returns
   * a description of the request and does not send anything itself.
   */
  private sendCar = (): DealData | undefined => {
    // When the questions hold back, no deal is returned and the request is never built.
    if (this.store.questions.holdsBack()) return undefined;
    return {
      requestPromise: () => this.store.sendCar(),
      dealResponse: (isSent) => {
        // A falsy result leaves the form open with its values, and the list is not refreshed.
        if (!isSent) return;
        this.props.refreshList();
        this.close();
      },
    };
  };

  private readonly rows = sendCarRows(this.store, this.props, this.sendCar);

  /**
   * The detail is loaded apart from the rows, which already work with the grab passed in the
   * props.
   */
  override fetchData() {
    this.store.load();
  }

  override renderView() {
    return <FormPage title={text('source.sen_34')} rows={this.rows} />;
  }
}

const styles = StylesUtil.create({
  stillOpen: { paddingHorizontal: 12, paddingVertical: 8, fontSize: 13, textAlign: 'right', color: Colors.theme },
});
