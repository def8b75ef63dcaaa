import { BaseScreen } from '@/components/BaseScreen';
import { FormPage } from '@/components/form/FormPage';
import { alike, fieldsOf, row } from '@/components/form/row';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { decimal } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { DelegatePlatformStore } from './DelegatePlatformStore';

interface DelegatePlatformProps {
  orderId: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    DelegatePlatform: DelegatePlatformProps;
  }
}

function rowsOf(store: DelegatePlatformStore, onDone: () => void) {
  const field = fieldsOf(
    () => store.freight,
    (change) => store.change(change),
  );
  const isByTruck = () => store.dataSource?.unitType === GoodsUnitTypeEnum.Cube;
  return [
    ...alike({ isRequired: true }, [
      row('input', {
        ...field('quantity'),
        serverName: 'planQty',
        label: 'dispathData.disd54',
        placeholder: 'dispathData.disd58',
        unit: () => store.dataSource?.unitName,
        editable: () => !store.isStrict,
        keyboardType: 'numeric',
        maxLength: 10,
        regular: (typed) => (isByTruck() ? Regular.checkInt : FormatDecimal.weightNumber)(typed),
        // It may have been typed before the plan was there.
        submitReg: (typed) => store.isStrict || !isByTruck() || Regular.checkInt(typed),
      }),
      row('input', {
        ...field('price'),
        label: 'dispathData.disd69',
        placeholder: 'dispathData.disd73',
        unit: () => store.dataSource?.priceUnit_txt,
        keyboardType: 'numeric',
        maxLength: 20,
        regular: Regular.unitPrice,
        submitReg: (price) => decimal(price).gt(0),
        submitTip: 'dispathData.disd80',
      }),
      row('input', {
        ...field('total'),
        label: 'dispathData.disd85',
        placeholder: 'dispathData.disd85',
        unit: 'dispathData.disd91',
        keyboardType: 'numeric',
        maxLength: 20,
        regular: FormatDecimal.moneyNumber,
      }),
    ]),
    row('bottomButtonGroup', {
      buttons: [
        {
          text: 'bidding.stob104',
          type: 'main',
          questions: store.questions,
          submit: () => store.delegatePlatform(onDone),
        },
      ],
    }),
  ];
}

/** Hands a plan that was just saved to the platform. */
export class DelegatePlatform extends BaseScreen<DelegatePlatformProps> {
  private readonly store = new DelegatePlatformStore(this.props.orderId);
  private readonly rows = rowsOf(this.store, this.close);

  override fetchData() {
    return this.store.getSourceDetail();
  }

  override renderView() {
    return <FormPage title={text('stores.cre_359')} rows={this.rows} />;
  }
}
