import { alike, fieldsOf, row } from '@/components/form/row';
import { emissionTypeTexts } from '@/config/emissionTypeTexts';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { TimeUtil } from '@/config/time/TimeUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { writeTime } from '@/platform/chinaTime';
import { Actions } from '@/platform/router';
import type { FieldName } from '@/stores/certification/fieldGroups';
import type { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import { axleTypeList, drivingAgeList, showPriceList, vehicleAgeList } from './choiceTexts';
import { lossRows, requiredBy } from './lossRows';

const OPTIONAL = 'source.sen_39_1';

/** The placeholder says whether the row must be filled. */
function hintedBy(setting: FieldName) {
  const required = requiredBy(setting);
  return { ...required, placeholder: () => text(required.isRequired() ? 'source.sou_570' : OPTIONAL) };
}

interface Tick {
  readonly id: string;
  readonly alias: string;
}

/** A copied plan may have some that are no longer offered. They can only be taken away where they show. */
const withChosen = (offered: readonly Tick[], chosen: readonly Tick[]) => [
  ...offered,
  ...chosen.filter((one) => !offered.some(({ id }) => id === one.id)),
];

/** A row for any of a few entries, which are ticked on a screen of their own. */
const ticksRow = (
  { label, serverName }: { label: TextKey; serverName: string },
  entries: () => readonly Tick[],
  chosen: () => readonly Tick[],
  chooseBack: (ticked: readonly Tick[]) => void,
) =>
  row('comPicker', {
    serverName,
    label,
    placeholder: OPTIONAL,
    numberOfLines: 2,
    value: () =>
      chosen()
        .map(({ alias }) => alias)
        .join(),
    onPress: () =>
      Actions.open('SelectList', {
        title: text(label),
        contrastName: 'id',
        showName: 'alias',
        selectCarList: chosen(),
        onFetch: ({ successCallback }) => successCallback(withChosen(entries(), chosen())),
        chooseBack,
      }),
  });

const carTypes = () =>
  BusinessSettingStore.localObj.carTypeList.map(({ id, alias, name = '' }) => ({ id, alias: alias || name }));
const emissionTexts: Readonly<Record<string, TextKey>> = emissionTypeTexts;
const emissionTypes = (values: readonly string[]) =>
  values.map((value) => ({ id: value, alias: emissionTexts[value] ? text(emissionTexts[value]) : value }));

/** What is asked of truck and driver, and whatever else belongs to the plan. */
export function termRows(draft: PlanDraft) {
  const { terms } = draft;
  const field = fieldsOf(() => terms, draft.change);
  return alike({ labelWidth: 120 }, [
    row('createGoodsHeader', { label: 'source.sou_556', isGroup: true }),
    row('comTime', {
      ...hintedBy('DeliveryTime'),
      serverName: 'orderRequire.deliveryTime',
      label: 'source.sou_560',
      timeType: 'h',
      format: 'YY-MM-DD HH',
      startTime: () => TimeUtil.getNowTimeForArr().slice(0, 4),
      length: 30,
      isClearable: true,
      value: () => writeTime(terms.deliverDate, 'YYYY-MM-DD HH:mm'),
      onChange: (hour) => draft.change({ deliverDate: hour && `${hour}:00:00` }),
    }),
    row('input', {
      ...field('transitDay'),
      ...hintedBy('TransitDaySet'),
      serverName: 'orderRequire.transitDay',
      label: 'source.sou_576',
      unit: 'source.sou_582',
      keyboardType: 'numeric',
      maxLength: 12,
      regular: Regular.checkInt,
    }),
    row('picker', {
      ...drivingAgeList,
      ...field('driveAge'),
      serverName: 'orderDetails.drivingAge',
      label: 'source.sou_592',
      placeholder: OPTIONAL,
    }),
    row('picker', {
      ...vehicleAgeList,
      ...field('carAge'),
      serverName: 'orderDetails.vehicleAge',
      label: 'source.sou_603',
      placeholder: OPTIONAL,
    }),
    ticksRow(
      { label: 'source.sou_623', serverName: 'orderRequire.carTypeName' },
      carTypes,
      () => terms.carTypes,
      (ticked) => draft.change({ carTypes: ticked }),
    ),
    row('input', {
      ...field('carLength'),
      serverName: 'orderRequire.carLength',
      label: 'source.sou_659',
      placeholder: OPTIONAL,
      unit: 'source.sou_348',
      keyboardType: 'numeric',
      maxLength: 6,
      regular: Regular.numTwoMax99,
    }),
    row('input', {
      ...field('capacity'),
      serverName: 'orderRequire.capacity',
      label: 'source.sou_673',
      placeholder: OPTIONAL,
      unit: 'source.sou_226',
      keyboardType: 'numeric',
      maxLength: 6,
      regular: FormatDecimal.weightNumber,
      limitFactor: FormatDecimal.weightFactor,
    }),
    row('picker', {
      ...axleTypeList,
      ...field('axisNumber'),
      serverName: 'orderRequire.axisNumber',
      label: 'source.sou_688',
      placeholder: OPTIONAL,
    }),
    row('input', {
      ...field('price'),
      ...requiredBy('GoodsPrice'),
      serverName: 'orderDetails.price',
      label: 'source.sou_698',
      placeholder: 'source.sou_702',
      unit: 'source.sou_704',
      keyboardType: 'numeric',
      maxLength: 8,
      regular: Regular.numTwo,
    }),
    row('picker', {
      ...showPriceList,
      ...field('isShowGoodsValue'),
      serverName: 'isHideGoodsValue',
      label: 'source.sou_713',
      placeholder: 'source.sou_716',
      isShown: () => terms.price,
    }),
    ...lossRows(draft.cargo),
    ticksRow(
      { label: 'source.sou_846', serverName: 'orderRequire.emissionType' },
      () => emissionTypes(Object.keys(emissionTypeTexts)),
      () => emissionTypes(terms.emissionTypes),
      (ticked) => draft.change({ emissionTypes: ticked.map(({ id }) => id) }),
    ),
    row('input', {
      ...field('remarks'),
      serverName: 'comment',
      label: 'source.sou_881',
      placeholder: 'source.sou_885',
      maxLength: 200,
      multiline: true,
      hasLines: true,
      isChineseInput: true,
    }),
    row('uploadFileRow', { ...field('file'), label: 'source.sou_893', placeholder: 'components.upl_46' }),
  ]);
}
