import { fieldsOf, row } from '@/components/form/row';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { isSignCodeRequired } from './nodeChecks';
import type { NodeDraft } from './NodeDraft';
import type { NodePictures } from './TransportNodeUtil';

/** The rows of a form over a draft. They demand nothing themselves: the screen's checks do, in their order. */
export function nodeRows(draft: NodeDraft) {
  const field = fieldsOf(() => draft.values, draft.change);
  const quantity = (name: 'addWeight' | 'removeWeight', label: TextKey, placeholder: TextKey) =>
    row('input', {
      ...field(name),
      label,
      placeholder,
      isStar: true,
      keyboardType: 'numeric',
      unit: () => draft.unitText,
      regular: FormatDecimal.weightNumber,
    });

  return {
    field,

    /** A caption, and the pictures. Those that are removed stay stored until the form has been sent. */
    pictures: (name: NodePictures, title: TextKey) => [
      row('changeUri', {
        label: () => text(title) + text(draft.pictureRule(name).isRequired ? 'manage.exc_515' : 'manage.exc_515_1'),
      }),
      row('imgList', {
        ...field(name),
        isDeleteImg: false,
        isShowTitle: false,
        // A setting may name only the least.
        maxLength: () => draft.pictureRule(name).max || draft.pictureRule(name).min,
      }),
    ],

    loaded: quantity('addWeight', 'stores.ret_500', 'stores.ret_503'),
    signed: quantity('removeWeight', 'stores.ret_459', 'stores.ret_462'),

    deliveryTime: row('comTime', {
      ...field('driverDeliveryTime'),
      label: 'stores.ret_511',
      placeholder: 'stores.ret_517',
      timeType: 'mi',
      format: 'YY-MM-DD HH:mm',
      isStar: true,
      isShown: () => draft.source.demands.isShowDeliveryTime,
    }),

    signCode: (keyboardType?: 'numeric') =>
      row('input', {
        ...field('signCode'),
        label: 'stores.ret_470',
        placeholder: 'stores.ret_473',
        keyboardType,
        maxLength: 30,
        isStar: isSignCodeRequired,
        isShown: () => BusinessSettingStore.storeObj.isShowSignCode,
      }),
  };
}
