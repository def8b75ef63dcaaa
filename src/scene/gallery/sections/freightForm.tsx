/*
 * Shows a freight form in which quantity, price and total are worked out by changeFreight. An edit
 * goes from CommonRow to the store, which turns the row's name and value into a partial change and
 * replaces its freight object. The observer component then builds its rows again from that object.
 * A switch row sets the price to a constant and locks price and total.
 */
import { observableRef, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { CommonRow } from '@/components/form/CommonRow';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { changeFreight, type Freight } from '@/config/money/freight';
import type { GallerySection } from '../section';

/** The price that the operator has set for a line. */
const LINE_PRICE = '58';

class Price {
  /**
   * Just the reference is observed: writing to a field of the current object would redraw nothing,
   * so a change has to put a new object here.
   */
  @observableRef accessor freight: Freight = { quantity: '', price: '', total: '' };

  change = (change: Partial<Freight>) => runInAction(() => (this.freight = changeFreight(this.freight, change)));

  /**
   * Row names double as keys of Freight, so typing 30 into the quantity row gives { quantity: '30'
   * }. The 'line' row is the exception: on gives { price: '58', fixed: 'price' }, off clears fixed
   * and leaves the price out of the change. Being an arrow field, it can be passed to CommonRow
   * unbound.
   */
  edit = (name: string, value: unknown) =>
    name === 'line'
      ? this.change(value ? { price: LINE_PRICE, fixed: 'price' } : { fixed: undefined })
      : this.change({ [name]: value });
}

const FreightForm = observer(function FreightForm() {
  const [store] = useState(() => new Price());
  const { quantity, price, total, fixed } = store.freight;
  // The switch has no state of its own; its position is derived from fixed, so it cannot disagree
  // with the locked rows.
  const isLine = fixed === 'price';
  const input = { rowType: 'input', keyboardType: 'numeric', placeholder: '请输入' } as const;
  const rows: RowDescriptor[] = [
    { ...input, name: 'quantity', label: '分配数量', unit: '吨', initValue: quantity },
    { ...input, name: 'price', label: '运输单价', unit: '元/吨', initValue: price, editable: !isLine },
    { ...input, name: 'total', label: '预估总价', unit: '元', initValue: total, editable: !isLine },
    { rowType: 'switch', name: 'line', label: '线路定价', select: isLine, editable: true },
  ];
  return <CommonRow isShowRoundedCorners array={rows} valueChangedHandler={store.edit} />;
});

export const freightForm: GallerySection = { title: '运费', render: () => <FreightForm /> };
