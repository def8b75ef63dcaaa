/*
 * Declares the calls under Bill/Invoice and the shapes of an invoice request, from choosing
 * waybills to paying the tax. The rows of getConsignmentList supply the pairs of statementId and
 * feeId that saveRequestInvoice takes, and its answer is the requestInvoiceId. The calls for
 * audit, detail and payment need that id, so a request has to be saved, or picked from
 * getRequestInvoiceList, before they can be used.
 */
import type { InvoicePayStatusEnum, InvoiceStatusEnum, RequestInvoiceAuditStatusEnum } from '@/config/enums/invoices';
import type { SettleAccountPayWayEnum } from '@/config/enums/settlement';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';

/**
 * A row of getRequestInvoiceList. Only the id is certain to be there; a display of the other
 * fields has to cope with undefined.
 */
export interface InvoiceRequestRow {
  requestInvoiceId: string;
  beInvoiceUserId?: string;
  beInvoiceUserName?: string;
  createTime?: string;
  /**
   * Audit, payment and invoicing are three separate states with enums of their own, so test the
   * one that a decision depends on instead of inferring it from another.
   */
  auditStatus?: RequestInvoiceAuditStatusEnum;
  payStatus?: InvoicePayStatusEnum;
  invoiceStatus?: InvoiceStatusEnum;
  requestMoney?: number;
  invoiceMoney?: number;
  taxMoney?: number;
  totalMoney?: number;
  consignmentCount?: number;
}

/**
 * One shape serves all three parties of InvoiceRequestDetail, so a field added here appears on
 * each of them.
 */
export interface InvoiceParty {
  name?: string;
  phone?: string;
  address?: string;
  bankNo?: string;
  bankName?: string;
  taxpayerIdentityNo?: string;
}

/**
 * The answer does not repeat the requestInvoiceId, so a caller has to keep the id it asked with
 * for the audit or payment calls that follow.
 */
export interface InvoiceRequestDetail {
  requestMoney?: number;
  invoiceMoney?: number;
  taxMoney?: number;
  /** In percent. */
  taxRate?: number;
  invoiceNo?: string;
  invoiceTypeName?: string;
  invoiceTime?: string;
  /**
   * The party can be missing as a whole and so can each field in it, which takes two checks, as in
   * invoiceUser?.bankNo.
   */
  invoiceUser?: InvoiceParty;
  beInvoiceUser?: InvoiceParty;
  participantUser?: InvoiceParty;
  /** The file id of the invoice. */
  attachs?: string;
}

/**
 * A waybill that already belongs to a request. It carries no ids, so such a row cannot be handed
 * to saveRequestInvoice the way an InvoiceableWaybill can.
 */
export interface InvoicedWaybill {
  sysCode?: string;
  auditStatus_Text?: string;
  driverName?: string;
  plateNumber?: string;
  sign_NetWeight?: number;
  unitName?: string;
  transportPrice?: number;
  transportPriceType_Text?: string;
  taxRealFee?: number;
}

/**
 * A row of getAccount. Its five fields have counterparts of the same names among the filters of
 * getConsignmentList: Id, Name, OrgCode, BelongName and BelongOrgCode.
 */
export interface InvoiceCustomer {
  id: string;
  name?: string;
  orgCode?: string;
  belongName?: string;
  belongOrgCode?: string;
}

/**
 * A waybill that can be put into a request. Its three ids are required, but saveRequestInvoice
 * takes only statementId and feeId; consignmentId is not part of its body.
 */
export interface InvoiceableWaybill {
  consignmentId: string;
  statementId: string;
  feeId: string;
  /**
   * May arrive as a text, so convert it before adding up: '100' + 50 gives '10050', not 150.
   * taxRealFee is typed as a plain number and does not need this.
   */
  realFee?: number | string;
  taxRealFee?: number;
  driverName?: string;
  plateNumber?: string;
  belongName?: string;
  consignment_CreateTime?: string;
  pickup_CompanyName?: string;
  pickup_Address?: string;
  reveiver_CompanyName?: string;
  reveiver_Address?: string;
  goodsName?: string;
  sign_NetWeight?: number;
  goodsUnit_txt?: string;
  unitName?: string;
  transportPrice?: number;
  priceUnit_txt?: string;
}

/** What is shown before a request goes to the audit. */
export interface InvoiceAuditData {
  /** In percent. */
  taxRate?: number;
  taxApplayMoney?: number;
  taxMoney?: number;
  remindTaxMoney?: number;
  beInvoiceUserName?: string;
  beInvoiceUserBankNo?: string;
  beInvoiceUserBankName?: string;
  beInvoiceUserTaxpayerIdentityNo?: string;
  beInvoiceUserPhone?: string;
  beInvoiceUserAddress?: string;
  beInvoiceUserRemark?: string;
}

/**
 * Both amounts are optional, and a comparison with undefined is false. A test such as balance <
 * payMoney therefore does not report a shortage when the balance is missing; check for that case
 * separately.
 */
export interface InvoicePayData {
  balance?: number;
  payMoney?: number;
  receiverName?: string;
  belong?: string;
}

/**
 * payMoney and receiverName are optional just as in InvoicePayData, so they can be taken over from
 * there unchanged. The texts without a question mark must be present in the body even when the
 * chosen payWay has no use for them.
 */
export interface InvoiceTaxPayment {
  requestInvoiceId: string;
  payWay: SettleAccountPayWayEnum;
  payMoney?: number;
  payWayCode: string;
  payWayName: string;
  payDate: string;
  bankTradeNo: string;
  remark: string;
  receiverName?: string;
  /** The digest of the pay password, never the password. */
  payPassword?: string;
}

/**
 * The state of the payment comes only as a text, with no enum beside it, so it suits display and
 * not branching.
 */
export interface InvoicePaymentRecord {
  tradeNo?: string;
  outAcctName?: string;
  inAcctName?: string;
  payMoney?: number;
  payStatus_Text?: string;
  payRemark?: string;
  bankTradeNo?: string;
}

/**
 * The request id travels in different ways: in the body for submitToPlatAudit and submitTaxPay, as
 * the parameter requestInvoiceId for cancleAudit, getRequestInvoice and getPayData, as
 * RequestInvoiceId for getSubmitToAuditData, and with the prefix Condition. for the two lists
 * within a request. Lists are cut by SkipCount and MaxResultCount: the third page of 20 rows skips
 * 40.
 */
export const InvoiceServiceProxy = client('Bill/Invoice', {
  saveRequestInvoice: post()
    .body<{ list: Pick<InvoiceableWaybill, 'statementId' | 'feeId'>[] }>()
    .result<{ requestInvoiceId: string }>(),
  submitToPlatAudit: post().body<{ requestInvoiceId: string }>().result(),
  cancleAudit: post('requestInvoiceId').result<boolean>(),
  submitTaxPay: post().body<InvoiceTaxPayment>().result(),
  getRequestInvoiceList: get(
    'Condition.SearchType',
    'Condition.AuditStatus',
    'Condition.InvoiceStatus',
    'Condition.PayStatus',
    'Condition.BeInvoiceUserName',
    'Condition.ParticipantName',
    'Condition.StartTime',
    'Condition.EndTime',
    'Condition.ResuestNo',
    'Condition.FieldValue',
    'Condition.IsOnlyCount',
    'Condition.InvoiceNo',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<InvoiceRequestRow>>(),
  getRequestInvoice: get('requestInvoiceId').result<InvoiceRequestDetail>(),
  getRequestInvoiceDetailList: get(
    'Condition.RequestInvoiceId',
    'Condition.IsPage',
    'Condition.ShipperPayBeginDate',
    'Condition.ShipperPayEndDate',
    'Condition.CarrierPayBeginDate',
    'Condition.CarrierPayEndDate',
    'Condition.BelongName',
    'Condition.GoodsName',
    'Condition.StartAreaName',
    'Condition.EndAreaName',
    'Condition.TaxPushStatus',
    'Condition.AuditStatus',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<InvoicedWaybill>>(),
  getAccount: get('Condition.FieldValue', 'SkipCount', 'MaxResultCount').result<Page<InvoiceCustomer>>(),
  getConsignmentList: get(
    'Condition.Id',
    'Condition.Name',
    'Condition.OrgCode',
    'Condition.CarrierOrderNo',
    'Condition.StatementNumber',
    'Condition.StatementStartTime',
    'Condition.StatementEndTime',
    'Condition.SignStartTime',
    'Condition.SignEndTime',
    'Condition.ShipperPayStatus',
    'Condition.CarrierPayStatus',
    'Condition.SysCode',
    'Condition.ShipperPayBeginDate',
    'Condition.ShipperPayEndDate',
    'Condition.CarrierPayBeginDate',
    'Condition.CarrierPayEndDate',
    'Condition.CarrierSettleStatus',
    'Condition.BelongOrgCode',
    'Condition.BelongName',
    'Condition.Reveiver_Contacts',
    'Condition.Reveiver_Address',
    'Condition.Pickup_Contacts',
    'Condition.Pickup_Address',
    'Condition.GoodsName',
    'Condition.TaxPushStatus',
    'Condition.FieldValue',
    'Condition.ProjectName',
    'Condition.Consignment_OrderDate_Begin',
    'Condition.Consignment_OrderDate_End',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<InvoiceableWaybill>>(),
  getSubmitToAuditData: get('RequestInvoiceId', 'ApplyInvoceType').result<InvoiceAuditData>(),
  getPayData: get('requestInvoiceId').result<InvoicePayData>(),
  getPayList: get('Condition.RequestInvoiceId', 'SkipCount', 'MaxResultCount').result<Page<InvoicePaymentRecord>>(),
});
