import { FormatDecimal } from './FormatDecimal';
import { type FeeInput, type FeeTerms, NoServiceFeeCalculator, ServiceFeeCalculator, sumFee } from './serviceFee';
import { taxCalculation } from './taxCalculation';

const waybill: FeeTerms = {
  isDirectAssign: true,
  taxRateType: 'settlement',
  taxRate: 6,
  managerFeeType: 'rate',
  managerFeeRate: 2,
  taxCacluateType: 'taxFees',
};

/** 30 t at 50, and the platform takes 9 %. */
const written = (calculator: typeof ServiceFeeCalculator, row: FeeTerms, input: Partial<FeeInput>) => {
  const { driverReceivable, taxPrice, managerFee } = calculator({
    row: { ...waybill, ...row },
    platformRate: 9,
    chargingMode: 'load',
    quantity: 30,
    unitPrice: '50',
    adjustment: 0,
    deduction: 0,
    ...input,
  });
  return [driverReceivable, taxPrice, managerFee].map(FormatDecimal.formatMoneyNumber).join(' ');
};

test.each<[FeeTerms, Partial<FeeInput>, string]>([
  [{}, {}, '1470 135.00 30'],
  [{ taxValueMode: 'haveTax' }, {}, '1348.63 123.85 27.52'],
  [{ isContainManagerFee: true }, {}, '1470 102.30 0'],
  [{ managerFeeType: 'fixMoney', managerFee: 20 }, {}, '1480 135.00 20'],
  [{}, { expense: { managerFeeType: 'fixMoney', managementExpense: 50 } }, '1450 135.00 50'],
  [{ taxRateType: 'consignment' }, {}, '1470 90 30'],
  [{ resuestNo: 'KP1' }, { platformRate: 0 }, '1470 0 30'],
  [{ isDirectAssign: false }, {}, '1470 0 30'],
  [{ isContainTax: true, reduceFee: 99 }, { adjustment: -100, deduction: 400 }, '980 0 20'],
  [{ taxCacluateType: 'taxFees_FixTaxFee' }, { adjustment: 100 }, '1470 135 30'],
  [{ taxCacluateType: 'taxFees_FixTaxFee', taxValueMode: 'haveTax' }, { adjustment: 100 }, '1446.63 23.85 29.52'],
  [{ taxCacluateType: 'taxFees_FixTaxFee', taxValueMode: 'haveTax' }, { adjustment: 200 }, '1544.63 0 31.52'],
  [{ taxCacluateType: 'serviceFeesandTaxFees', submitExpense_Money: 100 }, {}, '1570 158.24 30'],
  [{ taxCacluateType: 'taxFees_TaxFeeFreight' }, {}, '1470 148.35 30'],
  [{ taxCacluateType: 'taxFees_TaxFeeFreight' }, { platformRate: 100 }, '1470 0 30'],
  [{ taxCacluateType: 'none' }, {}, '0 0 30'],
  [{ receivableFee: 1000 }, { chargingMode: 'pricing' }, '980 90 20'],
  [{}, { unitPrice: '五十' }, '0 0 0'],
])('with the service fee, %j %j: driver, service fee and management fee are %s', (row, input, fees) => {
  expect(written(ServiceFeeCalculator, row, input)).toBe(fees);
});

const tail = { isDriverPayAccounts: true, payMantissaType: 'roundUp', driverPayAccountsWay: 'singleDigits' } as const;

test.each<[FeeTerms, Partial<FeeInput>, string]>([
  [{}, { unitPrice: 0.1, quantity: 3 }, '0.3 0 0.01'],
  [{ managerFeeRate: 1.5 }, { unitPrice: 123, quantity: 1 }, '123 0 1.85'],
  [{ increaseFee: 10, reduceFee: 60, submitExpense_Money: 99 }, { adjustment: -50, deduction: 400 }, '1000 0 20'],
  [{ isContainManagerFee: true }, {}, '1500 0 0'],
  [{}, { unitPrice: 121, quantity: 1, strategy: tail }, '130 0 2.42'],
])('without the service fee, %j %j: %s', (row, input, fees) => {
  expect(written(NoServiceFeeCalculator, row, input)).toBe(fees);
});

test.each<[FeeTerms, number, number]>([
  [{ taxCacluateType: 'taxFees' }, 0, 60],
  [{ taxCacluateType: 'taxFees', heXiao_RealFee: 100, smallChangeMoney: 5, managerFee: 20 }, 4.56, 54.63],
  [{ taxCacluateType: 'serviceFeesandTaxFees' }, 0, 63.83],
  [{ taxCacluateType: 'taxFees_TaxFeeFreight' }, 0, 63.83],
  [{ taxCacluateType: 'taxFees_FixTaxFee', taxValueMode: 'haveTax', receivableFee: 1060 }, 0, 60],
  [{ taxCacluateType: 'taxFees_FixTaxFee', taxValueMode: 'haveTax', receivableFee: 1065, smallChangeMoney: 5 }, 0, 55],
  [{ taxCacluateType: 'taxFees_FixTaxFee', receivableFee: 1005, smallChangeMoney: 5 }, 0, 65],
  [{ taxCacluateType: 'taxFees', isContainTax: true }, 0, 0],
  [{}, 0, 0],
])('a payment on a freight of 1000 at a rate of 6, %j, that waives %d has a fee of %d', (row, waived, taxFee) => {
  const terms = { taxRate: 6, withServiceFee: true, waived };
  expect(sumFee({ realFee: 1000, ...row }, terms)).toEqual({ taxFee, mFee: row.managerFee ?? 0 });
  expect(sumFee({ realFee: 1000, ...row }, { ...terms, withServiceFee: false }).taxFee).toBe(0);
});

test.each<[FeeTerms, number, string]>([
  [{ taxCacluateType: 'taxFees', taxRate: 9 }, 2, '9 100 109.00 18.00'],
  [{ taxCacluateType: 'taxFees', taxRate: 9, taxValueMode: 'haveTax' }, 1, '9 91.74 100.00 8.26'],
  [{ taxCacluateType: 'serviceFeesandTaxFees', taxRate: 6, taxValueMode: 'haveTax' }, 1, '6 94 100 6'],
  [{ taxCacluateType: 'serviceFeesandTaxFees', taxRate: 6 }, 1, '6 100 106.38 6.38'],
  [{ taxCacluateType: 'taxFees_FixTaxFee', taxRate: 6.5 }, 0, '6.5 100 106.5 0'],
  [{ taxCacluateType: 'taxFees' }, 3, '0 100 100 0'],
  [{ taxCacluateType: 'none', taxRate: 6 }, 3, '6 0 0 0'],
])('the hints beside a price of 100, %j, for %d units', (source, quantity, hints) => {
  const { taxRate, notTax, freightTax, taxAtion } = taxCalculation(source, '100', quantity);
  expect([taxRate, notTax, freightTax, taxAtion].join(' ')).toBe(hints);
});
