import { gapRow } from '@/components/form/commonRows';
import { alike, reworded, row } from '@/components/form/row';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { TimeUtil } from '@/config/time/TimeUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { nodeRows } from '../nodes/nodeRows';
import type { NodeTime } from '../nodes/TransportNodeUtil';
import type { SignOffDraft } from './SignOffDraft';

/** Loading and signing come first: their times fill those of the two arrivals. */
export function signOffRows(draft: SignOffDraft): RowDescriptor[] {
  const { pictures, loaded, signed, deliveryTime, signCode } = nodeRows(draft);
  const words = {
    addWeight: { label: 'exceptiom.stoe17_1', placeholder: 'exceptiom.stoe20_1' },
    driverDeliveryTime: { label: 'exceptiom.stoe27_1', placeholder: 'exceptiom.stoe32' },
    removeWeight: { label: 'exceptiom.stoe17', placeholder: 'exceptiom.stoe20' },
    signCode: { label: 'exceptiom.stoe27', placeholder: 'exceptiom.stoe33' },
  } as const;
  const time = (name: NodeTime, label: TextKey, placeholder: TextKey) =>
    row('comTime', {
      label,
      placeholder,
      isStar: true,
      timeType: 'mi',
      format: 'YY-MM-DD HH:mm',
      endTime: TimeUtil.getNowTimeForArr,
      value: () => TimeUtil.serviceTimeConvertTimeWithoutSecond(draft.values[name]),
      onChange: (picked) => draft.handleTime(name, picked),
    });

  return alike({ labelWidth: 120 }, [
    ...pictures('addImages', 'manage.exc_640'),
    time('addTime', 'exceptiom.stoe7_3', 'exceptiom.stoe9_3'),
    ...reworded(words, [loaded, deliveryTime]),

    gapRow(),
    ...pictures('removeImages', 'manage.exc_513'),
    time('removeTime', 'exceptiom.stoe7_2', 'exceptiom.stoe9_2'),
    ...reworded(words, [signed, signCode()]),

    gapRow(),
    ...pictures('arriveGoodsImages', 'manage.exc_554'),
    time('arriveGoodsTime', 'exceptiom.stoe7', 'exceptiom.stoe9'),

    gapRow(),
    ...pictures('arriveStationImages', 'manage.exc_595'),
    time('arriveStationTime', 'exceptiom.stoe7_1', 'exceptiom.stoe9_1'),
    gapRow(),
  ]);
}
