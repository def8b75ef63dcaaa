import { BaseScreen } from '@/components/BaseScreen';
import type { Supplier } from '@/components/buttons/DealData';
import { FormPage } from '@/components/form/FormPage';
import { alike, fieldsOf, row } from '@/components/form/row';
import { text } from '@/i18n/TranslateFactory';
import type { Goods } from '@/services/auth/goods';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';
import { lossInputs } from '../lossInputs';
import { AddGoodsForm } from './AddGoodsForm';

interface AddGoodsProps {
  /** The books have one entry more. */
  addGoodsCall?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    AddGoods: AddGoodsProps;
  }
}

function rowsOf(form: AddGoodsForm, submit: Supplier) {
  const field = fieldsOf(() => form.fields, form.change);
  const inputs = lossInputs(() => form.fields, form.change);
  const shown = { editable: false, multiline: true };
  return [
    ...alike({ isRequired: true, labelWidth: 116 }, [
      row('input', {
        ...field('goodsName'),
        label: 'source.add_222',
        placeholder: 'source.add_225',
        maxLength: 20,
        isChineseInput: true,
      }),
      row('picker', {
        name: 'goodsType',
        label: 'source.add_233',
        placeholder: 'source.add_235',
        entries: () => form.goodsCategoryList,
        awaitEntries: () => form.questions.awaiting('categories'),
        value: () => form.category,
        onChange: form.chooseCategory,
      }),
      row('input', {
        ...shown,
        name: 'goodsUnit',
        label: 'source.add_243_1',
        placeholder: 'source.add_245',
        value: () => form.goodsUnit,
      }),
      row('input', {
        ...shown,
        name: 'typeOfGoodsLoss',
        label: 'source.sou_729',
        placeholder: 'source.add_256',
        isRequired: false,
        value: () => form.category?.cargoDamageType_Text,
      }),
      row('input', { ...inputs.lossRate, label: 'source.add_265', placeholder: 'source.add_268' }),
      ...alike({ isShown: () => form.category?.isMoreCompensation }, [
        row('input', inputs.moreCompensation),
        row('input', inputs.moreCompensationMultiple),
      ]),
      row('input', { ...inputs.riseWeight, isShown: () => form.category?.isRiseWeight }),
    ]),
    row('bottomButtonGroup', { buttons: [{ text: 'source.add_482', type: 'main', submit }] }),
  ];
}

/** Adds goods to the books, and makes them those of the plan form. */
export class AddGoods extends BaseScreen<AddGoodsProps> {
  private readonly draft = CreateSourceStore.draft;
  private readonly form = new AddGoodsForm();
  private readonly rows = rowsOf(this.form, () => this.form.addSure(this.draft?.orgCode ?? '', this.addSureCB));

  override fetchData() {
    return this.form.getTreeLastList();
  }

  private addSureCB = (goods: Goods) => {
    // Who has left may have chosen other goods by now.
    if (!this.isUnmount) this.draft?.cargo.chooseBack(goods);
    this.props.addGoodsCall?.();
    this.close();
  };

  override renderView() {
    return <FormPage title={text('source.sel_31')} rows={this.rows} />;
  }
}
