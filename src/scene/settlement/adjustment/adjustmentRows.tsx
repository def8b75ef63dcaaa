import type { ComponentType } from 'react';
import { gapRow } from '@/components/form/commonRows';
import { alike, fieldsOf, row } from '@/components/form/row';
import { text } from '@/i18n/TranslateFactory';
import type { AdjustmentStore } from './AdjustmentStore';
import { CargoDamage, ChargingMode, CostAdjustment, CostDetails, OrderDetails, taxTextOf } from './sections';

const price = { keyboardType: 'numeric', regular: (typed: unknown) => /^\d*\.?\d*$/.test(String(typed)) } as const;

export function adjustmentRows(store: AdjustmentStore, onSaved: () => void) {
  const field = fieldsOf<Pick<AdjustmentStore, 'freightUnitPrice' | 'goodsPrice'>>(() => store, store.edit);
  const gap = gapRow();
  const section = (Section: ComponentType<{ store: AdjustmentStore }>) => [
    row('custom', { render: () => <Section store={store} /> }),
    gap,
  ];
  return alike({ labelWidth: 170 }, [
    ...section(OrderDetails),
    ...section(ChargingMode),
    row('input', {
      ...field('freightUnitPrice'),
      ...price,
      label: 'adjustment.stoa41',
      placeholder: 'adjustment.stoa44',
      unit: () => store.terms.row.priceUnit_txt,
      editable: () => store.isEnableFreightUnitPrice,
    }),
    row('input', {
      name: 'basicFreight',
      serverName: 'basicFreight',
      label: () => `${text('pay.adj_66')}(${taxTextOf(store)})`,
      unit: 'adjustment.stoa57',
      editable: false,
      value: () => String(store.basicFreight),
    }),
    gap,
    ...section(CargoDamage),
    row('input', {
      ...field('goodsPrice'),
      ...price,
      label: 'adjustment.stoa75',
      placeholder: 'adjustment.stoa78',
      unit: 'adjustment.stoa80',
    }),
    gap,
    ...section(CostAdjustment),
    ...section(CostDetails),
    row('bottomButtonGroup', {
      buttons: [
        {
          text: 'adjustment.stoa123',
          type: 'main',
          submit: () => ({ requestPromise: () => store.save(), dealResponse: (isSaved) => isSaved && onSaved() }),
        },
      ],
    }),
  ]);
}
