import { LinePayableEnum, LineTypeEnum } from '@/config/enums/routes';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { LineTerms } from '@/services/bill/order';
import { infoRows, join, type InfoRow } from './cardFields';
import { DeliveryInfoCard } from './DeliveryInfoCard';

function priceRows(line: LineTerms): InfoRow[] {
  const [yuan, litre] = [text('components.cre_9_1'), text('components.lin_42')];
  const unitPrice = (kind: TextKey, price?: number) => ({
    title: `${text('components.lin_33')}（${text(kind)}）`,
    value: join(price, yuan),
  });
  const bound = (sign: string, amount: number | undefined, unit: string) => amount !== 0 && join(sign, amount, unit);
  const switched = (isOn?: boolean) => text(isOn ? 'components.lin_96' : 'components.lin_96_1');
  const payableUnit = line.linePayable === LinePayableEnum.Amount ? yuan : '%';
  return [
    unitPrice('components.lin_33_1', line.freightNoOilPrice),
    ...infoRows([
      ['components.lin_37', join(line.loadingQty)],
      ['components.lin_41', join(line.hundredOil, litre, '/', text('components.lin_42_1'))],
      ['components.lin_45', join(line.fixedMileage, text('components.lin_46'))],
      ['components.lin_49', join(line.dayOilPrice, yuan, '/', litre)],
    ]),
    unitPrice('components.lin_53', line.freightUnitPrice),
    ...infoRows([
      ['components.lin_57', join(line.oilTotal, yuan)],
      ['components.lin_62', bound('', line.maxPrice, yuan)],
      ['components.lin_68', bound('+', line.maxRatio, '%')],
      ['components.lin_74', bound('', line.minPrice, yuan)],
      ['components.lin_80', bound('-', line.minRatio, '%')],
      ['components.lin_85', line.linePayable_Text],
      ['components.lin_90', line.linePayable !== LinePayableEnum.No && join(line.linePayableVal, payableUnit)],
      ['components.lin_95', switched(line.isSifangBusiness)],
      ['components.lin_99', switched(line.isOpenInTransit)],
    ]),
  ];
}

/** The line that an order runs on, with its prices where they apply. */
export function LineInfoCard({ data: line }: { data: LineTerms }) {
  const { lineType } = line;
  const isTriggered = line.isTrigger && (lineType === LineTypeEnum.Regular || lineType === LineTypeEnum.Voluntarily);
  if (!line.lineInfoId || !(isTriggered || lineType === LineTypeEnum.Common)) return null;
  const names = infoRows([
    ['components.lin_23', line.lineInfoName],
    ['components.lin_27', line.lineType_Text],
  ]);
  return (
    <DeliveryInfoCard title={text('components.lin_20')} source={isTriggered ? [...names, ...priceRows(line)] : names} />
  );
}
