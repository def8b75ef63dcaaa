import { bytesToHex } from '@noble/hashes/utils.js';

import { InvoicePayStatusEnum, type RequestInvoiceAuditStatusEnum } from '@/config/enums/invoices';
import { getBasicFreight } from '@/config/money/chargedFreight';
import { sum } from '@/config/money/decimal';
import { sumFee } from '@/config/money/serviceFee';
import type { InvoiceTaxPayment } from '@/services/bill/invoice';

import { forbid, refuse } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Documents } from '../../documents';
import { pdfOf } from '../../pdf';
import { newId } from '../../secrets';
import type { Desk } from '../desk';
import { filesOf } from '../files';
import { waybillsOf } from '../freight/documents';
import type { Waybill } from '../freight/documents';
import { found, numbered } from '../freight/ids';
import type { Numbered } from '../freight/ids';
import { chainOf, isOwnOrder, partyOf, placeOf, tell } from '../freight/parties';
import { signedQty } from '../freight/transport';
import { operator } from '../operator';
import type { Platform } from '../platform';
import { book } from '../purses';
import { feeOf, isDue } from './fees';
import { feeIdOf, type Means, payerSide, readMeans, totalOf } from './payments';
import { feeTermsOf } from './terms';

/** What one waybill has cost its owner. */
export interface InvoiceLine {
  readonly feeId: string;
  readonly price: number;
  readonly amount: number;
  readonly serviceFee: number;
  /** It was paid with the freight. */
  readonly isFeePaid: boolean;
}

/** An owner's request to have the platform invoice freights. */
export interface Invoice extends Numbered {
  readonly ownerId: string;
  readonly lines: readonly InvoiceLine[];
  /** In percent. */
  readonly taxRate: number;
  readonly auditStatus: RequestInvoiceAuditStatusEnum;
  /** Of the service fee. */
  readonly payment?: Numbered & Means;
  readonly issued?: { readonly number: string; readonly time: string; readonly fileId: string };
}

const invoicesOf = (documents: Documents) => documents.collection<Invoice>('invoices');

export const invoicesOwnedBy = (documents: Documents, enterpriseId: string) =>
  invoicesOf(documents).list(({ ownerId }) => ownerId === enterpriseId);

export const invoiceFor = (documents: Documents, enterpriseId: string, id: unknown) => {
  const invoice = found(invoicesOf(documents), 'invoice', id);
  return invoice.ownerId === enterpriseId ? invoice : forbid('无权查看或操作该开票申请');
};

/** The request that holds a fee. One that was withdrawn has set it free. */
export const invoiceOn = (documents: Documents, feeId: string) =>
  invoicesOf(documents).find(
    ({ auditStatus, lines }) => auditStatus !== 'cancled' && lines.some((line) => line.feeId === feeId),
  );

const feesOf = (lines: readonly InvoiceLine[]) => sum(...lines.map(({ serviceFee }) => serviceFee));

export const serviceFeeOf = ({ lines }: Invoice) => feesOf(lines);

/** What the freights have left to pay of the service fee. */
export const restOf = ({ lines }: Invoice) => feesOf(lines.filter(({ isFeePaid }) => !isFeePaid));

export const payStatusOf = (invoice: Invoice) => {
  if (invoice.auditStatus !== 'auditSuccess') return InvoicePayStatusEnum.None;
  return invoice.payment || restOf(invoice) === 0 ? InvoicePayStatusEnum.Payed : InvoicePayStatusEnum.NonPay;
};

/** The waybills of an owner whose drivers are paid in money, and that no request holds. */
export const invoiceableBy = (documents: Documents, ownerId: string) =>
  waybillsOf(documents).list(
    (waybill) =>
      isDue(waybill) &&
      placeOf(documents, waybill).plan.ownerId === ownerId &&
      !invoiceOn(documents, feeIdOf(waybill)) &&
      feeOf(documents, waybill).settleStatus === 'settled' &&
      lineOf(documents, waybill).amount > 0,
  );

/** What the owner has paid the driver, else what it owes for the order that it gave. */
export const lineOf = (documents: Documents, waybill: Waybill): InvoiceLine => {
  const { order, plan } = placeOf(documents, waybill);
  const fee = feeOf(documents, waybill);
  const { feeId, isDirectAssign, isContainTax, transportPrice, taxMoney } = fee;
  const given = chainOf(documents, order).findLast((above) => !isOwnOrder(above)) ?? order;
  const price = isDirectAssign ? transportPrice : given.price;
  const amount = isDirectAssign
    ? sum(fee.realFee, -fee.heXiao_RealFee, -fee.smallChangeMoney)
    : getBasicFreight(signedQty(waybill), price);
  const { taxRate, taxCacluateType } = feeTermsOf(documents, plan.ownerId);
  // As much as it would have been with the freight.
  const { taxFee } = sumFee(isDirectAssign ? fee : { taxCacluateType, realFee: amount, receivableFee: amount }, {
    taxRate,
    withServiceFee: true,
    waived: 0,
  });
  return { feeId, price, amount, serviceFee: isContainTax ? taxMoney : taxFee, isFeePaid: isContainTax };
};

export const requestInvoice = (platform: Platform, ownerId: string, feeIds: readonly unknown[]): Invoice => {
  const { documents } = platform;
  if (feeIds.length === 0) refuse('请选择运单');
  const chosen = invoiceableBy(documents, ownerId).filter((waybill) => feeIds.includes(feeIdOf(waybill)));
  if (chosen.length !== feeIds.length) refuse('所选运单中有不能开票或已申请开票的，请刷新后重试');
  return invoicesOf(documents).put({
    ...numbered(platform, 'invoice'),
    ownerId,
    lines: chosen.map((waybill) => lineOf(documents, waybill)),
    taxRate: feeTermsOf(documents, ownerId).taxRate,
    auditStatus: 'waitSubmit',
  });
};

const move = (documents: Documents, invoice: Invoice, from: Invoice['auditStatus'], to: Invoice['auditStatus']) => {
  if (invoice.auditStatus !== from) refuse('开票申请的状态已变化，请刷新后重试');
  return invoicesOf(documents).put({ ...invoice, auditStatus: to });
};

export const submitInvoice = ({ documents }: Platform, ownerId: string, id: unknown) =>
  move(documents, invoiceFor(documents, ownerId, id), 'waitSubmit', 'waitAudit');

export const withdrawInvoice = ({ documents }: Platform, ownerId: string, id: unknown) =>
  move(documents, invoiceFor(documents, ownerId, id), 'waitAudit', 'cancled');

export const payServiceFee = (platform: Platform, ownerId: string, body: InvoiceTaxPayment) => {
  const { documents } = platform;
  const invoice = invoiceFor(documents, ownerId, body.requestInvoiceId);
  if (payStatusOf(invoice) !== InvoicePayStatusEnum.NonPay) refuse('该开票申请没有待支付的服务费');
  const amount = restOf(invoice);
  if (body.payMoney !== amount) refuse('金额已变化，请刷新后重试');
  const means = readMeans(documents, ownerId, body);
  const from = payerSide(documents, means);
  book(platform, { from, to: operator.name, amount, source: '开票支付', sourceId: invoice.id, title: '开票服务费' });
  invoicesOf(documents).put({ ...invoice, payment: { ...numbered(platform, 'payment'), ...means } });
};

const waitingAs =
  (waits: (invoice: Invoice) => boolean): Desk['waiting'] =>
  ({ documents }) =>
    invoicesOf(documents)
      .list(waits)
      .map(({ id, billCode, ownerId }) => ({ id, label: `${billCode} ${partyOf(documents, ownerId).name}` }));

const tellOwner = (platform: Platform, { ownerId, billCode }: Invoice, title: string, reason = '') =>
  tell(platform, ownerId, { title, content: `开票申请 ${billCode}：${reason || title}` });

const audit = (platform: Platform, id: string, to: Invoice['auditStatus']) =>
  move(platform.documents, found(invoicesOf(platform.documents), 'invoice', id), 'waitAudit', to);

export const invoiceAuditDesk: Desk = {
  kind: 'invoiceAudit',
  waiting: waitingAs(({ auditStatus }) => auditStatus === 'waitAudit'),
  yes: (platform, id) => tellOwner(platform, audit(platform, id, 'auditSuccess'), '开票申请已通过审核'),
  no: (platform, id, reason) => tellOwner(platform, audit(platform, id, 'cancled'), '开票申请未通过审核', reason),
};

export const invoiceDesk: Desk = {
  kind: 'invoice',
  waiting: waitingAs((invoice) => payStatusOf(invoice) === InvoicePayStatusEnum.Payed && !invoice.issued),
  yes: (platform, id) => {
    const { documents, now } = platform;
    const invoice = found(invoicesOf(documents), 'invoice', id);
    const number = invoice.billCode.replace(/\D/g, '');
    const paper = pdfOf('增值税专用发票（样张）', [
      `发票号码：${number}`,
      `销售方：${operator.name}`,
      `购买方：${partyOf(documents, invoice.ownerId).name}`,
      `价税合计：${sum(totalOf(invoice.lines), serviceFeeOf(invoice))} 元`,
    ]);
    const { id: fileId } = filesOf(documents).put({
      id: newId(),
      name: `发票${number}.pdf`,
      type: 'application/pdf',
      scope: '',
      data: bytesToHex(paper),
      owner: '',
    });
    invoicesOf(documents).put({ ...invoice, issued: { number, time: chinaDateTime(now()), fileId } });
    tellOwner(platform, invoice, '发票已开具');
  },
};
