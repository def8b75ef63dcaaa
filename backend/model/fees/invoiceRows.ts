import { InvoicePayStatusEnum, InvoiceStatusEnum } from '@/config/enums/invoices';
import { sum } from '@/config/money/decimal';
import type {
  InvoiceableWaybill,
  InvoiceAuditData,
  InvoicedWaybill,
  InvoiceParty,
  InvoicePaymentRecord,
  InvoiceRequestRow,
  InvoiceRequestDetail,
} from '@/services/bill/invoice';

import type { Documents } from '../../documents';
import { enterprisesOf } from '../accounts';
import { bankCardsOwnedBy } from '../bankCards';
import { partyOf } from '../freight/parties';
import { operator } from '../operator';
import { settlementRow, waybillOfFee } from './fees';
import { type Invoice, type InvoiceLine, payStatusOf, restOf, serviceFeeOf } from './invoices';
import { totalOf } from './payments';

const issuer: InvoiceParty = {
  name: operator.name,
  phone: operator.contactPhone,
  address: operator.areaName.replaceAll('-', '') + operator.address,
  bankName: '中国建设银行',
  bankNo: '51050100000020260001',
  taxpayerIdentityNo: '91510100LOCAL20260',
};

/** An enterprise as it stands on an invoice. */
const receiverOf = (documents: Documents, id: string): InvoiceParty => {
  const { info, shipper } = enterprisesOf(documents).get(id) ?? {};
  const account = bankCardsOwnedBy(documents, id).find(({ pubCardType }) => pubCardType !== 'none');
  return {
    name: info?.name,
    phone: shipper?.tickeTel || info?.contactPhone,
    address: shipper?.tickeAddress || info?.address,
    bankName: account?.bankName,
    bankNo: account?.cardNumber,
    taxpayerIdentityNo: shipper?.socialCreditCode || info?.socialCreditCode,
  };
};

const amountFields = (invoice: Invoice) => ({
  requestMoney: totalOf(invoice.lines),
  invoiceMoney: totalOf(invoice.lines),
  taxMoney: serviceFeeOf(invoice),
});

const invoiceStatusOf = ({ issued, auditStatus }: Invoice) =>
  issued
    ? InvoiceStatusEnum.Opened
    : auditStatus === 'cancled'
      ? InvoiceStatusEnum.Cancled
      : InvoiceStatusEnum.NonOpened;

export const invoiceRow = (documents: Documents, invoice: Invoice) =>
  ({
    ...amountFields(invoice),
    requestInvoiceId: invoice.id,
    beInvoiceUserId: invoice.ownerId,
    beInvoiceUserName: partyOf(documents, invoice.ownerId).name,
    createTime: invoice.createdAt,
    auditStatus: invoice.auditStatus,
    payStatus: payStatusOf(invoice),
    invoiceStatus: invoiceStatusOf(invoice),
    totalMoney: totalOf(invoice.lines),
    consignmentCount: invoice.lines.length,
  }) satisfies InvoiceRequestRow;

export const invoiceDetail = (documents: Documents, invoice: Invoice): InvoiceRequestDetail => ({
  ...amountFields(invoice),
  taxRate: invoice.taxRate,
  invoiceNo: invoice.issued?.number,
  invoiceTypeName: invoice.issued && '增值税专用发票',
  invoiceTime: invoice.issued?.time,
  attachs: invoice.issued?.fileId,
  invoiceUser: issuer,
  beInvoiceUser: receiverOf(documents, invoice.ownerId),
  participantUser: receiverOf(documents, invoice.ownerId),
});

const unpaidOf = (invoice: Invoice) => (invoice.payment ? 0 : restOf(invoice));

export const auditData = (documents: Documents, invoice: Invoice): InvoiceAuditData => {
  const receiver = receiverOf(documents, invoice.ownerId);
  return {
    taxRate: invoice.taxRate,
    taxApplayMoney: totalOf(invoice.lines),
    taxMoney: serviceFeeOf(invoice),
    remindTaxMoney: unpaidOf(invoice),
    beInvoiceUserName: receiver.name,
    beInvoiceUserBankNo: receiver.bankNo,
    beInvoiceUserBankName: receiver.bankName,
    beInvoiceUserTaxpayerIdentityNo: receiver.taxpayerIdentityNo,
    beInvoiceUserPhone: receiver.phone,
    beInvoiceUserAddress: receiver.address,
    beInvoiceUserRemark: enterprisesOf(documents).get(invoice.ownerId)?.shipper?.tickeRemark,
  };
};

export const dueOf = (invoice: Invoice) => (payStatusOf(invoice) === InvoicePayStatusEnum.NonPay ? restOf(invoice) : 0);

const auditTexts = { none: '', waitSubmit: '待提交', waitAudit: '待审核', auditSuccess: '审核通过', cancled: '已撤销' };

/** A waybill that can be invoiced, or that a request holds. */
export const lineRow = (documents: Documents, line: InvoiceLine, invoice?: Invoice) => {
  const waybill = waybillOfFee(documents, line.feeId);
  const row = settlementRow(documents, waybill);
  return {
    consignmentId: waybill.id,
    feeId: line.feeId,
    statementId: line.feeId,
    sysCode: waybill.billCode,
    consignment_CreateTime: waybill.createdAt,
    belongName: operator.name,
    auditStatus_Text: invoice && auditTexts[invoice.auditStatus],
    driverName: row.driverName,
    plateNumber: row.plateNumber,
    pickup_CompanyName: row.deliveryName,
    pickup_Address: row.deliveryAddress,
    reveiver_CompanyName: row.receivingName,
    reveiver_Address: row.receivingAddress,
    goodsName: row.goodsName,
    sign_NetWeight: row.sign_UnitAmount,
    unitName: row.unitName,
    goodsUnit_txt: row.goodsUnit_txt,
    priceUnit_txt: row.priceUnit_txt,
    transportPriceType_Text: row.priceUnit_txt,
    transportPrice: line.price,
    realFee: line.amount,
    taxRealFee: sum(line.amount, line.serviceFee),
  } satisfies InvoiceableWaybill & InvoicedWaybill;
};

/** What was paid of the service fee: with the freights, and for the request itself. */
export const invoicePaymentRows = (documents: Documents, invoice: Invoice): InvoicePaymentRecord[] => {
  const { payment, lines, ownerId } = invoice;
  const parties = {
    outAcctName: partyOf(documents, ownerId).name,
    inAcctName: operator.name,
    payStatus_Text: '已支付',
  };
  const own = payment && {
    tradeNo: payment.billCode,
    payMoney: restOf(invoice),
    payRemark: payment.remark,
    bankTradeNo: payment.bankTradeNo,
  };
  const withFreights = lines
    .filter(({ isFeePaid }) => isFeePaid)
    .map(({ feeId, serviceFee }) => ({
      tradeNo: waybillOfFee(documents, feeId).billCode,
      payMoney: serviceFee,
      payRemark: '随运费支付',
    }));
  return [...(own ? [own] : []), ...withFreights].map((record) => ({ ...parties, ...record }));
};
