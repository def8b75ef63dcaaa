import { BaseScreen } from '@/components/BaseScreen';
import { gapRow, shownRow } from '@/components/form/commonRows';
import { FormPage } from '@/components/form/FormPage';
import { row } from '@/components/form/row';
import {
  financeNumberRow,
  payDateRow,
  payRemarkRow,
  payTypeRow,
  payWayRow,
  platformPayRow,
  proceedsRow,
  receivingAccountRow,
} from '@/components/payment/payRows';
import { money } from '@/config/money/amounts';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { GlobalData } from '@/config/settings/GlobalData';
import { text } from '@/i18n/TranslateFactory';
import type { PrePayWaybill } from '@/services/bill/pay';
import { PayUtil } from '@/stores/settlement/PayUtil';
import { SupplementDetailsStore } from './SupplementDetailsStore';

interface SupplementDetailsProps {
  currentSelect: PrePayWaybill;
  updateData?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    SupplementDetails: SupplementDetailsProps;
  }
}

function rowsOf(store: SupplementDetailsStore) {
  const { form, selectData } = store;
  return [
    shownRow('stores.sup_49', () => selectData.consignmentNo),
    shownRow('stores.sup_61', () => money(selectData.receivableFee)),
    shownRow('stores.sup_75', () => money(selectData.remind_ReceivableFee)),
    gapRow(),
    payWayRow(form, {
      label: 'stores.inv_72',
      placeholder: 'stores.inv_75',
      entries: PayUtil.getPrePayTypes,
      onChange: () => store.setPreMoney(''),
    }),
    payTypeRow(form, { label: 'stores.sup_99', placeholder: 'stores.sup_102' }),
    row('picker', {
      name: 'arrivalNode',
      label: 'stores.sup_113',
      placeholder: 'stores.sup_115',
      isRequired: true,
      entries: () => GlobalData.getPreArrivalNodeEnum(),
      value: () => store.arrivalNode,
      onChange: store.setArrivalNode,
    }),
    row('input', {
      name: 'preMoney',
      serverName: 'preMoney',
      label: 'stores.sup_123',
      placeholder: 'stores.sup_123',
      unit: 'stores.sen_80',
      isRequired: true,
      keyboardType: 'numeric',
      maxLength: 20,
      regular: FormatDecimal.moneyNumber,
      editable: () => !store.isAutoPrice,
      value: () => store.preMoney,
      onChange: store.setPreMoney,
    }),
    receivingAccountRow(form),
    payDateRow(form),
    financeNumberRow(form),
    payRemarkRow(form, { maxLength: 200, isShown: () => form.isOffline }),
    proceedsRow(form),
    platformPayRow(form, 'mine.sup_76'),
  ];
}

/** Pays a further advance on a waybill that is already dispatched. */
export class SupplementDetails extends BaseScreen<SupplementDetailsProps> {
  private readonly store = new SupplementDetailsStore(this.props.currentSelect);

  private readonly rows = [
    ...rowsOf(this.store),
    row('bottomButtonGroup', {
      buttons: [
        { text: 'mine.too_14', onPress: this.close },
        {
          text: 'mine.sup_99',
          type: 'main',
          questions: this.store.questions,
          submit: () => {
            if (this.store.questions.holdsBack()) return undefined;
            return { requestPromise: () => this.store.pay(), dealResponse: (isPaid) => isPaid && this.payOk() };
          },
        },
      ],
    }),
  ];

  override fetchData() {
    return this.store.getOrderAutoPrice();
  }

  private payOk() {
    this.close();
    this.props.updateData?.();
  }

  override renderView() {
    return <FormPage title={text('mine.sup_84')} rows={this.rows} />;
  }
}
