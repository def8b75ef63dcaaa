/*
 * Turns tables of service operations into grouped getters, through which callers such as the
 * upload and export helpers reach the server. A call like AuthApi.getFileServiceProxyService()
 * runs the matching arrow function to get a table, passes it with the shared serviceConfig to
 * createClient, and returns a client whose methods are typed from that table. Later calls return
 * the same client, so its identity is stable for as long as this module stays loaded. No client is
 * made while the module is being evaluated. The groups differ only in which tables they hold; what
 * they do comes from one helper.
 */
import type { ClientCalls, OperationTable, ServiceClient } from '@/network/operation';
import { createClient } from '@/network/ServiceProxyBase';
import { serviceConfig } from '@/network/serviceConfig';
import { AccountServiceProxy } from './auth/account';
import { AdvertisementServiceServiceProxy } from './auth/advertisement';
import { AreaServiceProxy } from './auth/area';
import { CarServiceProxy } from './auth/car';
import { CollectionTemplateServiceServiceProxy } from './auth/collectionTemplate';
import { AgentConfigServiceServiceProxy, SysConfigServiceServiceProxy } from './auth/configuration';
import {
  ContactAddressServiceProxy,
  ContactPersonServiceProxy,
  ContactUnitServiceProxy,
  OurContactServiceServiceProxy,
} from './auth/contact';
import { ContainerServiceServiceProxy } from './auth/container';
import { DataDictionaryServiceProxy } from './auth/dataDictionary';
import { DriverServiceProxy } from './auth/driver';
import { DriverTeamServiceProxy } from './auth/driverTeam';
import { EnterpriseCreditServiceProxy, EnterpriseServiceProxy } from './auth/enterprise';
import { ExcelServiceProxy as AuthExcelServiceProxy } from './auth/excel';
import { FeedBackServiceProxy } from './auth/feedBack';
import { FileServiceProxy } from './auth/file';
import { CategoryServiceProxy, GoodUnitInTypeServiceProxy, GoodsServiceProxy } from './auth/goods';
import { HelpCenterServerServiceProxy } from './auth/helpCenter';
import { EnterpriseInformationFeeServiceServiceProxy } from './auth/informationFee';
import { LineInfoServiceServiceProxy } from './auth/line';
import { LoginServiceProxy } from './auth/login';
import { NewsCementServiceServiceProxy } from './auth/newsCement';
import { ProjectsServiceProxy } from './auth/projects';
import { PromoterServiceProxy } from './auth/promoter';
import { RoleServiceProxy } from './auth/role';
import { AvailableShipServiceProxy, ShipServiceProxy } from './auth/ship';
import { AvailableShipOwnerServiceServiceProxy, ShipOwnerServiceServiceProxy } from './auth/shipOwner';
import { StaffServiceProxy } from './auth/staff';
import { StepMeteringInfoServiceServiceProxy } from './auth/stepMetering';
import { StockRoomInfoServiceServiceProxy, WarehouseAreaInfoServiceServiceProxy } from './auth/stockRoom';
import { TransportFeeServiceServiceProxy } from './auth/transportFee';
import { ValuationServiceServiceProxy } from './auth/valuation';
import { VerifyCodeServiceServiceProxy } from './auth/verifyCode';
import { AbnormalServiceProxy } from './bill/abnormal';
import { AgreementInfoServiceServiceProxy, AgreementServiceProxy } from './bill/agreement';
import { BankCardServiceProxy } from './bill/bankCard';
import { SourceOrderBiddingServiceProxy } from './bill/bidding';
import { BillReviewServiceProxy } from './bill/billReview';
import { CarrierOrderServiceProxy } from './bill/carrierOrder';
import { ConsignmentServiceProxy } from './bill/consignment';
import { EvaluateServiceServiceProxy } from './bill/evaluation';
import { ExcelServiceProxy as BillExcelServiceProxy } from './bill/excel';
import { InvoiceServiceProxy } from './bill/invoice';
import { MessageServiceServiceProxy } from './bill/message';
import { OcrServiceServiceProxy } from './bill/ocr';
import { OilCardServiceProxy } from './bill/oilCard';
import { PatternSetServiceProxy } from './bill/patternSet';
import { PayArouseServiceProxy, PayServiceProxy } from './bill/pay';
import { IntegralServiceProxy } from './bill/points';
import { ReceiptServiceProxy } from './bill/receipt';
import { ScrambleServiceProxy } from './bill/scramble';
import { SettingServiceProxy } from './bill/setting';
import { SettleAccountServiceProxy, StatementServiceProxy } from './bill/settlement';
import { SourceOrderServiceProxy } from './bill/sourceOrder';
import { TaxBusinessServiceProxy } from './bill/tax';
import { TransportFeeRelationServiceServiceProxy } from './bill/transportFee';
import { BankLogoServiceProxy } from './payCenter/bankLogo';
import { WalletServiceProxy } from './payCenter/wallet';
import { WalletViewServiceProxy } from './payCenter/walletView';

/**
 * Works out the type of a group from the functions it was given. For getWalletService: () =>
 * WalletServiceProxy, the operation table is inferred from the ServiceClient that the function
 * returns, and the getter's type becomes () => ClientCalls of that table. Callers therefore see
 * the exact operation names and argument types without a second list to keep in step.
 */
type Getters<Clients> = {
  /**
   * Mapping over keyof keeps the getter names literal, so a misspelt getter is a compile error.
   * The readonly modifier stops callers from assigning another getter to a group, but only in the
   * type: the object isn't frozen at run time.
   */
  readonly [Getter in keyof Clients]: Clients[Getter] extends () => ServiceClient<infer Table>
    ? () => ClientCalls<Table>
    : never;
};

/** Each getter loads its table and makes its client when it is first asked, and hands out the same one from then on. */
function facade<const Clients extends Readonly<Record<string, () => ServiceClient<OperationTable>>>>(clients: Clients) {
  // The closures are built once per group, when the module loads. The arrow functions in the
  // groups aren't called here, so the imported table is read at the first use of its getter.
  const getters = Object.entries(clients).map(([getter, client]) => {
    // Declared inside the callback, so each getter has a slot of its own. Moved outside the map,
    // it would be shared, and the first client made would be handed out by every getter in the
    // group.
    let made: unknown;
    // The assignment happens only while the slot is null or undefined. If client() or createClient
    // throws, nothing is stored and the next call tries again. The steps are synchronous, so two
    // callers can't both find the slot empty and end up with different clients.
    return [getter, () => (made ??= createClient(client(), serviceConfig))];
  });
  // Object.fromEntries loses the link between a name and its client type, so the cast restores it.
  // The compiler doesn't check that link: a change to the mapping above must keep every key and
  // return a client of that key's own table.
  return Object.fromEntries(getters) as Getters<Clients>;
}

/**
 * The keys are what callers write, and their endings follow no single pattern, so copy a name
 * rather than derive it. Renaming a key changes no request address, since the address comes from
 * the table and the operation name.
 */
export const AuthApi = facade({
  getLoginService: () => LoginServiceProxy,
  getAreaService: () => AreaServiceProxy,
  getCarService: () => CarServiceProxy,
  getRoleService: () => RoleServiceProxy,
  getAccountService: () => AccountServiceProxy,
  getCategoryServiceService: () => CategoryServiceProxy,
  getLineInfoService: () => LineInfoServiceServiceProxy,
  getContactUnitService: () => ContactUnitServiceProxy,
  getFeedBackService: () => FeedBackServiceProxy,
  getStaffService: () => StaffServiceProxy,
  getGoodsServiceService: () => GoodsServiceProxy,
  getEnterpriseService: () => EnterpriseServiceProxy,
  getEnterpriseCreditService: () => EnterpriseCreditServiceProxy,
  getDriverServiceProxyService: () => DriverServiceProxy,
  getDriverTeamServiceProxy: () => DriverTeamServiceProxy,
  // uploadFile and deleteDiskImageFile both go through this getter.
  getFileServiceProxyService: () => FileServiceProxy,
  getVerifyCodeService: () => VerifyCodeServiceServiceProxy,
  getDataDictionaryService: () => DataDictionaryServiceProxy,
  getHelpCenterServerService: () => HelpCenterServerServiceProxy,
  getContactAddressService: () => ContactAddressServiceProxy,
  getContactPersonService: () => ContactPersonServiceProxy,
  getSysConfigService: () => SysConfigServiceServiceProxy,
  getOurContactServiceProxy: () => OurContactServiceServiceProxy,
  getPromoterService: () => PromoterServiceProxy,
  getGoodUnitInTypeService: () => GoodUnitInTypeServiceProxy,
  getProjectsServiceProxyService: () => ProjectsServiceProxy,
  getContainerServiceServiceProxy: () => ContainerServiceServiceProxy,
  getEnterpriseInformationFeeService: () => EnterpriseInformationFeeServiceServiceProxy,
  getAgentConfigService: () => AgentConfigServiceServiceProxy,
  getStepMeteringInfoService: () => StepMeteringInfoServiceServiceProxy,
  getValuationServiceService: () => ValuationServiceServiceProxy,
  getAdvertisementService: () => AdvertisementServiceServiceProxy,
  // Both Excel tables are exported under one name, hence the import aliases. exportExcel picks
  // this group when exportType is 'auth' and BillReview otherwise, then calls getExcelService on
  // whichever it got, so the getter name must stay the same in both groups.
  getExcelService: () => AuthExcelServiceProxy,
  getTransportFeeService: () => TransportFeeServiceServiceProxy,
  getNewsCementService: () => NewsCementServiceServiceProxy,
  getCollectionTemplateService: () => CollectionTemplateServiceServiceProxy,
  getStockRoomInfoService: () => StockRoomInfoServiceServiceProxy,
  getWarehouseAreaInfoService: () => WarehouseAreaInfoServiceServiceProxy,
});

export const BillReview = facade({
  getSettleAccountService: () => SettleAccountServiceProxy,
  getStatementService: () => StatementServiceProxy,
  getPayServiceProxy: () => PayServiceProxy,
  getOcrService: () => OcrServiceServiceProxy,
  getBillReviewService: () => BillReviewServiceProxy,
  getMessageService: () => MessageServiceServiceProxy,
  getCarrierOrderService: () => CarrierOrderServiceProxy,
  getSourceOrderService: () => SourceOrderServiceProxy,
  getTransportFeeRelationService: () => TransportFeeRelationServiceServiceProxy,
  getConsignmentService: () => ConsignmentServiceProxy,
  getReceiptService: () => ReceiptServiceProxy,
  getScrambleService: () => ScrambleServiceProxy,
  getEvaluateService: () => EvaluateServiceServiceProxy,
  getPatternSetService: () => PatternSetServiceProxy,
  getSourceOrderBiddingService: () => SourceOrderBiddingServiceProxy,
  getBankCardService: () => BankCardServiceProxy,
  getAgreementService: () => AgreementServiceProxy,
  getSettingService: () => SettingServiceProxy,
  getAbnormalService: () => AbnormalServiceProxy,
  getPayArouseService: () => PayArouseServiceProxy,
  getOilCardService: () => OilCardServiceProxy,
  getAgreementInfoService: () => AgreementInfoServiceServiceProxy,
  getTaxBusinessService: () => TaxBusinessServiceProxy,
  getInvoiceService: () => InvoiceServiceProxy,
  // Leads to Bill/Excel/ExportExcel, while the getter of the same name in AuthApi leads to
  // Auth/Excel/ExportExcel.
  getExcelService: () => BillExcelServiceProxy,
});

export const PayCenter = facade({
  getWalletService: () => WalletServiceProxy,
  getWalletViewService: () => WalletViewServiceProxy,
  getBankLogoService: () => BankLogoServiceProxy,
});

/**
 * The group name is independent of the folder: this table comes from the bill folder.
 */
export const ShopApi = facade({
  getIntegralService: () => IntegralServiceProxy,
});

/**
 * These tables come from the auth folder, although they form a group apart from AuthApi.
 */
export const ShipApi = facade({
  getAvailableShipService: () => AvailableShipServiceProxy,
  getAvailableShipOwnerService: () => AvailableShipOwnerServiceServiceProxy,
  getShipService: () => ShipServiceProxy,
  getShipOwnerService: () => ShipOwnerServiceServiceProxy,
});
