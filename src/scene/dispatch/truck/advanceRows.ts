import { yesNoRow } from '@/components/form/commonRows';
import { alike, row } from '@/components/form/row';
import {
  financeNumberRow,
  payDateRow,
  payTypeRow,
  payWayRow,
  platformPayRow,
  receivingAccountRow,
} from '@/components/payment/payRows';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { PayUtil } from '@/stores/settlement/PayUtil';
import type { Advance } from './Advance';

export function advanceRows(advance: Advance) {
  const { form } = advance;
  return [
    yesNoRow({
      isGroup: true,
      serverName: 'truckList.isPrePay',
      label: 'dispathData.disd111',
      placeholder: 'dispathData.disd114',
      isShown: () => advance.isOptional,
      value: () => advance.isPrePay,
      onChange: (isPrePay) => advance.setPrePay(isPrePay),
    }),
    ...alike({ isShown: () => advance.isPrePay }, [
      payWayRow(form, {
        label: 'dispathData.disd121',
        placeholder: 'dispathData.disd123',
        entries: PayUtil.getPrePayTypes,
        onChange: () => {
          advance.setPreMoney('');
          advance.checkOilCard();
        },
      }),
      row('picker', {
        name: 'arrivalNode',
        label: 'dispathData.disd131',
        placeholder: 'dispathData.disd133',
        isRequired: true,
        entries: () => advance.arrivalNodes,
        value: () => advance.arrivalNode,
        onChange: (node) => advance.setArrivalNode(node),
      }),
      row('input', {
        name: 'preMoney',
        label: 'dispathData.disd141',
        placeholder: 'dispathData.disd141',
        unit: 'dispathData.disd91',
        isRequired: true,
        keyboardType: 'numeric',
        maxLength: 20,
        regular: FormatDecimal.moneyNumber,
        editable: () => advance.linePreMoney === undefined,
        value: () => advance.preMoney,
        onChange: (amount) => advance.setPreMoney(amount),
      }),
      payTypeRow(form, { label: 'dispathData.disd155', placeholder: 'dispathData.disd157' }),
      payDateRow(form, { label: 'dispathData.disd165', placeholder: 'dispathData.disd167' }),
      financeNumberRow(form, {
        label: 'dispathData.disd176',
        placeholder: 'dispathData.disd178',
        keyboardType: 'email-address',
      }),
      receivingAccountRow(form, { label: 'dispathData.disd187', placeholder: 'dispathData.disd188' }),
      platformPayRow(form, 'manage.pay_14'),
    ]),
  ];
}
