import type { ManagementExpense } from '@/services/auth/enterprise';
import type { ValuationStrategy } from '@/services/auth/valuation';
import type { TaxTerms } from '@/services/bill/order';
import type { SettlementRow } from '@/services/bill/settlement';
import { FeeRateTypeEnum, ManagerFeeTypeEnum, TaxCacluateTypeEnum, TaxValueMode } from '../enums/fees';
import { BalanceTypeEnum } from '../enums/settlement';
import { type Amount, decimal, figure, toCents } from './decimal';
import { cutMoneyTail } from './moneyTail';

/*
 * The platform's service fee, which the data call "tax". The servers reckon it in binary numbers and round at named
 * points only. So does this file, term by term in their order, or a cent would differ now and then.
 */

/** What the formulas read of a waybill's settlement. */
export type FeeTerms = Partial<SettlementRow>;

/** A settlement as it is adjusted. */
export interface FeeInput {
  readonly row: FeeTerms;
  readonly strategy?: ValuationStrategy | null;
  /** The partner's management fee, which holds in place of the row's. */
  readonly expense?: ManagementExpense | null;
  /** In percent. */
  readonly platformRate: number;
  readonly chargingMode: BalanceTypeEnum;
  readonly quantity: Amount;
  readonly unitPrice: Amount;
  /** The fee adjustments together, with their sign. */
  readonly adjustment: Amount;
  /** For lost cargo. */
  readonly deduction: Amount;
}

/** Not yet rounded: `formatMoneyNumber` writes them. */
export interface Fees {
  readonly driverReceivable: number;
  readonly taxPrice: number;
  readonly managerFee: number;
}

/** `rate` is a share here, not a percentage. */
interface Basis {
  readonly rate: number;
  readonly holdsFee: boolean;
}

interface Settling extends Basis {
  readonly freight: number;
  readonly expenses: number;
  readonly isManagerFeeContained: boolean;
  adjusted(amount: number): number;
  managerFeeOn(amount: number): number;
  withoutTail(amount: number): number;
}

interface Paying extends Basis {
  /** The freight that is paid in money, with the management fee. */
  readonly base: number;
  readonly receivable: number;
  readonly smallChange: number;
}

/** One way to reckon the fee, in its three uses. */
interface Formula {
  ofPrice(price: number, basis: Basis): { net: number; fee: number };
  ofSettlement(settling: Settling): Fees;
  ofPayment(paying: Paying): number;
}

type Share = (amount: number, rate: number) => number;

/** A fee that follows the adjusted freight. `feeOn` takes off what the payer bears anyway. */
const following = (
  netOf: Share,
  feeOn: (base: number, rate: number, borne: number) => number,
  paymentFeeOn: Share = (base, rate) => feeOn(base, rate, base),
): Formula => ({
  ofPrice: (price, { rate, holdsFee }) => {
    const net = holdsFee ? netOf(price, rate) : price;
    return { net, fee: feeOn(net, rate, net) };
  },
  ofSettlement: ({ freight, rate, holdsFee, expenses, isManagerFeeContained, adjusted, managerFeeOn, withoutTail }) => {
    const earned = adjusted(holdsFee ? netOf(freight, rate) : freight);
    const managerFee = managerFeeOn(holdsFee ? earned + expenses : earned);
    const driverReceivable = withoutTail(earned + expenses - managerFee);
    const borne = driverReceivable + managerFee;
    const base = isManagerFeeContained && !holdsFee ? driverReceivable : borne;
    return { driverReceivable, managerFee, taxPrice: feeOn(base, rate, borne) };
  },
  ofPayment: ({ base, rate }) => paymentFeeOn(base, rate),
});

const beforeMarkup: Share = (gross, rate) => gross / (1 + rate);
const afterDiscount: Share = (gross, rate) => gross * (1 - rate);

/** A fee that is fixed by the freight as it was agreed. */
const fixed: Formula = {
  ofPrice: (price, { rate, holdsFee }) => {
    if (!holdsFee) return { net: price, fee: price * (1 + rate) - price };
    const net = beforeMarkup(price, rate);
    return { net, fee: net + (price - net) - net };
  },
  ofSettlement: ({ freight, rate, holdsFee, expenses, adjusted, managerFeeOn, withoutTail }) => {
    const base = holdsFee ? adjusted(beforeMarkup(freight, rate)) + expenses : freight;
    const gross = holdsFee ? freight : toCents(freight * (1 + rate));
    const managerFee = managerFeeOn(base);
    return { driverReceivable: withoutTail(base - managerFee), managerFee, taxPrice: gross - base };
  },
  ofPayment: ({ receivable, smallChange, rate, holdsFee }) =>
    holdsFee
      ? receivable - smallChange - beforeMarkup(receivable, rate)
      : receivable * (1 + rate) - (receivable - smallChange),
};

const unknown: Formula = {
  ofPrice: () => ({ net: 0, fee: 0 }),
  ofSettlement: ({ freight, managerFeeOn }) => ({
    driverReceivable: 0,
    taxPrice: 0,
    managerFee: managerFeeOn(freight),
  }),
  ofPayment: () => 0,
};

const formulas: Partial<Record<TaxCacluateTypeEnum, Formula>> = {
  [TaxCacluateTypeEnum.TaxFees]: following(
    beforeMarkup,
    (base, rate, borne) => base * (1 + rate) - borne,
    (base, rate) => base * rate,
  ),
  [TaxCacluateTypeEnum.ServiceFeesandTaxFees]: following(
    afterDiscount,
    (base, rate, borne) => base / (1 - rate) - borne,
  ),
  [TaxCacluateTypeEnum.TaxFees_TaxFeeFreight]: following(afterDiscount, (base, rate) => (base / (1 - rate)) * rate),
  [TaxCacluateTypeEnum.TaxFees_FixTaxFee]: fixed,
};

const formulaOf = (terms: TaxTerms) => formulas[terms.taxCacluateType ?? TaxCacluateTypeEnum.None] ?? unknown;
const holdsFee = (terms: TaxTerms) => terms.taxValueMode === TaxValueMode.HaveTax;

/** No fee is below nothing, and a rate of 100 % divides by zero. */
const chargeable = (fee: number) => (Number.isFinite(fee) && fee > 0 ? fee : 0);

/** A unit price without its fee, and the fee. */
export function splitPrice(terms: TaxTerms, price: Amount): { net: number; fee: number } {
  const rate = decimal(figure(terms.taxRate)).div(100).toNumber();
  const { net, fee } = formulaOf(terms).ofPrice(figure(price), { rate, holdsFee: holdsFee(terms) });
  return { net, fee: chargeable(fee) };
}

/** Whether a waybill's rate can't change any more. An invoiced one keeps what it had. */
export const hasOwnRate = (row: FeeTerms): boolean =>
  row.taxRateType === FeeRateTypeEnum.Consignment || !!row.resuestNo;

/** In percent. */
export const getTaxRate = (row: FeeTerms, platformRate: number): number =>
  hasOwnRate(row) ? figure(row.taxRate) : platformRate;

export const getManagerFeeData = ({ row, expense }: Pick<FeeInput, 'row' | 'expense'>) => ({
  managerFeeType: expense ? expense.managerFeeType : row.managerFeeType,
  managerFeeRate: figure(expense ? expense.managementExpense : row.managerFeeRate),
  managerFeePrice: figure(expense ? expense.managementExpense : row.managerFee),
});

function getManagerFee(input: FeeInput, base: number): number {
  const { managerFeeType, managerFeeRate, managerFeePrice } = getManagerFeeData(input);
  return managerFeeType === ManagerFeeTypeEnum.FixMoney ? managerFeePrice : toCents(base * (managerFeeRate / 100));
}

const freightOf = ({ row, chargingMode, unitPrice, quantity }: FeeInput) =>
  chargingMode === BalanceTypeEnum.Pricing ? figure(row.receivableFee) : toCents(figure(unitPrice) * figure(quantity));

const withoutTail = ({ strategy }: FeeInput, amount: number) =>
  strategy?.isDriverPayAccounts
    ? cutMoneyTail(strategy.payMantissaType, strategy.driverPayAccountsWay, amount)
    : amount;

/** Settles with the service fee: the driver's expenses count, and the management fee comes off the driver's share. */
export function ServiceFeeCalculator(input: FeeInput): Fees {
  const { row, platformRate, adjustment, deduction } = input;
  const isCharged = row.isDirectAssign && platformRate !== 0;
  const { driverReceivable, taxPrice, managerFee } = formulaOf(row).ofSettlement({
    rate: isCharged ? getTaxRate(row, platformRate) / 100 : 0,
    holdsFee: holdsFee(row),
    freight: freightOf(input),
    expenses: figure(row.submitExpense_Money),
    isManagerFeeContained: !!row.isContainManagerFee,
    adjusted: (amount) => amount + figure(adjustment) + figure(row.increaseFee) - figure(deduction),
    managerFeeOn: (amount) => getManagerFee(input, amount),
    withoutTail: (amount) => withoutTail(input, amount),
  });
  return {
    driverReceivable,
    taxPrice: row.isContainTax ? 0 : chargeable(taxPrice),
    managerFee: row.isContainManagerFee ? 0 : managerFee,
  };
}

/** Settles without it: the row's reductions count, and the management fee comes on top. */
export function NoServiceFeeCalculator(input: FeeInput): Fees {
  const { row, adjustment, deduction } = input;
  const total =
    toCents(freightOf(input)) +
    figure(row.increaseFee) -
    figure(row.reduceFee) -
    figure(deduction) +
    figure(adjustment);
  return {
    driverReceivable: withoutTail(input, total),
    taxPrice: 0,
    managerFee: row.isContainManagerFee ? 0 : getManagerFee(input, total),
  };
}

/** Without a formula there is no service fee, and the driver gets his freight all the same. */
export const calculatorFor = (row: FeeTerms) =>
  formulaOf(row) === unknown ? NoServiceFeeCalculator : ServiceFeeCalculator;

export interface PaymentTerms {
  /** In percent, as `getTaxRate` gives it. */
  readonly taxRate: number;
  /** The payer has chosen to pay with the service fee. */
  readonly withServiceFee: boolean;
  /** What this payment settles without money: all of a write-off, else its small change. */
  readonly waived: Amount;
}

/** What a payment costs beside the freight. It pays the fees of the whole freight, however small a part it settles. */
export function sumFee(row: FeeTerms, { taxRate, withServiceFee, waived }: PaymentTerms) {
  const smallChange = figure(row.smallChangeMoney);
  const keptOut = figure(row.heXiao_RealFee) + smallChange + figure(waived);
  const fee = formulaOf(row).ofPayment({
    rate: taxRate / 100,
    holdsFee: holdsFee(row),
    base: figure(row.realFee) - keptOut + figure(row.managerFee),
    receivable: figure(row.receivableFee) - keptOut,
    smallChange,
  });
  return {
    taxFee: withServiceFee && !row.isContainTax ? toCents(chargeable(fee)) : 0,
    mFee: row.isContainManagerFee ? 0 : figure(row.managerFee),
  };
}
